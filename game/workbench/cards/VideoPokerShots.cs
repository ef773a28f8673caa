/*
 * Drives video poker from the selector into a machine and through a hand. Selector boots the
 * profile and wraps the script; At builds on it and sits down at a machine before its own script
 * runs. Dealt, Held and Won each continue the one before, while Lost and FourAndThree go on from
 * Dealt with nothing held. The cards are named for the machine's test entries, so the hands do not
 * hang on chance.
 */
using Vantrel.App;
using Vantrel.VideoPoker;

namespace Vantrel.Workbench;

/// <summary>The selector, and each machine through a hand.</summary>
internal static class VideoPokerShots
{
    private const GameMode k_Deuces = GameMode.DeuceWild, k_Jacks = GameMode.JacksOrBetter, k_ThreeWay = GameMode.ThreeWayAction;

    /// <summary>
    /// On the three-way machine Won and Lost stop before the blue draw, so entries that show the
    /// end of the hand add a turn with "draw_blue". Its five dashes skip the first five entries,
    /// and the two names after them go into the sixth and seventh.
    /// </summary>
    public static readonly Shot[] All =
    [
        Selector("machines", _ => { }),
        Selector("limits", d => d.Press("DeuceWild")),
        Selector("leave", d => d.Press("back")),
        Selector("loading", d => { d.Press("JacksOrBetter", "Limit10"); d.Run(0.6f); }),
        At(k_Deuces, "deuces-ready", d => d.Press("decrease_bet")),
        At(k_Deuces, "deuces-dealing", d => { d.Press("deal"); d.Run(1.52f); }),
        At(k_Deuces, "deuces-dealt", Dealt),
        At(k_Deuces, "deuces-held", d => { d.Press("level", "level"); Held(d); }),
        At(k_Deuces, "deuces-won", d => { d.Press("level", "level"); Won(d); }),
        At(k_Deuces, "deuces-won-4x3", Won) with { Width = 1024, Height = 768 },
        At(k_Deuces, "deuces-won-21x9", Won) with { Width = 1680, Height = 720 },
        At(k_Deuces, "deuces-lost", Lost),
        At(k_Deuces, "deuces-rules", d => d.Press("rules")),
        At(k_Jacks, "jacks-dealt", Dealt),
        At(k_Jacks, "jacks-held", Held),
        At(k_Jacks, "jacks-won", Won),
        At(k_Jacks, "jacks-lost", Lost),
        At(k_Jacks, "jacks-rules", d => d.Press("rules")),
        At(k_Jacks, "jacks-level-up", d => { LocalPlayer.levelProgress = 99.99f; d.Press("deal"); }),
        At(k_Jacks, "coin-rain", d => { Won(d); VP_AnimController.instance.WinPopUp(25_000); d.Run(3f); }),
        At(k_Jacks, "too-poor", d => { VP_Table.instance.balance = 999; d.Press("deal"); }),
        At(k_ThreeWay, "three-way-dealt", Dealt),
        At(k_ThreeWay, "three-way-held", Held),
        At(k_ThreeWay, "three-way-drawn", Won),
        At(k_ThreeWay, "three-way-won", d => { Won(d); d.Turn("draw_blue", "- - - - - 4D 9C"); }),
        At(k_ThreeWay, "three-way-longest-name", FourAndThree),
        At(k_ThreeWay, "three-way-lost", d => { Lost(d); d.Turn("draw_blue", "- - - - - 4D 2C"); }),
        At(k_ThreeWay, "three-way-payout", d => d.Press("payout")),
        At(k_ThreeWay, "three-way-payout-3", d => d.Press("payout", "Tab3")),
        At(k_ThreeWay, "three-way-rules", d => d.Press("rules", "Tab3")),
    ];

    /// <summary>
    /// The closing 0.3 seconds come on top of a script's own time, for machines too, since At
    /// passes through here. "loading" is thus shown 0.9 seconds after its last press, and
    /// "deuces-dealing" 1.82 after the deal.
    /// </summary>
    private static Shot Selector(string name, Action<Driver> script) =>
        new($"poker-{name}", SceneNames.k_MachineChoice, Before: driver => driver.Boot(SampleProfiles.Rich), Script: driver =>
        {
            script(driver);
            driver.Run(0.3f);
        });

    private static Shot At(GameMode machine, string name, Action<Driver> script) => Selector(name, driver =>
    {
        // Waits until "deal" can be pressed, so a script may press the machine's buttons at once.
        driver.SitDown(machine, limit: 1_000);
        script(driver);
    });

    private static void Dealt(Driver driver) => driver.Turn("deal", "2H KS KD 7C 9H");

    /// <summary>
    /// Holds 2H KS KD, the first three cards that Dealt names.
    /// </summary>
    private static void Held(Driver driver)
    {
        Dealt(driver);
        driver.Press("Card1", "Card2", "Card3");
    }

    /// <summary>
    /// The dashes stand where the held cards are, and the new ones go to places four and five. The
    /// hand ends as 2H KS KD KC 4S: three kings, or four where the deuce is wild.
    /// </summary>
    private static void Won(Driver driver)
    {
        Held(driver);
        driver.Turn("draw", "- - - KC 4S");
    }

    /// <summary>
    /// Nothing is held, so the first draw names all five cards anew. With the blue ones it makes
    /// four fives and three nines.
    /// </summary>
    private static void FourAndThree(Driver driver)
    {
        Dealt(driver);
        driver.Turn("draw", "5C 5D 5H 5S 9H");
        driver.Turn("draw_blue", "- - - - - 9D 9C");
    }

    private static void Lost(Driver driver)
    {
        Dealt(driver);
        driver.Turn("draw", "3C JOKER 8D QS 0H");
    }
}
