/*
 * Checks the table's rules without its screen: how a hand is scored and named, which of two hands
 * wins, what each box gets back and how cards and chips are supplied. Hands are written as text
 * and parsed into cards. Scoring yields a code, which ScoringCards and Rules then take along with
 * the hand, and Payouts turns an outcome and a hand into amounts that include the stake.
 */
using Vantrel.Table;

namespace Vantrel.Tests;

public class TableRulesTests
{
    /// <summary>
    /// Five cards are given and up to four of them score. A value of -1 means no payment or, as the
    /// code, no hand at all. Queens Up starts at a pair of queens and Super at a straight, so jacks
    /// have code 2 but -1 in both bets.
    /// </summary>
    [Theory]
    //          hand              code queens super  scoring cards   name
    [InlineData("AS AH AD AC 2S", 51, 51, 201f, "AS AH AD AC", "FOUR OF A KIND")]
    [InlineData("KS KH AD KD KC", 51, 51, 31f, "KS KH KD KC", "FOUR OF A KIND")]
    [InlineData("9S 8H 7H 6H 5H", 31, 31, 16f, "8H 7H 6H 5H", "STRAIGHT FLUSH")]
    [InlineData("AH 9S 4H 3H 2H", 31, 31, 16f, "AH 4H 3H 2H", "STRAIGHT FLUSH")]
    [InlineData("9S 9H 9D KS KH", 9, 9, 3f, "9S 9H 9D", "THREE OF A KIND  - 9")]
    [InlineData("2H KH 9H 7H 4H", 5, 5, 2.5f, "KH 9H 7H 4H", "FLUSH")]
    [InlineData("9H 8H 7S 6H 2H", 5, 5, 2.5f, "9H 8H 6H 2H", "FLUSH")]
    [InlineData("AS KH QD JC 2S", 4, 4, 2f, "AS KH QD JC", "STRAIGHT ")]
    [InlineData("AS 9H 4D 3C 2S", 4, 4, 2f, "AS 4D 3C 2S", "STRAIGHT ")]
    [InlineData("AS 5H 4D 3C 2S", 4, 4, 2f, "5H 4D 3C 2S", "STRAIGHT ")]
    [InlineData("8S 7H 7D 6C 5S", 4, 4, 2f, "8S 7D 6C 5S", "STRAIGHT ")]
    [InlineData("KS KH 7D 7C 2S", 3, 3, -1f, "KS KH 7D 7C", "DOUBLE PAIR")]
    [InlineData("QS QH 7D 5C 2S", 2, 2, -1f, "QS QH", "QUEEN's PAIR ")]
    [InlineData("JS JH AD 5C 2S", 2, -1, -1f, "JS JH", "JACK's PAIR ")]
    [InlineData("TS TH 7D 5C 2S", 2, -1, -1f, "TS TH", "10's PAIR ")]
    [InlineData("KS AH 2D 3C 7S", -1, -1, -1f, null, "HIGH CARD")]
    public void TheBestFourCardsCount(string cards, int code, int queensUp, float super, string? scoring, string name)
    {
        var hand = Hands.Parse(cards);

        Assert.Equal(code, Scoring.CalculatePoints(hand));
        Assert.Equal(queensUp, Scoring.CalculateQueensPoints(hand));
        Assert.Equal(super, Scoring.CalculateSuperPoints(hand));
        // A high card has no scoring cards, so null is compared there. The text also fixes the
        // order in which the cards are returned.
        Assert.Equal(scoring, ScoringCards.getCards(hand, code) is { } found ? Hands.Text(found) : null);
        Assert.Equal(name, Rules.CalculateNamePlus(code, hand));
        // The hand still reads as it was written, so none of the calls above may sort or change
        // the list they are given.
        Assert.Equal(cards, Hands.Text(hand));
    }

    /// <summary>
    /// In the last row both flushes run K, 9, 7 and the 3 beats the 2. The ace of the worse hand is
    /// of another suit and does not help.
    /// </summary>
    [Theory]
    //          better            worse
    [InlineData("2S 2H 2D 2C 3S", "AH KH QH JH 9S")]
    [InlineData("2S 2H 2D 9C 3S", "AH KH QH 8H 9S")]
    [InlineData("7S 5S 4S 2S 9D", "AH KD QH JC 9S")]
    [InlineData("AS 4H 3D 2C 9S", "KH QD JH TC 2S")]
    [InlineData("AH KD QH JC 2S", "AS 4H 3D 2C 9S")]
    [InlineData("4S 4H 4D 2C 7S", "3S 3H 3D AC KS")]
    [InlineData("KS KH 8D 8C 2S", "KD KC 7D 7C AS")]
    [InlineData("QS QH 2D 4C 7S", "JS JH AD KC 9S")]
    [InlineData("8S 8H AD KC QS", "8D 8C AS KH JS")]
    [InlineData("KS 9S 7S 3S 2D", "KH 9H 7H 2H AD")]
    public void TheBetterHandWinsOnEitherSide(string better, string worse)
    {
        // The dealer's hand comes first and the player's second: 1 means the player wins, 0 the
        // dealer. Swapping the hands must swap the result.
        Assert.Equal(1, Rules.CalculateScoreBankervsPlayer(Hands.Parse(worse), Hands.Parse(better)));
        Assert.Equal(0, Rules.CalculateScoreBankervsPlayer(Hands.Parse(better), Hands.Parse(worse)));
    }

    /// <summary>
    /// A queen high does not qualify the dealer, so Ante and Super come back even to a player with
    /// less. A straight earns Super 200 although the dealer's three of a kind wins the hand.
    /// </summary>
    [Theory]
    //          dealer            player            outcome            back on 100: ante, super, queens up
    [InlineData("QS JH 9D 4C 2S", "KS KH 7D 7C 2H", Outcome.DealerOut, 100, 100, 300)]
    [InlineData("QS JH 9D 4C 2S", "7S 5H 4D 2C 9H", Outcome.DealerOut, 100, 100, 0)]
    [InlineData("KS 9H 7D 4C 2S", "AH 9D 7H 4H 2H", Outcome.Win, 200, 250, 500)]
    [InlineData("2S 2H 7D 5C 9S", "AS KH 7H 5D 3C", Outcome.Loss, 0, 0, 0)]
    [InlineData("2S 2H 2D 5C 9S", "8S 7H 6H 5D KC", Outcome.Loss, 0, 200, 400)]
    [InlineData("KS KH 7D 7C 2S", "KD KC 7S 7H 9S", Outcome.Tie, 100, 100, 300)]
    [InlineData("KS QH 9D 7C 3S", "KD QC 9S 7H 2S", Outcome.Tie, 100, 100, 0)]
    [InlineData("8S 8H AD KC 3S", "8D 8C AS KH 2S", Outcome.Tie, 100, 100, 0)]
    public void EachBoxIsSettledByItsOwnRule(string dealer, string player, Outcome outcome, long ante, long super, long queensUp)
    {
        var hand = Hands.Parse(player);

        Assert.Equal(outcome, Payouts.OutcomeOf(Hands.Parse(dealer), hand));
        Assert.Equal(ante, Payouts.AnteOrPlay(100, outcome));
        Assert.Equal(super, Payouts.Super(100, outcome, hand));
        Assert.Equal(queensUp, Payouts.QueensUp(100, hand));
    }

    /// <summary>
    /// 2^24 + 1 has no exact float and becomes 2^24. A straight pays twice that, 2^25, where exact
    /// arithmetic would give two more.
    /// </summary>
    [Fact]
    public void AHugeSuperWinIsRoundedToSinglePrecision() =>
        Assert.Equal(1L << 25, Payouts.Super((1 << 24) + 1, Outcome.Win, Hands.Parse("8S 7H 6H 5D KC")));

    [Theory]
    [InlineData("KS KH 7D 5C 2S", false)]
    [InlineData("AS AH 7D 5C 2S", true)]
    [InlineData("3S 3H 2D 2C 9S", true)]
    [InlineData("AS KH 7D 5C 2S", false)]
    public void TriplePlayTakesAcesOrBetter(string cards, bool allowed) =>
        Assert.Equal(allowed, Rules.AllowsTriplePlay(Hands.Parse(cards)));

    [Fact]
    public void AFreshDeckLiesInTheOrderOfItsFaces()
    {
        var deck = ArrangeCards.initCards();

        Assert.Equal(Enumerable.Range(0, 52), deck.Select(card => card.Face));
        // Index 38 is 2 * 13 + 12, the ace of diamonds, and 47 is 3 * 13 + 8, the ten of clubs.
        // Hands.Parse depends on this order.
        Assert.Equal(("d1", "c10"), (deck[38].image, deck[47].image));
    }

    [Theory]
    //          streak, share of hands won with two pair up to three of a kind (by luck alone about one in seven)
    [InlineData(1, 0.05, 0.25)]
    [InlineData(3, 0.45, 0.70)]
    [InlineData(5, 1.00, 1.00)]
    public void TheDealLeansTowardsAPlayerWhoKeepsLosing(int streak, double least, double most)
    {
        using var world = new TestWorld();
        // Kept as a list because the deals are random and are read twice below.
        var deals = Enumerable.Range(0, 200).Select(_ => ArrangeCards.getBiasedValue(streak)).ToList();

        var modestWins = deals.Count(cards =>
            Rules.CalculateScoreBankervsPlayer(cards[5..], cards[..5]) == 1
            && Scoring.CalculatePoints(cards[..5]) is 3 or 4 or 5 or 9);

        Assert.InRange(modestWins / 200.0, least, most);
        Assert.All(deals, cards => Assert.Equal(10, cards.DistinctBy(card => card.Face).Count()));
    }

    [Theory]
    [InlineData(0, 10, 50)]
    [InlineData(30, 10_000_000_000, 10_000_000_000)]
    [InlineData(38, 1_000_000_000_000, 10_000_000_000_000)]
    [InlineData(-1, 1_000_000_000_000, 10_000_000_000_000)]
    public void EveryTableNumberGetsARackOfItsOwn(int table, long first, long last)
    {
        // Wipes the returned rack and asks again: a rack shared between calls would now come back
        // as zeros.
        Array.Clear(GameValues.getchipsValues(table));

        var chips = GameValues.getchipsValues(table);

        Assert.Equal((first, last), (chips[0], chips[3]));
    }
}
