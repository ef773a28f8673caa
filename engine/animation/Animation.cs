namespace Vantrel.Engine;

/// <summary>What a state of an animator plays: one clip, or several that parameters blend.</summary>
public abstract class Animation : Asset
{
    /// <summary>Every clip that may come to play.</summary>
    internal abstract IEnumerable<AnimationClip> Clips { get; }

    /// <summary>Shares out <paramref name="weight"/> among the clips that play at the present parameter values.</summary>
    internal abstract void Weigh(AnimatorValues values, float weight, List<(AnimationClip Clip, float Weight)> into);
}
