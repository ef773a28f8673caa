namespace Vantrel.Shooter;

/// <summary>The voice of a character: its clips for each kind of sound.</summary>
public sealed class FpsCharacterAudioData : Asset
{
    private readonly AudioData[] m_Data = [.. Enumerable.Repeat(new AudioData([]), FpsCharacterAudio.count)];

    /// <summary>The spacing is the shortest time between two sounds of this kind, in game seconds.</summary>
    public sealed record AudioData(SoundClip[] clips, float volume = 1f, float minSpacing = 0.25f);

    public AudioData this[FpsCharacterAudio id]
    {
        get => m_Data[id];
        set => m_Data[id] = value;
    }
}
