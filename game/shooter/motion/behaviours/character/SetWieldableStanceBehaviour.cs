/*
 * Entry subscribes to the quick slots and handles the present selection at once, without waiting
 * for a change. Each selection goes through stanceManager, whose setter resets the old item's
 * stance, then remembers and replaces the new item's. Exit unsubscribes and puts the remembered
 * stance back.
 */
namespace Vantrel.Shooter;

/// <summary>Holds whatever is in the character's hands in a named stance, also when it switches to something else.</summary>
public sealed class SetWieldableStanceBehaviour : MotionGraphBehaviour
{
    internal string m_StanceName = "";

    [Transient] private Action<int, IQuickSlotItem?>? m_OnSelectionChanged;
    private BaseWieldableStanceManager? m_StanceManager;
    private string m_PreviousStance = "";

    public BaseWieldableStanceManager? stanceManager
    {
        get => m_StanceManager.OrNone();
        set
        {
            stanceManager?.ResetStance();
            m_StanceManager = value;
            // Must be read before SetStance below, or the forced stance would be remembered as the
            // previous one.
            m_PreviousStance = value?.currentStance ?? "";
            value?.SetStance(m_StanceName);
        }
    }

    public override void OnEnter()
    {
        if (controller.Get<IQuickSlots>() is not { } slots)
            return;
        slots.onSelectionChanged += m_OnSelectionChanged ??= OnSelectionChanged;
        OnSelectionChanged(0, slots.selected);
    }

    public override void OnExit()
    {
        controller.Get<IQuickSlots>()?.onSelectionChanged -= m_OnSelectionChanged;
        stanceManager?.SetStance(m_PreviousStance);
        // Clears the field, because the property's setter would reset the stance that was just put
        // back.
        m_StanceManager = null;
    }

    private void OnSelectionChanged(int slot, IQuickSlotItem? item) => stanceManager = item?.Get<BaseWieldableStanceManager>();
}
