namespace Vantrel.Engine;

/// <summary>
/// Takes its object and all below it out of an <see cref="InHand"/> again: they are drawn as part of the world, like the dot
/// that a laser throws on a wall.
/// </summary>
public sealed class InWorld : Component;
