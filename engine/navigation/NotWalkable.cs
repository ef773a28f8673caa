namespace Vantrel.Engine;

/// <summary>Makes the colliders of its object obstacles that agents never step onto, however gentle their slope.</summary>
public sealed class NotWalkable : Component
{
    /// <summary>Agents keep out of the bounds of each collider that is no box: those bake much faster.</summary>
    public bool AsBoxes { get; init; }
}
