/*
 * Draws the selected firearm's heat as a bar that is hidden when the item has no FirearmOverheat.
 * A selection change moves the subscription, places the marker once and then calls the heat
 * handler by hand, since the new weapon may already be hot. From then on heat events drive the
 * bar, the warning and the marker.
 */
namespace Vantrel.Shooter;

/// <summary>The heat of the firearm in hand. Overheated, it warns and marks how far the heat has to fall.</summary>
public sealed class HudFirearmOverheatBar : SelectionHudBase
{
    internal UiRect m_BarRect = null!;
    internal UiRect? m_CooldownMarkerRect;
    internal SceneObject? m_OverheatedWarning;

    private FirearmOverheat? m_Overheat;

    protected override void OnSelectionChanged(int slot, IQuickSlotItem? item)
    {
        m_Overheat?.onHeatValueChanged -= OnHeatValueChanged;
        m_Overheat = item?.Get<FirearmOverheat>();
        m_Overheat?.onHeatValueChanged += OnHeatValueChanged;
        Object.Active = m_Overheat != null;
        if (m_Overheat == null)
            return;

        if (m_CooldownMarkerRect is { } marker && m_Overheat is { canOverheat: true, coolingThreshold: > 0f and var threshold })
        {
            // Both anchors share one x, so a threshold of 0.3 puts the marker at 30% of its
            // parent's width, whatever that width is.
            var anchor = new Vector2(threshold, 0f);
            marker.Place = marker.Place with { AnchorMin = anchor, AnchorMax = anchor };
            marker.AnchoredPosition = marker.AnchoredPosition with { X = 0f };
        }

        OnHeatValueChanged(m_Overheat.heat);
    }

    private void OnHeatValueChanged(float heat)
    {
        var overheated = m_Overheat is { overheated: true };
        m_BarRect.ScaleWidth(Maths.Clamp01(heat));
        m_OverheatedWarning?.Active = overheated;
        m_CooldownMarkerRect?.Object.Active = overheated;
    }
}
