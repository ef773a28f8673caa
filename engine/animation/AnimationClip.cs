namespace Vantrel.Engine;

/// <summary>A recorded movement of named objects, read from a model or written in code.</summary>
public sealed class AnimationClip : Animation
{
    public AnimationClip(string name, params AnimationTrack[] tracks) =>
        (Name, Tracks, Length) = (name, tracks, tracks.Select(track => track.Length).DefaultIfEmpty().Max());

    /// <summary>In seconds.</summary>
    public float Length { get; }

    /// <summary>How fast, in the figure's own axes, it has to travel so that its feet do not slide.</summary>
    public Vector3 RootVelocity { get; private init; }

    internal AnimationTrack[] Tracks { get; }

    internal override IEnumerable<AnimationClip> Clips => [this];

    /// <summary>
    /// The same clip as a gait. In a blend the gaits keep step with one another and set the pace, while the other clips
    /// run on their own time.
    /// </summary>
    public AnimationClip Travelling(Vector3 velocity) => new(Name, Tracks) { RootVelocity = velocity };

    /// <summary>The same clip, which also moves other objects.</summary>
    public AnimationClip With(params AnimationTrack[] more) => new(Name, [.. Tracks, .. more]) { RootVelocity = RootVelocity };

    internal override void Weigh(AnimatorValues values, float weight, List<(AnimationClip Clip, float Weight)> into)
    {
        if (weight > 0f)
            into.Add((this, weight));
    }
}
