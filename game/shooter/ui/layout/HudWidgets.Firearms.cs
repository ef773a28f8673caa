/*
 * Builds the heat bar and the marker of a target lock, each around a component whose fields are
 * filled as its parts are made.
 */
using static Vantrel.Kit.Widgets;

namespace Vantrel.Shooter;

// What only some firearms have: heat and locks.
public static partial class HudWidgets
{
    public static SceneObject HeatBar()
    {
        var heat = new HudFirearmOverheatBar();
        var meter = Meter(At(62f, 10f, 118f, 8f), Palette.Hurt, out heat.m_BarRect);
        // At 16 tall on a meter of 8, the shift by 4 lets it stand out by 4 above and below.
        meter.AddChild(Plate("Cooled", new(default, default, Anchor.Bottom, new(0f, -4f), new(3f, 16f)), Palette.Ivory)
            .Into(out heat.m_CooldownMarkerRect));
        // Level with the fire mode plate and 8 to its right: that one spans 160 to 256, this one
        // 264 to 484.
        return Box("Heat", From(Anchor.Bottom, 374f, -134f, 220f, 28f), Surfaces.HudPlate,
        [
            Label("Title", "Heat", At(14f, 0f, 46f, 28f), Lettering.Caps(18f), Palette.Muted),
            meter,
            Icon(k_Icons + "warning", At(187f, 4f, 20f, 20f), Palette.Hurt).Into(out heat.m_OverheatedWarning),
        ]).With(heat);
    }

    public static SceneObject LockMarkers()
    {
        var marker = new HudTargetLock { m_BuildingColour = Palette.Gold, m_CompleteColour = Palette.Hurt };
        // Just the inner Lock starts hidden; the group around it, which carries
        // HudTargetLockMarkers, does not.
        return Group("LockMarkers", Fill,
        [
            Group("Lock", Centered(0f, 0f),
            [
                Icon(k_Pictures + "target-lock", Centered(64f, 64f), Palette.Hurt),
                Icon(k_Pictures + "target-lock-ring", Centered(256f, 256f), Palette.Gold).Into(out marker.m_ProgressTransform),
            ]).With(marker).Hidden(),
        ]).With(new HudTargetLockMarkers());
    }
}
