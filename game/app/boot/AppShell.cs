namespace Vantrel.App;

/// <summary>What the app gives to every scene: the services that last the whole run, the canvas, popups and sounds.</summary>
public static partial class AppShell
{
    /// <summary>
    /// Starts the services and loads the player at once, unless that has happened. This lets any scene be the first;
    /// only the boot scene goes on to register the player and to load the home screen.
    /// </summary>
    public static void EnsureBooted()
    {
        if (GeneralManager.instance.Exists())
        {
            return;
        }

        var boot = BootObject();
        boot.Require<GeneralManager>().Enabled = false;
        Scenes.Add(boot).Require<GeneralManager>().LoadPlayer();
    }

    public static SceneObject BootObject()
    {
        var settings = AppSettings.Current;
        var manager = new GeneralManager { gameReward = new(), dailyTask1 = new() };
        return new SceneObject("GeneralManager", components:
        [
            manager,
            manager.gameReward,
            manager.dailyTask1,
            new DailyTaskAchievement(),
            new CoreWebAPI { isStaging = settings.UseStaging.AsBool() ?? false },
            new CoreSocket { remoteIP = settings.SocketAddress, portNumber = settings.SocketPort.AsInt() ?? 0 },
            new NotificationSchedule(),
            new NotificationManagerAndroid(),
            new StarRatingManager(),
        ]);
    }
}
