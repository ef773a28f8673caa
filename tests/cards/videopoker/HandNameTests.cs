/*
 * Checks how the three video poker machines name a hand and how many bets that name pays. Each
 * case feeds cards to a NameOf method and hands the resulting name to the payment lookup, so a
 * name that its pay table does not know shows up as a wrong payment. Two machines share one form
 * of pay table, indexed by coin level, while the three-way machine names and pays according to the
 * way being played.
 */
using Vantrel.VideoPoker;

namespace Vantrel.Tests;

public class HandNameTests
{
    /// <summary>
    /// Deuces are wild. With three of them, 5S 9S becomes a straight flush from five to nine, but
    /// 5S 9H has two suits and is only four of a kind. The joker does not act as a deuce: with 2C
    /// 5H 7H 9H it makes nothing. Two pair does not pay here.
    /// </summary>
    [Theory]
    [InlineData("2C 2D 2H 2S JOKER", "Four Deuces and a Joker")]
    [InlineData("TH JH QH KH AH", "Natural Royal Flush")]
    [InlineData("2C 2D 2H 2S AH", "Four Deuces")]
    [InlineData("AH 2C TH JH QH", "Wild Royal Flush")]
    [InlineData("2C 2D 2H AS KS", "Wild Royal Flush")]
    [InlineData("2C 2D 2H 7S 7H", "Five of a Kind")]
    [InlineData("2C 3H 5H 6H 7H", "Straight Flush")]
    [InlineData("2C 2D AH 3H 5H", "Straight Flush")]
    [InlineData("2C 2D 2H 5S 9S", "Straight Flush")]
    [InlineData("2C 2D 2H 5S 9H", "Four of a Kind")]
    [InlineData("2C 2D 2H JOKER 3H", "Four of a Kind")]
    [InlineData("2C 2D 7H 7S KH", "Four of a Kind")]
    [InlineData("2C 7D 7H 9S 9H", "Full House")]
    [InlineData("2C 3H 5H 7H 9H", "Flush")]
    [InlineData("TH JC QH KH AH", "Straight")]
    [InlineData("2C 2D 5H 6S 8C", "Straight")]
    [InlineData("2C 2D 3H 5S 7C", "Straight")]
    [InlineData("JOKER AH 2H 3H 4H", "Straight")]
    [InlineData("JOKER 2C 2D 5H 9H", "Three of a Kind")]
    [InlineData("JOKER 2C 5H 7H 9H", "Game Over")]
    [InlineData("2C QH KS AD 3C", "Game Over")]
    [InlineData("7C 7D 3H 3S KH", "Game Over")]
    public void DeucesWildNamesTheHighestRowTheCardsMake(string cards, string name)
    {
        Assert.Equal(name, DeucesWildRules.NameOf(CardNames.Parse(cards)));
        // Ties the two halves together: a named hand must have a paying row, and Game Over must
        // pay nothing.
        Assert.Equal(name != "Game Over", DeucesWildRules.PayTable.BetsPaid(name, coinLevel: 1) > 0);
    }

    /// <summary>
    /// The ace is high or low but does not join both ends, so J Q K A 2 is no straight. The joker
    /// completes A 2 3 4 but not 2 3 4 5, and it does not pair a jack. Pairs count from jacks up,
    /// so tens lose.
    /// </summary>
    [Theory]
    [InlineData("TH JH QH KH AH", "Royal Flush")]
    [InlineData("AH 2H 3H 4H 5H", "Straight Flush")]
    [InlineData("AH AS AD AC JOKER", "Four of a Kind")]
    [InlineData("3H 3S KD KC KH", "Full House")]
    [InlineData("AH 5H 6H 7H 8H", "Flush")]
    [InlineData("TS JH QH KH AH", "Straight")]
    [InlineData("9S TH JH QH KH", "Straight")]
    [InlineData("JOKER AH 2H 3H 4H", "Straight")]
    [InlineData("2S 2H 2D JOKER 9H", "Three of a Kind")]
    [InlineData("5S 5H 9D 9C KH", "Double Pair")]
    [InlineData("JS JH 5D 7C 9H", "Jacks or Better")]
    [InlineData("AS AH 5D 7C 9H", "Jacks or Better")]
    [InlineData("TS TH 5D 7C 9H", "Game Over")]
    [InlineData("JOKER JH 5D 7C 9H", "Game Over")]
    [InlineData("JOKER 2H 3H 4H 5H", "Game Over")]
    [InlineData("AS 5H 6D 7C 8H", "Game Over")]
    [InlineData("AS 2H 3D 4C 4H", "Game Over")]
    [InlineData("JS QH KD AC 2H", "Game Over")]
    public void JacksOrBetterNamesTheHighestHandTheCardsMake(string cards, string name)
    {
        Assert.Equal(name, JacksOrBetterRules.NameOf(CardNames.Parse(cards)));
        Assert.Equal(name != "Game Over", JacksOrBetterRules.PayTable.BetsPaid(name, coinLevel: 1) > 0);
    }

    /// <summary>
    /// The same cards change name and value with the way: a pair of kings pays 2 bets as "Pair of
    /// Kings" on way 1, 1 as "Jacks or Better" on way 2 and nothing on way 3. Ways 1 and 2 judge
    /// five cards, way 3 seven. There a six-card straight flush keeps its name but pays 0, and a
    /// straight ranks above three of a kind.
    /// </summary>
    [Theory]
    [InlineData(1, "TH JH QH KH AH", "Royal Flush", 4000)]
    [InlineData(2, "3H 4H 5H 6H 7H", "Straight Flush", 100)]
    [InlineData(1, "AH AS AD AC 3H", "Four Aces + 3", 1000)]
    [InlineData(2, "2H 2S 2D 2C AH", "Four 2 + Ace", 160)]
    [InlineData(1, "AH AS AD AC JOKER", "Four Aces", 400)]
    [InlineData(2, "4H 4S 4D 4C 5H", "Four 4", 80)]
    [InlineData(1, "KH KS KD KC 2H", "Four Kings", 100)]
    [InlineData(1, "JOKER AH 2H 3H 4H", "Straight", 9)]
    [InlineData(1, "2H 2S 5D 5C 9H", "Double Pair", 4)]
    [InlineData(1, "KH KS 5D 8C 9H", "Pair of Kings", 2)]
    [InlineData(2, "KH KS 5D 8C 9H", "Jacks or Better", 1)]
    [InlineData(1, "TH TS 5D 8C 9H", "Pair of 10", 1)]
    [InlineData(2, "TH TS 5D 8C 9H", "Game Over", 0)]
    [InlineData(1, "2H 2S 5D 8C 9H", "Game Over", 0)]
    [InlineData(3, "8H 9H TH JH QH KH AH", "Royal Flush", 160)]
    [InlineData(3, "7H 8H 9H TH JH QH KH", "7-card Straight Flush", 800)]
    [InlineData(3, "3H 4H 5H 6H 7H 8H 9C", "Straight Flush", 0)]
    [InlineData(3, "AH AS AD AC 2H 2S 2D", "Four Aces + Three 2", 4000)]
    [InlineData(3, "AH AS AD 4C 4H 4S 4D", "Four 4 + Three Aces", 2000)]
    [InlineData(3, "5H 5S 5D 9C 9H 9S 9D", "Four of a Kind + \nThree of a Kind", 400)]
    [InlineData(3, "AH AS AD AC 2H 2S JOKER", "Four Aces", 40)]
    [InlineData(3, "5H 5S 7D 7C 9H 9S 9D", "Full House", 4)]
    [InlineData(3, "2H 2S 2D 3C 4H 4S 4D", "Full House", 4)]
    [InlineData(3, "2D 2H 5H 7H 9H JH KH", "Flush", 3)]
    [InlineData(3, "TS JH QH KH AH 3H 5C", "Flush", 3)]
    [InlineData(3, "4S 5H 5D 5C 6H 7S 8D", "Straight", 2)]
    [InlineData(3, "KS KH KD 5C 9H 2S 3D", "Three of a Kind", 1)]
    [InlineData(3, "AS AH KD KC 9H 2S 3D", "Double Pair Aces Up", 1)]
    [InlineData(3, "3S 3H 5D 5C JH JS 9D", "Double Pair Jacks Up", 1)]
    [InlineData(3, "8S 8H 5D 5C 2H 3S 9D", "Game Over", 0)]
    [InlineData(0, "8S 8H 5D 5C 2H 3S 9D", "Double Pair", 0)]
    [InlineData(3, "KS KH 2D 3C 5H 8S 9D", "Game Over", 0)]
    [InlineData(0, "KS KH 2D 3C 5H 8S 9D", "Game Over", 0)]
    public void ThreeWayActionNamesAndPaysByTheWay(int way, string cards, string name, int bets)
    {
        Assert.Equal(name, ThreeWayRules.NameOf(CardNames.Parse(cards), way));
        Assert.Equal(bets, ThreeWayRules.BetsPaid(name, way));
    }

    [Fact]
    public void ACoinLevelPaysItsSquareAndTheTopHandsAJackpotAtFive()
    {
        // Keyed by hand name for both tables; a hand that is not listed gets the regular 25 times
        // its single payment.
        var jackpots = new Dictionary<string, int>
        {
            ["Four Deuces and a Joker"] = 50_000,
            ["Natural Royal Flush"] = 20_000,
            ["Royal Flush"] = 20_000,
        };

        foreach (var table in new[] { DeucesWildRules.PayTable, JacksOrBetterRules.PayTable })
        {
            foreach (var hand in table.Rows.Select(row => row.Hand))
            {
                var one = table.BetsPaid(hand, coinLevel: 1);
                // Coin levels 0 to 6. A hand that pays 3 gives 0, 3, 12, 27, 48, 75, 0: the levels
                // outside 1 to 5 pay nothing.
                int[] expected = [0, one, 4 * one, 9 * one, 16 * one, jackpots.GetValueOrDefault(hand, 25 * one), 0];
                Assert.Equal(expected, Enumerable.Range(0, 7).Select(level => table.BetsPaid(hand, level)));
            }
        }
    }
}
