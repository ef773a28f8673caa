namespace Vantrel.VideoPoker;

/// <summary>The hands of Jacks or Better and what they pay.</summary>
public static class JacksOrBetterRules
{
    // As printed on the machine, also where a better hand pays less.
    public static readonly PayTable PayTable = new(
    [
        //   hand                x1     x2     x3     x4      x5
        new("Royal Flush",     [250, 1_000, 2_250, 4_000, 20_000]),
        new("Straight Flush",  [  9,    36,    81,   144,    225]),
        new("Four of a Kind",  [ 25,   100,   225,   400,    625]),
        new("Full House",      [  3,    12,    27,    48,     75]),
        new("Flush",           [  6,    24,    54,    96,    150]),
        new("Straight",        [  4,    16,    36,    64,    100]),
        new("Three of a Kind", [  3,    12,    27,    48,     75]),
        new("Double Pair",     [  2,     8,    18,    32,     50]),
        new("Jacks or Better", [  1,     4,     9,    16,     25]),
    ]);

    /// <summary>The highest hand that five cards make.</summary>
    public static string NameOf(IReadOnlyCollection<string> cards) => new PokerHand(cards) switch
    {
        { IsRoyalFlush: true } => "Royal Flush",
        { IsStraightFlush: true } => "Straight Flush",
        { Groups: [(_, 4), ..] } => "Four of a Kind",
        { IsFullHouse: true } => "Full House",
        { IsFlush: true } => "Flush",
        { IsStraight: true } => "Straight",
        { Groups: [(_, 3), ..] } => "Three of a Kind",
        { IsTwoPair: true } => "Double Pair",
        { Groups: [(var rank, 2), ..] } when CardName.IsHigh(rank) => "Jacks or Better",
        _ => PokerHand.GameOver,
    };
}
