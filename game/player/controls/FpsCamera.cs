namespace Vantrel.Player;

/// <summary>The simplest look by a touch area: on the main camera it pitches, on the player it turns.</summary>
public sealed class FpsCamera : Component
{
    internal TouchArea fixedtouch = null!;
    internal float Sensitivity; // degrees for each pixel

    private float lookHor;

    protected override void OnFrame(float dt)
    {
        var look = fixedtouch.touchDist * Sensitivity;
        if (Object.Tag == Camera.MainTag)
            Transform.LocalAngles -= new Vector3(look.Y, 0f, 0f);
        else if (Object.Tag == PlayerTemplate.Tag)
            Transform.LocalAngles = new Vector3(0f, lookHor += look.X, 0f);
    }
}
