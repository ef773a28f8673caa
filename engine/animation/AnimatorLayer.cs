namespace Vantrel.Engine;

/// <summary>
/// States of which one plays at a time, the first one at the start. A layer covers those before it only where its clips
/// have tracks, so a clip of the upper body leaves the legs alone.
/// </summary>
public sealed class AnimatorLayer(params AnimatorState[] states)
{
    /// <summary>The weight it starts with.</summary>
    public float Weight { get; init; } = 1f;

    /// <summary>
    /// Whether its clips add their change from their first frame to the layers before, in place of covering them.
    /// </summary>
    public bool Additive { get; init; }

    /// <summary>
    /// Ways into a state from every state, tried before a state's own. Only a trigger restarts the playing state.
    /// </summary>
    public AnimatorTransition[] FromAnyState { get; init; } = [];

    internal AnimatorState[] States => states;

    internal IEnumerable<AnimatorTransition> AllTransitions => states.SelectMany(state => state.Transitions).Concat(FromAnyState);

    internal IEnumerable<AnimationClip> Clips => states.SelectMany(state => state.Animation?.Clips ?? []);

    internal AnimatorState? Find(int hash)
    {
        foreach (var state in states)
        {
            if (state.Hash == hash)
                return state;
        }
        return null;
    }
}
