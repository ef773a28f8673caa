using Vantrel.App;
using Vantrel.Workbench;

namespace Vantrel.Tests;

public sealed class StatisticsPanelTests : HomeTest
{
    [Theory]
    [InlineData("0", "--")]
    [InlineData("17", "17")]
    public void ShowsTheCountersAndTheWeeklyRank(string reported, string rank)
    {
        UsePeer().AnswerWith($$"""{"success":true,"message":"{{reported}}"}""");

        GoHome(SampleProfiles.Rich, "Stats");

        Assert.Equal(["6", "1284", "602", "571", rank],
            new[] { "Tables", "Hands played", "Wins", "Losses", "WeeklyRank" }.Select(World.TextOf));
    }

    [Fact]
    public void FollowsATaskThatIsClaimedAboveIt()
    {
        GoHome("Stats", "Tasks", "Task3/Claim", "TasksPanel/Close");

        Assert.Equal(["$5000", "1"], new[] { "Player/Chips", "Daily tasks" }.Select(World.TextOf));
    }

    [Theory]
    [InlineData("A")]
    [InlineData("Maximilian")]
    [InlineData("Zoë")]
    [InlineData("Алёна")]
    [InlineData("Maximiliane", "no spaces")]
    [InlineData("Al Jones", "no spaces")]
    [InlineData("민수", "can only show")]
    [InlineData("Ada😀", "can only show")]
    [InlineData("שלום", "can only show")] // the font has them, but they would stand backwards
    public void SavingTakesTheAvatarOnlyWithAValidName(string name, string? refusal = null)
    {
        GoHome(SampleProfiles.Rich, "Stats", "Edit", "Avatar3", "EditName");

        World.Type("NameInput", name);
        World.Press("Save");

        Assert.Equal(refusal == null ? (name, 3) : ("Marlowe", 0), (World.TextOf("PlayerName"), LocalPlayer.AvatarIndex));
        Assert.Equal(refusal != null, World.IsShown("Editor"));
        Assert.Contains(refusal ?? "", World.IsShown("Toast") ? Toast : "");
    }

    [Theory]
    [InlineData(-1, "Avatar5", "Save")]
    [InlineData(0, "Avatar3", "Cancel", "Edit", "Save")]
    [InlineData(0, "Avatar6", "YES Button", "Save")] // the social picture needs a login
    public void OnlyAChoiceThatWasSavedCounts(int avatar, params string[] buttons)
    {
        GoHome(SampleProfiles.Rich, ["Stats", "Edit", .. buttons]);

        Assert.Equal(avatar, LocalPlayer.AvatarIndex);
    }

    [Theory]
    [InlineData("YES Button", "0", "0", "0", "0")]
    [InlineData("NO Button", "1284", "602", "571", "5")]
    public void ResetClearsTheHandsShownHereAndTheCardTablesOwnCounters(string answer, params string[] counters)
    {
        GoHome(() => { SampleProfiles.Rich(); LocalPlayer.WinsCountLocal = 5; }, "Stats", "Reset", answer);
        Assert.Equal(counters, Counters());

        KillAndComeBack("Stats");
        Assert.Equal(counters, Counters());

        IEnumerable<string> Counters() =>
            [.. new[] { "Hands played", "Wins", "Losses" }.Select(World.TextOf), $"{LocalPlayer.WinsCountLocal}"];
    }

    [Fact]
    public void AnOlderNameThatCannotBeShownLetsHimChangeHisPicture()
    {
        GoHome(() => LocalPlayer.name = "민수", "Stats", "Edit", "Avatar3", "Save");

        Assert.Equal(("민수", 3), (LocalPlayer.name, LocalPlayer.AvatarIndex));
    }

    [Fact]
    public void ADoubleClickOnThePenOpensAFieldThatTakesTyping()
    {
        GoHome(SampleProfiles.Rich, "Stats", "Edit");
        World.DoubleClick("EditName");
        InputFeed.Type("!");
        World.RunFrames();

        Assert.Equal("Marlowe!", World.Widget("NameInput").Require<UiTextField>().Text);
    }

    [Fact]
    public void WhatTheEditorSavedSurvivesAKill()
    {
        GoHome(SampleProfiles.Rich, "Stats", "Edit", "Avatar3", "EditName");
        World.Type("NameInput", "Ada");
        World.Press("Save");

        KillAndComeBack();

        Assert.Equal(("Ada", 3), (LocalPlayer.name, LocalPlayer.AvatarIndex));
    }
}
