using static Vantrel.Kit.Widgets;

namespace Vantrel.Shooter;

/// <summary>The HUD's widgets, each at its place on the screen. This file has the root and the pieces that they share.</summary>
public static partial class HudWidgets
{
    /// <summary>The key by which an aimer asks for the scope.</summary>
    public const string ScopeKey = "Sniper";

    private const string k_Pictures = "mission/hud/";
    private const string k_Icons = k_Pictures + "icons/";

    private const float k_BarY = -72f; // the middle of the bottom bar: health, slots, ammunition
    private const float k_SideX = 322f;

    private static readonly Vector2 s_SideSize = new(324f, 80f);
    private static readonly BoxLook s_MeterGround = FillOf(Color.White.WithAlpha(0.16f));

    /// <summary>Fills its parent with the widgets, from back to front, and the scope that can take their place.</summary>
    public static SceneObject Root(IEnumerable<SceneObject> widgets) =>
        Group("Hud", Fill, [Group("Widgets", Fill, widgets).With(new UiGroup()).Into(out UiGroup shown), Scope(shown)])
            .With(new SoloPlayerCharacterEventWatcher(), new HudHider());

    /// <summary>A plate 28 high for a meter and what explains it.</summary>
    public static SceneObject Strip(string name, params SceneObject[] content) =>
        Box(name, Centered(s_SideSize.X, 28f), Surfaces.HudPlate, content);

    /// <summary>The rectangle that it gives is scaled to show the amount.</summary>
    public static SceneObject Meter(Place at, Color color, out UiRect bar) =>
        Box("Meter", at, s_MeterGround, [Box("Bar", Fill.PivotedAt(Anchor.Left), FillOf(color)).Into(out bar)]);

    /// <summary>A meter that glides to each new amount.</summary>
    public static SceneObject GlidingMeter(Place at, Color color) =>
        Group("Meter", at).With(new UiBar { Ground = s_MeterGround, Fill = FillOf(color), GlideTime = 0.15f });

    private static BoxLook FillOf(Color color) => BoxLook.Flat(BoxLook.Round, color);

    private static Place Side(float x) => From(Anchor.Bottom, x, k_BarY, s_SideSize.X, s_SideSize.Y);
}
