namespace Vantrel.Shooter;

/// <summary>One place in a stack's column. An empty one is never shown.</summary>
public sealed class HudInventoryItemStacked : HudInventoryItemBase
{
    internal Color m_ColourSelected = Color.Hex(0x00FFFF);
    internal Color m_ColourUnselected = Color.White;

    /// <summary>The first of its column: it carries the stack's key and never fades.</summary>
    public bool primary { get; set { field = value; Redraw(); } }

    public bool stackSelected { get; set { field = value; Redraw(); } }

    public float visibility { get; set { field = value; Redraw(); } } = 1f;

    public void Initialise(int stackIndex) => (slotIndex, m_IconImage.Color) = (stackIndex, m_ColourUnselected);

    public override void SetItem(IQuickSlotItem? shown)
    {
        base.SetItem(shown);
        Redraw();
    }

    protected override void OnSelect() => m_IconImage.Color = m_ColourSelected;

    protected override void OnDeselect() => m_IconImage.Color = m_ColourUnselected;

    protected override void LetterKey()
    {
        base.LetterKey();
        m_SlotText.Object.Active &= primary;
    }

    private void Redraw()
    {
        var opacity = item == null ? 0f : primary ? 1f : stackSelected ? visibility : 0f;
        Require<UiGroup>().Opacity = opacity;
        Object.Active = opacity > 0f;
        LetterKey();
    }
}
