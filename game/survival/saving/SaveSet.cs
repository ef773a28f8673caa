namespace Vantrel.Survival;

/// <summary>The files of one level that are written and read together: its save, or its persistence.</summary>
internal sealed class SaveSet
{
    private const int k_MostBytes = 1 << 20;
    private const int k_MostThings = 2000;

    private readonly Func<string, SaveRecord?>[] m_Readers;
    private readonly bool m_HangsOnFirst; // without its first file there is no set, whatever else lies about

    private SaveSet(string scene, bool hangsOnFirst, params (string Suffix, Func<string, SaveRecord?> Read)[] files)
    {
        Paths = [.. files.Select(file => DataFolder.PathOf(scene + file.Suffix))];
        (m_Readers, m_HangsOnFirst) = ([.. files.Select(file => file.Read)], hangsOnFirst);
    }

    public string[] Paths { get; }

    private SafeFileSet Files => new(Paths);

    public static SaveSet Save(string scene) => new(scene, hangsOnFirst: true,
        ("_playerData", Parse<PlayerStatsData>),
        ("_charactersData", Parse<CharactersData>),
        ("_inventoryData", Parse<InventoryData>),
        ("_itemsLevelData", Parse<LevelData>),
        ("_lootboxData", Parse<LootBoxData>));

    public static SaveSet Persistence(string scene) => new(scene, hangsOnFirst: false,
        ("_persistenceItems", Parse<LevelData>),
        ("_persistenceLoot", Parse<LootBoxData>));

    /// <summary>One record for each file. False, after an error, when the old files have stayed.</summary>
    public bool Write(params SaveRecord[] records)
    {
        // What could not be read again must not take the place of what can.
        if (FirstUnsound(records) is { } bad)
        {
            Log.Error($"{Paths[bad]} is not written: the level holds too much, or something is out of bounds.");
            return false;
        }

        return OnDisk(() => Files.Write([.. records.Select(record => Json.Write(record))]), Paths[0], "cannot be written");
    }

    /// <summary>All records; none if there is no such set; null, after an error that names the file, if it is refused.</summary>
    public SaveRecord[]? Read()
    {
        if (!OnDisk(Files.Mend, Paths[0], "was cut off and cannot be mended"))
            return null;
        if (m_HangsOnFirst ? !File.Exists(Paths[0]) : !Paths.Any(File.Exists))
            return [];

        var records = new SaveRecord?[Paths.Length];
        for (var i = 0; i < Paths.Length; i++)
        {
            if (!OnDisk(() => records[i] = ReadFile(i), Paths[i], "cannot be read"))
                return null;
        }
        if (FirstUnsound(records) is not { } bad)
            return records!;

        Log.Error($"{Paths[bad]} is damaged.");
        return null;
    }

    /// <summary>False when the disk refuses.</summary>
    public bool Delete()
    {
        try
        {
            Files.Mend(); // or drafts would bring the files back
            Array.ForEach(Paths, File.Delete);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    private static SaveRecord? Parse<T>(string text) where T : SaveRecord =>
        Json.TryRead<T>(text, out var record) ? record : null;

    private static int? FirstUnsound(SaveRecord?[] records)
    {
        for (var (i, things) = (0, 0); i < records.Length; i++)
        {
            if (records[i] is not { IsSound: true } record || (things += record.Things) > k_MostThings)
                return i;
        }
        return null;
    }

    private static bool OnDisk(Action work, string path, string failure)
    {
        try
        {
            work();
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{path} {failure}: {e.Message}");
            return false;
        }
    }

    private SaveRecord? ReadFile(int index) =>
        new FileInfo(Paths[index]).Length > k_MostBytes ? null : m_Readers[index](File.ReadAllText(Paths[index]));
}
