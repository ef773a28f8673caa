namespace Vantrel.App;

// The level curve: wagering fills the progress, and the higher the level's band, the less each chip adds.
public static partial class LocalPlayer
{
    private const string k_LevelKey = "_level";

    /// <summary>The highest level of each band; the last band also holds every level above.</summary>
    private static readonly int[] s_BandTops = [1, 5, 8, 10, 12, 15, 20, 25, 30, 35, 40, 45, 50, 60, 70, 80, 90, 100];

    [Stored(k_LevelKey)]
    public static long level
    {
        get;
        set
        {
            Log.Info($"SETTING TO: {value}");
            field = Math.Max(1, value);
        }
    } = 1;

    /// <summary>Percent of the way to the next level.</summary>
    [Stored("_levelProgres")] public static float levelProgress { get; set => field = Math.Max(0f, value); }

    /// <summary>The level as last saved. Bands and prizes go by it, so a new level counts for them once it is saved.</summary>
    public static long SavedLevel => Preferences.GetText(k_LevelKey).AsLong() ?? 1;

    /// <summary>How full a level bar is, 0 to 1.</summary>
    public static float LevelFill => Math.Min(levelProgress / 100f, 1f);

    public static int FindIndex()
    {
        var savedLevel = SavedLevel;
        var band = Array.FindIndex(s_BandTops, top => top >= savedLevel);
        return band < 0 ? s_BandTops.Length - 1 : band;
    }

    /// <param name="chipIndex">The weight of the step: 1 for the lowest chip up to 4 for the highest.</param>
    /// <param name="OnLevelUp">Runs after the level has risen.</param>
    public static void AppendProgress(int chipIndex, Action OnLevelUp)
    {
        var band = FindIndex();
        var divisor = band * 120 + 400f + (level - band) * 30;
        levelProgress += chipIndex * 100 / divisor;
        if (levelProgress < 100f)
            return;

        levelProgress = 0f; // what lay above 100 is dropped
        level++;
        OnLevelUp();
    }
}
