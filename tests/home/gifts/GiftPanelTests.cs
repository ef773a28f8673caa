using Vantrel.App;
using Vantrel.Home;

namespace Vantrel.Tests;

public sealed class GiftPanelTests : HomeTest
{
    [Theory]
    [InlineData("Collect", 1500)]
    [InlineData("Ignore", 1000)]
    public void AGiftIsTakenOnceAndThenGoes(string button, long balance)
    {
        OpenWith(new() { giftname = "500" });

        World.Press($"Gift1/{button}");
        World.Press(World.IsShown("Dialog") ? ["OK Button"] : []);
        World.ClickOn("Gift1/Collect");
        World.Run(0.6f);

        Assert.Equal((balance, balance, false), (LocalPlayer.balance, SavedBalance, World.IsShown("Gift1")));
        Assert.Empty(Api.RecievGift);
    }

    [Fact]
    public void ARequestIsAnsweredWithChipsThatReachTheFriend()
    {
        OpenWith(new() { giftname = "0", gifttype = Gift.k_Request });
        Assert.Equal(("Request", false), (World.TextOf("Gift1/Amount"), World.IsShown("Collect")));

        World.Press("Gift1/Send", "Amount1000");
        World.Finish(Api.GetReceivedGifts("nobody"));
        Assert.Equal(("Gift has been sent to your friend.", 0, 1),
            (Toast, SavedBalance, GameRewards.RewardsTaskVariable.GiftCount));

        World.Finish(Api.GetReceivedGifts("ada"));
        Assert.Equal([("me", "1000")], Api.RecievGift.Select(gift => (gift.giftfrom, gift.giftname)));
    }

    [Theory]
    [InlineData(200, "Gift request has been sent to Ada", 1, "Ask")]
    [InlineData(200, "Couldn't send gift. You don't have enough money!", 0, "Send", "Amount2000")]
    [InlineData(500, "Sorry someting went wrong,try again.", 0, "Send", "Amount1000")]
    public void RequestsAndGiftsThatFailCostNothing(int status, string toast, int counted, params string[] buttons)
    {
        UsePeer().AnswerWith("{}", status);
        GoHome(LogIn, "Gift", "send");
        HomeSceneGift.Instance.HandleFriendBlockInfo(new("Ada", "ada"));

        World.Press(buttons);
        World.RunFrames();

        Assert.Equal((toast, "$1000", counted), (Toast, Balance, GameRewards.RewardsTaskVariable.GiftCount));
    }

    [Theory]
    [InlineData("700", 1700)]
    [InlineData("-700", 1000)]
    [InlineData("lots", 1000)]
    public void OnlyAPositiveAmountPaysAndOnlyOnceEvenIfTheBackendListsItAgain(string amount, long balance)
    {
        UsePeer().AnswerWith($$"""{"success":true,"payload":[{"giftid":1,"gifttype":1,"giftname":"{{amount}}"}]}""");
        GoHome(LogIn, "Gift");

        World.Press("Gift1/Collect");
        World.Run(1f);

        Assert.Equal((balance, false), (LocalPlayer.balance, World.IsShown("Gift1")));
    }

    private static void LogIn() => (LocalPlayer.isLoggedIn, LocalPlayer.facebookID, LocalPlayer.balance) = (true, "me", 1000);

    private void OpenWith(Gift gift)
    {
        World.Boot(LogIn);
        (gift.giftfrom, gift.giftto) = ("ada", "me");
        World.Finish(Api.SendFriendGift(gift));
        GoHome("Gift");
        Assert.Equal("1", World.TextOf("GiftBadge"));
    }
}
