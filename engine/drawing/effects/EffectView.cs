namespace Vantrel.Engine;

/// <summary>Something unlit and see-through that is made of quads anew in each frame, and drawn after the meshes.</summary>
public abstract class EffectView : Component
{
    /// <summary>None for a plain colour.</summary>
    public Texture? Texture;

    /// <summary>Whether it goes with an <see cref="InHand"/> above it; what is left behind in the world does not.</summary>
    internal virtual bool MovesWithObject => true;

    /// <summary>Whether there is nothing to build at the moment.</summary>
    internal virtual bool IsEmpty => false;

    /// <summary>False only when none of it can be seen.</summary>
    internal virtual bool IsIn(Sight sight) => true;

    internal abstract void Build(QuadBatch quads);

    protected override void OnEnabled() => Stage.Effects.Add(this);

    protected override void OnDisabled() => Stage.Effects.Remove(this);
}
