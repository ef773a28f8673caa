namespace Vantrel.Engine;

/// <summary>Makes the colliders of its object obstacles that agents never step onto, however gentle their slope.</summary>
public sealed class NotWalkable : Component;
