namespace Vantrel.Engine;

public enum ShadowQuality
{
    None,
    Plain,
    Soft,
}

public enum AntiAliasing
{
    None,

    /// <summary>Smooths the finished picture; cheap enough without a graphics card.</summary>
    Fast,

    /// <summary>Four samples to a pixel.</summary>
    Full,
}

/// <summary>How much work the 3D picture may take. A level sets all three values; each can then be changed alone.</summary>
public static class Quality
{
    private const int k_Medium = 1, k_High = 2;

    private static readonly (string Name, float Scale, ShadowQuality Shadows, AntiAliasing Edges)[] s_Levels =
    [
        ("Low",    0.75f, ShadowQuality.None,  AntiAliasing.None),
        ("Medium", 1f,    ShadowQuality.Plain, AntiAliasing.Fast),
        ("High",   1f,    ShadowQuality.Soft,  AntiAliasing.Full),
    ];

    static Quality() => Reset();

    public static IReadOnlyList<string> LevelNames { get; } = [.. s_Levels.Select(level => level.Name)];

    /// <summary>A place in <see cref="LevelNames"/>; values beyond it take the nearest level.</summary>
    public static int Level
    {
        get;
        set
        {
            field = Math.Clamp(value, 0, s_Levels.Length - 1);
            (_, ResolutionScale, Shadows, AntiAliasing) = s_Levels[field];
        }
    }

    /// <summary>The 3D picture's width and height as a share of the window's. The UI is always sharp.</summary>
    public static float ResolutionScale { get; set => field = Math.Clamp(value, 0.25f, 1f); }

    public static ShadowQuality Shadows { get; set; }

    public static AntiAliasing AntiAliasing { get; set; }

    internal static void Reset() => Level = Gpu.IsReady && !SoftwareDriver.IsInUse ? k_High : k_Medium;
}
