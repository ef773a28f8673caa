namespace Vantrel.Engine;

/// <summary>
/// Plays one of its clips at a time on the objects below it, by name, at any speed and also backwards: a door, a lid.
/// </summary>
[RunOrder(int.MinValue)]
public sealed class ClipPlayer(params AnimationClip[] clips) : Component
{
    [Transient]
    private Rig.Slot?[] m_Slots = [];

    private (AnimationClip Clip, float Seconds, WiredEvent Event)[] m_Events = [];
    private bool m_HasJustBegun;

    /// <summary>The clip that plays or played last; at first, the first one.</summary>
    public AnimationClip Clip { get; private set; } = clips[0];

    /// <summary>The place in that clip, in seconds.</summary>
    public float Time { get; private set; }

    /// <summary>Negative when it plays, or played last, backwards.</summary>
    public float Speed { get; private set; }

    public bool IsPlaying { get; private set; }

    /// <summary>Plays a clip from a place in it until it reaches one of its ends.</summary>
    public void Play(string name, float speed = 1f, float fromSeconds = 0f)
    {
        Clip = ClipNamed(name);
        m_Slots = new Rig(Transform).Bind(Clip);
        (Speed, Time, IsPlaying, m_HasJustBegun) = (speed, Math.Clamp(fromSeconds, 0f, Clip.Length), true, true);
    }

    /// <summary>
    /// A new event that is raised whenever a clip reaches a place, from either side, or starts there. Those of one frame come
    /// in the order in which they were made.
    /// </summary>
    public WiredEvent EventAt(string clip, float seconds)
    {
        m_Events = [.. m_Events, (ClipNamed(clip), seconds, new())];
        return m_Events[^1].Event;
    }

    public AnimationClip ClipNamed(string name) =>
        clips.FirstOrDefault(clip => clip.Name == name) ?? throw new ArgumentException($"{this} has no clip '{name}'.");

    protected override void OnLate(float dt)
    {
        if (!IsPlaying)
            return;
        var before = Time;
        Time = Math.Clamp(Time + Speed * dt, 0f, Clip.Length);
        IsPlaying = Speed < 0f ? Time > 0f : Time < Clip.Length;
        for (var i = 0; i < m_Slots.Length; i++)
            m_Slots[i]?.Channel.Write(m_Slots[i]!.Target, Clip.Tracks[i].Sample(Time));
        RaiseEvents(Clip, before, Time);
    }

    private void RaiseEvents(AnimationClip clip, float from, float to)
    {
        (var includesFrom, m_HasJustBegun) = (m_HasJustBegun, false);
        foreach (var (owner, at, wired) in m_Events)
        {
            if (owner == clip && at >= MathF.Min(from, to) && at <= MathF.Max(from, to) && (at != from || includesFrom))
                wired.Raise();
        }
    }
}
