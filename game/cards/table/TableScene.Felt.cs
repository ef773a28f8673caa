/*
 * Builds the felt and connects it to the table's logic. Felt lays out the pictures, odds, card
 * slots and bet boxes, and the out parameters write the finished widgets straight into the fields
 * of the OfflineTable, which its other methods then use. BetBox ties each circle to its place in
 * s_Boxes, to a ChipPile and to the box on which a click places a chip. Cards, chip pieces, lights
 * and amounts start hidden and appear only in play.
 */
using static Vantrel.Kit.Lettering;
using static Vantrel.Kit.Palette;
using static Vantrel.Kit.Widgets;
using static Vantrel.Table.OfflineTable;

namespace Vantrel.Table;

// What is printed on the felt and what lies on it.
public static partial class TableScene
{
    /// <summary>
    /// Factors include the stake, and Odds prints one less. The rows appear from top to bottom in
    /// the order given here.
    /// </summary>
    private static readonly (string Hand, float Factor)[] s_SuperOdds =
    [
        ("Four Aces",        Scoring.SUPERFOURACES),
        ("Four of a Kind",   Scoring.SUPERFOUROFAKIND),
        ("Straight Flush",   Scoring.SUPERSTRAIGHTFLUSH),
        ("Three of a Kind",  Scoring.SUPERTHREEOFAKIND),
        ("Flush",            Scoring.SUPERFLUSH),
        ("Straight",         Scoring.SUPERSTRAIGHT),
    ];

    /// <summary>
    /// The same Scoring values serve as hand codes in NoteFirstWinWith, so they are more than odds:
    /// changing one to alter a payout also changes what is compared there.
    /// </summary>
    private static readonly (string Hand, float Factor)[] s_QueensUpOdds =
    [
        ("Four of a Kind",   Scoring.FOUROFAKIND),
        ("Straight Flush",   Scoring.STRAIGHTFLUSH),
        ("Three of a Kind",  Scoring.THREEOFAKIND),
        ("Flush",            Scoring.FLUSH),
        ("Straight",         Scoring.STRAIGHT),
        ("Two Pair",         Scoring.TWOPAIR),
        ("Queens or better", Scoring.PAIR),
    ];

    private static readonly Color s_Shade = Color.Hex(0x041810);

    /// <summary>
    /// Tray and Deck are also the ends of flights: cards are dealt from the deck, while lost chips
    /// and cleared cards go to the tray. Both card rows are centred on x = 960: the dealer's runs
    /// from 647 to 1273 and the player's from 567 to 1353. Slots are created from left to right,
    /// which is the order in which cards are dealt to them.
    /// </summary>
    private static SceneObject Felt(OfflineTable table) =>
        Layer(Anchor.Center,
        [
            Picture("Felt", "pictures/table-green", At(80, 100, 1760, 836)).Into(out table.tableImage),
            Picture("Tray", "chips/dealer-tray", At(306, 246, 282, 92.4f)).Into(out table.stackImage),
            Picture("Deck", "cards/deck", At(1394, 212, 124, 170.5f)).Into(out table.CardImage),
            Odds("Queens Up", left: 226, s_QueensUpOdds),
            Odds("Super", left: 1444, s_SuperOdds),
            Label("Caption", "Table limit", At(1444, 690, 160), Caps(24), PaleGold.WithAlpha(0.75f)),
            Label("Limit", "", At(1594, 690, 100), Number(24), align: Anchor.Right).Into(out table.m_Limit),
            .. Enumerable.Range(0, 5).Select(i => Slot("DealerCard", At(647 + 128 * i, 216, 114, 160), out table.DealerCards[i])),
            .. Enumerable.Range(0, 5).Select(i => Slot("PlayerCard", At(567 + 160 * i, 600, 146, 204), out table.PlayerCards[i])),
            BetBox(table, k_QueensUp, "Queens Up", x: 660, placesOn: k_QueensUp, out table.AnimatedQueensChipParent),
            BetBox(table, k_Ante, "Ante", x: 860, placesOn: k_Ante, out table.AnimatedAnteChipParent),
            BetBox(table, k_Super, "Super", x: 1060, placesOn: k_Ante, out table.AnimatedSuperChipParent),
            BetBox(table, k_Play, "Play", x: 1260, placesOn: null, out table.AnimatedPlayChipParent),
        ]);

    /// <summary>
    /// A factor of 5 is printed as "4 : 1". Rows are 31 apart and 26 high, so the seventh ends at
    /// 48 + 31 * 6 + 26 = 260, just inside the height of 270; an eighth would not fit.
    /// </summary>
    private static SceneObject Odds(string box, float left, (string Hand, float Factor)[] rows) =>
        Group("Odds", At(left, 419, 250, 270),
        [
            Label("Box", box, Across(0), Caps(24), PaleGold.WithAlpha(0.75f), Anchor.Center),
            Picture("Rule", "ui/rule", At(25, 30, 200, 8), tint: Color.White.WithAlpha(0.6f)),
            .. rows.Select((row, i) => Group(row.Hand, Across(48 + 31 * i, 26),
            [
                Label("Hand", row.Hand, Fill, Plain(18) with { HasShadow = true }, Ivory.WithAlpha(0.78f)),
                Label("Pays", $"{row.Factor - 1} : 1", Fill, Number(22) with { HasShadow = true }, PaleGold, Anchor.Right),
            ])),
        ]);

    private static SceneObject Slot(string name, Place at, out CardSlot slot)
    {
        // The slot is handed out and attached to the group as well, so the table's array and the
        // scene share one object.
        slot = new CardSlot();
        return Group(name, at,
        [
            Box("Outline", Inset(3), BoxLook.Flat(9, s_Shade.WithAlpha(0.14f), PaleGold.WithAlpha(0.2f))),
            Picture("Card", "cards/hidden0", Fill).Into(out slot.m_Card).Hidden(),
        ]).With(slot);
    }

    // Super lights up together with Ante and always holds the same chips, so a click on it places an Ante chip.
    private static SceneObject BetBox(OfflineTable table, string box, string caption, float x, string? placesOn,
        out ChipPile pile)
    {
        // Light, stake and win are stored under this index, the same one that IndexOf finds later.
        // A name missing from s_Boxes would give -1 and fail at the first of them.
        var index = Array.IndexOf(s_Boxes, box);
        var ring = BoxLook.Flat(BoxLook.Round, s_Shade.WithAlpha(0.28f), PaleGold.WithAlpha(0.55f), 2);
        var litRing = new BoxLook(BoxLook.Round, Color.Clear, Color.Clear, PaleGold, 2, new(0, 26, Gold.WithAlpha(0.5f), 7));
        var print = PaleGold.WithAlpha(0.9f);

        // Has to exist before the circle is built, because the captions inside and above the ring
        // are stored in it.
        pile = new ChipPile();
        // The pile gets one hidden piece for each entry of s_Chips, and their order has to match
        // the chip kinds, since FlyChips picks a piece by its kind. A caption of two words is set
        // slightly smaller and may wrap inside the ring.
        SceneObject[] circle =
        [
            Box("Ring", Fill, ring),
            Box("Lit", Fill, litRing).With(new UiFade { InTime = 0.12f }).Into(out table.tableHighlighters[index]).Hidden(),
            Label("Name", caption, Inset(8), Caps(caption.Contains(' ') ? 24 : 26), print, Anchor.Center, TextFit.Wrap)
                .Into(out pile.m_NameInside),
            Group("Pile", Fill, s_Chips.Select(chip => Picture("Piece", $"{chip}-stack", Centered(92, 63)).Hidden())).With(pile),
        ];

        // The x passed in is the centre of the ring, which is 112 wide: Ante at 860 starts at 804.
        // Without placesOn the circle is a plain group and takes no clicks, as for Play, whose
        // chips come only from the decision.
        return Group($"{caption} Bet", At(x - 56, 412, 112, 112),
        [
            Label("Name", caption, At(-14, -27, 140), Caps(20), print, Anchor.Center).Into(out pile.m_NameAbove),
            placesOn == null ? Group(box, Fill, circle)
                : Clickable(box, Fill, circle, onClick: () => table.OnButtonClicked(placesOn)),
            Amount("Stake", top: 116).Into(out table.BetTxtParent[index]),
            Amount("Win", top: 150).Into(out table.WinTxtParent[index]),
        ]);
    }

    /// <summary>
    /// The two tags of a box do not overlap: at a height of 30 the stake ends at 146 and the win
    /// starts at 150.
    /// </summary>
    private static SceneObject Amount(string name, float top) =>
        TagLabel(name, "", At(6, top, 100, 30)).With(new AmountTag(), new UiFade { GrowsFrom = 0.7f }).Hidden();
}
