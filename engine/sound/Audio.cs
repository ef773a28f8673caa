using System.Runtime.InteropServices;

namespace Vantrel.Engine;

/// <summary>All that sounds in the world: the groups' volumes, the pause, and sounds that need no source of their own.</summary>
public static class Audio
{
    private const float k_SilentDecibels = -80f;

    private static readonly float[] s_Decibels = new float[(int)SoundGroup.Music + 1];

    /// <summary>Raised for every sound that starts, whether or not there is a device to play it.</summary>
    internal static event Action<SoundClip>? Started;

    /// <summary>Holds every sound where it is, but those of sources that ignore the pause.</summary>
    public static bool Paused { get; set; }

    /// <summary>While set, all that starts but music runs its course unheard.</summary>
    public static bool EffectsMuted { get; set; }

    internal static Mixer Mixer { get; private set; } = new();

    internal static List<SoundListener> Listeners { get; } = [];

    /// <summary>While set, and there is no device, each frame adds what the player would have heard.</summary>
    internal static List<Vector2>? Tape { get; set; }

    public static float GetDecibels(SoundGroup group) => s_Decibels[(int)group];

    /// <summary>0 leaves the group's sounds as they are, -6 halves them, -80 is silence.</summary>
    public static void SetDecibels(SoundGroup group, float decibels) => s_Decibels[(int)group] = decibels;

    /// <summary>Plays a clip once, the same in both ears. It outlasts a change of scene.</summary>
    public static void Play(SoundClip? clip, float volume = 1f, SoundGroup group = SoundGroup.Ui)
    {
        if (clip is not null)
            Start(clip, new() { Group = group }, source: null, scale: volume);
    }

    /// <summary>Plays a clip once at a place in the world.</summary>
    public static void PlayAt(SoundClip? clip, Vector3 position, float volume = 1f, SoundGroup group = SoundGroup.Effects)
    {
        if (clip is not null)
            Start(clip, new() { Group = group, Spatial = 1f, Position = position }, source: null, scale: volume);
    }

    internal static void Start(
        SoundClip clip, SoundSettings settings, SoundSource? source, bool isOneShot = false, float scale = 1f, float time = 0f)
    {
        lock (Mixer.Gate)
        {
            var voice = Mixer.Add(clip);
            (voice.Settings, voice.Source, voice.IsOneShot, voice.Scale, voice.Time) = (settings, source, isOneShot, scale, time);
            if (EffectsMuted && settings.Group != SoundGroup.Music)
                voice.Scale = 0f;
            Tune(voice);
            voice.Gain = voice.WantedGain; // no fade-in: it would blunt the attack
        }

        Started?.Invoke(clip);
    }

    internal static Voice? VoiceOf(SoundSource source, bool orOneShot = false)
    {
        foreach (var voice in Mixer.Voices)
        {
            if (voice.Source == source && !voice.IsOver && (orOneShot || !voice.IsOneShot))
                return voice;
        }

        return null;
    }

    internal static bool Seek(SoundSource source, float time)
    {
        lock (Mixer.Gate)
        {
            var voice = VoiceOf(source);
            voice?.Time = time;
            return voice is not null;
        }
    }

    internal static void Stop(SoundSource source, bool oneShotsToo)
    {
        lock (Mixer.Gate)
        {
            while (VoiceOf(source, oneShotsToo) is { } voice)
            {
                voice.Source = null;
                voice.IsStopping = true;
                voice.WantedGain = Vector2.Zero;
                voice.IsOver = voice.Time == 0; // not heard yet: fading it would double the attack of a restart
            }
        }
    }

    /// <summary>Brings the voices up to date with their sources, and moves them along when no device does.</summary>
    internal static void Advance(float realSeconds)
    {
        lock (Mixer.Gate)
        {
            Mixer.Voices.ForEach(Tune);
            if (!Speaker.IsOn)
                PassTime(realSeconds);

            Mixer.RemoveFinished();
        }
    }

    internal static void Reset()
    {
        Mixer = new();
        Listeners.Clear();
        Array.Clear(s_Decibels);
        Paused = EffectsMuted = false;
        Tape = null;
        Started = null;
    }

    private static void Tune(Voice voice)
    {
        if (voice.Source is { } source)
            voice.Settings = source.Settings;

        var ears = Listeners.Count > 0 ? Listeners[^1].Transform : null;
        var gain = voice.Settings.GainAt(ears?.Position ?? Vector3.Zero, ears?.Right ?? Vector3.UnitX)
            * MathF.Max(0f, voice.Scale) * GainOf(voice.Settings.Group);
        voice.IsPaused = Paused && !voice.Settings.IgnoresPause;
        voice.WantedGain = voice.IsPaused || voice.IsStopping || !float.IsFinite(gain.X + gain.Y) ? Vector2.Zero : gain;
    }

    private static float GainOf(SoundGroup group)
    {
        var decibels = GetDecibels(SoundGroup.Master) + (group == SoundGroup.Master ? 0f : GetDecibels(group));
        return decibels <= k_SilentDecibels ? 0f : MathF.Pow(10f, decibels / 20f);
    }

    private static void PassTime(float seconds)
    {
        if (Tape is null)
        {
            foreach (var voice in Mixer.Voices)
                voice.Skip(seconds);

            return;
        }

        Mixer.Voices.ForEach(voice => voice.Clip.Decoding.Wait());
        var start = Tape.Count;
        CollectionsMarshal.SetCount(Tape, start + (int)MathF.Round(seconds * Mixer.Rate));
        Mixer.Mix(CollectionsMarshal.AsSpan(Tape)[start..]);
    }
}
