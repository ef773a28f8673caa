using Vantrel.App;

namespace Vantrel.Workbench;

/// <summary>Players with a history, for shots, tests and <c>--profile</c>.</summary>
public static class SampleProfiles
{
    public static Action? Named(string name) => name switch
    {
        "beginner" => Beginner,
        "rich" => Rich,
        _ => null,
    };

    /// <summary>Boots the app, applies the profile and saves it, as if the player had come back on a new day.</summary>
    public static void Boot(Action? profile)
    {
        AppShell.EnsureBooted();
        if (profile != null)
        {
            profile();
            DailyTask1.instance.tablePoint = 0;
            DailyTask1.instance.SetTodaysTask();
            DailyTask1.instance.SaveData();
        }
    }

    /// <summary>Has collected the first free chips and nothing else.</summary>
    public static void Beginner() => LocalPlayer.balance = 20_000;

    public static void Rich()
    {
        LocalPlayer.name = "Marlowe";
        LocalPlayer.AvatarIndex = 0;
        LocalPlayer.balance = 1_250_000;
        LocalPlayer.level = 14;
        LocalPlayer.levelProgress = 62f;
        LocalPlayer.GamePlayedOffline = 1284;
        LocalPlayer.WinsCount = 602;
        LocalPlayer.LoseCount = 571;
        LocalPlayer.lastBounsTime = Clock.Now.AddMinutes(-36);
        GameRewards.RewardsTaskVariable.Bet = 640_000;
        GameRewards.RewardsTaskVariable.FirstFlush = true;
        GameRewards.RewardsTaskVariable.BonusCount = 7;
    }
}
