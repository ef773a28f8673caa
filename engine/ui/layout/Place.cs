namespace Vantrel.Engine;

/// <summary>Where a <see cref="UiRect"/> lies in its parent.</summary>
/// <param name="AnchorMin">The lower left anchor, in shares of the parent's rectangle.</param>
/// <param name="AnchorMax">The upper right anchor. Where the two differ, the rectangle stretches with its parent.</param>
/// <param name="Pivot">In shares of the rectangle's own size.</param>
/// <param name="Position">From the anchors to the pivot, with y up.</param>
/// <param name="Size">Added to the distance between the anchors.</param>
public readonly record struct Place(Vector2 AnchorMin, Vector2 AnchorMax, Vector2 Pivot, Vector2 Position, Vector2 Size)
{
    /// <summary>The same rectangle with another pivot, from which it will grow, turn and scale.</summary>
    public Place PivotedAt(Vector2 pivot) => this with { Pivot = pivot, Position = Position + (pivot - Pivot) * Size };
}
