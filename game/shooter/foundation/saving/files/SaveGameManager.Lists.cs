namespace Vantrel.Shooter;

public sealed partial class SaveGameManager
{
    private const float k_MetaDataPause = 0.5f; // real seconds between two files

    private Routine? m_LastMetaDataLoadJob;

    // Each newest first, and null until the first frame.
    public static FileInfo[]? availableQuicksaves { get; private set; }
    public static FileInfo[]? availableAutosaves { get; private set; }
    public static FileInfo[]? availableManualSaves { get; private set; }

    public static bool hasAvailableSaves => HasSaves(SaveGameTypeFilter.All);

    /// <summary>Of equally new saves a quick save comes first, then an autosave.</summary>
    public static FileInfo? GetLatestSave(SaveGameTypeFilter filter) => GetAvailableSaves(filter).FirstOrDefault();

    /// <summary>The newest first.</summary>
    public static FileInfo[] GetAvailableSaves(SaveGameTypeFilter filter)
    {
        var (quick, auto, manual) = Chosen(filter);
        return SaveFolder.NewestFirst([.. quick, .. auto, .. manual]);
    }

    /// <summary>One entry for each save at once; they are filled in one by one. None while a save or a load runs.</summary>
    public static SaveFileMetaData[] LoadFileMetaData(SaveGameTypeFilter filter)
    {
        if (inProgress || instance is not { m_Proxy: { IsRunning: true } proxy })
            return [];

        var entries = Array.ConvertAll(GetAvailableSaves(filter), file => new SaveFileMetaData(file));
        instance.m_LastMetaDataLoadJob = proxy.StartRoutine(instance.LoadMetaDataJob(entries));
        return entries;
    }

    public static void CancelLoadingFileMetaData() => instance?.m_LastMetaDataLoadJob?.Stop();

    // Makes no list, because a menu keeps asking.
    private static bool HasSaves(SaveGameTypeFilter filter) => Chosen(filter) is not ([], [], []);

    private static (FileInfo[] Quick, FileInfo[] Auto, FileInfo[] Manual) Chosen(SaveGameTypeFilter filter)
    {
        return (Of(SaveGameTypeFilter.Quicksave, availableQuicksaves), Of(SaveGameTypeFilter.Autosave, availableAutosaves),
            Of(SaveGameTypeFilter.Manual, availableManualSaves));

        FileInfo[] Of(SaveGameTypeFilter kind, FileInfo[]? files) => instance != null && (filter & kind) != 0 ? files ?? [] : [];
    }

    private IEnumerator<Wait> LoadMetaDataJob(SaveFileMetaData[] entries)
    {
        foreach (var entry in entries)
        {
            yield return Wait.For(m_Worker.AddJob(entry.ReadFromFile));
            yield return Wait.RealSeconds(k_MetaDataPause);
        }
    }

    /// <summary>This is also when the oldest quick saves and autosaves go. Manual saves stay.</summary>
    private void RefreshLists()
    {
        availableQuicksaves = Saves.Trim(SaveGameType.Quicksave, m_NumQuicksaves);
        availableAutosaves = Saves.Trim(SaveGameType.Autosave, m_NumAutosaves);
        availableManualSaves = Saves.CheckAvailableSaveFiles(SaveGameType.Manual);
    }
}
