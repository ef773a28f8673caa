/*
 * Tests saving across two processes. Run starts this same assembly again as a victim, which is
 * meant to sit in SaveForEver, and kills it after a random delay. The two share a folder, passed
 * in an environment variable, and the victim tells its progress through its standard output. Run
 * then loads the newest save from that folder and compares its number with the last one announced.
 */
using System.Diagnostics;
using Vantrel.Shooter;
using Vantrel.Workbench;

namespace Vantrel.Bench;

/// <summary>Kills a game that does nothing but save, again and again, and loads what it has left.</summary>
internal static class KilledSavesSoak
{
    public const string VictimName = "save-for-ever";
    public const string FolderVariable = "VANTREL_SOAK_FOLDER";

    private const int k_Kills = 200;

    public static void Run()
    {
        var folder = Directory.CreateTempSubdirectory("vantrel-").FullName;
        var (loaded, drafts) = (0, 0);
        for (var kill = 0; kill < k_Kills; kill++)
        {
            using var world = new Driver(seed: kill);
            var lastFinished = StartAndKill(VictimName, folder, Chance.Range(0, 60));
            drafts += Directory.GetFiles(folder, "*" + SafeFile.DraftEnding, SearchOption.AllDirectories).Length;
            // A kill can fall between the end of a save and its announcement, so with 7 announced
            // a loaded 8 is also right. Numbers start at 1, so the 0 that stands for no save does
            // not pass.
            loaded += LoadNewest(world, folder) >= lastFinished ? 1 : 0;
        }
        Directory.Delete(folder, recursive: true);
        Console.WriteLine($"{k_Kills} kills, {drafts} of them in the middle of a file: "
            + $"the last finished save or a later one loaded {loaded} times");
        KilledDepotSavesSoak.Run();
    }

    /// <summary>Each save has its number as the height of a marker, and is announced once it is over.</summary>
    public static void SaveForEver()
    {
        using var world = new Driver();
        DataFolder.Path = Environment.GetEnvironmentVariable(FolderVariable)!;
        world.Load(SaveYard.Name);
        var marker = SceneSaveInfo.currentActiveScene!.sceneObjects.CreateChildObject("Marker", key: 1);
        for (var number = 1; ; number++)
        {
            marker.Transform.Position = Vector3.Up * number;
            SaveGameManager.QuickSave();
            // The number may only be printed once the save is over, since the parent takes a
            // printed number as a promise that it can be loaded.
            world.RunUntil(() => !SaveGameManager.inProgress);
            Console.WriteLine(number);
        }
    }

    /// <summary>The number of the last save that the victim announced.</summary>
    public static int StartAndKill(string victimName, string folder, int milliseconds)
    {
        var start = new ProcessStartInfo("dotnet", [typeof(KilledSavesSoak).Assembly.Location, victimName]);
        start.RedirectStandardOutput = true;
        start.Environment[FolderVariable] = folder;
        using var victim = Process.Start(start)!;
        // Blocks until the first save is announced, so the delay counts from there and not from
        // the start of the process.
        var first = victim.StandardOutput.ReadLine();
        victim.WaitForExit(milliseconds);
        victim.Kill();
        // The kill closes the pipe, which lets ReadToEnd return. Output of 1, 2 and 3 on separate
        // lines gives 3.
        return int.Parse($"{first}\n{victim.StandardOutput.ReadToEnd()}".Trim().Split('\n')[^1]);
    }

    private static float LoadNewest(Driver world, string folder)
    {
        DataFolder.Path = folder;
        world.Load(SaveYard.Name);
        if (!SaveGameManager.QuickLoad())
            return 0f;
        world.RunUntil(() => !SaveGameManager.inProgress);
        return SceneSaveInfo.currentActiveScene!.sceneObjects[1]!.Transform.Position.Y;
    }
}
