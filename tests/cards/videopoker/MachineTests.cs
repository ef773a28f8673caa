/*
 * Plays the video poker machines through their buttons, from choosing a machine to leaving it, and
 * checks screen, balance, statistics and what survives a restart. The constructor boots a world
 * with 5000 chips and opens the machine selector; SitDown then picks a machine and a bet limit.
 * Turn presses a button and can name the cards that come up, where a dash marks a place whose card
 * is not given; without cards the generator chooses. PlayTwoWays brings the three-way machine to
 * the point before its last draw. Tests share the game's static state, such as LocalPlayer and
 * VP_Manager.instance, within their world.
 */
using Vantrel.App;
using Vantrel.VideoPoker;
using Vantrel.Workbench;

namespace Vantrel.Tests;

public sealed class MachineTests : IDisposable
{
    private const long k_Start = 5_000;

    private readonly TestWorld m_World = new() { FrameTime = 0.05f };

    public MachineTests()
    {
        m_World.Boot(() => LocalPlayer.balance = k_Start);
        m_World.Load(SceneNames.k_MachineChoice);
    }

    private static long Gain => LocalPlayer.balance - k_Start;

    /// <summary>
    /// Columns are counted from 0 and coin levels from 1. With no light on, FindIndex gives -1 and
    /// the result is 0.
    /// </summary>
    private static int LitCoinLevel =>
        1 + Array.FindIndex(VP_Manager.instance.PayTableInUse!.m_ColumnLights, light => light.Active);

    public void Dispose() => m_World.Dispose();

    [Fact]
    public void DeucesWildKeepsHeldCardsAndPaysOneBetOnTop()
    {
        m_World.SitDown(GameMode.DeuceWild, limit: 100);
        m_World.Press("level", "level");
        m_World.Turn("deal", "2H KS KD 7C 9H");
        // At coin level 3 the deal takes 300 off the balance shown, while the player's real
        // balance stays untouched until the hand is settled.
        Assert.Equal(("4700", 0), (m_World.TextOf("Balance"), Gain));
        Assert.True(m_World.IsShown("Card1/Wild"));

        // Card4 is pressed twice, which holds and releases it. So the draw replaces the fourth and
        // fifth cards, and the first three named below are passed over.
        m_World.Press("Card1", "Card2", "Card3", "Card4", "Card4");
        m_World.Turn("draw", "3C 3D 3H KC 4S");

        Assert.Equal(["2H", "KS", "KD", "KC", "4S"], VP_Manager.instance.ShownCards(5));
        // Three kings and the deuce make four of a kind, which pays 27 bets of 100 at level 3. One
        // more bet on top makes 2800, shown as 2.8K.
        Assert.Equal(["Four of a Kind", "Total Bet: 300", "Total Win: 2.8K"], Texts("WinHand", "TBet", "TWin"));
        // The coin level falls back to 1 after the draw, so the next deal costs 100.
        Assert.Equal(("x1", 1), (m_World.TextOf("LevelText"), LitCoinLevel));
        Assert.True(m_World.IsShown("Four of a Kind/Light"));
        Assert.Equal("27", BetsLitFor("Four of a Kind"));
        Assert.Equal(-300 + 2700 + 100, Gain);

        m_World.Turn("deal");
        m_World.Turn("draw", "3C JOKER 8D QS 0H");

        // The gain is still 2500, so this lost hand at coin level 1 takes nothing net.
        Assert.Equal(("Game Over", 2500), (m_World.TextOf("WinHand"), Gain));
        Assert.False(m_World.IsShown("Four of a Kind/Light"));
        var statistics = GameRewards.playerStats;
        // The bet total counts 100 per round whatever the coin level, and the win total leaves out
        // the bet paid on top.
        Assert.Equal((2, 200, 2700), (statistics.TRoundNo, statistics.TBetAmt, statistics.TwinAmt));
        Assert.Equal((2, 1, 1), (LocalPlayer.GamePlayedOffline, LocalPlayer.WinsCount, LocalPlayer.LoseCount));
    }

    [Fact]
    public void JacksOrBetterPaysItsJackpotAtCoinLevelFive()
    {
        m_World.SitDown(GameMode.JacksOrBetter, limit: 10);
        // Four presses raise the coin level from 1 to 5, and the bet goes from 10 to 20.
        m_World.Press("level", "level", "level", "level", "increase_bet");
        m_World.Turn("deal", "0H JH QH KH 2C");
        // The 2C on the table must not be marked, since deuces are not wild on this machine.
        Assert.False(m_World.IsShown("Wild"));

        m_World.Press("Card1", "Card2", "Card3", "Card4");
        m_World.Turn("draw", "- - - - 1H");

        // Five coins of 20 are paid, the jackpot of 20000 bets is won and one bet comes on top.
        Assert.Equal(-5 * 20 + 20_000 * 20 + 20, Gain);
    }

    [Fact]
    public void ThreeWayActionChargesThreeBetsAndPaysOnceAtTheEnd()
    {
        m_World.SitDown(GameMode.ThreeWayAction, limit: 100);
        Assert.False(m_World.IsShown("level") || m_World.IsShown("Card6") || m_World.IsShown("draw_blue"));

        PlayTwoWays();
        // The screen shows two bets taken and no win yet. The real balance already holds both
        // wins, 200 for the pair of kings and 300 for the three kings.
        Assert.Equal(("4800", -200 + 500), (m_World.TextOf("Balance"), Gain));
        m_World.Turn("draw_blue", "- - - - - 3D 8C");

        Assert.Equal(["Pair of Kings", "Three of a Kind", "Three of a Kind"], Texts("Way1/Name", "Way2/Name", "Way3/Name"));
        Assert.Equal(["Win- 200", "Win- 300", "Win- 100", "Total Bet: 300"], Texts("Way1/Win", "Way2/Win", "Way3/Win", "TBet"));
        // Three bets of 100 are charged, the ways win 200 + 300 + 100, and the bet on top is paid
        // once for the whole round.
        Assert.Equal($"{k_Start - 300 + 600 + 100}", Preferences.GetText("_balance"));
        Assert.Equal((3, 700), (GameRewards.playerStats.TRoundNo, GameRewards.playerStats.MaxWinNo));
        Assert.Equal(2 * 100f / 430f, LocalPlayer.levelProgress, 0.001f);
        Assert.False(m_World.IsShown("draw_blue"));

        m_World.Press("back", "YES Button");
        // Leaving after the last draw must not pay the round a second time.
        Assert.Equal(400, Gain);
    }

    [Fact]
    public void NoGeneratedHandHoldsACardTwice()
    {
        m_World.SitDown(GameMode.ThreeWayAction, limit: 10);
        for (var round = 0; round < 8; round++)
        {
            m_World.Turn("deal");
            var dealt = VP_Manager.instance.ShownCards(5);
            m_World.Press("Card1", "Card3");
            m_World.Turn("draw");
            // Five dealt cards plus three replacements: eight distinct cards mean that no
            // discarded card came back.
            Assert.Equal(8, VP_Manager.instance.ShownCards(5).Union(dealt).Count());

            m_World.Turn("draw_blue");
            Assert.Equal(7, VP_Manager.instance.ShownCards(7).Distinct().Count());
        }
    }

    [Theory]
    [InlineData(GameMode.DeuceWild)]
    [InlineData(GameMode.JacksOrBetter)]
    public void AfterEightLossesADrawWithoutHeldCardsWins(GameMode machine)
    {
        m_World.SitDown(machine, limit: 10);
        for (var hand = 0; hand < 4; hand++)
        {
            m_World.Turn("deal");
            // Set between deal and draw so that it is the draw that meets the eight losses. A win
            // clears the count, so it has to be set again for each hand.
            VP_Manager.instance.LooseCount = 8;
            m_World.Turn("draw");
        }

        Assert.Equal((4, 0), (LocalPlayer.WinsCount, VP_Manager.instance.LooseCount));
    }

    [Fact]
    public void ADueAdFollowsOneHandWhichIsPaidAndGoesOnAfterIt()
    {
        m_World.SitDown(GameMode.JacksOrBetter, limit: 100);
        GameVar.canShowAd = true;
        m_World.Turn("deal", "JH JS 4D 8C KS");

        m_World.Press("draw");
        m_World.RunUntil(() => m_World.CanPress("Continue"));
        // The hand is already paid while the ad still waits for Continue.
        Assert.Equal((100, "Mission"), (Gain, m_World.TextOf("Ad/Title")));
        m_World.Press("Continue");

        m_World.RunUntil(() => m_World.CanPress("deal"));
        Assert.False(GameVar.canShowAd);
    }

    [Fact]
    public void ThePayoutPageWarnsOfTheHandThatPaysNothing()
    {
        m_World.SitDown(GameMode.ThreeWayAction, limit: 10);

        m_World.Press("payout", "Tab3");

        // Joined with bars so that a name and the figure printed next to it can be checked as
        // neighbours.
        var printed = string.Join('|', m_World.Texts());
        Assert.Contains("|Straight Flush|0|", printed);
        Assert.DoesNotContain("Pair of", printed);
    }

    [Fact]
    public void CardsCanOnlyBeHeldBetweenDealAndDraw()
    {
        m_World.SitDown(GameMode.ThreeWayAction, limit: 10);
        Assert.False(m_World.CanPress("Card1"));

        m_World.Turn("deal");
        Assert.True(m_World.CanPress("Card1"));

        m_World.Press("rules", "draw");
        Assert.True(m_World.IsShown("Card1"));
        Assert.False(m_World.CanPress("Card1"));
    }

    [Fact]
    public void TwoThumbsHoldTwoCards()
    {
        m_World.SitDown(GameMode.DeuceWild, limit: 10);
        m_World.Turn("deal");

        // Both fingers go down before either is lifted, so the touches overlap and have to be
        // followed by their ids.
        foreach (var act in (Action<long, Vector2>[])[InputFeed.FingerDown, InputFeed.FingerUp])
        {
            act(1, PixelOf("Card1"));
            act(2, PixelOf("Card5"));
            m_World.RunFrames(2);
        }

        Assert.Equal([true, false, false, false, true], VP_Manager.instance.m_Positions[..5].Select(card => card.IsHeld));

        // Widget areas are in interface units and touches in pixels, hence the scale.
        Vector2 PixelOf(string card) => m_World.Widget(card).UiRect.WorldArea.Center * Ui.Scale;
    }

    /// <summary>
    /// Before the draw the whole stake comes back. After it two bets of 100 are spent and the two
    /// ways pay 200 and 300; the bet on top is not paid for an unfinished round.
    /// </summary>
    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, -200 + 200 + 300)]
    public void LeavingReturnsAnUndrawnStakeAndPaysDrawnWays(bool drawn, long gain)
    {
        m_World.SitDown(GameMode.ThreeWayAction, limit: 100);
        if (drawn)
            PlayTwoWays();
        else
            m_World.Turn("deal", "KS KD 2H 7C 9H");

        m_World.Press("back", "YES Button");
        m_World.Run(0.5f);

        Assert.Equal((SceneNames.k_Home, $"{k_Start + gain}"), (Scenes.Current.Name, Preferences.GetText("_balance")));
        // The loader outlives a change from machine to selector, so going home has to remove it.
        Assert.Empty(Scenes.FindAll<VP_GameModeLoader>([]));
    }

    /// <summary>
    /// A killed game gets no chance to save on closing, so both ways must have been stored at the
    /// draw. The restarted world reads the balance and statistics back.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void EndingTheGameAfterTheDrawPaysAndCountsTwoWays(bool killed)
    {
        m_World.SitDown(GameMode.ThreeWayAction, limit: 100);
        PlayTwoWays();

        if (!killed)
            m_World.World.Dispose();
        using var next = m_World.KillAndRestart();
        next.Boot();

        Assert.Equal((-200 + 500, 500), (Gain, GameRewards.playerStats.TwinAmt));
    }

    [Fact]
    public void TheBetStaysWithinItsLimitsAndADealBeyondTheBalanceLeadsToTheSelector()
    {
        m_World.SitDown(GameMode.ThreeWayAction, limit: 1_000);
        m_World.Press("decrease_bet");
        Assert.Equal(["Bet:1K", "Min bet limit is 1K coins"], Texts("Controls/Bet", "Toast"));
        m_World.Press("max_bet", "increase_bet");
        Assert.Equal(["Bet:10K", "Max bet limit is 10K coins"], Texts("Controls/Bet", "Toast"));

        // At the maximum, max_bet goes back to 1000 and increase_bet makes it 2000. Three bets
        // need 6000 and the balance is 5000.
        m_World.Press("max_bet", "increase_bet", "deal"); // one bet of 2000 is covered, three are not
        Assert.Equal("Sorry, you dont have enough balance to play", m_World.TextOf("Dialog"));
        m_World.Press("OK Button");
        m_World.Run(0.5f);

        Assert.Equal((SceneNames.k_MachineChoice, 0), (Scenes.Current.Name, Gain));
        // Returning to the selector must leave exactly one loader, and it must be the one that
        // instance refers to.
        Assert.Same(VP_GameModeLoader.instance, Assert.Single(Scenes.FindAll<VP_GameModeLoader>([])));
    }

    [Fact]
    public void TheSelectorOffersTheLimitsThePlayerCanAffordAndTheWayHome()
    {
        // The second click falls on the limit that appears under the pointer and must not choose
        // it, or the selector would be gone.
        m_World.DoubleClick("JacksOrBetter/Art"); // a limit takes its place
        Assert.True(m_World.CanPress("Limit1000"));
        Assert.False(m_World.CanPress("Limit10000"));

        m_World.Press("Close", "back", "NO Button", "back", "YES Button");
        m_World.Run(0.5f);

        Assert.Equal(SceneNames.k_Home, Scenes.Current.Name);
        Assert.Empty(Scenes.FindAll<VP_GameModeLoader>([]));
    }

    /// <summary>
    /// The three-way machine needs three bets: 30 for the limit of 10, so 29 opens none, and 3000
    /// for the limit of 1000, so 2999 falls one short. Jacks or Better needs a single bet.
    /// </summary>
    [Theory]
    [InlineData(GameMode.JacksOrBetter, 29, "Choose a bet limit", 10)]
    [InlineData(GameMode.ThreeWayAction, 29, Popups.k_OutOfChips)]
    [InlineData(GameMode.ThreeWayAction, 2_999, "Choose a bet limit", 10, 100)]
    [InlineData(GameMode.ThreeWayAction, 3_000, "Choose a bet limit", 10, 100, 1_000)]
    public void AMachineOffersTheLimitsThatPayForAWholeRound(GameMode machine, long balance, string hint, params int[] open)
    {
        LocalPlayer.balance = balance;

        // Another machine is opened and closed first, so limits left over from it would be
        // noticed.
        m_World.Press("DeuceWild", "Close", $"{machine}");

        var limits = VP_GameModeLoader.instance.m_Limits.Select(button => button.m_Limit);
        Assert.Equal(open, limits.Where(limit => m_World.CanPress($"Limit{limit}")));
        Assert.Equal(hint, m_World.TextOf("Hint"));
    }

    [Fact]
    public void EscapePressesTheCloseButtonOfTheLimits()
    {
        m_World.Press("JacksOrBetter");
        // Drops the sounds of opening the limits, so that the one sound left is that of the
        // closing button.
        m_World.Sounds.Clear();

        m_World.Tap(Key.Escape);

        Assert.Equal((false, "vp-select"), (m_World.IsShown("Limit10"), Assert.Single(m_World.Sounds)));
    }

    /// <summary>
    /// Winnings below 500 bring neither fanfare nor coins; 500 is the first amount that does.
    /// </summary>
    [Theory]
    [InlineData(499, null, 0)]
    [InlineData(500, "vp-win-1", 40)]
    [InlineData(2_000, "vp-win-3", 100)]
    public void ALargeWinRainsCoinsAndThenFreesTheButtons(long win, string? fanfare, int coins)
    {
        m_World.SitDown(GameMode.DeuceWild, limit: 100);

        VP_AnimController.instance.WinPopUp(win);
        // The wait grows by 0.05 seconds per coin so that the whole shower has appeared: 5.5
        // seconds for 40 coins, 8.5 for 100. They are still there then, and deal stays locked
        // until they are gone.
        m_World.Run(0.5f + coins * 0.05f + 3f);

        Assert.Equal(fanfare, m_World.Sounds.LastOrDefault(sound => sound.StartsWith("vp-win")));
        Assert.Equal(coins, Scenes.FindAll<FallingCoin>([]).Count);
        Assert.Equal(coins == 0, m_World.CanPress("deal"));
        m_World.RunUntil(() => m_World.CanPress("deal"));
        Assert.Empty(Scenes.FindAll<FallingCoin>([]));
    }

    [Fact]
    public void WithSoundAndMusicOffAHandIsSilent()
    {
        // Switched off before sitting down, so that sounds of the machine's opening are covered
        // too.
        LocalPlayer.isSoundEnabled = LocalPlayer.isMusicEnabled = false;

        m_World.SitDown(GameMode.DeuceWild, limit: 10);
        m_World.Turn("deal");
        m_World.Turn("draw");

        Assert.Empty(m_World.Sounds);
    }

    [Theory]
    [InlineData(GameMode.DeuceWild)]
    [InlineData(GameMode.JacksOrBetter)]
    public void ASettledHandSurvivesAKill(GameMode machine)
    {
        m_World.SitDown(machine, limit: 100);
        m_World.Turn("deal");
        // No card is held, so all five are replaced, and the full house wins on both machines.
        m_World.Turn("draw", "KS KD KC 7C 7H");
        var shown = m_World.TextOf("Balance");

        using var next = m_World.KillAndRestart();
        next.Boot();

        Assert.True(Gain > 0);
        // The restored balance equals the one on screen before the kill, and the round is counted
        // once.
        Assert.Equal((shown, 1), ($"{LocalPlayer.balance}", GameRewards.playerStats.TRoundNo));
    }

    [Theory]
    [InlineData("Dialog", "back")]
    [InlineData("Tab3", "rules")]
    [InlineData("Tab3", "payout")]
    [InlineData("Dialog", "max_bet", "deal")] // its OK would lead to the selector
    public void EscapeClosesWhatIsOpenAndLeavesNoMachine(string opened, params string[] buttons)
    {
        m_World.SitDown(GameMode.ThreeWayAction, limit: 1_000);
        m_World.Press(buttons);
        Assert.True(m_World.IsShown(opened));

        m_World.Tap(Key.Escape);
        Assert.False(m_World.IsShown(opened));
        // With nothing left open, a second Escape must neither leave the machine nor ask about it.
        m_World.Tap(Key.Escape);

        Assert.True(m_World.IsShown("Card1") && m_World.CanPress("deal"));
    }

    /// <summary>
    /// Leaves KS KD KC 5S JH: the dealt pair of kings wins 2 bets on way 1, and the three kings win
    /// 3 on way 2. Card1 and Card2 are held, so the first two places of the draw stay as they are.
    /// </summary>
    private void PlayTwoWays()
    {
        m_World.Turn("deal", "KS KD 2H 7C 9H");
        m_World.Press("Card1", "Card2");
        m_World.Turn("draw", "- - KC 5S JH");
    }

    /// <summary>
    /// Picks out the one figure in the hand's row that is drawn in the ink colour. Single makes it
    /// fail both when no column is lit and when several are.
    /// </summary>
    private string BetsLitFor(string wonHand) => Assert.Single(
        m_World.Widget(wonHand).Transform.Children.Select(child => child.Object),
        cell => cell.Name == "Figure" && cell.Require<UiText>().Color == Palette.Ink).Require<UiText>().Text;

    private IEnumerable<string> Texts(params string[] widgets) => widgets.Select(m_World.TextOf);
}
