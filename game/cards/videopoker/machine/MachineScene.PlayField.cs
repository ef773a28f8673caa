/*
 * Lays out the middle of the machine: pay boards for two games, the three way boxes, the totals
 * and the cards. PlayField builds them whatever the game and stores the parts in the manager
 * through Into; arrays are filled by index, so they need a slot for each part. IsThreeWay decides
 * the places of totals and cards at build time, so it must be settled before the scene is built.
 */
using static Vantrel.Kit.Lettering;
using static Vantrel.Kit.Palette;
using static Vantrel.Kit.Widgets;

namespace Vantrel.VideoPoker;

// The pay tables, the three ways, the totals and the cards.
public static partial class MachineScene
{
    /// <summary>
    /// Its length sets how many way boxes are built, and the pay table page reads it by way minus
    /// one, so order and count must match the ways.
    /// </summary>
    private static readonly string[] s_Ways = ["Five cards", "After the draw", "Seven cards"];
    private static readonly BoxLook s_Board = BoxLook.Flat(16, Color.Hex(0x0F0D19, 0.92f), GoldLine);

    private static SceneObject PlayField(VP_Manager manager, VP_Table table)
    {
        // The totals sit just below what is above them: the way boxes end at 140 + 300 = 440, the
        // pay boards at 122 + 402 = 524.
        var totalsTop = VP_Table.IsThreeWay ? 462 : 534;
        return Group("PlayField", Fill,
        [
            PayBoard(DeucesWildRules.PayTable, rowHeight: 32, out manager.TableHighlight_DW).Into(out manager.PayoutTables[0]),
            PayBoard(JacksOrBetterRules.PayTable, rowHeight: 38, out manager.TableHighlight_JOB)
                .Into(out manager.PayoutTables[1]),
            Group("Ways", Fill, s_Ways.Select((_, i) => Way(manager, i))).Into(out manager.PayoutTables[2]),
            Readout("TBet", At(240, totalsTop, 230, 42), size: 26).Into(out manager.TBet),
            Readout("TWin", At(1450, totalsTop, 230, 42), size: 26).Into(out manager.TWin),
            Readout("WinHand", At(790, 532, 340, 46), size: 30).Into(out manager.WinHandText)
                .With(new UiFade { GrowsFrom = 0.6f }).Hidden(),
            SevenCardGuide().Into(out manager.CardHighlight),
            .. Enumerable.Range(0, CardGenerator.Positions).Select(i => Card(i, table).Into(out manager.m_Positions[i])),
            Group("HoldShield", At(200, 530, 1520, 376)).With(new PointerBlocker()).Into(out manager.CardHoldBtnDisable),
        ]).Into(out manager.m_PlayField);
    }

    private static SceneObject Readout(string name, Place at, float size) =>
        Box(name, at, Surfaces.Tag, [Label("Text", "", Inset(10, 0, 10, 0), Number(size), Muted, Anchor.Center)]);

    /// <summary>
    /// Rows start at 44 in a board 402 high, so rowHeight limits their number: 32 leaves room for
    /// 11 rows, ending at 396, and 38 for 9, ending at 386.
    /// </summary>
    private static SceneObject PayBoard(PayTable payTable, float rowHeight, out PayTableView built)
    {
        // The view and its lines exist before the boxes because the calls below store lights and
        // figures in them. The local is needed since lambdas cannot capture an out parameter.
        var view = built = new PayTableView { m_Lines = [.. payTable.Rows.Select(_ => new PayTableView.Line())] };
        var columnLight = new BoxLook(12, Gold.WithAlpha(0.28f), Gold.WithAlpha(0.1f), Gold.WithAlpha(0.6f));
        var columns = Enumerable.Range(0, PayTable.CoinLevels).ToArray();
        return Box("PayTable", At(240, 122, 1440, 402), s_Board,
        [
            .. columns.Select(i => Box("ColumnLight", At(500 + 184 * i, 4, 184, 394), columnLight).With(new UiFade())
                .Into(out view.m_ColumnLights[i]).Hidden()),
            .. columns.Select(i => Figure($"x{i + 1}", At(500 + 184 * i, 7, 160, 32)).Into(out view.m_Heads[i])),
            Plate("Divider", Across(42, 1, margin: 24), Divider),
            .. payTable.Rows.Select((row, i) => PayLine(row, Across(44 + rowHeight * i, rowHeight), view.m_Lines[i])),
        ]).With(view);
    }

    /// <summary>
    /// Uses the same 500 + 184 * i as the heads and column lights, so that figures stay under their
    /// head; change them together.
    /// </summary>
    private static SceneObject PayLine(PayTable.Row row, Place at, PayTableView.Line line) =>
        Group(row.Hand, at,
        [
            Box("Light", Inset(8, 0, 8, 0), Surfaces.GoldFill with { Radius = 8 }).Into(out line.Light).Hidden(),
            Label("Hand", row.Hand, At(32, 0, 440, at.Size.Y), Strong(20)).Into(out line.Hand),
            .. row.Bets.Select((bets, i) => Figure($"{bets}", At(500 + 184 * i, 0, 160, at.Size.Y)).Into(out line.Bets[i])),
        ]);

    private static SceneObject Figure(string text, Place at) => Label("Figure", text, at, Number(24), Muted, Anchor.Right);

    /// <summary>
    /// The marker repeats the number in gold at the same spot, so activating the marker alone
    /// lights the whole box. Boxes are 464 wide at a step of 488, which leaves gaps of 24, and the
    /// third ends at 1680.
    /// </summary>
    private static SceneObject Way(VP_Manager manager, int index)
    {
        var surface = new BoxLook(20, Color.Hex(0x2A263D, 0.95f), Color.Hex(0x141120, 0.95f), HairLine);
        var glow = new BoxShadow(0, 36, Gold.WithAlpha(0.3f));
        return Box($"Way{index + 1}", At(240 + 488 * index, 140, 464, 300), surface,
        [
            WayNumber(index, BoxLook.Flat(BoxLook.Round, Night, PaleGold.WithAlpha(0.55f), 2), Gold),
            Box("Marker", Fill, BoxLook.Flat(20, Color.Clear, Gold, 2) with { Shadow = glow },
            [
                WayNumber(index, Surfaces.GoldFill with { Border = PaleGold, Shadow = glow with { Spread = 8 } }, Ink),
            ]).With(new UiFade()).Into(out manager.BoxHighlight[index]).Hidden(),
            Label("Caption", s_Ways[index], Across(120), Plain(18), Muted, Anchor.Center),
            Label("Name", "", Across(146, 74, margin: 16), Number(48), align: Anchor.Center, fit: TextFit.Wrap)
                .Into(out manager.PayoutNames[index]),
            Plate("Divider", Across(224, 1, margin: 40), Divider),
            Label("Bet", "", At(40, 243, 180), Number(30), Muted).Into(out manager.PayoutValues[index]),
            Label("Win", "", At(244, 243, 180), Number(30), Gold, Anchor.Right).Into(out manager.PayoutWins[index]),
        ]);
    }

    private static SceneObject WayNumber(int index, BoxLook look, Color ink) =>
        Box("Number", At(192, 24, 80, 80), look, [Label("Text", $"{index + 1}", Fill, Heavy(50), ink, Anchor.Center)]);

    /// <summary>
    /// Measured from the three-way layout in Card: cards 6 and 7 start at 1307 and 1517, and each
    /// outline lies 4 inside its picture. The captions span cards 1 to 5 (207 to 1243) and 6 to 7
    /// (1307 to 1713), so a change there must be carried over here.
    /// </summary>
    private static SceneObject SevenCardGuide()
    {
        var (lettering, outline) = (Plain(20) with { HasShadow = true }, BoxLook.Flat(12, Night.WithAlpha(0.45f), HairLine));
        return Group("CardHighlight", Fill,
        [
            Box("Outline", At(1311, 544, 188, 266), outline),
            Box("Outline", At(1521, 544, 188, 266), outline),
            Label("Caption", "Ways 1 and 2", At(207, 852, 1036), lettering, Muted, Anchor.Center),
            Label("Caption", "Way 3", At(1307, 852, 406), lettering, Muted, Anchor.Center),
        ]);
    }

    // The card and the word below it are one button.
    private static SceneObject Card(int index, VP_Table table)
    {
        // Extra height of the button below the picture. The picture is inset by it again, which
        // keeps its height at 1.4 times the width.
        const float overhang = 22;
        var isExtra = index >= CardGenerator.HandSize;
        // In the three-way layout the extra cards stand 50 further right: index 5 gives 207 + 1050
        // + 50 = 1307. Otherwise the cards are larger and lower, with index 4 at 410 + 896 = 1306.
        var (left, top, width) = VP_Table.IsThreeWay
            ? (207 + 210 * index + (isExtra ? 50 : 0), 540, 196)
            : (410 + 224 * index, 588, 204);
        var frame = BoxLook.Flat(19, Color.Clear, Gold, 3) with { Shadow = new(0, 24, Gold.WithAlpha(0.45f), Spread: 2) };

        // The name is a key: OnHeld and CardFlipAnim find the position by it, and the entry field
        // made in TestEntries bears the same one.
        var (name, position) = ($"Card{index + 1}", new CardPosition());
        var card = Clickable(name, At(left, top, width, 1.4f * width + overhang),
        [
            Picture("Picture", "cards/hidden0", Inset(0, 0, 0, overhang), position.m_WildLabels.Select((_, i) =>
                Label("Wild", "WILD", Across(82 + 36 * i), Heavy(36) with { LetterGap = 2 }, align: Anchor.Center)
                    .Into(out position.m_WildLabels[i]))).Into(out position.m_Picture),
            HoldPlate(ButtonLooks.Secondary).With(new UiFade()).Into(out position.m_HoldOffer),
            Group("Held", Fill, [Box("Frame", Inset(-6, -6, -6, overhang - 6), frame), HoldPlate(ButtonLooks.Primary)])
                .With(new UiFade { InTime = 0.1f }).Into(out position.m_HoldMarker).Hidden(),
        ], onClick: () => table.OnCardClick(name)).With(position, new UiFade { OutTime = 0.2f });

        card.Require<UiButton>().HoverScale = 1.02f;
        // RandomCardGenerator takes an active sixth card as the sign of a seven-card hand, so the
        // extra cards must start hidden.
        return isExtra ? card.Hidden() : card;
    }

    private static SceneObject HoldPlate(ButtonLook look) =>
        Box("Hold", From(Anchor.Bottom, 0, -23, 140, 46), look.Normal,
            [Label("Text", "Hold", Fill, Caps(26), look.Ink, Anchor.Center)]);
}
