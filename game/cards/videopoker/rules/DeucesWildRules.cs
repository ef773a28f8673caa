/*
 * Names five cards with deuces wild and holds what each name pays. NameOf takes the first arm that
 * matches, so their order matters: four deuces and a king also make five of a kind, but the
 * earlier arm gives them 25 bets instead of 9. The names it returns for wins must equal those in
 * PayTable, where VP_Rules looks up the row and the payout.
 */
namespace Vantrel.VideoPoker;

/// <summary>The hands of Deuces Wild and what they pay.</summary>
public static class DeucesWildRules
{
    /// <summary>
    /// Amounts count single bets, not stakes: a straight at level 3 costs 3 bets and pays 18, its
    /// x1 amount times 3 squared. The first two rows exceed that pattern at x5.
    /// </summary>
    public static readonly PayTable PayTable = new(
    [
        //   hand                        x1     x2     x3     x4      x5
        new("Four Deuces and a Joker", [500, 2_000, 4_500, 8_000, 50_000]),
        new("Natural Royal Flush",     [250, 1_000, 2_250, 4_000, 20_000]),
        new("Four Deuces",             [ 25,   100,   225,   400,    625]),
        new("Wild Royal Flush",        [ 12,    48,   108,   192,    300]),
        new("Five of a Kind",          [  9,    36,    81,   144,    225]),
        new("Straight Flush",          [  6,    24,    54,    96,    150]),
        new("Four of a Kind",          [  3,    12,    27,    48,     75]),
        new("Full House",              [  3,    12,    27,    48,     75]),
        new("Flush",                   [  3,    12,    27,    48,     75]),
        new("Straight",                [  2,     8,    18,    32,     50]),
        new("Three of a Kind",         [  1,     4,     9,    16,     25]),
    ]);

    /// <summary>The highest row of the pay table that five cards make.</summary>
    public static string NameOf(IReadOnlyCollection<string> cards) => new PokerHand(cards, deucesAreWild: true) switch
    {
        { WildCards: 4 } => cards.Contains(CardName.Joker) ? "Four Deuces and a Joker" : "Four Deuces",
        { IsRoyalFlush: true, WildCards: 0 } => "Natural Royal Flush",
        { IsRoyalFlush: true } => "Wild Royal Flush",
        var hand when hand.HasOfAKind(5) => "Five of a Kind",
        { IsStraightFlush: true } => "Straight Flush",
        var hand when hand.HasOfAKind(4) => "Four of a Kind",
        { IsFullHouse: true } => "Full House",
        { IsFlush: true } => "Flush",
        { IsStraight: true } => "Straight",
        var hand when hand.HasOfAKind(3) => "Three of a Kind",
        _ => PokerHand.GameOver,
    };
}
