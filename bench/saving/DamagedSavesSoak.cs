/*
 * Quick-saves once in each of two scenes, then writes altered versions over that same file and
 * loads it after each one. Damage makes the save, and Load puts the versions one at a time through
 * a single Driver and a single FileInfo. The undamaged rounds go first, as figures to compare
 * with. DamagedDepotSavesSoak runs at the end.
 */
using System.Diagnostics;
using Vantrel.Levels;
using Vantrel.Shooter;
using Vantrel.Workbench;

namespace Vantrel.Bench;

/// <summary>Loads every prefix of a real save, and copies of it with one byte changed, and plays on for a few frames.</summary>
internal static class DamagedSavesSoak
{
    private const int k_Copies = 10_000;

    public static void Run()
    {
        Damage(SaveYard.Name, SaveYard.MessUp);
        Damage(YardScene.Name, PlayInYard);
        DamagedDepotSavesSoak.Run();
    }

    private static void PlayInYard(Driver yard)
    {
        yard.AwaitPlayer();
        Array.ForEach(["Launcher", "Grenade", "Supply crate", "Detonator"], usable => yard.Use(usable));
        yard.Tap(Key.G);
    }

    private static void Damage(string scene, Action<Driver> play)
    {
        Console.WriteLine(scene);
        using var world = new Driver();
        world.Load(scene);
        TolvSceneManager.instance!.m_MinLoadScreenTime = 0f;
        play(world);
        SaveGameManager.QuickSave();
        // The file is read back just below, so the save has to be over first.
        world.RunUntil(() => SaveGameManager.canQuickLoad);
        var file = SaveGameManager.GetLatestSave(SaveGameTypeFilter.All)!;
        var whole = File.ReadAllBytes(file.FullName);

        Load(world, file, "undamaged", Enumerable.Repeat(whole, 20));
        // Lengths run from 0 to one less than the whole: a 3-byte save would give versions of 0, 1
        // and 2 bytes. Each is built when Load asks for it, before its counters start.
        Load(world, file, "prefixes", Enumerable.Range(0, whole.Length).Select(length => whole[..length]));
        Load(world, file, "one byte changed", Enumerable.Range(0, k_Copies).Select(_ => WithOneByteChanged(whole)));
    }

    private static byte[] WithOneByteChanged(byte[] whole)
    {
        byte[] copy = [.. whole];
        // XOR with 1 to 255 changes the byte whatever it was: 0x41 with 0x01 gives 0x40. A 0 would
        // leave the copy whole.
        copy[Chance.Range(0, copy.Length)] ^= (byte)Chance.Range(1, 256);
        return copy;
    }

    private static void Load(Driver world, FileInfo file, string name, IEnumerable<byte[]> versions)
    {
        var results = new List<(bool Loaded, int Exceptions, long OpeningBytes, long AllBytes, double Milliseconds)>();
        foreach (var bytes in versions)
        {
            File.WriteAllBytes(file.FullName, bytes);
            var (before, start) = (GC.GetAllocatedBytesForCurrentThread(), Stopwatch.GetTimestamp());
            var loaded = SaveGameManager.LoadGame(file);
            var opening = GC.GetAllocatedBytesForCurrentThread() - before;
            world.RunUntil(() => !SaveGameManager.inProgress);
            world.RunFrames(loaded ? 3 : 0);
            new SaveFileMetaData(file).ReadFromFile();

            // Only errors that name an exception count, so a file turned down with a plain message
            // adds none. ReadFromFile has already run, so its errors are included.
            var exceptions = Array.FindAll(world.TakeErrors(), error => error.Contains(nameof(Exception)));
            Array.ForEach(exceptions, Console.WriteLine);
            var all = GC.GetAllocatedBytesForCurrentThread() - before;
            results.Add((loaded, exceptions.Length, opening, all, Stopwatch.GetElapsedTime(start).TotalMilliseconds));
        }

        Console.WriteLine($"{name}: {results.Count} of {file.Length} bytes or less, "
            + $"{results.Count(one => one.Loaded)} loaded, {results.Sum(one => one.Exceptions)} exceptions; "
            + $"at most {results.Max(one => one.OpeningBytes)} bytes to open, "
            + $"{results.Max(one => one.AllBytes)} bytes "
            + $"and {results.Max(one => one.Milliseconds):F0} ms with the scene");
    }
}
