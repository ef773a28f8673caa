/*
 * Tests when ads appear, what a watched video pays and how the game behaves beneath an ad.
 * CoreAdmob pays according to GameVar.rewardNo, which is read when the video ends and then falls
 * back to chips. Tests therefore set the purpose first or during the video, let simulated time
 * pass and close the ad through its buttons. Watch bundles that path for a video seen to its end.
 */
using Vantrel.App;

namespace Vantrel.Tests;

public sealed class CoreAdmobTests : ShellTest
{
    private static CoreAdmob Ads => CoreAdmob.instance;

    /// <summary>
    /// The cases sit on both sides of the steps: up to level 5 a video pays 1000, levels 6 to 10
    /// pay 2000, and level 11 starts the next thousand.
    /// </summary>
    [Theory]
    [InlineData(5, 1000)]
    [InlineData(6, 2000)]
    [InlineData(10, 2000)]
    [InlineData(11, 3000)]
    public void AWatchedVideoPaysOnceByLevelAndIsSaved(long level, long chips)
    {
        LocalPlayer.level = level;
        Ads.RequestRewardBasedVideo();
        World.RunFrames();

        Watch();

        // Reading the stored text instead of LocalPlayer shows that the payment was saved without
        // a further call.
        Assert.Equal($"{chips}", Preferences.GetText("_balance"));
    }

    [Fact]
    public void AVideoThatIsClosedEarlyPaysNothingAndTheNextIsReady()
    {
        Ads.ShowRewardedVideo();
        // Nine seconds stop short of the ten that a video lasts, so closing it here forfeits the
        // reward.
        World.Run(9f);
        World.Press("CloseAd");
        World.RunFrames();

        Assert.Equal((0, true), (LocalPlayer.balance, Ads.checkRewarded()));
    }

    [Fact]
    public void ThePurposeIsReadWhenTheVideoEndsAndALifeIsPaidOnlyOnce()
    {
        Ads.ShowRewardedVideo();
        // The purpose is set after the video has opened and still counts.
        GameVar.rewardNo = GameVar.k_RewardLife;
        Watch();
        Assert.Equal((4, 0), (GameVar.noOfLives, LocalPlayer.balance));

        Watch();

        // The second video pays chips and leaves the lives at 4, because the first payout reset
        // the purpose.
        Assert.Equal((4, 1000), (GameVar.noOfLives, LocalPlayer.balance));
    }

    [Fact]
    public void AmmunitionWithoutAMissionHarmsNothing()
    {
        GameVar.rewardNo = GameVar.k_RewardAmmo;

        Watch();

        // The reward is used up although there is no pool to fill: the purpose returns to chips
        // and no chips are paid instead.
        Assert.Equal((GameVar.k_RewardChips, 0), (GameVar.rewardNo, LocalPlayer.balance));
    }

    [Fact]
    public void TheGameBeneathStandsStillSilentAndDeafUntilTheAdIsClosed()
    {
        // Counts the Escape presses that get through to components of the game.
        var keys = World.Add(new EscapeCounter());
        FX.Playmusic("bgmusic");
        Input.CursorCaptured = true;
        Ads.ShowInterstitialAds();
        var timeAtOpening = Clock.Time;

        InputFeed.Tap(Key.Escape);
        World.Run(1f);
        // Music was started before the ad, so silence here means that the ad paused it.
        Assert.All(World.Listen(0.2f), sample => Assert.Equal(Vector2.Zero, sample));
        Assert.False(World.CanPress("CloseAd"));
        World.Run(2f);
        // Three seconds have passed for the ad but none for the game, and the Escape press was
        // swallowed.
        Assert.Equal((timeAtOpening, 0), (Clock.Time, keys.Count));

        World.Drag("CloseAd", way: default); // a press that lasts several frames
        World.Run(1f);
        // Game time resumes from where it stood; the tolerance covers the frames spent on closing.
        Assert.Equal(timeAtOpening + 1f, Clock.Time, tolerance: 0.05f);
        Assert.Equal((true, false, 0), (Input.CursorCaptured, Audio.Paused, LocalPlayer.balance));
    }

    [Fact]
    public void EscapeClosesAVideoOnlyOnceItIsWatchedAndGoesNoFurther()
    {
        var keys = World.Add(new EscapeCounter());
        Ads.ShowRewardedVideo();

        // This press comes before the video has been watched and must do nothing; the one after
        // 10.1 seconds closes the ad.
        InputFeed.Tap(Key.Escape);
        World.Run(10.1f);
        InputFeed.Tap(Key.Escape);
        World.RunFrames();

        Assert.Equal((false, 1000, 0), (World.IsShown("Ad"), LocalPlayer.balance, keys.Count));
    }

    [Fact]
    public void AnAdThatIsNotLoadedIsRequestedAndNotWaitedFor()
    {
        var failures = 0;
        Ads.OnAdFailedToLoadEvent.Add(() => failures++);
        AppSettings.Current.InterstitialAdUnit = "";
        Ads.RequestInterstitial();
        World.RunFrames();
        // The usable unit returns after the failed request, so at this point no ad is loaded.
        AppSettings.Current.InterstitialAdUnit = "mission";

        // With nothing loaded, this call only starts a request. The ad that arrives is kept for
        // the next call and doesn't pop up late.
        Ads.ShowInterstitialAds();
        World.RunFrames();
        Assert.Equal((1, false), (failures, World.IsShown("Ad")));

        Ads.ShowInterstitialAds();
        Assert.Contains("Mission", World.Texts());
    }

    [Fact]
    public void AnAdIsAllowedAfterSixMinutesOfGameTime()
    {
        var loads = 0;
        Ads.OnAdLoadedEvent.Add(() => loads++);
        // Long frames keep the simulation of six minutes short: 359 seconds take about 3590 steps.
        World.FrameTime = 0.1f;

        World.Run(359f);
        Clock.Scale = 0f;
        World.Run(5f);
        // 364 seconds have run but just 359 of them in game time, which is still below 360. The
        // last 1.5 seconds carry it over.
        Assert.Equal((false, 1), (GameVar.canShowAd, loads));

        Clock.Scale = 1f;
        World.Run(1.5f);
        Assert.True(GameVar.canShowAd);
    }

    private void Watch()
    {
        Ads.ShowRewardedVideo();
        // Slightly more than the video's ten seconds, so that Continue can be pressed.
        World.Run(10.1f);
        World.Press("Continue");
        World.RunFrames();
    }

    private sealed class EscapeCounter : Component
    {
        public int Count { get; private set; }

        protected override void OnFrame(float dt) => Count += Input.WentDown(Key.Escape) ? 1 : 0;
    }
}
