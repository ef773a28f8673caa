using static Vantrel.VideoPoker.CardName;

namespace Vantrel.VideoPoker;

/// <summary>The patterns in five or seven cards, from which each machine picks its name for the hand.</summary>
public sealed class PokerHand
{
    /// <summary>What every machine calls a hand that wins nothing.</summary>
    public const string GameOver = "Game Over";

    // Sets of ranks are bit masks: bit r stands for rank r.
    private const int k_RoyalRanks = 1 << Ten | 1 << Jack | 1 << Queen | 1 << King | 1 << Ace;

    private readonly int m_Wild;
    private readonly int m_Ranks;
    private readonly int[] m_RanksBySuit;

    public PokerHand(IReadOnlyCollection<string> cards, bool deucesAreWild = false)
    {
        var natural = cards.Where(card => !deucesAreWild || RankOf(card) != Deuce).ToList();
        m_Wild = cards.Count - natural.Count;
        m_Ranks = RanksOf(natural);

        natural.RemoveAll(card => card == Joker); // it fits into a straight, and nowhere else
        m_RanksBySuit = [.. natural.GroupBy(SuitOf).Select(RanksOf)];
        Groups =
        [
            .. natural.CountBy(RankOf)
                .Select(group => (Rank: group.Key, Size: group.Value))
                .OrderByDescending(group => (group.Size, group.Rank == Ace, group.Rank)),
        ];
    }

    /// <summary>The cards of equal rank without wild cards and joker: the largest group first, then the highest.</summary>
    public (int Rank, int Size)[] Groups { get; }

    public int WildCards => m_Wild;

    public bool IsRoyalFlush => m_RanksBySuit.Any(ranks => Fills(ranks, k_RoyalRanks));

    public bool IsStraightFlush => m_RanksBySuit.Any(HasStraight);

    public bool IsSevenCardStraightFlush => m_RanksBySuit.Any(ranks => HasRun(ranks, length: 7));

    public bool IsFlush => m_RanksBySuit.Any(ranks => int.PopCount(ranks) + m_Wild >= 5);

    public bool IsStraight => HasStraight(m_Ranks);

    public bool IsFullHouse => HasOfAKind(3) && HasSecondGroup(2);

    public bool IsTwoPair => HasSecondGroup(2);

    public bool HasOfAKind(int size) => Groups.Length > 0 && Groups[0].Size + m_Wild >= size;

    public bool HasSecondGroup(int size) => Groups.Length > 1 && Groups[1].Size >= size;

    private static int RanksOf(IEnumerable<string> cards) => cards.Aggregate(0, (ranks, card) => ranks | 1 << RankOf(card));

    // No straight runs past the king but the ace-high one.
    private bool HasStraight(int ranks) => HasRun(ranks, length: 5) || Fills(ranks, k_RoyalRanks);

    private bool HasRun(int ranks, int length) =>
        Enumerable.Range(JokerRank, King - length + 2).Any(lowest => Fills(ranks, ((1 << length) - 1) << lowest));

    private bool Fills(int ranks, int wanted) => int.PopCount(wanted & ~ranks) <= m_Wild;
}
