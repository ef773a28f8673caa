using Vantrel.App;
using Vantrel.Home;

namespace Vantrel.Tests;

public sealed class PrizeTests : HomeTest
{
    [Theory]
    [InlineData(2, 2000, 10_000, 3000)]
    [InlineData(3, 4000, 20_000, 4000)]
    [InlineData(7, 6000, 40_000, 5000)]
    [InlineData(11, 8000, 60_000, 6000)]
    [InlineData(12, 10_000, 80_000, 17_000)]
    [InlineData(15, 12_000, 100_000, 18_000)]
    public void PrizesGrowWithTheSavedLevel(long level, long least, long most, int firstSlot)
    {
        World.Boot(() => LocalPlayer.level = level);
        LocalPlayer.level = 500;

        var prizes = Enumerable.Range(0, 200).Select(_ => PrizeBands.Draw()).ToList();

        Assert.Equal((least, most, firstSlot), (prizes.Min(), prizes.Max(), PrizeBands.GetSpinWheelBounsArray()[0]));
    }

    [Fact]
    public void TheBonusPaysTheAmountBetweenTheArrowsOnceAndThenCountsDown()
    {
        GoHome("Bouns", "Spin");
        World.Press("Lever");
        World.RunUntil(() => World.IsShown("Toast"));
        var arrows = World.Widget("Drum").Transform.Position;
        var shown = Scenes.FindAll<UiText>([]).Single(text => Vector3.Distance(text.Transform.Position, arrows) < 1f).Text;
        Assert.Equal(($"You won {shown}", shown), (Toast, Balance));

        KillAndComeBack("Bouns");

        Assert.Equal((shown, 1, false), (Balance, GameRewards.RewardsTaskVariable.BonusCount, World.IsShown("BonusPanel")));
        Assert.Equal("01:59:59", World.TextOf("Bouns/State"));
        Clock.Now += TimeSpan.FromHours(2);
        World.Press("Bouns");
        Assert.Equal(("Ready", true), (World.TextOf("Bouns/State"), World.CanPress("Spin")));
    }

    [Fact]
    public void ABonusClosedWhileItRunsFallsSilentPaysNothingAndStaysDue()
    {
        GoHome("Bouns", "Spin");
        World.Run(2f);
        Assert.True(GeneralFX.instance.IsPlaying("bonus"));

        PressEscape();
        Assert.False(GeneralFX.instance.IsPlaying("bonus"));
        World.Run(3f);

        Assert.Equal(("$0", 0, "Ready"), (Balance, GameRewards.RewardsTaskVariable.BonusCount, World.TextOf("Bouns/State")));
    }

    [Theory]
    [InlineData(3.6f)] // the reel is about to stand
    [InlineData(4.5f)] // it has paid
    public void ABonusClosedWithItsPrizeInSightPaysItOnce(float seconds)
    {
        GoHome("Bouns", "Spin");
        World.Run(seconds);

        PressEscape();

        Assert.Equal(($"You won {Balance}", 1), (Toast, GameRewards.RewardsTaskVariable.BonusCount));
    }

    [Fact]
    public void EachDrawTurnsTheWheelByItsOwnAngle() => Assert.Equal(
        [1260, 1320, 1380, 1470, 1560, 1620, 1680, 1770, 1860, 1920],
        Enumerable.Range(15, 10).Select(draw => WheelSpin.Steps(draw).Sum(step => step.Degrees)));

    [Fact]
    public void TheWheelPaysThePrizeUnderThePointerOnceADay()
    {
        GoHome("SpinWheel", "Close");
        NotificationManagerAndroid.Instance.CancleNotification(); // its toast would come with the next evening
        for (var day = 0; day < 3; day++)
        {
            var before = LocalPlayer.balance;
            World.Press("SpinWheel", "Spin", "Hub");
            Assert.False(World.IsShown("Close"));
            World.RunUntil(() => World.IsShown("Toast"));

            var shown = World.Widget("Disc").GetAllInChildren<UiText>([]).MaxBy(prize => prize.Transform.Position.Y)!.Text;
            Assert.Equal(($"You Won {shown}", before + shown.AsLong()), (Toast, SavedBalance));
            World.Run(2.2f);
            Assert.False(World.IsShown("WheelPanel") || World.IsShown("SpinWheel"));

            Clock.Now += TimeSpan.FromDays(1);
            World.RunFrames();
        }
    }

    [Fact]
    public void TheMysteryGiftPaysWhatItSaysOnce()
    {
        GoHome("MystryGift");
        World.ClickOn("MystryGift");
        World.RunUntil(() => World.IsShown("Toast"));
        var message = Toast;
        World.Run(1f);
        Assert.Equal((true, false), (World.CanPress("Settings"), World.CanPress("MystryGift")));
        World.Run(2f);

        KillAndComeBack();

        Assert.Equal(($"You Won {LocalPlayer.balance}", 1), (message, GameRewards.RewardsTaskVariable.mysterycount));
        Assert.False(World.CanPress("MystryGift"));
    }

    [Fact]
    public void ACollectedGiftCompletesItsDailyTaskForGood()
    {
        GoHome(() => LocalPlayer.PlayerFBonServer = true, "MystryGift"); // who is known gets this task every day
        Assert.Equal("1 to claim", World.TextOf("DailyTask/State"));
        World.RunUntil(() => World.IsShown("Toast"));
        Assert.Equal("2 to claim", World.TextOf("DailyTask/State"));

        KillAndComeBack("DailyTask", "Task1/Claim");

        Assert.Equal("You have recieved $2000 chips", Toast);
    }

    [Fact]
    public void TheNextGiftComesWhileTheHomeScreenStaysOpenAndIsNotTakenBack()
    {
        GoHome("MystryGift");
        World.RunUntil(() => World.IsShown("Toast"));
        World.Run(3f);

        World.RunUntil(() =>
        {
            Clock.Now += TimeSpan.FromMinutes(5);
            return World.CanPress("MystryGift");
        });
        Assert.InRange((Clock.Now - LocalPlayer.MystryTime).TotalHours, 4, 13.2);

        KillAndComeBack();
        for (var visit = 0; visit < 5; visit++)
        {
            World.Load(SceneNames.k_Home);
            Assert.True(World.CanPress("MystryGift"));
        }
    }

    [Theory]
    [InlineData(0, 0, true)]
    [InlineData(1, 3.9, false)]
    [InlineData(1, 8, true, false)]
    [InlineData(1, 13.1, true)]
    public void TheGiftIsDueAtFirstAndThenAfterFourToThirteenHours(int collected, double hoursAgo, params bool[] answers)
    {
        GoHome(() =>
            (GameRewards.RewardsTaskVariable.mysterycount, LocalPlayer.MystryTime) = (collected, Clock.Now.AddHours(-hoursAgo)));

        var seen = Enumerable.Range(0, 40).Select(_ =>
        {
            HomeSceneUIHandler.Instance.CheckAndSetMysteryGift();
            return World.CanPress("MystryGift");
        });

        Assert.Equal(answers, seen.Distinct().OrderDescending());
    }
}
