namespace Vantrel.Shooter;

/// <summary>The sounds of one kind of contact, such as a footstep or an impact, on each material.</summary>
public sealed class SurfaceAudioData : Asset
{
    public readonly record struct SurfaceAudioClips(float volume, params SoundClip[] clips);

    private readonly SurfaceAudioClips[] m_Data = [.. Enumerable.Repeat(new SurfaceAudioClips(1f), FpsSurfaceMaterial.count)];

    public SurfaceAudioClips this[FpsSurfaceMaterial material]
    {
        get => m_Data[FpsSurfaceMaterial.IsWithinBounds(material) ? material.value : FpsSurfaceMaterial.Default];
        set => m_Data[material] = value;
    }

    public static SoundClip? GetClipFromArray(SoundClip[]? clips) => clips switch
    {
        null or [] => null,
        [var only] => only,
        _ => Chance.Pick(clips),
    };

    public SoundClip? GetAudioClip(FpsSurfaceMaterial material) => GetAudioClip(material, out _);

    /// <summary>A material without clips takes those of the default material, and its volume.</summary>
    public SoundClip? GetAudioClip(FpsSurfaceMaterial material, out float volume)
    {
        (volume, var clips) = this[material].clips is { Length: > 0 } ? this[material] : this[FpsSurfaceMaterial.Default];
        return GetClipFromArray(clips);
    }
}
