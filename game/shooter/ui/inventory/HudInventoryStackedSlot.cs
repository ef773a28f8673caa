namespace Vantrel.Shooter;

/// <summary>One stack's column: its current item first, and the others after it while the stack is selected.</summary>
public class HudInventoryStackedSlot : Component
{
    private const float k_FadeDelay = 1f; // game seconds
    private const float k_InverseFade = 2f; // for each real second

    internal HudInventoryItemStacked m_ItemPrototype = null!;
    internal Transform? m_PaddingTransform;

    private readonly List<HudInventoryItemStacked> m_Items = [];
    private readonly FadeTimeout m_Fade = new();
    private FpsInventoryStacked? m_Inventory;
    private int m_StackIndex;
    private bool m_PersistentHUD; // a HUD that stays lets the other items fade instead

    /// <summary>By their place in the stack, not in the column.</summary>
    public IReadOnlyList<HudInventoryItemStacked> items => m_Items;

    public bool selected
    {
        get;
        set
        {
            field = value;
            m_Items.ForEach(item => item.stackSelected = value);
            if (!value)
                m_Fade.Stop();
            else if (m_PersistentHUD)
                TriggerTimeout();
        }
    }

    /// <summary>Of the items after the first.</summary>
    public float visibility
    {
        get;
        set
        {
            field = Maths.Clamp01(value);
            foreach (var item in m_Items)
                item.visibility = field;
        }
    } = 1f;

    public void Initialise(FpsInventoryStacked inventory, int stackIndex, bool persistent)
    {
        (m_Inventory, m_StackIndex, m_PersistentHUD) = (inventory, stackIndex, persistent);
        m_Items.Resize(inventory.maxStackSize, m_ItemPrototype);
        m_Items.ForEach(item => item.Initialise(stackIndex));
        selected = false;
        RefreshOrder();
    }

    public void Clear()
    {
        m_Items.ForEach(item => item.Clear());
        (selected, m_Inventory) = (false, null);
    }

    /// <summary>Puts the items in the order in which the stack's key will draw them.</summary>
    public void RefreshOrder()
    {
        if (m_Inventory?.stacks.ElementAtOrDefault(m_StackIndex) is not { } stack)
            return;

        var start = Math.Max(stack.currentItemLocal, 0);
        for (var i = 0; i < m_Items.Count; i++)
        {
            var item = m_Items[(start + i) % m_Items.Count];
            item.Transform.MakeLastSibling();
            item.primary = i == 0;
        }

        m_PaddingTransform?.MakeLastSibling();
    }

    protected virtual void TriggerTimeout()
    {
        visibility = 1f;
        m_Fade.Start(this, k_FadeDelay, 1f / k_InverseFade, faded => visibility = faded);
    }

    // Hiding the whole HUD has cut off the wait or the fade.
    protected override void OnEnabled()
    {
        if (m_PersistentHUD && selected && visibility > 0f)
            TriggerTimeout();
    }
}
