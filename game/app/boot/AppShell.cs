namespace Vantrel.App;

/// <summary>What the app gives to every scene: the services that last the whole run, the canvas, popups and sounds.</summary>
public static class AppShell
{
    /// <summary>
    /// The roots of a scene: its <see cref="GeneralFX"/> and the canvas, with these widgets, on which popups appear.
    /// </summary>
    public static SceneObject[] Scene(params IEnumerable<SceneObject> widgets)
    {
        EnsureBooted();
        var canvas = Widgets.Canvas("Canvas", widgets);
        canvas.Tag = GeneralFX.k_CanvasTag;
        return [new SceneObject("GeneralFX", components: [new GeneralFX()]), canvas, SceneDissolve.Build()];
    }

    /// <summary>
    /// Starts the services and loads the player at once, unless that has happened. This lets any scene be the first;
    /// only the boot scene enables the <see cref="GeneralManager"/>, which registers the player and goes home.
    /// </summary>
    public static void EnsureBooted()
    {
        if (GeneralManager.instance.Exists())
            return;

        Scenes.Add(BootObject()).Require<GeneralManager>().LoadPlayer();
    }

    private static SceneObject BootObject()
    {
        var settings = AppSettings.Current;
        var manager = new GeneralManager { gameReward = new(), dailyTask1 = new(), Enabled = false };
        return new SceneObject("GeneralManager", components:
        [
            manager,
            manager.gameReward,
            manager.dailyTask1,
            new DailyTaskAchievement(),
            new CoreWebAPI { isStaging = settings.UseStaging.AsBool() ?? false },
            new CoreSocket { remoteIP = settings.SocketAddress, portNumber = settings.SocketPort.AsInt() ?? 0 },
            new CoreAdmob(),
            new DelayAdShowHandler(),
            new NotificationSchedule(),
            new NotificationManagerAndroid(),
            new StarRatingManager(),
            new FailedSaveNotice(),
        ]);
    }
}
