namespace Vantrel.Shooter;

/// <summary>Shows the player's quick slots whenever they or the selection change, and fades them a while later.</summary>
public abstract class HudInventory : PlayerCharacterHudBase
{
    protected const int k_NoSelection = -1;
    protected const string k_NoPrototype = "Inventory HUD has no slot prototype set up.";

    internal bool m_Persistent; // never fades
    internal float m_Timeout = 5f; // game seconds
    internal float m_TransitionDuration = 1f; // real seconds

    private readonly FadeTimeout m_Fade = new();
    private UiGroup m_CanvasGroup = null!;

    public bool persistent => m_Persistent;

    public FpsInventoryBase? inventory { get; private set; }

    /// <summary>At 0 the object is inactive.</summary>
    public float visibility
    {
        get => m_CanvasGroup.Opacity;
        set
        {
            Object.Active = value > 0f;
            m_CanvasGroup.Opacity = value;
        }
    }

    public override void OnPlayerCharacterChanged(ICharacter? character)
    {
        if (inventory != null)
        {
            inventory.onSlotItemChanged -= OnSlotItemChanged;
            inventory.onSelectionChanged -= OnSelectionChanged;
            ClearContents();
        }

        inventory = character?.inventory as FpsInventoryBase;
        if (inventory == null || !InitialiseSlots())
        {
            (inventory, visibility) = (null, 0f);
            return;
        }

        inventory.onSlotItemChanged += OnSlotItemChanged;
        inventory.onSelectionChanged += OnSelectionChanged;
        for (var slot = 0; slot < inventory.numSlots; slot++)
            SetSlotItem(slot, inventory.GetSlotItem(slot));
        OnSelectSlot(inventory.selected?.quickSlot ?? k_NoSelection);
        TriggerTimeout();
    }

    /// <summary>Makes the widgets for the bound inventory, or tells that it cannot be shown.</summary>
    protected abstract bool InitialiseSlots();

    protected abstract void ClearContents();

    protected abstract void SetSlotItem(int slot, IQuickSlotItem? item);

    protected virtual void OnSelectSlot(int index) => TriggerTimeout();

    /// <summary>Does not lengthen a wait that is under way.</summary>
    protected virtual void TriggerTimeout()
    {
        visibility = 1f;
        if (!m_Persistent)
            m_Fade.Start(this, m_Timeout, m_TransitionDuration, faded => visibility = faded);
    }

    protected override void Validate() => m_Timeout = Maths.Clamp(m_Timeout, 0.1f, 60f);

    protected override void OnCreated()
    {
        m_CanvasGroup = Require<UiGroup>();
        base.OnCreated();
    }

    // Hiding the whole HUD has cut off the wait or the fade.
    protected override void OnEnabled()
    {
        if (inventory != null && visibility > 0f)
            TriggerTimeout();
    }

    private void OnSlotItemChanged(int slot, IQuickSlotItem? item)
    {
        SetSlotItem(slot, item);
        TriggerTimeout();
    }

    private void OnSelectionChanged(int slot, IQuickSlotItem? item) => OnSelectSlot(item?.quickSlot ?? k_NoSelection);
}
