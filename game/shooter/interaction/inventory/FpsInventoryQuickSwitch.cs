namespace Vantrel.Shooter;

/// <summary>
/// The plain inventory: each weapon has its own slot, and switching goes back to the one that was in hand before.
/// </summary>
public class FpsInventoryQuickSwitch : FpsInventoryBase
{
    internal DuplicateEntryBehaviour m_DuplicateBehaviour = DuplicateEntryBehaviour.Reject;

    protected override DuplicateEntryBehaviourFull duplicateBehaviour => (DuplicateEntryBehaviourFull)m_DuplicateBehaviour;

    private SlotHistory History => field ??= new(GetStartingSlotOrder());

    /// <summary>Draws the weapon that was in hand before.</summary>
    public bool QuickSwapSlot()
    {
        for (var place = 0; place < numSlots; place++)
        {
            if (History[place] != selected?.quickSlot && SelectSlot(History[place]))
                return true;
        }
        return false;
    }

    public override void SwitchSelection()
    {
        if (!QuickSwapSlot())
            SelectNextSlot();
    }

    public override void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        base.WriteProperties(writer, tsgo, saveMode);
        History.Write(writer);
    }

    protected override void ReadContents(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        History.Read(reader, IsSlot, anyLength: false);
        base.ReadContents(reader, tsgo); // a weapon that was still on its way into the hand joins the history now
    }

    protected override void OnSelectionChanged(int slot, IQuickSlotItem? item)
    {
        if (item != null)
            History.MoveToFrontOfHistory(item.quickSlot);
        base.OnSelectionChanged(slot, item);
    }
}
