namespace Vantrel.Shooter;

/// <summary>The recordings of the shooter, by their names.</summary>
public static class MissionSounds
{
    public static SoundClip Clip(string sound) => SoundClip.Load($"mission/sounds/{sound}");

    /// <summary>The numbered recordings of one sound, of which one is picked each time.</summary>
    public static SoundClip[] Takes(string sound, int count) =>
        [.. Enumerable.Range(1, count).Select(take => Clip($"{sound}-{take}"))];
}
