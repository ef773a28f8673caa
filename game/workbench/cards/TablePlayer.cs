using Vantrel.App;
using Vantrel.Table;

namespace Vantrel.Workbench;

/// <summary>Plays the four-card table by its buttons, for tests and shots.</summary>
internal static class TablePlayer
{
    /// <summary>Presses chips and boxes, and lets each chip land.</summary>
    public static void Bet(this Driver driver, params string[] buttons)
    {
        foreach (var button in buttons)
        {
            driver.Press(button);
            driver.Run(0.25f);
        }
    }

    /// <summary>Presses Deal with the first seed that gives the player such a hand, and such an outcome if he plays it.</summary>
    public static void Deal(this Driver driver, Outcome outcome, int playerCode)
    {
        Chance.Seed(Enumerable.Range(0, int.MaxValue).First(seed =>
        {
            Chance.Seed(seed);
            var cards = ArrangeCards.getBiasedValue(LocalPlayer.LastWin);
            return Scoring.CalculatePoints(cards[..5]) == playerCode && Payouts.OutcomeOf(cards[5..], cards[..5]) == outcome;
        }));
        driver.Press("Deal");
    }

    /// <summary>Waits for the deal, presses "bet1", "bet3" or "Fold", and waits for the end of the hand.</summary>
    public static void Decide(this Driver driver, string decision)
    {
        driver.RunUntil(() => driver.CanPress(decision));
        driver.Press(decision);
        driver.RunUntil(() => driver.IsShown("Rebet"));
    }
}
