/*
 * Checks how loading copes with damaged save files. Run plays just enough to write both the save
 * set and the persistence set, then hands each file to Damage with the load call that belongs to
 * its set. Damage writes one broken version after another in place of the file, loads it, runs a
 * few frames and sorts the errors logged. Only one file is broken at a time.
 */
using Vantrel.Levels;
using Vantrel.Survival;
using Vantrel.Workbench;

namespace Vantrel.Bench;

/// <summary>Loads every prefix of each of the Depot's seven files, and copies with one byte changed, and plays on.</summary>
internal static class DamagedDepotSavesSoak
{
    private const int k_Copies = 300; // of each file

    // Any byte at all would only ever break the syntax.
    private static ReadOnlySpan<byte> Likely => "0123456789-.e,|\"]}x\0"u8;

    public static void Run()
    {
        using var world = new Driver();
        var me = new DepotVisitor(world).Enter(DepotYardScene.Name);
        Array.ForEach([DepotItems.Rifle, DepotItems.Medkit, DepotItems.Planks], title => me.Give(title));
        // Both kinds of save must be on disk before the loops below, since Damage starts by
        // reading the file.
        world.Tap(Key.F5);
        SaveData.saveInstance!.SaveLevelPeristence();

        foreach (var path in SaveSet.Save(DepotYardScene.Name).Paths)
            Damage(world, path, SaveData.saveInstance.Load);
        foreach (var path in SaveSet.Persistence(DepotYardScene.Name).Paths)
            Damage(world, path, SaveData.saveInstance.LoadLevelPersistence);
    }

    private static void Damage(Driver world, string path, Action load)
    {
        // Kept in memory as the source of all broken versions and to put the file back afterwards.
        var whole = File.ReadAllBytes(path);
        // A file of 3 bytes gives prefixes of 0, 1 and 2 bytes; the whole file is not among them.
        Try("prefixes", Enumerable.Range(0, whole.Length).Select(length => whole[..length]));
        Try("one byte changed", Enumerable.Range(0, k_Copies).Select(_ => WithOneByteChanged(whole)));
        // The next file's trials must start from an undamaged set.
        File.WriteAllBytes(path, whole);
        world.Tap(Key.F9); // he may have died of it

        void Try(string name, IEnumerable<byte[]> versions)
        {
            var (tried, refused, exceptions) = (0, 0, 0);
            foreach (var bytes in versions)
            {
                File.WriteAllBytes(path, bytes);
                load();
                world.RunFrames(3);
                var errors = world.TakeErrors();
                // Exceptions are told by the word in the error's text and refusals by the file's
                // path, so one error can count as both.
                var thrown = Array.FindAll(errors, error => error.Contains(nameof(Exception)));
                Array.ForEach(thrown, Console.WriteLine);
                (tried, exceptions) = (tried + 1, exceptions + thrown.Length);
                refused += errors.Count(error => error.Contains(path));
            }
            Console.WriteLine($"{Path.GetFileName(path)}, {name}: {tried} tried, {refused} refused, {exceptions} exceptions");
        }
    }

    private static byte[] WithOneByteChanged(byte[] whole)
    {
        // Changes go into a copy, because the whole array serves every later version and is
        // written back at the end.
        byte[] copy = [.. whole];
        copy[Chance.Range(0, copy.Length)] = Likely[Chance.Range(0, Likely.Length)];
        return copy;
    }
}
