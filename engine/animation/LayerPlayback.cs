/*
 * Runs one layer of an animator: Advance takes a transition that is due, moves the fade and the
 * states' clocks on and collects events, while Mix samples the clips into the shared Rig. Rewind,
 * TryStart and transitions all enter a state through Start. The shares of the leaving states add
 * up to 1 and are scaled by what NewestWeight leaves over, so the weights of a layer's states
 * total 1. Playbacks that have faded out wait in m_Spare to be used again.
 */
namespace Vantrel.Engine;

/// <summary>One layer of one animator at work: the state that plays, and those that still fade out under it.</summary>
internal sealed class LayerPlayback
{
    private readonly AnimatorLayer m_Layer;
    private readonly AnimatorValues m_Values;
    private readonly Dictionary<AnimationClip, Rig.Slot?[]> m_Bindings;
    private readonly List<StatePlayback> m_Leaving = [];
    private readonly Stack<StatePlayback> m_Spare = [];
    private float m_Faded; // seconds

    public LayerPlayback(AnimatorLayer layer, AnimatorValues values, Rig rig)
    {
        (m_Layer, m_Values, Weight) = (layer, values, layer.Weight);
        // A clip that two states use must be bound once, since ToDictionary throws on a repeated
        // key.
        m_Bindings = layer.Clips.Distinct().ToDictionary(clip => clip, rig.Bind);
        Rewind();
    }

    public float Weight { get; set; }

    /// <summary>The state that plays, or that is being faded to.</summary>
    public StatePlayback Newest { get; private set; } = new();

    /// <summary>The state that the running cross-fade started from; none without one.</summary>
    public StatePlayback? Leaving => m_Leaving.Count > 0 ? m_Leaving[^1] : null;

    public float FadeSeconds { get; private set; }

    public float FadeProgress => m_Leaving.Count > 0 ? m_Faded / FadeSeconds : 1f;

    /// <summary>
    /// Eases the fade at both ends: a progress of 0.25 gives 0.0625 * 2.5, about 0.16, and 0.5
    /// gives 0.5.
    /// </summary>
    private float NewestWeight => FadeProgress * FadeProgress * (3f - 2f * FadeProgress);

    public void Rewind() => Start(m_Layer.States[0], 0f, 0f);

    public bool TryStart(int state, float fadeSeconds, float played)
    {
        if (m_Layer.Find(state) is not { } found)
            return false;
        Start(found, fadeSeconds, played);
        return true;
    }

    public void Advance(float dt, List<Action<Animator>> dueEvents)
    {
        // This comes before the clocks move, so a state entered here already advances by dt in the
        // same call.
        if ((TakeFrom(m_Layer.FromAnyState) ?? TakeFrom(Newest.State.Transitions)) is { } transition)
            TryStart(transition.ToHash, transition.Seconds, 0f);

        m_Faded += dt;
        if (m_Faded >= FadeSeconds)
            EndFade();
        foreach (var leaving in m_Leaving)
            leaving.Advance(dt, m_Values);
        Newest.Advance(dt, m_Values);
        Newest.CollectEvents(dueEvents);
    }

    public void Mix(Rig rig)
    {
        if (Weight <= 0f)
            return;
        foreach (var leaving in m_Leaving)
            Sample(leaving, leaving.Share * (1f - NewestWeight));
        Sample(Newest, NewestWeight);
        // A state without clips gathers nothing: half way through a fade to one, slots hold only
        // 0.5, and Cover lets the pose below show by that much.
        rig.Cover(Weight);
    }

    public Vector3 RootVelocity()
    {
        var velocity = Newest.RootVelocity() * NewestWeight;
        foreach (var leaving in m_Leaving)
            velocity += leaving.RootVelocity() * leaving.Share * (1f - NewestWeight);
        return velocity;
    }

    private AnimatorTransition? TakeFrom(AnimatorTransition[] transitions)
    {
        foreach (var transition in transitions)
        {
            // Such a way would be taken again in each frame while its conditions hold; a trigger
            // prevents that, as taking the way uses it up.
            var wouldRestartEndlessly = transitions == m_Layer.FromAnyState
                && transition.ToHash == Newest.State.Hash && !transition.NeedsTrigger;
            if (!wouldRestartEndlessly && transition.TryTake(m_Values, Newest.Played))
                return transition;
        }
        return null;
    }

    // A cross-fade that interrupts another starts from the mix of that moment, so the pose never jumps.
    private void Start(AnimatorState state, float fadeSeconds, float played)
    {
        var newestWeight = NewestWeight;
        if (fadeSeconds <= 0f)
        {
            EndFade();
        }
        else if (newestWeight > 0f)
        {
            // Interrupted at weight 0.5, a lone leaving state drops from share 1 to 0.5 and Newest
            // joins it with 0.5, just as they showed. A Newest of weight 0 shows nothing yet, so
            // it is restarted in place instead.
            foreach (var leaving in m_Leaving)
                leaving.Share *= 1f - newestWeight;
            Newest.Share = newestWeight;
            m_Leaving.Add(Newest);
            DropFaint();
            Newest = m_Spare.TryPop(out var spare) ? spare : new StatePlayback();
        }
        (FadeSeconds, m_Faded) = (fadeSeconds, 0f);
        Newest.Start(state, played, m_Values);
    }

    private void DropFaint()
    {
        // The shares total 1, so a lone entry never counts as faint and index 1 exists whenever
        // the body runs. Passing the share on keeps that total.
        while (m_Leaving[0].Share < 0.01f)
        {
            m_Leaving[1].Share += m_Leaving[0].Share;
            m_Spare.Push(m_Leaving[0]);
            m_Leaving.RemoveAt(0);
        }
    }

    private void EndFade()
    {
        foreach (var leaving in m_Leaving)
            m_Spare.Push(leaving);
        m_Leaving.Clear();
    }

    private void Sample(StatePlayback playback, float stateWeight)
    {
        if (stateWeight <= 0f)
            return;
        foreach (var (clip, clipWeight) in playback.Clips)
        {
            var slots = m_Bindings[clip];
            float seconds = playback.TimeIn(clip), weight = stateWeight * clipWeight;
            for (var i = 0; i < slots.Length; i++)
            {
                if (slots[i] is not { } slot)
                    continue;
                var track = clip.Tracks[i];
                // The layer's weight is applied here because Cover skips slots that have gathered
                // nothing.
                if (m_Layer.Additive)
                    slot.Value = slot.Channel.AddChange(slot.Value, track.First, track.Sample(seconds), weight * Weight);
                else
                    slot.Gather(track.Sample(seconds), weight);
            }
        }
    }
}
