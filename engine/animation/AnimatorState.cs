namespace Vantrel.Engine;

/// <summary>One thing that a layer can be playing. A state without an animation lets the layers below it show.</summary>
public sealed class AnimatorState(string name, Animation? animation = null)
{
    public string Name => name;

    public int Hash { get; } = NameHash.Of(name);

    /// <summary>Whether it starts over at its end; otherwise it holds its last pose.</summary>
    public bool Loops { get; init; }

    public float Speed { get; init; } = 1f;

    /// <summary>
    /// A float parameter in metres a second: the state's gaits play as fast as it takes to travel at that speed.
    /// </summary>
    public string? Pace { init => PaceHash = value is null ? null : NameHash.Of(value); }

    /// <summary>The ways out, tried in this order.</summary>
    public AnimatorTransition[] Transitions { get; init; } = [];

    /// <summary>Calls made when the state passes a share of its length (0 to 1), unless it is fading out.</summary>
    public (float At, Action<Animator> Call)[] Events { get; init; } = [];

    internal int? PaceHash { get; private init; }

    internal Animation? Animation => animation;
}
