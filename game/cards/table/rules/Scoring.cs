namespace Vantrel.Table;

/// <summary>What the best four of five cards are worth.</summary>
public static class Scoring
{
    // The category codes order the hands and are the Queens Up factors, stake included.
    // With four cards, four of a kind is rarer than a straight flush, and three of a kind rarer than a flush.
    public const int FOUROFAKIND = 51;
    public const int STRAIGHTFLUSH = 31;
    public const int THREEOFAKIND = 9;
    public const int FLUSH = 5;
    public const int STRAIGHT = 4;
    public const int TWOPAIR = 3;
    public const int PAIR = 2;
    public const int Nothing = -1;

    // The Super factors, stake included.
    public const float SUPERFOURACES = 201f;
    public const float SUPERFOUROFAKIND = 31f;
    public const float SUPERSTRAIGHTFLUSH = 16f;
    public const float SUPERTHREEOFAKIND = 3f;
    public const float SUPERFLUSH = 2.5f;
    public const float SUPERSTRAIGHT = 2f;

    private static readonly int[] s_BestFirst = [FOUROFAKIND, STRAIGHTFLUSH, THREEOFAKIND, FLUSH, STRAIGHT, TWOPAIR, PAIR];

    /// <summary>The code of the hand's best category, or <see cref="Nothing"/>.</summary>
    public static int CalculatePoints(IReadOnlyList<Model.Cards> hand) =>
        s_BestFirst.FirstOrDefault(code => FindCards.FindCardList(code, hand) is not null, Nothing);

    /// <summary>The Queens Up factor: the category code, but nothing for a pair below queens.</summary>
    public static int CalculateQueensPoints(IReadOnlyList<Model.Cards> hand)
    {
        var code = CalculatePoints(hand);
        return code == PAIR && pointIndexcheckPAIR(hand) < Model.Cards.Queen ? Nothing : code;
    }

    /// <summary>The Super factor, or <see cref="Nothing"/> below a straight.</summary>
    public static float CalculateSuperPoints(IReadOnlyList<Model.Cards> hand) => CalculatePoints(hand) switch
    {
        FOUROFAKIND => HighestRankHeld(hand, times: 4) == Model.Cards.Ace ? SUPERFOURACES : SUPERFOUROFAKIND,
        STRAIGHTFLUSH => SUPERSTRAIGHTFLUSH,
        THREEOFAKIND => SUPERTHREEOFAKIND,
        FLUSH => SUPERFLUSH,
        STRAIGHT => SUPERSTRAIGHT,
        _ => Nothing,
    };

    /// <summary>The highest rank that repeats, or <see cref="Nothing"/>.</summary>
    public static int pointIndexcheckPAIR(IReadOnlyList<Model.Cards> hand) => HighestRankHeld(hand, times: 2);

    /// <summary>The rank of the three of a kind; without one, the lowest rank that repeats, or <see cref="Nothing"/>.</summary>
    public static int pointIndexcheckThreePair(IReadOnlyList<Model.Cards> hand) =>
        RanksHeld(hand, times: 3).Concat(RanksHeld(hand, times: 2).Order()).FirstOrDefault(Nothing);

    private static int HighestRankHeld(IReadOnlyList<Model.Cards> hand, int times) =>
        RanksHeld(hand, times).DefaultIfEmpty(Nothing).Max();

    private static IEnumerable<int> RanksHeld(IReadOnlyList<Model.Cards> hand, int times) =>
        hand.CountBy(card => card.index).Where(rank => rank.Value >= times).Select(rank => rank.Key);
}
