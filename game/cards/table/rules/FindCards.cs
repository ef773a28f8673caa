namespace Vantrel.Table;

/// <summary>Finds the cards that form a category in a hand of five.</summary>
public static class FindCards
{
    // The five ways to choose four cards, as the position left out of the sorted hand. The first that fits counts.
    private static readonly int[] s_LeftOut = [4, 0, 1, 2, 3];

    /// <summary>The hand's own cards that form the category <paramref name="point"/>, or null if it has none.</summary>
    public static List<Model.Cards>? FindCardList(int point, IReadOnlyList<Model.Cards> hand)
    {
        var sorted = hand.OrderByDescending(card => card.index).ToList();
        return point switch
        {
            Scoring.FOUROFAKIND => OfAKind(sorted, 4).FirstOrDefault(),
            Scoring.STRAIGHTFLUSH => Fours(sorted).FirstOrDefault(four => IsRun(four) && IsOneSuit(four)),
            Scoring.THREEOFAKIND => OfAKind(sorted, 3).FirstOrDefault(),
            Scoring.FLUSH => Fours(sorted).FirstOrDefault(IsOneSuit),
            Scoring.STRAIGHT => Fours(sorted).FirstOrDefault(IsRun),
            Scoring.TWOPAIR => OfAKind(sorted, 2).ToList() is [var high, var low] ? [.. high, .. low] : null,
            Scoring.PAIR => OfAKind(sorted, 2).FirstOrDefault(),
            _ => null,
        };
    }

    private static IEnumerable<List<Model.Cards>> OfAKind(List<Model.Cards> sorted, int count) =>
        sorted.GroupBy(card => card.index).Select(rank => rank.ToList()).Where(rank => rank.Count == count);

    private static IEnumerable<List<Model.Cards>> Fours(List<Model.Cards> sorted) =>
        s_LeftOut.Select(leftOut => sorted.Where((_, position) => position != leftOut).ToList());

    private static bool IsOneSuit(List<Model.Cards> four) => four.TrueForAll(card => card.suit == four[0].suit);

    private static bool IsRun(List<Model.Cards> four)
    {
        var (first, second, third, last) = (four[0].index, four[1].index, four[2].index, four[3].index);
        var aceBelowTwo = first == Model.Cards.Ace && last == 2;
        return third == last + 1 && second == last + 2 && (first == last + 3 || aceBelowTwo);
    }
}
