namespace Vantrel.Engine;

/// <summary>Plays its clip, and any number of one-shots over it, from where its object is. Disabled, it falls silent.</summary>
public sealed class SoundSource : Component
{
    private const float k_HighestPitch = 8f;

    private float m_StartTime;

    /// <summary>What the next <see cref="Play"/> plays.</summary>
    public SoundClip? Clip { get; set; }

    /// <summary>From 0 to 1.</summary>
    public float Volume { get; set => field = Math.Clamp(value, 0f, 1f); } = 1f;

    /// <summary>The speed: 2 is an octave higher. The time scale does not change it.</summary>
    public float Pitch { get; set => field = value > 0f ? MathF.Min(value, k_HighestPitch) : 0f; } = 1f;

    public bool Loop { get; set; }

    public SoundGroup Group { get; set; }

    /// <summary>0 sounds the same wherever the listener is; 1 comes from the object's place.</summary>
    public float Spatial { get; set; }

    /// <summary>Metres up to which a spatial sound has its full volume; at twice the distance it has half.</summary>
    public float MinDistance { get; set; } = SoundSettings.DefaultMinDistance;

    /// <summary>Metres at which it has faded out.</summary>
    public float MaxDistance { get; set; } = SoundSettings.DefaultMaxDistance;

    public bool PlayOnEnable { get; set; }

    /// <summary>Goes on while <see cref="Audio.Paused"/> holds all else.</summary>
    public bool IgnoresPause { get; set; }

    /// <summary>Whether its clip or one of its one-shots has not ended yet.</summary>
    public bool IsPlaying => Audio.VoiceOf(this, orOneShot: true) is not null;

    /// <summary>
    /// Seconds into the clip. Set while the clip is not playing, it is where the next <see cref="Play"/> starts.
    /// </summary>
    public float Time
    {
        get => (float?)Audio.VoiceOf(this)?.Time ?? m_StartTime;
        set
        {
            var time = value > 0f ? value : 0f;
            m_StartTime = Audio.Seek(this, time) ? 0f : time;
        }
    }

    internal SoundSettings Settings => new()
    {
        Volume = Volume,
        Pitch = Pitch,
        Loop = Loop,
        Group = Group,
        Spatial = Spatial,
        Position = Spatial > 0f ? Transform.Position : default,
        MinDistance = MinDistance,
        MaxDistance = MaxDistance,
        IgnoresPause = IgnoresPause,
    };

    /// <summary>Starts the clip, or starts it again.</summary>
    public void Play()
    {
        Audio.Stop(this, oneShotsToo: false);
        if (Clip is not null && IsRunning)
            Audio.Start(Clip, Settings, this, time: m_StartTime);

        m_StartTime = 0f;
    }

    /// <summary>Plays a clip to its end over whatever else sounds, at this fraction of the source's volume.</summary>
    public void PlayOnce(SoundClip? clip, float volume = 1f)
    {
        if (clip is not null && IsRunning)
            Audio.Start(clip, Settings, this, isOneShot: true, scale: volume);
    }

    /// <summary>Ends the clip, and lets the one-shots ring out.</summary>
    public void StopClip() => Audio.Stop(this, oneShotsToo: false);

    /// <summary>Ends the clip and the one-shots.</summary>
    public void Stop() => Audio.Stop(this, oneShotsToo: true);

    protected override void OnEnabled()
    {
        if (PlayOnEnable)
            Play();
    }

    protected override void OnDisabled() => Stop();
}
