/*
 * Checks the home screen as a player meets it: what its buttons open, with and without a network,
 * how Escape and double clicks behave, and what is saved, sent or paid. GoHome opens the screen,
 * after an optional action that prepares the player, and presses the named buttons in order. Much
 * of the game's state is static, such as GameVar, LocalPlayer and AppSettings.Current, so the
 * tests set what they depend on before going home.
 */
using Vantrel.App;
using Vantrel.Home;
using Vantrel.Workbench;

namespace Vantrel.Tests;

public sealed class HomeScreenTests : HomeTest
{
    /// <summary>
    /// The names are those of the widgets and must be spelled as the widgets are, odd ones
    /// included.
    /// </summary>
    public static readonly TheoryData<string, string, bool> Buttons = new()
    {
        // button, what it opens, whether it needs a network
        { "CardTables", "Lobby", false },
        { "Settings", "SettingsPanel", false },
        { "Stats", "StatisticsPanel", false },
        { "Rules", "RulesPanel", false },
        { "Inventory", "InventoryPanel", false },
        { "Bouns", "BonusPanel", false },
        { "SpinWheel", "WheelPanel", false },
        { "MystryGift", "MysteryGiftPanel", false },
        { "Back", "Dialog", false },
        { "DailyTask", "TasksPanel", true },
        { "Rewards", "RewardsPanel", true },
        { "Feedback", "FeedbackPanel", true },
        { "Rank", "RankPanel", true },
        { "Gift", "Dialog", true },
        { "WatchVideo", "Dialog", true },
    };

    [Theory]
    [MemberData(nameof(Buttons))]
    public void EveryButtonOpensItsPanelOrSaysThatThereIsNoNetwork(string button, string opens, bool needsNetwork)
    {
        UsePeer();
        // Both cases run for each button, so one that needs no network must open its panel without
        // one too.
        foreach (var hasNetwork in new[] { false, true })
        {
            Web.PretendedNetwork = hasNetwork;
            GoHome(button);

            var isRefused = needsNetwork && !hasNetwork;
            Assert.Equal(isRefused, World.Texts().Contains("You are not connected to Internet"));
            // Rank is the exception: it says that there is no network and still shows its panel.
            Assert.Equal(!isRefused || button == "Rank", World.IsShown(opens));
            if (World.IsShown("Close"))
            {
                World.Press("Close");
                // The panel must be gone as an obstacle too, not only from sight, or the buttons
                // below it could not be pressed.
                Assert.True(World.CanPress("Settings"));
            }
        }
    }

    [Theory]
    //          on the way there    clicked twice
    [InlineData(new[] { "Settings" }, "SettingsPanel/Close")] // over the mission's door
    [InlineData(new[] { "Rewards" }, "RewardsPanel/Close")]
    [InlineData(new[] { "DailyTask" }, "TasksPanel/Close")]
    [InlineData(new[] { "Stats" }, "StatisticsPanel/Close")]
    [InlineData(new[] { "Rank" }, "RankPanel/Close")]
    [InlineData(new string[0], "CardTables/Picture")] // under the first tables of the lobby
    public void ADoubleClickIsOnePress(string[] wayThere, string clicked)
    {
        GoHome(wayThere);
        // Half a second parts the last press on the way from the double click, so that the two are
        // not counted together.
        World.Run(0.5f);

        World.DoubleClick(clicked);

        // Each press on the way logs one line and the double click may add only one, so after
        // "Settings" there are 2. A third would mean that the second half hit what lay below.
        Assert.Equal(wayThere.Length + 1, World.Logged.Count(line => line.StartsWith("Clicked ", StringComparison.Ordinal)));
    }

    [Fact]
    public void ShowsThePlayerPlaysMusicAndStartsTheMissionAfresh()
    {
        (GameVar.noOfLives, GameVar.floorNo, GameVar.ladderCount) = (0, 3, 2);

        GoHome(SampleProfiles.Rich);

        Assert.Equal(["Marlowe", "14", "$1.25M", "+$3K"],
            new[] { "PlayerName", "PlayerLevel", "Balance", "WatchVideo" }.Select(World.TextOf));
        // The values set above are what an earlier mission left behind, and coming home must
        // replace all three.
        Assert.Equal((3, 0, -1), (GameVar.noOfLives, GameVar.floorNo, GameVar.ladderCount));
        Assert.Equal(["lobby_sound2"], World.Sounds);
    }

    [Fact]
    public void EscapeClosesAllPanelsThenAsksAndYesSavesAndQuits()
    {
        // Opens the settings, switches the sounds off and goes on to the rules, so there is a
        // change to save and more than one panel to close.
        GoHome("Settings", "sounds", "rules");

        PressEscape();
        Assert.True(World.CanPress("CardTables"));
        // With the panels gone, Escape brings up the question, the next one takes it away and the
        // one after asks again.
        PressEscape();
        PressEscape();
        Assert.False(World.IsShown("Dialog"));
        PressEscape();
        World.Press("YES Button");

        Assert.Equal((true, "False"), (Device.QuitRequested, Preferences.GetText("_sounds")));
    }

    [Theory]
    [InlineData("FbLogin")]
    [InlineData("Gift", "YES Button")]
    [InlineData("Settings", "login", "Facebook")]
    [InlineData("Stats", "Edit", "Avatar6", "YES Button")]
    public void EveryWayToALoginSaysThatThereIsNone(params string[] buttons)
    {
        GoHome(buttons);

        Assert.Equal("Login is not available", Toast);
    }

    [Fact]
    public void AToastKeepsClearOfAnOpenPanel()
    {
        GoHome("Rewards", "Reward0/Collect");
        // Gives the toast and the panel time to reach their places before their areas are
        // compared.
        World.Run(0.5f);

        var (toast, panel) = (World.Widget("Toast/Plate").UiRect, World.Widget("RewardsPanel/Panel").UiRect);
        Assert.True(toast.WorldArea.Intersection(panel.WorldArea).IsEmpty);
    }

    [Fact]
    public void ComingHomeAndGoingToTheBackgroundSendTheSession()
    {
        var backend = UsePeer();
        // The server id has to be set before the screen opens, because coming home already sends a
        // session.
        GoHome(() => LocalPlayer.serverID = "77");
        LocalPlayer.balance = 42;

        World.World.SetPaused(true);
        // Returning from the background must send nothing, so exactly two sessions are expected:
        // balance 0 from coming home and 42 from the pause.
        World.World.SetPaused(false);
        World.RunFrames();

        var sessions = backend.Requests.Select(request => Json.Read<UserSession>(request.Body));
        Assert.Equal([("0", "ANDROID"), ("42", "ANDROID")], sessions.Select(session => (session.balance, session.platform)));
        Assert.Equal(42, SavedBalance);
    }

    [Fact]
    public void TheVideoPaysWhatItsDialogPromises()
    {
        // The video must pay chips even though the static reward number still asks for a life.
        GameVar.rewardNo = GameVar.k_RewardLife; // left by a mission
        GoHome(() => LocalPlayer.level = 6, "WatchVideo");
        // The promised amount goes with the level: 2000 at level 6, while the rich profile at
        // level 14 is offered 3K.
        Assert.EndsWith("get $2000 Chips?", World.TextOf("Dialog"));

        World.Press("YES Button");
        World.RunUntil(() => World.IsShown("Continue"));
        World.Press("Continue");

        Assert.Equal(("$2000", "You recevied $2000 chips!"), (Balance, Toast));
    }

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 0)]
    public void InvitingPreparesAMailAndCounts(bool hasNetwork, int invitations)
    {
        UsePeer();
        (AppSettings.Current.StorePageAddress, Web.PretendedNetwork) = ("https://store.invalid/?id=1&x", hasNetwork);

        GoHome("Invite");
        World.Run(1.1f);

        var text = "Play Vantrel! \n Google Play Store- https://store.invalid/?id=1&x ";
        // Escaping turns the & in the shop's address into %26; left as it is, it would end the
        // body and begin another field of the mail.
        var mail = "mailto:?subject=Play%20Vantrel&body=" + Uri.EscapeDataString(text);
        Assert.Equal(Enumerable.Repeat(mail, invitations), World.OpenedAddresses);
        // Without a network there is no mail, the invitation is not counted and a toast appears
        // instead.
        Assert.Equal((invitations, !hasNetwork), (GameRewards.RewardsTaskVariable.invite, World.IsShown("Toast")));
    }

    [Theory]
    [InlineData("VideoPoker", SceneNames.k_MachineChoice)]
    [InlineData("Mission", SceneNames.k_Mission)]
    public void TheDoorsLeadToTheirScenes(string door, string scene)
    {
        // An empty scene under the expected name is enough to arrive in.
        Scenes.Define(new(scene, () => []));
        GoHome();
        var loadingScreenWasSeen = false;
        // The loading screen may be gone by the time Press returns, so a routine started
        // beforehand looks for it at the end of a frame. Only the mission's door shows one.
        HomeSceneUIHandler.Instance.StartRoutine(Watch());

        World.Press(door);

        Assert.Equal((scene, door == "Mission"), (Scenes.Current.Name, loadingScreenWasSeen));

        IEnumerator<Wait> Watch()
        {
            yield return Wait.EndOfFrame;
            loadingScreenWasSeen = World.IsShown("Loading");
        }
    }

    /// <summary>
    /// The second 10 and the second 25 bring no question, so a level asks once. Answering No only
    /// puts it off, as 15 still asks after 10; a lasting refusal is the flag in the second row.
    /// </summary>
    [Theory]
    [InlineData(false, new long[] { 9, 10, 10, 12, 15, 24, 25, 25, 30 }, new long[] { 10, 15, 25, 30 })]
    [InlineData(true, new long[] { 10, 15 }, new long[0])]
    public void ARatingIsAskedForAtLevelTenAndEveryFifthAfter(bool hasDeclined, long[] levels, long[] askedAt)
    {
        GoHome(() => LocalPlayer.WillNotRateApp = hasDeclined);

        // The query runs when the assertion reads it, and its steps change the level and press
        // buttons, so it must be read only once.
        var asked = levels.Where(level =>
        {
            LocalPlayer.level = level;
            HomeSceneUIHandler.Instance.updateUI();
            var isAsked = World.IsShown("Rating");
            // The rating has to be closed before the next level, or it would still be shown and
            // count as asked again.
            World.Press(isAsked ? ["Rating/No"] : []);
            return isAsked;
        });

        Assert.Equal(askedAt, asked);
    }

    [Fact]
    public void EscapeClosesADialogAndLeavesThePanelBelowItOpen()
    {
        // Reset asks for confirmation in a dialog above the statistics. Escape must take only that
        // dialog, although with panels alone it closes them all.
        GoHome("Stats", "Reset");

        PressEscape();

        Assert.Equal((false, true), (World.IsShown("Dialog"), World.CanPress("Reset")));
    }

    [Fact]
    public void TheSpentWheelIsAsGreyAsTheOtherSpentPrizes()
    {
        // Setting both times to the present means that neither prize's wait is over.
        GoHome(() => LocalPlayer.SpinWheelTime = LocalPlayer.lastBounsTime = Clock.Now);

        // The grey look is a texture of its own, recognised by the ending of its name.
        Assert.All(["Bouns", "RestingWheel"],
            tile => Assert.EndsWith("-waiting", World.Widget($"{tile}/Picture").Require<UiImage>().Texture!.Name));
    }
}
