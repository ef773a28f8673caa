/*
 * Routes clips to a character's one-shot and loop sources, both arrays indexed by
 * FpsCharacterAudioSource. PlayClip plays whatever it is given, while PlayAudio picks a clip from
 * the character's data and holds each kind back by its own timer, which OnFrame counts down.
 * Validate sizes both arrays so that each source has a slot; a lookup past the end would throw.
 */
namespace Vantrel.Shooter;

/// <summary>Plays all of a character's own sounds. A source that it lacks stays silent.</summary>
public sealed class FpsCharacterAudioHandler : Component, ICharacterAudioHandler
{
    internal FpsCharacterAudioData? m_AudioData;
    internal SoundGroup m_MixerGroup = SoundGroup.Effects;
    internal SoundSource?[] m_OneShotSources = []; // head, body, feet
    internal SoundSource?[] m_LoopSources = [];

    private readonly float[] m_Timers = new float[FpsCharacterAudio.count]; // seconds until each kind may sound again

    public void PlayClip(SoundClip clip, float volume = 1f) => PlayClip(clip, FpsCharacterAudioSource.Head, volume);

    public void PlayClip(SoundClip clip, FpsCharacterAudioSource source, float volume) =>
        m_OneShotSources[source]?.PlayOnce(clip, volume);

    public void PlayAudio(FpsCharacterAudio id) => PlayAudio(id, FpsCharacterAudioSource.Head);

    public void PlayAudio(FpsCharacterAudio id, FpsCharacterAudioSource source)
    {
        if (m_AudioData == null || !FpsCharacterAudio.IsWithinBounds(id) || m_Timers[id] > 0f)
            return;

        var entry = m_AudioData[id];
        // Both exits come before the timer is set, so a try without a source or clip does not hold
        // back the next one.
        if (m_OneShotSources[source] is not { } speaker || SurfaceAudioData.GetClipFromArray(entry.clips) is not { } clip)
            return;

        // Unlike a plain clip, a cry is heard even from a source that is switched off.
        if (speaker.IsRunning)
            speaker.PlayOnce(clip, entry.volume);
        else
            Audio.PlayAt(clip, speaker.Transform.Position, entry.volume, m_MixerGroup);
        // With a spacing of 0.8, a request 0.5 seconds later is dropped and one after 0.9 is
        // heard.
        m_Timers[id] = entry.minSpacing;
    }

    public void StartLoop(SoundClip clip, FpsCharacterAudioSource source, float volume = 1f, float pitch = 1f)
    {
        if (m_LoopSources[source] is not { } loop)
            return;

        (loop.Clip, loop.Volume, loop.Pitch) = (clip, volume, pitch);
        loop.Play();
    }

    public void StopLoop(FpsCharacterAudioSource source) => m_LoopSources[source]?.Stop();

    /// <summary>
    /// A missing source reads as a neutral 1, and setting its pitch or volume does nothing.
    /// </summary>
    public float GetLoopPitch(FpsCharacterAudioSource source) => m_LoopSources[source]?.Pitch ?? 1f;

    public void SetLoopPitch(FpsCharacterAudioSource source, float pitch) => m_LoopSources[source]?.Pitch = pitch;

    public float GetLoopVolume(FpsCharacterAudioSource source) => m_LoopSources[source]?.Volume ?? 1f;

    public void SetLoopVolume(FpsCharacterAudioSource source, float volume) => m_LoopSources[source]?.Volume = volume;

    protected override void Validate()
    {
        Prepare(ref m_OneShotSources, loop: false);
        Prepare(ref m_LoopSources, loop: true);
    }

    protected override void OnFrame(float dt)
    {
        // By reference, so the countdown is written into the array and not into a copy.
        foreach (ref var timer in m_Timers.AsSpan())
            timer = MathF.Max(0f, timer - dt);
    }

    private void Prepare(ref SoundSource?[] sources, bool loop)
    {
        // Keeps the sources already set and fills new slots with null; OfType then skips those.
        Array.Resize(ref sources, FpsCharacterAudioSource.count);
        foreach (var source in sources.OfType<SoundSource>())
            (source.Group, source.PlayOnEnable, source.Loop) = (m_MixerGroup, false, loop);
    }
}
