namespace Vantrel.Shooter;

/// <summary>The quantity of one kind of item, as a share of the most that can be carried.</summary>
public sealed class HudInventoryItemMeter : HudInventoryItemTracker
{
    internal UiRect? m_BarRect;
    internal bool m_ShowIfZero = true;

    protected override void OnQuantityChanged()
    {
        if (m_BarRect == null)
            return;

        m_BarRect.ScaleWidth(item != null ? Maths.InverseLerp(0f, item.maxQuantity, item.quantity) : 0f);
        Object.Active = item != null || m_ShowIfZero;
    }
}
