/*
 * Names the hand that a set of cards makes in one of the ways, and looks up what that name pays.
 * NameOf turns the cards into a string through PokerHand, and BetsPaid searches PayTable for the
 * row that accepts this string. The string is the sole link between the two, so NameOf and the
 * rows build the longer names with the same helpers, such as Four and FourAndKicker. A change to a
 * name must reach both sides, or the hand pays 0.
 */
using System.Globalization;
using static Vantrel.VideoPoker.CardName;

namespace Vantrel.VideoPoker;

/// <summary>The hands of Three Way Action and what they pay: as dealt (way 1), drawn (2) and with seven cards (3).</summary>
public static class ThreeWayRules
{
    /// <summary>
    /// Must match the length of the Bets arrays below. BetsPaid uses it as the upper bound before
    /// it reads Bets[way - 1].
    /// </summary>
    public const int Ways = 3;

    /// <summary>
    /// The line break is part of the name, while the printed text has none. The row therefore lists
    /// this constant as its hand instead of relying on its printed text.
    /// </summary>
    private const string k_FourAndThree = "Four of a Kind + \nThree of a Kind";

    /// <summary>
    /// Static fields are initialised from top to bottom. s_Bonus reads this array and PayTable
    /// reads all three, so they must stay above it.
    /// </summary>
    private static readonly int[] s_Small = [2, 3, 4];
    private static readonly int[] s_Bonus = [Ace, .. s_Small];
    private static readonly int[] s_High = [Ace, King, Queen, Jack];

    // As printed on the machine: a straight flush pays nothing in way 3.
    public static readonly Row[] PayTable =
    [
        //   printed                             way 1  way 2  way 3   hands
        new("Royal Flush",                      [4_000,   800,   160]),
        new("7-card Straight Flush",            [    0,     0,   800]),
        new("Straight Flush",                   [  500,   100,     0]) { NamedIn = [1, 2, 3] },
        new("Four Aces + Three 2, 3, 4",        [    0,     0, 4_000], WithBonusRanks([Ace], FourAndThree)),
        new("Four 2, 3, 4 + Three A, 2, 3, 4",  [    0,     0, 2_000], WithBonusRanks(s_Small, FourAndThree)),
        new("Four of a Kind + Three of a Kind", [    0,     0,   400], [k_FourAndThree]),
        new("Four Aces + 2, 3, 4",              [1_000,   400,     0], WithBonusRanks([Ace], FourAndKicker)),
        new("Four 2, 3, 4 + A, 2, 3, 4",        [  400,   160,     0], WithBonusRanks(s_Small, FourAndKicker)),
        new("Four Aces",                        [  400,   160,    40]),
        new("Four 2, 3, 4",                     [  200,    80,    20], [.. s_Small.Select(Four)]),
        new("Four 5 to Kings",                  [  100,    50,    10], [.. Ranks(5, King).Select(Four)]),
        new("Full House",                       [   25,     9,     4]),
        new("Flush",                            [   15,     6,     3]),
        new("Straight",                         [    9,     4,     2]),
        new("Three of a Kind",                  [    5,     3,     1]),
        new("Double Pair",                      [    4,     1,     1]) { NamedIn = [1, 2] },
        new("Double Pair, Jacks Up or better",  [    4,     1,     1], [.. s_High.Select(Up)]) { NamedIn = [3] },
        new("Jacks or Better",                  [    2,     1,     1]) { NamedIn = [2] },
        new("Pair of Jacks to Aces",            [    2,     0,     0], [.. s_High.Select(Pair)]),
        new("Pair of 3 to 10",                  [    1,     0,     0], [.. Ranks(3, Ten).Select(Pair)]),
    ];

    /// <summary>The highest hand that the cards make in a way. Way 0 is the card generator's look at seven cards.</summary>
    public static string NameOf(IReadOnlyCollection<string> cards, int way) => new PokerHand(cards) switch
    {
        { IsRoyalFlush: true } => "Royal Flush",
        { IsSevenCardStraightFlush: true } => "7-card Straight Flush",
        { IsStraightFlush: true } => "Straight Flush",
        { Groups: [(var four, 4), (var three, 3)] } => AreBonusRanks(four, three) ? FourAndThree(four, three) : k_FourAndThree,
        { Groups: [(var four, 4), (var kicker, 1)] } when AreBonusRanks(four, kicker) => FourAndKicker(four, kicker),
        { Groups: [(var four, 4), ..] } => Four(four),
        { IsFullHouse: true } => "Full House",
        { IsFlush: true } => "Flush",
        { IsStraight: true } => "Straight",
        { Groups: [(_, 3), ..] } => "Three of a Kind",
        { IsTwoPair: true } when way != 3 => "Double Pair",
        { IsTwoPair: true, Groups: [(var top, _), ..] } when IsHigh(top) => Up(top),
        { Groups: [(var rank and not Deuce, 2), ..] } when way == 1 => Pair(rank),
        { Groups: [(var rank, 2), ..] } when way == 2 && IsHigh(rank) => "Jacks or Better",
        _ => PokerHand.GameOver,
    };

    /// <summary>
    /// Takes the first row that accepts the name. "Four 5" in way 2 is found under "Four 5 to
    /// Kings" and gives 50. "Game Over", an unknown name or a way outside 1 to 3 gives 0.
    /// </summary>
    public static int BetsPaid(string hand, int way) =>
        way is >= 1 and <= Ways && Array.Find(PayTable, row => row.Pays(hand)) is { } row ? row.Bets[way - 1] : 0;

    /// <summary>
    /// Both ranks must be ace, 2, 3 or 4. Four 5s with an ace fail here, and NameOf falls through
    /// to plain "Four 5".
    /// </summary>
    private static bool AreBonusRanks(int four, int other) => s_Bonus.Contains(four) && s_Bonus.Contains(other);

    /// <summary>
    /// Lists the names of all pairs of a four and a different bonus rank. The ace alone gives 3
    /// names; 2, 3 and 4 give 3 each, so 9.
    /// </summary>
    private static string[] WithBonusRanks(int[] fours, Func<int, int, string> name) =>
        [.. from four in fours from other in s_Bonus where other != four select name(four, other)];

    /// <summary>
    /// Both ends are included: Ranks(3, 5) gives 3, 4, 5.
    /// </summary>
    private static IEnumerable<int> Ranks(int first, int last) => Enumerable.Range(first, last - first + 1);

    /// <summary>
    /// For aces this yields "Four Aces", just as printed, so that row needs no list of hands.
    /// </summary>
    private static string Four(int rank) => $"Four {Several(rank)}";

    private static string FourAndThree(int four, int three) => $"{Four(four)} + Three {Several(three)}";

    /// <summary>
    /// A lone ace stands in the singular: "Four 2 + Ace", but "Four Aces + 3".
    /// </summary>
    private static string FourAndKicker(int four, int kicker) => $"{Four(four)} + {(kicker == Ace ? "Ace" : Several(kicker))}";

    private static string Up(int rank) => $"Double Pair {Several(rank)} Up";

    private static string Pair(int rank) => $"Pair of {Several(rank)}";

    /// <summary>
    /// Picture cards and aces get a plural, numbers stay bare. The results are compared as strings,
    /// so they must not depend on the player's locale.
    /// </summary>
    private static string Several(int rank) => rank switch
    {
        Ace => "Aces",
        Jack => "Jacks",
        Queen => "Queens",
        King => "Kings",
        _ => rank.ToString(CultureInfo.InvariantCulture),
    };

    /// <summary>A printed line with the bets it pays in each way. Without a list of hands it is a hand's name itself.</summary>
    public sealed record Row(string Printed, int[] Bets, string[]? Hands = null)
    {
        /// <summary>The ways in which cards can get this name, where those are not just the ways in which it pays.</summary>
        public int[]? NamedIn { get; init; }

        /// <summary>
        /// NamedIn wins where it is set: a straight flush pays 0 in way 3 and still occurs there.
        /// Otherwise a payout above 0 decides, and then the way must lie within 1 to 3 or the index
        /// fails.
        /// </summary>
        public bool OccursIn(int way) => NamedIn?.Contains(way) ?? Bets[way - 1] > 0;

        /// <summary>
        /// Once a row has a list of hands, its printed text is no longer compared.
        /// </summary>
        public bool Pays(string hand) => Hands?.Contains(hand) ?? Printed == hand;
    }
}
