namespace Vantrel.Engine;

/// <summary>
/// Plays one of its clips at a time on the objects below it, by name, at any speed and also backwards: a door, a lid.
/// </summary>
[RunOrder(int.MinValue)]
public sealed class ClipPlayer(params AnimationClip[] clips) : Component
{
    [Transient]
    private Rig.Slot?[] m_Slots = [];

    private float m_Speed;

    /// <summary>The clip that plays or played last; at first, the first one.</summary>
    public AnimationClip Clip { get; private set; } = clips[0];

    /// <summary>The place in that clip, in seconds.</summary>
    public float Time { get; private set; }

    public bool IsPlaying { get; private set; }

    /// <summary>Plays a clip from a place in it until it reaches one of its ends.</summary>
    public void Play(string name, float speed = 1f, float fromSeconds = 0f)
    {
        Clip = ClipNamed(name);
        m_Slots = new Rig(Transform).Bind(Clip);
        (m_Speed, Time, IsPlaying) = (speed, Math.Clamp(fromSeconds, 0f, Clip.Length), true);
    }

    public AnimationClip ClipNamed(string name) =>
        clips.FirstOrDefault(clip => clip.Name == name) ?? throw new ArgumentException($"{this} has no clip '{name}'.");

    protected override void OnLate(float dt)
    {
        if (!IsPlaying)
            return;
        Time = Math.Clamp(Time + m_Speed * dt, 0f, Clip.Length);
        IsPlaying = m_Speed < 0f ? Time > 0f : Time < Clip.Length;
        for (var i = 0; i < m_Slots.Length; i++)
            m_Slots[i]?.Channel.Write(m_Slots[i]!.Target, Clip.Tracks[i].Sample(Time));
    }
}
