/*
 * Converts between card text and the table's cards for the tests of hands.
 */
using Vantrel.Table;

namespace Vantrel.Tests;

/// <summary>The table's cards as text: "AS KH TD 2C".</summary>
internal static class Hands
{
    private const string k_Ranks = "23456789TJQKA", k_Suits = "SHDC";

    public static List<Model.Cards> Parse(string text)
    {
        var deck = ArrangeCards.initCards();
        // Needs initCards to run by suit in k_Suits order, twos first: "KH" is 11 + 13 * 1 = 24.
        return [.. text.Split(' ').Select(card => deck[k_Ranks.IndexOf(card[0]) + 13 * k_Suits.IndexOf(card[1])])];
    }

    public static string Text(IEnumerable<Model.Cards> cards) =>
        string.Join(' ', cards.Select(card => $"{k_Ranks[card.index - 2]}{k_Suits[card.suit]}"));
}
