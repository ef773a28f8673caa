namespace Vantrel.Shooter;

/// <summary>Starts the shooter's services, before the first scene.</summary>
public static class ShooterStartUp
{
    private static bool s_HasRun;

    /// <summary>Does nothing the second time.</summary>
    public static void Run()
    {
        if (s_HasRun)
            return;
        s_HasRun = true;

        CollisionMatrix.Apply();
        Scenes.Define(new(LoadingScene.Name, LoadingScene.Build));
        RigidbodyFormatter.Register();
        AnimatorFormatter.Register();

        TolvaneAudioManager.LoadAudioManager();
        TolvaneInputManagerBase.LoadInputManager();
        TolvaneInventoryDatabase.LoadInventoryDatabase();
        PoolManager.LoadTolvSceneManager();
        SurfaceManager.LoadSurfaceManager();
        SaveGameManager.LoadSaveGameManager();
        TolvSceneManager.LoadTolvSceneManager();

        FpsSettings.LoadContexts();
        Scenes.Entered.Add(OnFirstScene);
    }

    // The first scene asks for a frame rate of its own, and the player's choice must come after that.
    private static void OnFirstScene(Scene scene)
    {
        Scenes.Entered.Remove(OnFirstScene);
        FpsSettings.graphics.ApplyFrameRateCap();
    }
}
