/*
 * Builds the widgets for health, the other meters, damage and death. Where a component needs parts
 * of its widget, it is created first, its fields are filled through out arguments while the tree
 * is built, and With then attaches it to the root. The caller only has to place the finished
 * object.
 */
using static Vantrel.Kit.Widgets;

namespace Vantrel.Shooter;

// How the player is doing: his health and other meters, and what hurts him.
public static partial class HudWidgets
{
    /// <summary>
    /// Shared by the four strips, and its size by the shield step, so that a change here keeps them
    /// alike.
    /// </summary>
    private static Place StripMeter => At(60f, 10f, 244f, 8f);

    public static SceneObject Health()
    {
        var counter = new HudHealthCounter();
        // Icon, number and bar share the middle line at 40 of the plate: 26 + 14, 80 / 2 and 33 +
        // 7.
        return Box("Health", Side(-k_SideX), Surfaces.HudPlate,
        [
            Icon(k_Icons + "health", At(20f, 26f, 28f, 28f)),
            Label("Number", "", At(52f, 0f, 76f, 80f), Lettering.Number(44f), align: Anchor.Center)
                .Into(out counter.m_HealthText),
            GlidingMeter(At(136f, 33f, 168f, 14f), Palette.Ivory).Into(out counter.playerHealthBar),
        ]).With(counter);
    }

    /// <summary>Shield, stamina, oxygen and slow motion: those that the character has, piled up on the health.</summary>
    public static SceneObject Meters()
    {
        var stamina = new HudStaminaBar { m_HideWhenFull = true };
        var (oxygen, slowMotion) = (new HudOxygenMeter(), new HudSlowMoCharge());
        // A single step as large as the whole meter, held at its left end.
        var step = Plate("Step", new(Anchor.Left, Anchor.Left, Anchor.Left, Vector2.Zero, StripMeter.Size), Palette.Cool)
            .With(new HudShieldMeterStep());
        // The same -k_SideX as in Health keeps the pile in line with the health plate.
        return Column("Meters", From(Anchor.Bottom, -k_SideX, -120f, s_SideSize.X, 0f), gap: 8f, align: Anchor.Bottom, children:
        [
            Strip("Shield", Sign("shield"), Group("Steps", StripMeter, [step])).With(new HudShieldMeter()),
            Strip("Stamina", Sign("stamina"), Meter(StripMeter, Palette.Gold, out stamina.m_BarRect)).With(stamina),
            Strip("Oxygen", Sign("oxygen"), Meter(StripMeter, Palette.Cool, out oxygen.m_BarRect)).With(oxygen),
            Strip("SlowMotion", Sign("slow-motion"), Meter(StripMeter, Palette.Gold, out slowMotion.m_BarRect)).With(slowMotion),
        ]);
    }

    /// <summary>Belongs behind all other widgets. Even a soldier's single shot shows, though briefly.</summary>
    public static SceneObject DamageMarkers()
    {
        var markers = new HudDamageMarkers { m_DamageThreshold = 1f, m_ShowDuration = 0.3f, m_FadeDuration = 1f };
        // The edge and each arrow have a UiGroup of their own, so that one can fade while another
        // is still bright. Offsets run right and down from the named side, which is why Behind and
        // Right need negative ones to lie on the screen.
        return Group("Damage", Fill,
        [
            Picture("Edge", k_Pictures + "damage-edge", Fill).With(new UiGroup()).Into(out markers.m_Fullscreen),
            Arrow("Front", Anchor.Top, 0f, 235f).Into(out markers.m_FrontMarker),
            Arrow("Behind", Anchor.Bottom, 0f, -210f).Into(out markers.m_BackMarker),
            Arrow("Left", Anchor.Left, 85f, 0f).Into(out markers.m_LeftMarker),
            Arrow("Right", Anchor.Right, -85f, 0f).Into(out markers.m_RightMarker),
        ]).With(markers);
    }

    /// <summary>For scenes that have no panel of their own for a death.</summary>
    public static SceneObject DeathNotice() =>
        Box("DeathNotice", From(Anchor.Top, 0f, 380f, 480f, 110f), Surfaces.HudPlate,
            [Label("Title", "You died", Fill, Lettering.Title(64f), Palette.PaleGold, Anchor.Center)])
        .With(new UiGroup(), new HudDeathPopup());

    /// <summary>
    /// Its middle is at 4 + 10 = 14, level with the middle of StripMeter at 10 + 4, and it ends 16
    /// short of the meter.
    /// </summary>
    private static SceneObject Sign(string icon) => Icon(k_Icons + icon, At(24f, 4f, 20f, 20f));

    /// <summary>
    /// The picture points up. PointingOut leaves it so for the top and turns it by -90 degrees for
    /// the right.
    /// </summary>
    private static SceneObject Arrow(string name, Vector2 side, float x, float y) =>
        PointingOut(side, Picture(name, k_Pictures + "damage-side", From(side, x, y, 400f, 90f)).With(new UiGroup()));
}
