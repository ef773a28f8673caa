/*
 * Lays the widget kit out on one canvas, at fixed coordinates inside a centred layer. Build adds
 * the backdrop and the titles first, then splices in what the other methods return: the grid of
 * buttons, controls and pictures on the left, and two panels on the right. Columns start at 250
 * and are 210 apart; rows start at 148 and are 88 apart. The titles compute their places from
 * these steps while most widgets repeat the results as plain numbers, so both have to move
 * together.
 */
using static Vantrel.Kit.Lettering;
using static Vantrel.Kit.Widgets;

namespace Vantrel.Workbench;

/// <summary>Every widget in every state, all of them live.</summary>
internal static class GalleryScene
{
    /// <summary>
    /// The index is the state number that Buttons passes to Posed, so a change of order here needs
    /// one there too.
    /// </summary>
    private static readonly string[] s_States = ["Normal", "Hover", "Pressed", "Disabled"];

    /// <summary>
    /// The order has to follow the widgets' heights: "Round" has index 3, so its title is at 148 +
    /// 88 * 3 = 412, where Buttons puts the round ones.
    /// </summary>
    private static readonly string[] s_RowNames =
        ["Primary", "Secondary", "Danger", "Round", "Toggle, slider", "Tabs", "Progress", "Input", "Badge, tag, pill", "Picture"];

    public static IEnumerable<SceneObject> Build() =>
    [
        Canvas("Canvas",
        [
            Background("home"),
            Plate("Shade", Fill, Palette.Shade),
            Layer(Anchor.Center,
            [
                Label("Title", "Widget kit", At(60, 38, 600), Title() with { HasShadow = true }, Palette.PaleGold),
                .. s_States.Select((state, i) =>
                    Label(state, state, At(250 + 210 * i, 110, 190), Plain(18), Palette.Muted, Anchor.Center)),
                .. s_RowNames.Select((row, i) => Label("RowName", row, At(60, 148 + 88 * i, 180, 64))),
                .. Buttons(),
                .. Controls(),
                .. Pictures(),
                ListPanel(),
                TextPanel(),
            ]),
        ]),
    ];

    /// <summary>
    /// Yields one column after another. Names end in the state, such as "DealHover", which keeps
    /// them distinct for a lookup by name. Round buttons are 64 wide in a column of 190, hence 250
    /// + 63 = 313.
    /// </summary>
    private static IEnumerable<SceneObject> Buttons() => Enumerable.Range(0, s_States.Length).SelectMany(state => new[]
    {
        Posed(state, Button($"Deal{state}", "Deal", At(250 + 210 * state, 148, 190, 64), ButtonLooks.Primary)),
        Posed(state, Button($"Clear{state}", "Clear", At(250 + 210 * state, 236, 190, 64), icon: "white/undo")),
        Posed(state, Button($"Fold{state}", "Fold", At(250 + 210 * state, 318, 190, 76), ButtonLooks.Danger, note: "$3000")),
        Posed(state, RoundButton($"Settings{state}", "white/settings", At(313 + 210 * state, 412, 64, 64), "Settings")),
    });

    /// <summary>
    /// Shows a state without a pointer by putting the hover or pressed look in the place of the
    /// normal one. State 3 keeps its look and is made not interactable instead. The widget must
    /// carry a UiButton with a look.
    /// </summary>
    private static SceneObject Posed(int state, SceneObject widget)
    {
        var button = widget.Require<UiButton>();
        var look = button.Look!.Value;
        button.Look = look with { Normal = state switch { 1 => look.Hover, 2 => look.Pressed, _ => look.Normal } };
        button.Interactable = state != 3;
        return widget;
    }

    /// <summary>
    /// Smaller controls are centred in their cell by hand: a toggle of 92 by 46 in one of 190 by 64
    /// starts at 250 + 49 and 500 + 9. The tabs change only when their wired callback sets Chosen.
    /// </summary>
    private static IEnumerable<SceneObject> Controls() =>
    [
        Toggle("On", At(299, 509, 92, 46), isOn: true),
        Toggle("Off", At(509, 509, 92, 46)),
        Slider("Slider", At(670, 500, 400, 64), 0, 10, 4, step: 1),
        Tabs("Tabs", At(250, 588, 440, 64), ("Weekly", "Weekly"), ("Tournament", "Tournament")).Into(out TabStrip tabs)
            .WireButtons(name => tabs.Chosen = name == "Weekly" ? 0 : 1),
        Bar("Bar", At(250, 700, 400, 16), 0.62f),
        Bar("FullBar", At(670, 700, 400, 16), 1f, greenWhenFull: true),
        TextField("Name", At(250, 762, 400, 68), "Your name", maxLength: 40),
        TextField("Other", At(670, 762, 400, 68), "Write here"),
        Badge("Badge", "3", At(270, 869, 30, 30)),
        TagLabel("Tag", "$3000", At(330, 866, 104, 36)),
        BalancePill("Balance", At(470, 852, 230, 64)),
    ];

    private static IEnumerable<SceneObject> Pictures()
    {
        // The fill is set on the image that Into hands out, since the call to Picture takes none
        // here.
        var half = Picture("Half", "chips/chip-high", At(360, 930, 96, 96)).Into(out UiImage filled);
        (filled.FillAmount, filled.FillFrom) = (0.6f, Anchor.Bottom);
        var turned = Picture("Turned", "cards/QH", At(480, 916, 90, 126));
        turned.Transform.LocalAngles = new Vector3(0, 50, 8);
        // The names run from coin-01 to coin-08; the fixed zero in them works only up to nine
        // frames.
        var spin = new UiAnimation("spin", 0.8f)
        {
            Loops = true,
            Frames = [.. Enumerable.Range(1, 8).Select(i => Texture.Load($"chips/coin-0{i}"))],
        };
        return
        [
            Picture("Coin", "chips/coin-01", At(250, 938, 80, 80))
                .With(new UiAnimator { Animations = [spin], PlaysOnEnable = "spin" }),
            half,
            turned,
            Picture("Sliced", "pictures/row-rank-1", At(600, 938, 470, 80), slices: new Slices(160, 0, 40, 0, Scale: 0.5f)),
        ];
    }

    private static SceneObject ListPanel()
    {
        (string Text, BoxLook Look)[] kinds =
            [("Row", Surfaces.Row), ("Row: ready or chosen", Surfaces.ReadyRow), ("Row: claimed", Surfaces.ClaimedRow)];
        // Twelve rows take the three kinds in turn, four of each. They need 12 * 82 + 11 * 12 =
        // 1116 units, more than the panel's 520, so there is something to scroll. A wheel step of
        // 94 is one row and its gap; change them together.
        return Panel("ListPanel", At(1130, 60, 730, 520),
        [
            Heading("Panel title"),
            CloseButton("Close"),
            ScrollList("List", Inset(40, 130, 48, 40), gap: 12, wheelStep: 94, rows: Enumerable.Range(0, 12).Select(i =>
                Clickable($"Row{i}", Across(0, 82), [Label("Text", kinds[i % 3].Text, Inset(28), Strong())],
                    ButtonLooks.Of(kinds[i % 3].Look)))),
        ]);
    }

    /// <summary>
    /// The long texts sit in narrow boxes on purpose, to show how each is fitted. The two buttons
    /// leave 60 units at either side of the panel's 730 and 30 between them.
    /// </summary>
    private static SceneObject TextPanel() =>
        Panel("TextPanel", At(1130, 610, 730, 420),
        [
            Label("Question", "Are you sure you want to go back?", Across(44, margin: 48), Strong(30), align: Anchor.Center),
            Label("Wrapped", "Text breaks into lines between words, and letters such as é, ñ and ß are all there.",
                At(48, 104, 300, 130), Plain(20), Palette.Muted, Anchor.TopLeft, TextFit.Wrap),
            Label("Shrunk", "$1,234,567,890,123", At(420, 104, 200), Number(36), Palette.Gold),
            Label("Cut", "A name that is far too long for its place", At(420, 164, 200), Strong()),
            Button("No", "No", At(60, 296, 290, 76)),
            Button("Yes", "Yes", At(380, 296, 290, 76), ButtonLooks.Primary),
        ]);
}
