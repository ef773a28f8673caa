/*
 * Writes the tracked item's quantity in the chosen format each time the base class reports a
 * change.
 */
namespace Vantrel.Shooter;

/// <summary>The quantity of one kind of item, as text.</summary>
public sealed class HudInventoryItemCounter : HudInventoryItemTracker
{
    public UiBar? armorBar; // only filled by the percent format

    internal UiText? m_CounterText;
    internal Format m_Format = Format.QuantityOfMaximum;

    public enum Format { Quantity, QuantityAlwaysVisible, QuantityOfMaximum, Percent }

    protected override void OnQuantityChanged()
    {
        if (m_CounterText == null)
            return;

        var (quantity, maximum) = (item?.quantity ?? 0, item?.maxQuantity ?? 0);
        // 100L makes the product a long, so a large quantity cannot overflow it. Division rounds
        // down: 2 of 3 gives 66. No item, or a maximum of 0, gives 0.
        var percent = maximum > 0 ? quantity * 100L / maximum : 0;
        m_CounterText.Text = m_Format switch
        {
            Format.QuantityOfMaximum => $"{quantity} / {maximum}",
            Format.Percent => $"{percent}%",
            _ => $"{quantity}",
        };
        if (m_Format == Format.Percent)
            armorBar?.Amount = percent / 100f;
        // Without an item only QuantityAlwaysVisible stays on screen, and reads 0.
        Object.Active = item != null || m_Format == Format.QuantityAlwaysVisible;
    }
}
