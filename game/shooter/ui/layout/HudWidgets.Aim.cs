using static Vantrel.Kit.Widgets;

namespace Vantrel.Shooter;

// The middle of the screen: where the player aims, and what he can use there.
public static partial class HudWidgets
{
    /// <summary>Four ticks and a dot. While a weapon wants no crosshair, its hits are still marked.</summary>
    public static SceneObject Crosshair()
    {
        HudAdvancedCrosshairStyleStandard ticks = HitStyle(), none = HitStyle();
        return Group("Crosshair", Centered(0f, 0f),
        [
            Group("Ticks", Fill,
            [
                Group("Spread", Centered(64f, 64f),
                    [Tick(Anchor.Top), Tick(Anchor.Right), Tick(Anchor.Bottom), Tick(Anchor.Left)])
                    .Into(out ticks.m_CrosshairRect),
                Dot().Into(out ticks.centerImage),
                HitMarker().Into(out ticks.m_HitMarkerRect),
            ]).With(ticks),
            Group("Sights", Fill, [HitMarker().Into(out none.m_HitMarkerRect)]).With(none).Hidden(),
        ]).With(new HudAdvancedCrosshair { m_Crosshairs = [ticks, none] });
    }

    /// <summary>The plain crosshair, which marks no hits.</summary>
    public static SceneObject RingCrosshair() =>
        Group("Crosshair", Centered(64f, 64f),
            [Picture("Ring", k_Pictures + "crosshair-ring", Fill, [Dot()]).With(new UiGroup()).Into(out UiGroup ring)])
        .Into(out UiRect square)
        .With(new HudCrosshair { m_CrosshairRect = square, m_Crosshairs = [ring, null], m_MinimumSize = 64f });

    /// <summary>A long name widens it to the right, away from the Use button.</summary>
    public static SceneObject Tooltip(SceneObject? useButton)
    {
        var tooltip = new HudInteractionTooltip { Use = useButton };
        var name = Word("Name", "", Lettering.Strong()).Into(out tooltip.m_NameText);
        name.AddChild(Row("Action", Centered(0f, 26f, y: 29f), gap: 8f, children:
        [
            Word("Input", "", Lettering.Strong(20f), Palette.Gold).Into(out tooltip.m_InputActionText),
            Word("Verb", "", Lettering.Plain(20f)).Into(out tooltip.m_InteractionText),
        ]));
        return Box("Tooltip", Centered(260f, 76f, y: 158f).PivotedAt(Anchor.Left), Surfaces.HudPlate, [name])
            .With(tooltip, new UiStack { HugsChildren = true, MinLength = 260f, Padding = new(20f, 13f), Align = Anchor.Top });
    }

    public static SceneObject HoldBar()
    {
        var bar = new HudProgressBar();
        return Box("HoldBar", Centered(HudProgressBar.FullWidth + 4f, 10f, y: 211f), FillOf(Palette.HudShade),
        [
            Box("Empty", Inset(2f), FillOf(Color.White)).Into(out bar.m_EmptyBar),
            Box("Full", At(2f, 2f, 0f, 6f).PivotedAt(Anchor.Left), FillOf(Color.White)).Into(out bar.m_FullBar),
        ]).With(bar);
    }

    private static HudAdvancedCrosshairStyleStandard HitStyle() => new() { m_HitSounds = MissionSounds.Takes("hit", 3) };

    private static SceneObject HitMarker() => Picture("HitMarker", k_Pictures + "hit-marker", Centered(48f, 48f));

    private static SceneObject Dot() => Picture("Dot", k_Pictures + "crosshair-dot", Centered(12f, 12f));

    /// <summary>Inside the middle of one side of its parent.</summary>
    private static SceneObject Tick(Vector2 side) =>
        PointingOut(side, Picture("Tick", k_Pictures + "crosshair-tick", new(side, side, Anchor.Top, default, new(8f, 18f))));

    /// <summary>Turns a picture that points up towards a side of its parent.</summary>
    private static SceneObject PointingOut(Vector2 side, SceneObject picture)
    {
        var outwards = side - Anchor.Center;
        picture.Transform.LocalAngles = new Vector3(0f, 0f, MathF.Atan2(-outwards.X, outwards.Y) * Maths.RadiansToDegrees);
        return picture;
    }

    private static SceneObject Scope(UiGroup hud) =>
        Picture("Scope", k_Pictures + "scope", Fill, fit: ImageFit.Extend)
            .With(new UiGroup(), new HudScope { m_Key = ScopeKey, m_HudGroup = hud });
}
