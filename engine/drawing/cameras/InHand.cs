namespace Vantrel.Engine;

/// <summary>
/// Marks what the player holds. Everything at and below this object is drawn with the camera's own field of view for it and in
/// front of the world, so it never cuts into a wall. It casts no shadow, and cameras with a target do not see it.
/// </summary>
public sealed class InHand : Component
{
    internal static bool Holds(Component view) =>
        view.GetInParents<InHand>() is { Enabled: true } && view.GetInParents<InWorld>() is null;
}
