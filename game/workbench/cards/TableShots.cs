/*
 * Sets up a table and plays a hand on it as far as the phase to be shown. At builds the shot, with
 * a step beforehand that boots the profile and picks balance and table. The scripts build on each
 * other: Played starts with Dealt, which starts with PlaceBets. Deal looks for a seed that gives
 * the wanted hand and outcome, so a shot can ask for both.
 */
using Vantrel.App;
using Vantrel.Table;

namespace Vantrel.Workbench;

/// <summary>The four-card table in each phase of a hand.</summary>
internal static class TableShots
{
    /// <summary>
    /// Level progress and the ad flag are set in the scripts, after the boot, because the profile
    /// sets a progress of 62 itself. The "4x3" and "21x9" entries play the same hand as
    /// "decision-3x" and differ in picture size alone.
    /// </summary>
    public static readonly Shot[] All =
    [
        At("empty", d => d.Run(0.3f), table: 1),
        At("out-of-chips", d => d.Run(0.3f), table: 0, balance: 0),
        At("betting", PlaceBets),
        At("dealing", d => Dealt(d, Outcome.Win, Scoring.TWOPAIR, seconds: 0.55f)),
        At("decision-3x", d => Dealt(d, Outcome.Win, Scoring.TWOPAIR)),
        At("decision", d => Dealt(d, Outcome.Win, Scoring.Nothing), table: 3),
        At("decision-4x3", d => Dealt(d, Outcome.Win, Scoring.TWOPAIR)) with { Width = 1024, Height = 768 },
        At("decision-21x9", d => Dealt(d, Outcome.Win, Scoring.TWOPAIR)) with { Width = 1680, Height = 720 },
        At("showdown", d => { Dealt(d, Outcome.Win, Scoring.TWOPAIR); d.Press("bet3"); d.Run(0.55f); }),
        At("win", d => Played(d, Outcome.Win, Scoring.TWOPAIR, "bet3")),
        At("loss", d => Played(d, Outcome.Loss, Scoring.PAIR, "bet1")),
        At("dealer-out", d => Played(d, Outcome.DealerOut, Scoring.FLUSH, "bet1"), table: 5),
        At("fold", d => Played(d, Outcome.Loss, Scoring.TWOPAIR, "Fold")),
        At("highest", d => Played(d, Outcome.Win, Scoring.THREEOFAKIND, "bet3"), table: 37, balance: 900_000_000_000_000),
        At("level-up", d => { LocalPlayer.levelProgress = 99.9f; Played(d, Outcome.Win, Scoring.PAIR, "bet1"); }),
        At("ad", d => { GameVar.canShowAd = true; Played(d, Outcome.Win, Scoring.PAIR, "bet1"); }),
        At("statistics", d => { Played(d, Outcome.Win, Scoring.TWOPAIR, "bet1"); d.Press("Statistics"); d.Run(0.3f); }),
    ];

    private static Shot At(string name, Action<Driver> script, int table = 4, long? balance = null) =>
        new($"table-{name}", SceneNames.k_Table, script, Before: driver =>
        {
            // Boots first, as the profile writes a balance that would replace the one given here.
            // A balance of 0 is not null and so empties the purse, while leaving it out keeps the
            // profile's.
            driver.Boot(SampleProfiles.Rich);
            LocalPlayer.balance = balance ?? LocalPlayer.balance;
            GameVar.joinedRoomIndex = table;
        });

    /// <summary>
    /// The order matters: the ante box is pressed once after each of the two chips. Bet runs 0.25
    /// seconds after a press, so the five take at least 1.25.
    /// </summary>
    private static void PlaceBets(Driver driver) => driver.Bet("chipMid", "QueensUp", "AnteBox", "chipHigh", "AnteBox");

    /// <summary>
    /// A shorter time stops amid the deal, as "dealing" does with 0.55 seconds.
    /// </summary>
    private static void Dealt(Driver driver, Outcome outcome, int playerCode, float seconds = 2.6f)
    {
        PlaceBets(driver);
        driver.Deal(outcome, playerCode);
        driver.Run(seconds);
    }

    private static void Played(Driver driver, Outcome outcome, int playerCode, string decision)
    {
        Dealt(driver, outcome, playerCode);
        driver.Decide(decision);
        // Decide has already waited for "Rebet", so this time counts from the end of the hand.
        driver.Run(0.4f);
    }
}
