/*
 * Scales the goal of the normal walk by how deep the character's lowest point is under the
 * surface, and leaves it as it is outside a water zone.
 */
namespace Vantrel.Shooter;

/// <summary>Walking through water, the slower the deeper it is.</summary>
public sealed class WadingMovementState : MovementState
{
    internal TransformParameter? m_WaterZoneParameter;
    internal FloatDataReference m_MinSpeedMultiplier = 0.25f;
    internal float m_MinSpeedDepth = 1f;
    internal float m_MaxSpeedDepth = 0.3f;

    public override void Validate()
    {
        base.Validate();
        m_MinSpeedMultiplier.ClampValue(0.05f, 0.95f);
    }

    protected override Vector3 GetTargetVelocity(float directionMultiplier)
    {
        var target = base.GetTargetVelocity(directionMultiplier);
        if (WaterZoneHelpers.ZoneIn(m_WaterZoneParameter) is not { } zone)
            return target;

        var depth = -WaterZoneHelpers.CompareLowestToSurface(controller, zone);
        // At a depth of 0.65, halfway from 0.3 to 1, the factor is halfway from 1 to 0.25, which
        // is 0.625.
        return target * float.Lerp(1f, m_MinSpeedMultiplier.value, MotionMaths.Ramp(m_MaxSpeedDepth, m_MinSpeedDepth, depth));
    }
}
