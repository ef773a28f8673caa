using Jitter2.Dynamics.Constraints;
using Jitter2.LinearMath;

namespace Vantrel.Engine;

/// <summary>Lets a body move along one axis without turning, like a drawer.</summary>
public sealed class SliderJoint : Joint
{
    [Transient]
    private LinearMotor? m_Motor;

    /// <summary>In metres from the rest pose; null slides freely.</summary>
    public (float Min, float Max)? Limits { get; set => Rebuild(ref field, value); }

    public JointMotor? Motor { get; set => Set(ref field, value); }

    /// <summary>In metres from the rest pose.</summary>
    public float Travel => Vector3.Dot(FromRest.Shift, Vector3.Normalize(Axis));

    private protected override void Build(JVector anchor, JVector axis)
    {
        var limit = Limits is var (min, max) ? LinearLimit.FromMinMax(min, max) : LinearLimit.Full;
        Add<PointOnLine>().Initialize(axis, anchor, anchor, limit);
        Add<FixedAngle>().Initialize();
        (m_Motor = Add<LinearMotor>()).Initialize(axis, axis);
    }

    private protected override void ApplySettings()
    {
        m_Motor!.TargetVelocity = Motor?.Speed ?? 0f;
        m_Motor.MaximumForce = Motor?.Strength ?? 0f;
    }
}
