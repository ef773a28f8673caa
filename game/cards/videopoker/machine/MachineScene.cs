/*
 * Builds the machine's scene as a tree of objects and joins it to the components that run it.
 * Build creates table, effects and manager first; the helpers then write the parts they make into
 * the fields of those three through Into, and the components are attached last, on one "Machine"
 * object. Clicks on the back button and the control panel go to the table. Without a game mode
 * loader the selector scene is built instead.
 */
using Vantrel.App;
using static Vantrel.Kit.Lettering;
using static Vantrel.Kit.Palette;
using static Vantrel.Kit.Widgets;

namespace Vantrel.VideoPoker;

/// <summary>The video poker machine: pay table or ways above the cards, lamps at both sides, the control panel below.</summary>
public static partial class MachineScene
{
    internal const int k_Backgrounds = 6;

    public static readonly SceneDefinition Definition = new(SceneNames.k_Machine, Build);

    /// <summary>
    /// Numbered from 1 with two digits, so the pictures coin-01 to coin-14 have to exist.
    /// </summary>
    private const int k_CoinLooks = 14;

    private static IEnumerable<SceneObject> Build()
    {
        if (!VP_GameModeLoader.instance.Exists()) // started without a choice of machine and limit, so that comes first
            return SelectorScene.Definition.Build();

        // Loaded together with the deck, as SetUpCards looks up the chosen back as hidden0,
        // hidden1 and so on in a map made from CardImages.
        var backs = Enumerable.Range(0, VP_Manager.k_CardDesigns).Select(design => $"hidden{design}");
        var table = new VP_Table();
        var effects = new VP_AnimController { Coins = [.. Enumerable.Range(1, k_CoinLooks).Select(Coin)] };
        // WinPopUpSprite is read with the tier index of s_Tiers, so its pictures must keep that
        // order, smallest win first.
        var manager = new VP_Manager
        {
            cardShowSpeed = 0.05f,
            BGSprite = Pictures(Enumerable.Range(0, k_Backgrounds).Select(i => $"backgrounds/video-poker-{i}")),
            WinPopUpSprite = Pictures(["pictures/win-small", "pictures/win-big", "pictures/win-huge"]),
            CardImages = Pictures(CardName.NewDeck().Concat(backs).Select(card => $"cards/{card}")),
        };
        // The mode's number serves as an index, so s_Machines has to follow the values of
        // GameMode.
        var art = SelectorScene.s_Machines[(int)VP_GameModeLoader.gameMode].Art;

        var roots = AppShell.Scene(
            Background("video-poker-0").Into(out manager.BG),
            Layer(Anchor.TopLeft, [RoundButton("back", "white/back", At(40, 36, 64, 64), "Back")])
                .WireButtons(table.OnButtonClick),
            Label("Title", "", From(Anchor.Top, 0, 67, 800, 58), Title(52) with { HasShadow = true }, PaleGold, Anchor.Center)
                .Into(out manager.GameTitle),
            Layer(Anchor.Center,
            [
                Lamps(left: 52, effects.LeftLighting),
                Lamps(left: 1820, effects.RightLighting),
                PlayField(manager, table).With(new UiFade()),
                .. Pages(manager, table),
                TestEntries(manager),
                LevelUp().Into(out manager.levelUp),
            ]),
            Layer(Anchor.Bottom, [Controls(table)]).WireButtons(table.OnButtonClick),
            Dimmer("BtnShield").Into(out effects.BtnShield).Hidden(),
            WinPopup().Into(out manager.WinPopUp),
            Group("Coins", From(Anchor.Top, 0, 530, 0, 0)).Into(out effects.CoinParent),
            Layer(Anchor.TopRight, [Balance(table, effects)]),
            SelectorScene.LoadingCover($"pictures/title-{art}", fadeInTime: 0f).Into(out effects.LoadingScreen));

        // Single throws unless exactly one root bears the tag, so the scene needs one such canvas
        // and no second.
        manager.Canvas = roots.Single(root => root.Tag == GeneralFX.k_CanvasTag);
        // Attached only now that their fields are set, since their routines use them: Normal, for
        // one, switches off LoadingScreen.
        return [.. roots, new SceneObject("Machine", components: [table, new VP_Rules(), manager, effects])];
    }

    private static Texture[] Pictures(IEnumerable<string> names) => [.. names.Select(name => Texture.Load(name))];

    /// <summary>
    /// Not placed in the scene itself: Rain picks one of these at random for each coin and spawns
    /// it under CoinParent.
    /// </summary>
    private static SceneObject Coin(int look) =>
        Picture("Coin", $"chips/coin-{look:00}", Centered(72, 72)).With(new FallingCoin());

    /// <summary>
    /// The pill's own coin is the target of the flying coins. CoinLogo lies over it and stays
    /// hidden until Rain has sent off the first coin.
    /// </summary>
    private static SceneObject Balance(VP_Table table, VP_AnimController effects)
    {
        var pill = SelectorScene.Balance(out table.Balance);
        effects.CoinBalPos = pill.RequireChild("Coin").Transform;
        effects.CoinLogo = pill.AddChild(Picture("CoinLogo", "chips/coin-01", At(-2, -4, 72, 72)))
            .With(new UiFade { GrowsFrom = 0.67f }).Hidden();
        return pill;
    }

    /// <summary>
    /// The lit picture covers the unlit one, so the light's Active alone switches a lamp. The
    /// caller's array is filled in place and its length sets the count; with 9 the last lamp spans
    /// 790 to 838.
    /// </summary>
    private static SceneObject Lamps(float left, SceneObject[] lights) =>
        Group("Lamps", Fill, Enumerable.Range(0, lights.Length).Select(i =>
            Picture("Lamp", "pictures/lamp-off", At(left, 150 + 80 * i, 48, 48),
            [
                Picture("Light", "pictures/lamp-on", Fill).With(new UiFade { InTime = 0.08f }).Into(out lights[i]),
            ])));

    /// <summary>
    /// The crosses of the pages send "rules" and "payout" to OnButtonClick too, so these button
    /// names and the page titles must stay in step.
    /// </summary>
    private static SceneObject Controls(VP_Table table)
    {
        // One place for Deal, Draw and 7 Cards, so no two of them should be active together; Deal
        // is the one that starts visible. Payout and Level likewise share the place at 190.
        var main = At(1364, 24, 260, 84);
        return Box("Controls", At(136, 916, 1648, 132), new BoxLook(24, Color.Hex(0x241F36), Color.Hex(0x141120), GoldLine),
        [
            Button("rules", "Rules", At(24, 24, 150, 84)).Into(out table.RulesBtn),
            Button("payout", "Payout", At(190, 24, 170, 84)).Into(out table.PayoutBtn),
            LevelButton(table).Into(out table.LevelBtn),
            RoundButton("decrease_bet", "white/minus", At(634, 34, 64, 64), "Lower the bet").Into(out table.DecreaseBet),
            Box("Bet", At(714, 30, 220, 72), Surfaces.Well, [Label("Text", "", Inset(8), Number(40), align: Anchor.Center)])
                .Into(out table.BetValue),
            RoundButton("increase_bet", "white/plus", At(950, 34, 64, 64), "Raise the bet").Into(out table.IncreaseBet),
            Button("max_bet", "Max Bet", At(1174, 24, 174, 84)).Into(out table.MaxBetBtn),
            Button("deal", "Deal", main, ButtonLooks.Primary, size: 38).Into(out table.DealBtn),
            Button("draw", "Draw", main, ButtonLooks.Primary, size: 38).Into(out table.DrawBtn).Hidden(),
            Button("draw_blue", "7 Cards", main, ButtonLooks.Primary, size: 38).Into(out table.DrawBlueBtn).Hidden(),
        ]);
    }

    /// <summary>
    /// Top and height change by 6 together, so the bars grow upward from a common foot at 64: bar 0
    /// spans 44 to 64, bar 4 spans 20 to 64. At 27 apart five bars end at 228 of 250, and a sixth
    /// would stick out.
    /// </summary>
    private static SceneObject LevelButton(VP_Table table)
    {
        var button = Clickable("level", At(190, 24, 250, 84),
        [
            Label("Caption", "Level", At(24, 14, 70), Number(24)).Into(out UiText caption),
            Label("LevelText", "", At(24, 42, 70), Number(30), Gold).Into(out table.LevelText),
            .. Enumerable.Range(0, PayTable.CoinLevels).Select(i =>
                Box("Bar", At(100 + 27 * i, 44 - 6 * i, 20, 20 + 6 * i), BoxLook.Flat(4, Night, Gold.WithAlpha(0.35f)),
                [
                    Box("Light", Fill, Surfaces.GoldFill with { Radius = 4 }).Into(out table.LevelSelector[i]),
                ])),
        ], ButtonLooks.Secondary);
        button.Require<UiButton>().Inked = [caption];
        return button;
    }

    private static SceneObject LevelUp() =>
        Box("LevelUp", Centered(640, 140, y: -230), Surfaces.Panel with { Border = Gold },
        [
            Picture("Star", "pictures/star-lit", At(36, 26, 88, 88)),
            Label("Text", "", Inset(136, 0, 36, 0), Title(48), PaleGold, Anchor.Center),
        ]).With(new UiFade { GrowsFrom = 0.8f }).Hidden();

    /// <summary>
    /// VP_AnimController sets picture and words for each win and finds the text by searching the
    /// children, so a second text here would make that search ambiguous.
    /// </summary>
    private static SceneObject WinPopup() =>
        Picture("WinPopUp", "pictures/win-small", Centered(1200, 600, y: -60),
        [
            Label("Text", "", Centered(640, 110, y: 10), Heavy(76) with { HasShadow = true }, PaleGold, Anchor.Center),
        ]).With(new UiFade { InTime = 0.3f, GrowsFrom = 0.5f }).Hidden();

    /// <summary>
    /// Each entry bears the name of its card position, so OnHeld locks the entry as it holds the
    /// card. TurnUp uses the text only if it names a card of the deck, and otherwise shows the
    /// generated card.
    /// </summary>
    private static SceneObject TestEntries(VP_Manager manager) =>
        Row("TestPanel", Centered(1440, 68, y: -60), Enumerable.Range(0, CardGenerator.Positions).Select(i =>
            TextField($"Card{i + 1}", Centered(180, 68), maxLength: 5).Into(out manager.CardNamesInput[i])), gap: 16)
            .Into(out manager.TestPanel).Hidden();
}
