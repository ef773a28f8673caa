/*
 * Records the sounds a character plays, so that a test can check them. A test calls Of before the
 * action and keeps the returned list, which goes on filling as sounds come in. Enum sounds are
 * logged by enum name and a clip played on a source by its clip name, while loops and the clip
 * overload without a source leave no entry.
 */
using Vantrel.Shooter;

namespace Vantrel.Tests;

/// <summary>Notes the kinds of sound that a character is asked to make.</summary>
internal sealed class HeardAudio : ICharacterAudioHandler
{
    public List<string> Log { get; } = [];

    /// <summary>Takes the place of whatever the character had for its sounds.</summary>
    public static List<string> Of(BaseCharacter character)
    {
        var heard = new HeardAudio();
        character.audioHandler = heard;
        return heard.Log;
    }

    public void PlayAudio(FpsCharacterAudio id) => Log.Add(id.ToString());
    public void PlayAudio(FpsCharacterAudio id, FpsCharacterAudioSource source) => PlayAudio(id);
    public void PlayClip(SoundClip clip, float volume) { }
    public void PlayClip(SoundClip clip, FpsCharacterAudioSource source, float volume) => Log.Add(clip.Name);
    public void StartLoop(SoundClip clip, FpsCharacterAudioSource source, float volume, float pitch) { }
    public void StopLoop(FpsCharacterAudioSource source) { }
    public float GetLoopPitch(FpsCharacterAudioSource source) => 1f;
    public void SetLoopPitch(FpsCharacterAudioSource source, float pitch) { }
    public float GetLoopVolume(FpsCharacterAudioSource source) => 1f;
    public void SetLoopVolume(FpsCharacterAudioSource source, float volume) { }
}
