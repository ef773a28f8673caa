namespace Vantrel.Engine;

/// <summary>One run of a state: how far it has come and which clips it plays at the moment.</summary>
internal sealed class StatePlayback
{
    public readonly List<(AnimationClip Clip, float Weight)> Clips = [];

    private float m_Seconds;
    private float m_EventsUpTo;
    private bool m_HasGait;

    public AnimatorState State { get; private set; } = null!;

    /// <summary>In lengths of the state: 2.5 is half way through the third round.</summary>
    public float Played { get; private set; }

    /// <summary>Seconds that one round takes at the present blend.</summary>
    public float Length { get; private set; }

    /// <summary>Its share among the states that fade out together.</summary>
    public float Share { get; set; }

    public void Start(AnimatorState state, float played, AnimatorValues values)
    {
        State = state;
        Weigh(values);
        (Played, m_Seconds, m_EventsUpTo) = (played, played * Length, MathF.BitDecrement(played));
    }

    public void Advance(float dt, AnimatorValues values)
    {
        Weigh(values);
        m_Seconds += dt * State.Speed;
        Played += dt * State.Speed / Length;
    }

    /// <summary>The place in one of its clips, in seconds.</summary>
    public float TimeIn(AnimationClip clip)
    {
        if (clip.Length <= 0f)
            return 0f;
        var played = SetsPace(clip) ? Played : m_Seconds / clip.Length;
        return (State.Loops ? played - MathF.Floor(played) : played) * clip.Length;
    }

    /// <summary>The speed at which its gaits carry the figure, in the figure's own axes.</summary>
    public Vector3 RootVelocity() => State.Loops || Played < 1f ? Stride() * State.Speed / Length : Vector3.Zero;

    /// <summary>Adds the calls whose moment has passed since the last time it was asked.</summary>
    public void CollectEvents(List<Action<Animator>> due)
    {
        foreach (var (at, call) in State.Events)
        {
            var moment = State.Loops ? at + MathF.Floor(Played - at) : at;
            if (moment > m_EventsUpTo && moment <= Played)
                due.Add(call);
        }
        m_EventsUpTo = Played;
    }

    /// <summary>How far one round carries the figure.</summary>
    private Vector3 Stride()
    {
        var stride = Vector3.Zero;
        foreach (var (clip, weight) in Clips)
            stride += clip.RootVelocity * clip.Length * weight;
        return stride;
    }

    private bool SetsPace(AnimationClip clip) => !m_HasGait || clip.RootVelocity != Vector3.Zero;

    private void Weigh(AnimatorValues values)
    {
        Clips.Clear();
        State.Animation?.Weigh(values, 1f, Clips);

        m_HasGait = false;
        foreach (var (clip, _) in Clips)
            m_HasGait |= clip.RootVelocity != Vector3.Zero;

        float seconds = 0f, total = 0f;
        foreach (var (clip, weight) in Clips)
        {
            if (SetsPace(clip))
                (seconds, total) = (seconds + clip.Length * weight, total + weight);
        }
        Length = seconds > 0f ? seconds / total : 1f; // an empty state or a pose counts as a second long
        if (State.PaceHash is { } pace && values[pace] > 0f && Stride().Length() is > 0f and var stride)
            Length = stride / values[pace];
    }
}
