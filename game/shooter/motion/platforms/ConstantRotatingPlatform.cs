/*
 * Turns in place by multiplying a small local rotation onto the last pose each step, normalised so
 * that rounding errors don't build up.
 */
namespace Vantrel.Shooter;

/// <summary>A turntable.</summary>
public sealed class ConstantRotatingPlatform : BaseMovingPlatform
{
    internal Vector3 m_RotationPerSecond; // degrees about its own axes

    protected override Vector3 GetNextPosition() => fixedPosition;

    protected override Quaternion GetNextRotation() =>
        (fixedRotation * Quaternion.FromAngles(m_RotationPerSecond * Clock.StepTime)).Normalized;
}
