/*
 * Builds what the Depot shows over the view, as trees of widgets. Create makes the main canvas and
 * calls the private helpers for its parts, while the wound and the fading message come from
 * methods of their own. As a widget is built, an out argument stores it in a KitHud, in the
 * caller's PlayerStats or in its ActionWait, and through these references the components reach
 * what they show. The class itself keeps no widget.
 */
using Vantrel.Shooter;
using Vantrel.Survival;
using static Vantrel.Kit.Widgets;

namespace Vantrel.Levels;

/// <summary>What the Depot shows over the view.</summary>
internal static class DepotHud
{
    private const string k_Pictures = "mission/hud/";
    /// <summary>
    /// Help uses this for the box, the key rows and the line height of the text, so that keys and
    /// texts stay level.
    /// </summary>
    private const float k_HelpRow = 44f;

    /// <summary>
    /// Each entry is one row: a cap for each key, and one line of text. A line break inside a text
    /// would push the lines after it away from their keys.
    /// </summary>
    private static readonly (string[] Keys, string Text)[] s_Help =
    [
        (["Tab"],      "Inventory"),
        (["1", "2"],   "Weapons"),
        (["G"],        "Grenade"),
        (["F5", "F9"], "Save, load"),
        (["F1"],       "Hide this help"),
    ];

    /// <summary>
    /// Shared by the action panel and the use cursor, which therefore lie on the same spot. Hugging
    /// takes the width of 220 as the plate's least length.
    /// </summary>
    private static Place UnderReticle => Centered(220f, 56f, y: 148f);

    public static SceneObject Create(PlayerStats stats, ActionWait action)
    {
        // Made first, so that the widgets below can be stored in it. With attaches it last, when
        // its references are filled, because the children are evaluated before that call.
        var hud = new KitHud { m_Stats = stats };
        return Canvas("Hud",
        [
            Help(),
            Group("Sights", Fill, [Reticle(), UseCursor()]).With(hud.m_Sights = new UiGroup()),
            Hugging("Action", UnderReticle, [Word("Text", "", Lettering.Plain(24f)).Into(out action.ActionTextUI)])
                .Hidden().Into(out action.ActionPanelUI),
            Vitals(hud),
            Box("Rounds", From(Anchor.BottomRight, -130f, -72f, 180f, 80f), Surfaces.HudPlate,
            [
                Icon(k_Pictures + "icons/ammunition", At(28f, 24f, 32f, 32f), Palette.Gold),
                Label("Count", "", At(72f, 0f, 84f, 80f), Lettering.Number(48f), align: Anchor.Center).Into(out hud.m_Rounds),
            ]).Hidden().Into(out hud.m_RoundsPlate),
            Box("DeathNotice", From(Anchor.Top, 0f, 400f, 520f, 170f), Surfaces.HudPlate,
            [
                Label("Title", "You died", Across(20f, 80f), Lettering.Title(64f), Palette.PaleGold, Anchor.Center),
                Row("Hint", Across(108f, 36f),
                    [Cap("F9"), Word("Text", "", Lettering.Plain(24f)).Into(out hud.m_LoadHint)], gap: 12f),
            ]).Hidden().Into(out hud.m_DeathNotice),
        ]).With(hud);
    }

    /// <summary>The red edge. It lies under the HUD, and stays when that gives way.</summary>
    public static SceneObject Wound(PlayerStats stats) =>
        Canvas("Wound", order: -1, children:
            [Picture("Edge", k_Pictures + "damage-edge", Fill, tint: Color.Clear).Into(out stats.damageScreenFX)]);

    /// <summary>The plate of the <see cref="FadeMessage"/>, at the top.</summary>
    public static SceneObject Message() =>
        Hugging("Message", From(Anchor.Top, 0f, 64f, 220f, 52f),
            [Word("Text", "", Lettering.Plain(24f)).With(new FadeMessage { fadeSpeed = 0.25f }).Into(out UiText text)])
        .With(new TextBacking { m_Text = text });

    private static SceneObject Help()
    {
        // One label holds all the texts, beside key rows that are placed one by one. Row i starts
        // at 16 + 44i and the label at 16, so its lines must be 44 high: 44 / 20 = 2.2 times the
        // font size of 20. With five entries the box is 32 + 5 * 44 = 252 high.
        var lines = string.Join('\n', s_Help.Select(row => row.Text));
        return Box("Help", At(40f, 32f, 290f, 32f + s_Help.Length * k_HelpRow), Surfaces.HudPlate,
        [
            .. s_Help.Select((row, i) =>
                Row("Keys", At(20f, 16f + i * k_HelpRow, 76f, k_HelpRow), row.Keys.Select(Cap), 4f, Anchor.Left)),
            Label("Text", lines, Inset(108f, 16f, 12f, 16f), Lettering.Plain(20f) with { LineHeight = k_HelpRow / 20f })
                .With(new HideMessage()).Into(out UiText text),
        ]).With(new TextBacking { m_Text = text });
    }

    private static SceneObject Reticle()
    {
        var reticle = new ReticleAnimation { shiftAmount = 64f, coolSpeed = 8f };
        return Group("Reticle", Centered(0f, 0f),
        [
            Tick(0f, -40f).Into(out reticle.top),
            Tick(0f, 40f).Into(out reticle.bottom),
            Tick(-40f, 0f).Into(out reticle.left),
            Tick(40f, 0f).Into(out reticle.right),
        ]).With(reticle);

        static SceneObject Tick(float x, float y)
        {
            var tick = Picture("Tick", k_Pictures + "crosshair-tick", Centered(8f, 18f, x, y));
            // The tick is 8 wide and 18 high, which suits those above and below. The two at the
            // sides have y = 0 and get a quarter turn.
            tick.Transform.LocalAngles = Vector3.UnitZ * (y == 0f ? 90f : 0f);
            return tick;
        }
    }

    private static SceneObject UseCursor() =>
        Hugging("UseCursor", UnderReticle, [Cap("F"), Word("Text", "", Lettering.Strong())]);

    /// <summary>
    /// Stores its number and meters in the KitHud it is given, so that must be the one Create
    /// attaches.
    /// </summary>
    private static SceneObject Vitals(KitHud hud) =>
        Box("Vitals", From(Anchor.BottomLeft, 230f, -104f, 380f, 144f), Surfaces.HudPlate,
        [
            Icon(k_Pictures + "icons/health", At(22f, 26f, 28f, 28f), Palette.Ivory),
            Label("Health", "", At(56f, 0f, 76f, 80f), Lettering.Number(44f), align: Anchor.Center).Into(out hud.m_Health),
            HudWidgets.GlidingMeter(At(144f, 33f, 212f, 14f), Palette.Ivory).Into(out hud.m_HealthBar),
            Label("Thirst", "Water", At(22f, 72f, 110f, 28f), Lettering.Caps(18f), Palette.Muted),
            HudWidgets.GlidingMeter(At(144f, 82f, 212f, 8f), Palette.Cool).Into(out hud.m_HydrationBar),
            Label("Hunger", "Food", At(22f, 102f, 110f, 28f), Lettering.Caps(18f), Palette.Muted),
            HudWidgets.GlidingMeter(At(144f, 112f, 212f, 8f), Palette.Gold).Into(out hud.m_SatietyBar),
        ]);

    /// <summary>A plate that widens with what is on it.</summary>
    private static SceneObject Hugging(string name, Place at, IEnumerable<SceneObject> content) =>
        Box(name, at, Surfaces.HudPlate, content)
            .With(new UiStack { HugsChildren = true, MinLength = at.Size.X, Gap = 12f, Padding = new(28f, 0f) });

    /// <summary>
    /// The width grows with the key's name: 29 for G, 38 for F5, 47 for Tab.
    /// </summary>
    private static SceneObject Cap(string key) => KeyCap(key, Anchor.Center, 0f, 0f, width: 20f + 9f * key.Length);
}
