namespace Vantrel.Shooter;

/// <summary>The words below a lock that is being picked: how hard it is, and how many picks are left.</summary>
public class LockpickPopupUI : Component, IPrefabPopup
{
    internal UiText? m_DifficultyText;
    internal string m_DifficultyString = "Difficulty:";
    internal SceneObject? m_PickCountGroup;
    internal UiText? m_PickCountText;
    internal string m_PickString = "Lockpicks Remaining:";

    private IInventoryItem? m_LockpickItem;

    public UiControl? startingSelection => null;

    public BaseMenu? menu { get; set; }

    public void OnShow(BaseMenu owner) => menu = owner;

    /// <summary>The lock reads the player's input itself.</summary>
    public void Back() { }

    public void Initialise(LockpickPopup mechanism)
    {
        m_DifficultyText?.Text = FormatDifficulty(mechanism.difficulty);
        SetLockpickItem(mechanism.pickItem);
    }

    public void SetLockpickItem(IInventoryItem? item)
    {
        m_LockpickItem?.onQuantityChange -= ShowCount;
        m_LockpickItem?.onRemoveFromInventory -= ShowCount;
        m_LockpickItem = item.OrNone();
        m_LockpickItem?.onQuantityChange += ShowCount;
        m_LockpickItem?.onRemoveFromInventory += ShowCount; // all that an item says when it runs out
        m_PickCountGroup.OrNone()?.Active = m_LockpickItem != null;
        ShowCount();
    }

    protected virtual string FormatDifficulty(float difficulty) =>
        $"{m_DifficultyString} {(int)MathF.Ceiling(difficulty * 5f - 0.001f)}/5";

    protected override void OnDisabled() => SetLockpickItem(null);

    private void ShowCount()
    {
        if (m_LockpickItem != null)
            m_PickCountText?.Text = $"{m_PickString} {m_LockpickItem.quantity}";
    }
}
