namespace Vantrel.Survival;

/// <summary>Shows the title and the description of the item under the pointer, beside it.</summary>
public sealed class Tooltip : Component
{
    private static readonly Vector2 s_Offset = new(24f, -24f);

    public static bool showTooltip;
    public static Item? hoveredItem;

    internal UiRect m_Panel = null!; // pivoted at its top left
    internal UiText m_Title = null!, m_Description = null!;
    internal CvInventory m_Inventory = null!;

    protected override void OnLate(float dt)
    {
        // During a drag it would hide the cells that the player aims at.
        var item = showTooltip && m_Inventory.Dragged == null ? hoveredItem : null;
        m_Panel.Object.Active = item != null;
        if (item == null)
            return;

        (m_Title.Text, m_Description.Text) = (item.title, item.description);
        var corner = Input.MousePosition / Ui.Scale + s_Offset;
        m_Panel.Position = new(MathF.Min(corner.X, Ui.Size.X - m_Panel.Size.X), MathF.Max(corner.Y, m_Panel.Size.Y), 0f);
    }

    protected override void OnDestroyed() => (showTooltip, hoveredItem) = (false, null);
}
