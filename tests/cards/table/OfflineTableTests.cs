/*
 * Plays hands at the offline table through its buttons and checks what is shown, paid and saved.
 * The constructor boots a world with 5000 chips and opens the table; tests then place bets, deal a
 * hand with a chosen outcome and decide. Play wraps the deal, the decision and the checks of one
 * settled hand, Rebet puts the same chips down for the next, and Dismiss checks and closes a
 * dialog. Balance and counters are static game state, so most amounts are compared as gains over
 * the starting balance.
 */
using Vantrel.App;
using Vantrel.Table;
using Vantrel.Workbench;

namespace Vantrel.Tests;

// All at table 0, whose chips are 10, 20, 30 and 50 and whose maximum is 1000.
public sealed class OfflineTableTests : IDisposable
{
    private const long k_Start = 5_000;
    private const string k_TooPoor = "You don't have enough balance!!!";

    private readonly TestWorld m_World = new() { FrameTime = 0.05f };

    public OfflineTableTests()
    {
        m_World.Boot(() => LocalPlayer.balance = k_Start);
        m_World.Load(SceneNames.k_Table);
    }

    /// <summary>
    /// Measured from 5000 even where a test assigns another balance, so such tests compare the
    /// balance itself or keep to k_Start.
    /// </summary>
    private static long Gain => LocalPlayer.balance - k_Start;

    /// <summary>
    /// Reads the stored text instead of the live balance, so a payment that was made but not saved
    /// fails the check.
    /// </summary>
    private static long SavedGain => long.Parse(Preferences.GetText("_balance")) - k_Start;

    public void Dispose() => m_World.Dispose();

    [Fact]
    public void AnEveningOfHandsAddsUpToTheLastChip()
    {
        m_World.Bet("AnteBox", "chip777", "AnteBox", "QueensUp"); // Ante 60, Super 60, Queens Up 50

        // 2 x (60 + 180), Super 2.5 x 60, Queens Up 5 x 50
        Play(Outcome.Win, Scoring.FLUSH, "bet3", staked: 350, back: 480 + 150 + 250, "You win.");
        // The boxes show the profit without the stake: Super gets 150 back on 60 and shows $90,
        // Queens Up 250 on 50 and shows $200.
        Assert.Equal(["$60", "$90", "$180", "$200"], Results());
        Assert.True(GameRewards.RewardsTaskVariable.FirstFlush);

        Rebet();
        Play(Outcome.Loss, Scoring.Nothing, "bet1", staked: 230, back: 0, "You lose.");
        Assert.Equal(["$0", "$0", "$0", "$0"], Results());
        // One loss after a win gives 1, and the win that closes the evening brings it back to 0.
        Assert.Equal(1, LocalPlayer.LastWin);

        Rebet();
        // Ante, Super and Play return 60 each, which makes 180. Queens Up depends on the player's
        // cards alone and loses its 50.
        Play(Outcome.Tie, Scoring.Nothing, "bet1", staked: 230, back: 180, "It's a tie");
        Assert.Equal(["Push", "Push", "Push", "$0"], Results());

        Rebet();
        Play(Outcome.DealerOut, Scoring.TWOPAIR, "bet3", staked: 350, back: 300 + 150, "Dealer does not qualify");

        Rebet();
        // Folding gives up Ante and Super and places no Play bet, so 170 is staked. Queens Up
        // still pays nine times its 50 for three of a kind, and no outcome is announced.
        Play(Outcome.Win, Scoring.THREEOFAKIND, "Fold", staked: 170, back: 9 * 50, message: null);
        Assert.Equal(("$0", "$50"), (m_World.TextOf("Super Bet/Stake"), m_World.TextOf("Queens Up Bet/Stake")));

        Rebet();
        Play(Outcome.Win, Scoring.TWOPAIR, "bet1", staked: 230, back: 240 + 60 + 150, "You win.");

        m_World.Press("Statistics");
        string[] counters = ["Hands played", "Wins", "Push", "Fold", "Lose", "Queens Up played", "Queens Up won"];
        // The tie and the hand where the dealer does not qualify both count as a push. Queens Up
        // won with the flush, the three of a kind and both two pairs.
        Assert.Equal(["6", "2", "2", "1", "1", "6", "4"], counters.Select(name => m_World.TextOf($"StatsPanel/{name}")));
        Assert.Equal((6, 0), (LocalPlayer.GamePlayedOffline, LocalPlayer.LastWin));
        // The stakes of the six hands: 350 + 230 + 230 + 350 + 170 + 230.
        Assert.Equal(1560, GameRewards.RewardsTaskVariable.Bet);
    }

    /// <summary>
    /// The hand costs 70: 20 each on Ante, Super and Play, and 10 on Queens Up. Progress grows by
    /// 100/430 for every 10 staked, so the 20s count two each and Queens Up one, about 1.63 in all.
    /// </summary>
    [Fact]
    public void EveryChipOnEveryBoxEarnsProgressAndANewLevelPaysItsBonus()
    {
        m_World.Bet("chipMid", "AnteBox", "chipLow", "QueensUp");
        m_World.Deal(Outcome.Loss, Scoring.Nothing);
        m_World.Decide("bet1");
        Assert.Equal((3 * 2 + 1) * 100f / 430f, LocalPlayer.levelProgress, 0.001f);

        // Just below 100, so that the 1.63 of the next hand crosses into level 2.
        LocalPlayer.levelProgress = 99.9f;
        Rebet();
        m_World.Deal(Outcome.Loss, Scoring.Nothing);
        m_World.Decide("bet1");

        Assert.Contains("Congratulations!\nNew Level unlocked.\n +5500 Bonus Chips", m_World.Texts());
        // The bonus goes to the balance but is not part of the hand's winnings, which stay at $0.
        Assert.Equal(("Level: 2", "$0"), (m_World.TextOf("PlayerLevel"), m_World.TextOf("TotalWins")));
        Assert.Equal(5500 - 2 * 70, SavedGain);
    }

    [Theory]
    [InlineData(Outcome.Win, "bet1", "You win.")]
    [InlineData(Outcome.Loss, "bet1", "You lose.")]
    [InlineData(Outcome.DealerOut, "bet1", "It's a push.")]
    [InlineData(Outcome.Win, "Fold", null)]
    public void TheOutcomeOfAPlayedHandIsSpoken(Outcome outcome, string decision, string? words)
    {
        var sound = File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, "assets/sounds/popup.ogg"));
        using var service = new ScriptedPeer { Answer = _ => new(200, sound, NetworkError: null) };
        // Set before the hand is played, so that the request for speech reaches the scripted peer,
        // which answers with a real sound file.
        AppSettings.Current.SpeechAddress = service.Address;
        var voice = TextToSpeech.instance.Require<SoundSource>();

        m_World.Bet("AnteBox");
        m_World.Deal(outcome, Scoring.PAIR);
        m_World.Decide(decision);

        var asked = service.Requests.Select(request => Uri.UnescapeDataString(request.Target.Split("&q=")[1]));
        // SingleOrDefault gives null when nothing was asked, which is what the folded hand
        // expects, and throws if one hand is spoken twice.
        Assert.Equal(words, asked.SingleOrDefault());
        Assert.Equal(words != null, voice.Clip != null);
    }

    [Fact]
    public void ADueAdFollowsOneHandAfterItIsPaidAndSaved()
    {
        GameVar.canShowAd = true;
        m_World.Bet("AnteBox");
        m_World.Deal(Outcome.Win, Scoring.PAIR);
        m_World.Decide("bet1");
        // The stake is 30 and 50 comes back: 2 x (10 + 10) for Ante and Play, and 10 for Super,
        // which a pair only returns. The gain is stored while the ad still blocks Rebet.
        Assert.Equal((20, false), (SavedGain, m_World.CanPress("Rebet")));

        m_World.RunUntil(() => m_World.CanPress("Continue"));
        m_World.Press("Continue");
        Rebet();
        m_World.Deal(Outcome.Win, Scoring.PAIR);
        m_World.Decide("bet1");

        // Rebet is free straight after the decision, so the second hand brought no ad.
        Assert.True(m_World.CanPress("Rebet"));
    }

    [Fact]
    public void ALargeSuperWinIsShownToTheLastChip()
    {
        GameVar.joinedRoomIndex = 16;
        LocalPlayer.balance = 100_000_000;
        // Loaded again because the room index and the balance were changed after the constructor
        // had opened the table.
        m_World.Load(SceneNames.k_Table);
        m_World.Bet(["chip777", .. Enumerable.Repeat("AnteBox", 8)]); // of 1.5 million each

        m_World.Deal(Outcome.Loss, Scoring.FLUSH);
        m_World.Decide("bet1");

        // Eight chips make 12 million on Super. A flush returns 2.5 times that even on a loss, 30
        // million, and 18 million of it is profit.
        Assert.Equal(["$0", "$18000000", "$0"], Results().Take(3));
    }

    [Fact]
    public void TheLastChipMayPassTheMaximumAndUndoReturnsThemAll()
    {
        m_World.Press(["chip777", .. Enumerable.Repeat("AnteBox", 12)]);
        Dismiss("You have reached table max limit");
        // A chip of 50 on the ante costs 100, since Super gets the same. At 1000 the eleventh is
        // still taken, and at 1100 the twelfth is refused.
        Assert.Equal(-1100, Gain);

        m_World.Press("Undo", "QueensUp", "Undo"); // the last chip is still in the air
        m_World.Run(1f);

        // Undo gives the chips back but leaves the Bet counter alone: 1100 for the ante chips and
        // 50 for Queens Up remain counted.
        Assert.Equal((0, 1150), (Gain, GameRewards.RewardsTaskVariable.Bet));
        Assert.False(m_World.IsShown("Piece"));
        m_World.Press("Undo");
        Dismiss("No bets on the table to undo");
    }

    [Fact]
    public void WhatTheBalanceDoesNotCoverIsRefused()
    {
        // An ante of 10 takes 20 with its Super bet, so 15 is too little. It does cover the 10 on
        // Queens Up, but that bet alone cannot be dealt.
        LocalPlayer.balance = 15;
        m_World.Bet("AnteBox");
        Dismiss(k_TooPoor);
        m_World.Bet("QueensUp", "Deal");
        Dismiss("Place bet first");

        // The ante leaves 9 chips, one short of the smallest Play bet, so the deal is refused
        // before a hand is counted.
        LocalPlayer.balance = 29;
        m_World.Bet("AnteBox", "Deal");
        Dismiss(k_TooPoor);
        Assert.Equal(0, LocalPlayer.GamePlayedOffline);

        LocalPlayer.balance = 29;
        m_World.Deal(Outcome.Loss, Scoring.TWOPAIR);
        m_World.RunUntil(() => m_World.CanPress("bet3"));
        // Two pair permits the triple bet, but it costs 30 and 29 are left. The refusal keeps the
        // decision open, so the single bet can still follow.
        m_World.Press("bet3");
        Dismiss(k_TooPoor);
        m_World.Decide("bet1");
        // Play costs 10 and is lost, while Queens Up returns 30 for two pair.
        Assert.Equal(29 - 10 + 30, LocalPlayer.balance);

        LocalPlayer.balance = 29;
        // The same chips cost 20 + 10, one more than the balance. Rebet takes all of them or none,
        // so the balance stays at 29.
        m_World.Press("Rebet");
        Dismiss(k_TooPoor);
        Assert.Equal(29, LocalPlayer.balance);
    }

    [Fact]
    public void OnceDealtNoChipIsTakenAndAFoldedHandCannotBePlayed()
    {
        m_World.Bet("AnteBox");
        m_World.Deal(Outcome.Win, Scoring.Nothing);
        m_World.Press("AnteBox");
        Assert.Equal(-20, Gain);
        // bet1 has to wait for the dealing to end. bet3 is not offered at all, because the hand is
        // below a pair of aces.
        Assert.False(m_World.CanPress("bet1") || m_World.IsShown("bet3"));

        m_World.RunUntil(() => m_World.CanPress("Fold"));
        m_World.Press("Fold");

        Assert.False(m_World.IsShown("bet1") || m_World.IsShown("Fold"));
    }

    [Fact]
    public void TheClearingOfOneHandLeavesTheNextAlone()
    {
        m_World.Bet("AnteBox");
        m_World.Deal(Outcome.Loss, Scoring.Nothing);
        m_World.Decide("bet1");

        // The second click lands where Undo now is. If it counted, it would open the dialog about
        // having no bets to undo.
        m_World.DoubleClick("Clear"); // Undo takes its place
        Assert.False(m_World.IsShown("Dialog"));
        m_World.Bet("AnteBox", "Deal");
        // Long enough for a late clearing of the first hand to show itself by removing the new
        // stake or some of the ten cards.
        m_World.Run(3f);

        Assert.Equal("$10", m_World.TextOf("Ante Bet/Stake"));
        Assert.Equal(10, Scenes.FindAll<CardSlot>([]).Count(slot => slot.m_Card.Object.Active));
    }

    /// <summary>
    /// Chips that were not dealt come back, a dealt hand left undecided forfeits its 20 for Ante
    /// and Super, and a decided hand is paid: 50 back on 30 is 20.
    /// </summary>
    [Theory]
    [InlineData("betting", false, 0)]
    [InlineData("betting", true, 0)]
    [InlineData("deciding", false, -20)]
    [InlineData("settling", false, 20)]
    [InlineData("settling", true, 20)]
    public void LeavingKeepsWhatIsThePlayers(string phase, bool closesTheWindow, long gain)
    {
        m_World.Bet("AnteBox");
        if (phase != "betting")
        {
            m_World.Deal(Outcome.Win, Scoring.PAIR);
            m_World.RunUntil(() => m_World.CanPress("bet1"));
        }
        // Nothing runs between the decision and leaving, so the payment cannot depend on the
        // settling animation having finished.
        if (phase == "settling")
            m_World.Press("bet1");

        if (closesTheWindow)
        {
            m_World.World.Dispose();
        }
        else
        {
            m_World.Press("Back", "YES Button");
            m_World.RunUntil(() => Scenes.Current.Name == SceneNames.k_Home);
        }

        Assert.Equal(gain, SavedGain);
    }

    [Theory]
    [InlineData("NO Button", "7")]
    [InlineData("YES Button", "0")]
    public void OnlyAYesResetsTheStatistics(string answer, string wins)
    {
        LocalPlayer.WinsCount = LocalPlayer.WinsCountLocal = 7;

        m_World.Press("Statistics", "Reset", answer);

        // The panel shows the local count, which the reset clears. The overall count stays at 7
        // with either answer.
        Assert.Equal((wins, 7), (m_World.TextOf("StatsPanel/Wins"), LocalPlayer.WinsCount));
    }

    /// <summary>
    /// The cheapest hand takes 30: 10 each for Ante, Super and Play.
    /// </summary>
    [Theory]
    [InlineData(29, true)]
    [InlineData(30, false)]
    public void OnlyWhoCannotPayForTheCheapestHandIsSentToTheFreeChips(long balance, bool isSent)
    {
        LocalPlayer.balance = balance;
        m_World.RunFrames();
        Assert.Equal(isSent, m_World.IsShown("OutOfChips"));

        m_World.Bet("AnteBox");
        // The ante leaves at most 10 chips, but with a bet on the table the player is not out of
        // chips.
        Assert.False(m_World.IsShown("OutOfChips"));
    }

    /// <summary>
    /// Level 2147483648 is one more than an int can hold, and progress of 100 makes the next level
    /// due. The hand loses 30, so a saved gain above 5000 can only come from the bonus.
    /// </summary>
    [Fact]
    public void ALevelBeyondAllReasonStillPaysItsBonusAndTheHandEnds()
    {
        (LocalPlayer.level, LocalPlayer.levelProgress) = (1L << 31, 100f);
        m_World.Bet("AnteBox");
        m_World.Deal(Outcome.Loss, Scoring.Nothing);

        m_World.Decide("bet1");

        Assert.True(SavedGain > 5_000);
    }

    [Fact]
    public void EscapeClosesOneThingAtATimeAnswersNoAndLeavesNoTable()
    {
        LocalPlayer.WinsCountLocal = 7;
        m_World.Press("Statistics", "Reset");

        m_World.Tap(Key.Escape);
        Assert.Equal((false, "7"), (m_World.IsShown("Dialog"), m_World.TextOf("StatsPanel/Wins")));
        m_World.Tap(Key.Escape);
        // One press more than there are things open: the dialog and the statistics. The table has
        // to survive it.
        m_World.Tap(Key.Escape);

        Assert.True(m_World.CanPress("AnteBox"));
    }

    [Fact]
    public void EachListOfOddsIsPrintedOnTheSideOfItsCircle()
    {
        float X(string widget) => m_World.Widget(widget).UiRect.WorldArea.Center.X;

        // Compares the two orders rather than fixed positions, so the layout may be mirrored as
        // long as boxes and lists move together.
        Assert.Equal(X("QueensUp") < X("SuperBox"), X("Odds/Queens or better") < X("Odds/Four Aces"));
    }

    /// <summary>
    /// Needs 170 in chips on the table, and staked includes them. A null message means that no
    /// outcome may be shown.
    /// </summary>
    private void Play(Outcome outcome, int playerCode, string decision, long staked, long back, string? message)
    {
        var before = Gain + 170; // the chips for Ante, Super and Queens Up already lie on the table
        m_World.Deal(outcome, playerCode);
        m_World.Decide(decision);

        Assert.Equal(message, m_World.IsShown("Outcome") ? m_World.TextOf("Outcome") : null);
        Assert.Equal(($"${staked}", $"${back}"), (m_World.TextOf("TotalBets"), m_World.TextOf("TotalWins")));
        Assert.Equal(before - staked + back, SavedGain);
        Assert.Equal($"${LocalPlayer.balance}", m_World.TextOf("Balance"));
    }

    /// <summary>
    /// Returns once Deal can be pressed, so callers may deal at once.
    /// </summary>
    private void Rebet()
    {
        m_World.Press("Rebet");
        m_World.RunUntil(() => m_World.CanPress("Deal"));
    }

    private void Dismiss(string message)
    {
        Assert.Equal(message, m_World.TextOf("Dialog"));
        m_World.Press("OK Button");
    }

    /// <summary>
    /// Evaluated when enumerated, so it reads the screen at the time of the assertion.
    /// </summary>
    private IEnumerable<string> Results() =>
        new[] { "Ante", "Super", "Play", "Queens Up" }.Select(box => m_World.TextOf($"{box} Bet/Win"));
}
