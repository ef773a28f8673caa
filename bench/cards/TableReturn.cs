/*
 * Plays 100,000 hands of the table for each of two ways of folding and prints the return of its
 * four boxes. Each hand is dealt, decided, paid into one Takings per box, and then changes the run
 * of losses that goes into the next deal.
 */
using Vantrel.Table;

namespace Vantrel.Bench;

/// <summary>Plays the four-card table for a long time and prints how much of each box's stakes comes back.</summary>
internal static class TableReturn
{
    private const int k_Hands = 100_000;
    private const long k_Ante = 100;

    public static void Run()
    {
        Play("never folds", _ => false);
        Play("folds a high card", hand => Scoring.CalculatePoints(hand) == Scoring.Nothing);
    }

    private static void Play(string style, Func<List<Model.Cards>, bool> folds)
    {
        Takings ante = new(), play = new(), super = new(), queensUp = new();
        var lostInARow = 0;

        for (var hand = 0; hand < k_Hands; hand++)
        {
            var cards = ArrangeCards.getBiasedValue(lostInARow);
            var player = cards[..5];
            var outcome = folds(player) ? Outcome.Folded : Payouts.OutcomeOf(cards[5..], player);
            // A fold leaves Play without a stake, while the other three boxes stay staked.
            // Otherwise he plays 300 chips where the triple is allowed, and 100 where it is not.
            var playStake = outcome == Outcome.Folded ? 0 : Rules.AllowsTriplePlay(player) ? 3 * k_Ante : k_Ante;

            ante.Add(k_Ante, Payouts.AnteOrPlay(k_Ante, outcome));
            play.Add(playStake, Payouts.AnteOrPlay(playStake, outcome));
            super.Add(k_Ante, Payouts.Super(k_Ante, outcome, player));
            queensUp.Add(k_Ante, Payouts.QueensUp(k_Ante, player));
            // After two losses a third makes 3 and a win makes 0, but a fold or any other outcome
            // leaves 2.
            lostInARow = outcome switch { Outcome.Win => 0, Outcome.Loss => lostInARow + 1, _ => lostInARow };
        }

        Console.WriteLine($"{k_Hands} hands, {style}, 3x when allowed:");
        Console.WriteLine($"  Ante {ante}, Play {play}, Super {super}, Queens Up {queensUp}");
    }
}
