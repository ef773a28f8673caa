namespace Vantrel.Engine;

/// <summary>
/// A rectangle in its object's x and y, inside a wall or a slab, through which nothing can be seen from either side.
/// What lies wholly behind it is not drawn.
/// </summary>
public sealed class ViewBlocker : Component
{
    public Vector2 Size = Vector2.One;

    protected override void OnEnabled() => Stage.Blockers.Add(this);

    protected override void OnDisabled() => Stage.Blockers.Remove(this);
}
