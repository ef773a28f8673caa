using Vantrel.Shooter;
using Vantrel.App;
using Vantrel.Workbench;

namespace Vantrel;

/// <summary>Starts the game for a player.</summary>
internal static class Launcher
{
    private const string k_Title = "Vantrel";

    /// <summary>Returns the exit code, when the game has quit.</summary>
    public static int Play(StartOptions options)
    {
        SceneDefinition[] scenes = [.. SceneList.All, .. WorkbenchScenes.All];
        string[] names = [.. scenes.Select(scene => scene.Name)];
        var first = options.Scene ?? names.FirstOrDefault();
        if (first is null || !names.Contains(first))
        {
            Console.Error.WriteLine($"There is no scene named {first}. The scenes are: {string.Join(", ", names)}.");
            return 2;
        }

        using var world = new World(scenes, seed: Environment.TickCount);
        Log.KeptOn = options.KeepsLog;
        DataFolder.Path = options.Profile is null
            ? options.DataFolder ?? DataFolder.Conventional(k_Title)
            : Directory.CreateTempSubdirectory("vantrel-").FullName; // a sample player must never replace a real one
        using var claim = DataFolder.Claim();
        Preferences.Load();
        AppSettings.Load(options.Settings);
        CoreWebAPI.CheckBuiltInFile();
        if (options.Profile is not null)
            SampleProfiles.Boot(options.Profile);

        using var host = new Host(world, k_Title, icon: "pictures/logo-icon", options.Size);
        ShooterStartUp.Run();
        if (options.Size is var (width, height)) // in place of the stored size, which the settings have just put back
            Device.SetWindowSize(width, height);
        Scenes.Entered.Add(scene => Log.Info($"Entered {scene.Name}"));
        if (options.KeepsLog)
            Reporter.Start();
        Scenes.Load(first);
        host.Run();
        return 0;
    }
}
