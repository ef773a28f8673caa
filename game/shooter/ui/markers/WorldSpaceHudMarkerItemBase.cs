namespace Vantrel.Shooter;

/// <summary>A piece of the HUD that lies over a point of the world.</summary>
public abstract class WorldSpaceHudMarkerItemBase : Component
{
    public UiRect localTransform => UiRect;

    public abstract Vector3 GetWorldPosition();
}
