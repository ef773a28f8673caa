/*
 * Photographs the home screen after pressing through to a panel or staging what it shows. Nearly
 * all shots go through Playing, which boots a profile before the scene loads, runs a script and
 * then waits. Rich is the plain case of a few button presses. The social panels need data first,
 * so their scripts register players, add chat lines or send gifts through CoreWebAPI, and
 * LocalPlayer holds whichever player is being acted at the time.
 */
using Vantrel.App;
using Vantrel.Home;

namespace Vantrel.Workbench;

/// <summary>The pictures of the home screen and its panels.</summary>
internal static class HomeShots
{
    /// <summary>
    /// Leaderboard registers them all, and Gifts takes its six senders from the front, so at least
    /// six must stay.
    /// </summary>
    private static readonly string[] s_People =
        ["Victoria", "Laurent", "Amara", "Okafor", "Sienna", "Ramires", "Tanaka", "Delphine", "Noor"];

    public static readonly Shot[] All =
    [
        new("home-new", SceneNames.k_Home, d => d.Run(0.3f)),
        Rich("rich"),
        new("home-spent", SceneNames.k_Home, d => d.Run(0.3f), Before: d => d.Boot(() =>
        {
            // Runs first, so that the times and the count set below win over what the profile
            // sets.
            SampleProfiles.Rich();
            LocalPlayer.SpinWheelTime = LocalPlayer.MystryTime = Clock.Now;
            GameRewards.RewardsTaskVariable.mysterycount = 1;
        })),
        Rich("4x3") with { Width = 1024, Height = 768 },
        Rich("21x9") with { Width = 1680, Height = 720 },
        Rich("lobby", "CardTables"),
        Rich("lobby-4x3", "CardTables") with { Width = 1024, Height = 768 },
        Rich("lobby-bottom", "CardTables", "Table37"),
        Rich("settings", "Settings"),
        Rich("settings-login", "Settings", "login"),
        Rich("rules", "Rules"),
        Rich("inventory", "Inventory"),
        Rich("rewards", "Rewards", "Reward4/Collect"),
        Rich("tasks", "DailyTask"),
        Rich("tasks-claimed", "DailyTask", "Task3/Claim"),
        Rich("statistics", "Stats"),
        Rich("statistics-editor", "Stats", "Edit", "Avatar3", "EditName"),
        Rich("wheel", "SpinWheel"),
        Playing("wheel-won", d => Until(d, "Toast", "SpinWheel", "Spin")),
        Playing("bonus", d => d.Press("Bouns"), () => LocalPlayer.lastBounsTime = default),
        Playing("bonus-won", d => Until(d, "Toast", "Bouns", "Spin"), () => LocalPlayer.lastBounsTime = default),
        Playing("mystery-gift", d => Until(d, "Chip", "MystryGift")),
        Playing("loading", d => HomeSceneUIHandler.Instance.loadingscreen.Active = true, seconds: 1.3f),
        Playing("rank-alone", d => Register(d, then: "Rank"), seconds: 2.5f),
        Playing("rank", Leaderboard, seconds: 2.5f),
        Playing("feedback", Chat, seconds: 5.5f),
        Playing("gifts", Gifts, LogIn),
        Playing("gifts-amounts", d => { Gifts(d); d.Press("Gift2/Send"); }, LogIn),
    ];

    /// <summary>
    /// The buttons are pressed in the order given, so a panel's own button comes after the one that
    /// opens it.
    /// </summary>
    private static Shot Rich(string name, params string[] buttons) => Playing(name, d => d.Press(buttons));

    /// <summary>
    /// Adding the delegates runs Rich first and the extra profile after it, which can therefore
    /// override it; a null profile adds nothing. The seconds pass after the script, for panels that
    /// need longer to fill.
    /// </summary>
    private static Shot Playing(string name, Action<Driver> script, Action? profile = null, float seconds = 0.6f) =>
        new($"home-{name}", SceneNames.k_Home, d => { script(d); d.Run(seconds); },
            Before: d => d.Boot(SampleProfiles.Rich + profile));

    /// <summary>
    /// Returns as soon as the widget shows; the wait in Playing then carries the picture a little
    /// past that moment.
    /// </summary>
    private static void Until(Driver d, string widget, params string[] buttons)
    {
        d.Press(buttons);
        d.RunUntil(() => d.IsShown(widget));
    }

    private static void LogIn() => (LocalPlayer.isLoggedIn, LocalPlayer.facebookID) = (true, "marlowe");

    /// <summary>
    /// Registers whoever LocalPlayer describes at the moment, so the fields must be set before the
    /// call. The buttons come last, so that a panel opens on finished data.
    /// </summary>
    private static void Register(Driver d, params string[] then)
    {
        d.Finish(CoreWebAPI.instance.RigsterUser());
        d.Finish(CoreWebAPI.instance.UpdateUserSeesion());
        d.Press(then);
    }

    /// <summary>
    /// Acts each person in turn by overwriting LocalPlayer. Balance and level fall with the index:
    /// the first has 5,130,000 at level 212, the second 2,565,000 at 198, the ninth 570,000 at 100.
    /// </summary>
    private static void Leaderboard(Driver d)
    {
        foreach (var (index, name) in s_People.Index())
        {
            (LocalPlayer.name, LocalPlayer.balance, LocalPlayer.level) = (name, 5_130_000 / (index + 1), 212 - 14 * index);
            // Gives 3, 1, 4, 2, 0 and then starts over, so neighbours in the list differ.
            LocalPlayer.AvatarIndex = (3 + 3 * index) % 5;
            Register(d);
        }
        // Puts the profile back over the last person, so that the panel is opened as the player
        // himself.
        SampleProfiles.Rich();
        Register(d, then: "Rank");
    }

    private static void Chat(Driver d)
    {
        Register(d, then: "Feedback");
        d.Type("Message", "More video poker machines, please");
        CoreWebAPI.instance.chatlist.AddRange(
        [
            new() { messagetype = FeedbackPayload.k_FromPlayer, message = "I love the new card backs!" },
            new() { messagetype = FeedbackPayload.k_FromPlayer, message = "When is the next bonus ready?" },
            new() { messagetype = FeedbackPayload.k_FromOperator, message = "Thank you! The reel pays again after two hours." },
        ]);
    }

    /// <summary>
    /// An amount of "0" makes the gift a request, here the second and the fifth. The receiver must
    /// be the facebookID that LogIn sets, and the gifts are sent before the panel opens.
    /// </summary>
    private static void Gifts(Driver d)
    {
        foreach (var (index, chips) in new[] { "5000", "0", "500", "20000", "0", "1000" }.Index())
        {
            var kind = chips == "0" ? Gift.k_Request : Gift.k_Chips;
            var gift = new Gift { from_username = s_People[index], giftfrom = $"{index + 1}", giftto = "marlowe" };
            (gift.giftname, gift.gifttype) = (chips, kind);
            d.Finish(CoreWebAPI.instance.SendFriendGift(gift));
        }
        d.Press("Gift");
        d.RunFrames(2);
    }
}
