using Vantrel.App;
using Vantrel.Home;

namespace Vantrel.Tests;

public sealed class LeaderboardTests : HomeTest
{
    private const string k_Board = """
        {"success":false,"message":"17","timeleft":"2026-02-27T15:04:06","payload":[
            {"id":1,"username":"Al Jones","level":"9","balance":"5000000000","multibalance":"1500",
                "userstats":"{\"RewardNo\":3}"},
            {"id":2,"username":"Broke","balance":"0"},
            null,
            {"id":3,"username":"Garbled","balance":"lots"},
            {"id":77,"username":"<b>Me</b> Too","level":"2","balance":"1250000","wins":"8"}]}
        """;

    [Fact]
    public void SkippedEntriesShiftNeitherRanksNorDetails()
    {
        OpenBoard();
        Assert.Equal(["Jones", "$ 5B", "<b>Me</b>", "$ 1.25M"],
            Texts("Place1/Name", "Place1/Chips", "Place2/Name", "Place2/Chips"));
        Assert.Equal(["#17", "03:04:05 ", "2 Days"], Texts("OwnRow", "TimeLeft", "DaysLeft"));
        Assert.False(World.IsShown("Place3"));
        Assert.Equal(new Color(1f, 1f, 0f), World.Widget("Place2/Name").Require<UiText>().Color);

        World.Run(2.1f);
        Assert.Equal(["Al Jones", "3"], Texts("Details/Name", "Rewards complete"));
        World.Press("Place2/Info");

        Assert.Equal(["#2", "$1.25M", "8", "0"], Texts("Details/Place", "Details/Chips", "Hands won", "Rewards complete"));
        Assert.Equal((false, true), (World.IsShown("Place1/Selfselect"), World.IsShown("Place2/Selfselect")));
    }

    [Fact]
    public void TheTopRowDoesNotTakeAwayThePlayersOwnChoice()
    {
        OpenBoard();

        World.Press("Place2");
        World.Run(3f);

        Assert.Equal("#2", World.TextOf("Details/Place"));
    }

    [Fact]
    public void TheTournamentListsShowTournamentWinnings()
    {
        OpenBoard();
        World.Press("Tournament");

        HomeSceneUIHandler.Instance.RankPanel.OnTournmentRankingReady(Json.Read<DashboardHeader>(k_Board));
        World.RunFrames();
        World.Press("Place1");

        Assert.Equal(["$1.5K", "$ 0"], Texts("Details/Chips", "Place4/Chips"));
    }

    [Theory]
    [InlineData("NO Button", false)]
    [InlineData("YES Button", true)]
    public void TheFriendsTabAsksForALoginAndFallsBack(string answer, bool apologises)
    {
        OpenBoard();

        World.Press("Friends", answer);
        World.Run(4.2f);

        Assert.Equal((true, apologises), (World.IsShown("WeeklyGlobal/Place1"), World.IsShown("Toast")));
    }

    [Fact]
    public void TheBuiltInBackendListsThePlayerAndTheirFriends()
    {
        GoHome(() => (LocalPlayer.balance, LocalPlayer.isLoggedIn, LocalPlayer.facebookID) = (1500, true, "55"));
        Register();

        World.Press("Rank");
        World.RunFrames();
        Assert.Equal(["Guest1001", "$ 1.5K", "#--"], Texts("Place1/Name", "Place1/Chips", "OwnRow"));

        World.Press("Friends");
        World.Finish(Api.GetFaceBookLeaderboard("""["55","66"]"""));
        Assert.Equal("LEVEL 1", World.TextOf("WeeklyFriends/Place1/Level"));
    }

    [Fact]
    public void TheListFollowsANewNameAndAWatchedVideo()
    {
        GoHome(() => LocalPlayer.balance = 1500);
        Register();

        World.Press("Stats", "Edit", "Avatar3", "EditName");
        World.Type("NameInput", "Ada");
        World.Press("Save", "Close", "Rank");
        World.RunFrames();
        Assert.Equal(["Ada", "$ 1.5K"], Texts("Place1/Name", "Place1/Chips"));
        Assert.EndsWith("avatar-3", World.Widget("Place1/Portrait/Picture").Require<UiImage>().Texture?.Name);

        World.Press("Close", "WatchVideo", "YES Button");
        World.RunUntil(() => World.IsShown("Continue"));
        World.Press("Continue");
        World.RunFrames(); // for the backend's answer
        World.Press("Rank");
        World.RunFrames();
        Assert.Equal(["Ada", "$ 2.5K"], Texts("Place1/Name", "Place1/Chips"));
    }

    [Theory]
    [InlineData("Alice Smith", "Alice")]
    [InlineData("Al Jones", "Jones")]
    [InlineData("Bo", "")]
    public void RowsShowTheFirstNameUnlessItIsTooShort(string name, string shown) =>
        Assert.Equal(shown, RankElement.FirstName(name));

    private void OpenBoard()
    {
        UsePeer().AnswerWith(k_Board);
        GoHome(() => LocalPlayer.serverID = "77", "Rank");
    }

    private IEnumerable<string> Texts(params string[] widgets) => widgets.Select(World.TextOf);
}
