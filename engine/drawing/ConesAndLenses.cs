namespace Vantrel.Engine;

/// <summary>
/// Announces that a light with a cone or a <see cref="Lens"/> may turn up in its scene. Their shaders are then made with the
/// scene's first picture, and not in the middle of play. Other scenes are spared that time.
/// </summary>
public sealed class ConesAndLenses : Component
{
    protected override void OnEnabled() => Stage.Announcements.Add(this);

    protected override void OnDisabled() => Stage.Announcements.Remove(this);
}
