using Jitter2.Dynamics.Constraints;
using Jitter2.LinearMath;

namespace Vantrel.Engine;

/// <summary>
/// Lets a body turn about one axis, like a door or a knee. About the up axis a positive angle turns to the right.
/// </summary>
public sealed class HingeJoint : Joint
{
    [Transient]
    private HingeAngle? m_Hinge;
    [Transient]
    private AngularMotor? m_Motor;

    /// <summary>In degrees from the rest pose; null turns freely.</summary>
    public (float Min, float Max)? Limits { get; set => Set(ref field, value); }

    /// <summary>Whether nothing can force it past its limits. Those of limbs give way a little, or they would jerk.</summary>
    public bool HasFirmLimits { get; set => Set(ref field, value); }

    public JointMotor? Motor { get; set => Set(ref field, value); }

    /// <summary>The newton metres with which it resists turning while it has no motor.</summary>
    public float Friction { get; set => Set(ref field, value); }

    /// <summary>In degrees from the rest pose, -180 to 180.</summary>
    public float Angle
    {
        get
        {
            var turn = TurnFromRest;
            var sine = Vector3.Dot(new Vector3(turn.X, turn.Y, turn.Z), Vector3.Normalize(Axis));
            return float.RadiansToDegrees(2f * MathF.Atan2(turn.W < 0f ? -sine : sine, MathF.Abs(turn.W)));
        }
    }

    /// <summary>In degrees a second.</summary>
    public float Speed => Body is not { } body ? 0f : float.RadiansToDegrees(Vector3.Dot(
        body.AngularVelocity - (ConnectedTo?.AngularVelocity ?? Vector3.Zero),
        Vector3.Transform(Vector3.Normalize(Axis), body.Rotation)));

    internal override void BeforeStep()
    {
        base.BeforeStep();
        if (Motor != null)
            Body!.Wake(); // asleep against what blocks it, it would not notice that the way is free again
    }

    private protected override void Build(JVector anchor, JVector axis)
    {
        Add<BallSocket>().Initialize(anchor);
        (m_Hinge = Add<HingeAngle>()).Initialize(axis, AngularLimit.Full);
        (m_Motor = Add<AngularMotor>()).Initialize(axis);
    }

    private protected override void ApplySettings()
    {
        m_Hinge!.Limit = Limits is var (min, max) ? AngularLimit.FromDegree(min, max) : AngularLimit.Full;
        m_Hinge.LimitSoftness = HasFirmLimits ? 0f : Constraint.DefaultAngularLimitSoftness;
        m_Hinge.LimitBias = HasFirmLimits ? 0.5f : Constraint.DefaultAngularLimitBias;
        m_Motor!.TargetVelocity = float.DegreesToRadians(Motor?.Speed ?? 0f);
        m_Motor.MaximumTorque = Motor?.Strength ?? Friction;
    }
}
