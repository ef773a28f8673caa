namespace Vantrel.App;

/// <summary>The heart of the boot object: loads the player, registers a newcomer and goes on to the home screen.</summary>
public sealed class GeneralManager : Component
{
    public static GeneralManager instance = null!;

    internal GameRewards gameReward = null!;
    internal DailyTask1 dailyTask1 = null!;
    internal bool IsLogEnabled;
    internal float loadingTime = 1f; // real seconds for which the logo stays once all is done

    /// <summary>Loads the profile, the tasks of the day and the reward records.</summary>
    public void LoadPlayer()
    {
        LocalPlayer.LoadLocalPlayer();
        CoreWebAPI.instance.MatchServerId();
        dailyTask1.CheckAndSetDailyTask();
        gameReward.GetRewardData();
    }

    protected override void OnCreated()
    {
        instance = this;
        Object.KeepAcrossScenes();
        Log.Enabled = false;
        Clock.TargetFrameRate = 60;
    }

    protected override void OnFirstFrame()
    {
        StartRoutine(InitializeGame());
        GameVar.IsLogActive = IsLogEnabled;
    }

    protected override void OnAppQuit() => Log.Info($"Game ending after {Clock.Time} seconds");

    private static IEnumerator<Wait> LoadSceneWithDely(float delay)
    {
        yield return Wait.RealSeconds(delay);
        yield return Wait.For(Scenes.LoadInBackground(SceneNames.k_Home));
    }

    private IEnumerator<Wait> InitializeGame()
    {
        if (LocalPlayer.serverID == "")
            yield return Wait.For(CoreWebAPI.instance.RigsterUser());
        StartRoutine(LoadSceneWithDely(loadingTime));
    }
}
