namespace Vantrel.Shooter;

/// <summary>The sounds of one character, from its head, body and feet. Where no source is named, it is the head.</summary>
public interface ICharacterAudioHandler
{
    void PlayClip(SoundClip clip, float volume = 1f);
    void PlayClip(SoundClip clip, FpsCharacterAudioSource source, float volume);

    /// <summary>One of the character's clips for a kind of sound, unless that kind has just been played.</summary>
    void PlayAudio(FpsCharacterAudio id);
    void PlayAudio(FpsCharacterAudio id, FpsCharacterAudioSource source);

    void StartLoop(SoundClip clip, FpsCharacterAudioSource source, float volume = 1f, float pitch = 1f);
    void StopLoop(FpsCharacterAudioSource source);
    float GetLoopPitch(FpsCharacterAudioSource source);
    void SetLoopPitch(FpsCharacterAudioSource source, float pitch);
    float GetLoopVolume(FpsCharacterAudioSource source);
    void SetLoopVolume(FpsCharacterAudioSource source, float volume);
}
