namespace Vantrel.Shooter;

/// <summary>Leaves the way to the sights to the weapon's animation. View and crosshair stay as they are.</summary>
public class AnimOnlyAimer : TimedAimer
{
    public override float fovMultiplier => 1f;
}
