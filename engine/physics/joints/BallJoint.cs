using Jitter2.Dynamics.Constraints;
using Jitter2.LinearMath;

namespace Vantrel.Engine;

/// <summary>Lets a body swing within a cone around the axis and twist about it, like a shoulder or a hip.</summary>
public sealed class BallJoint : Joint
{
    /// <summary>In degrees from the axis at rest.</summary>
    public float MaxSwing { get; set => Rebuild(ref field, value); } = 45f;

    /// <summary>In degrees to either side.</summary>
    public float MaxTwist { get; set => Rebuild(ref field, value); } = 20f;

    private protected override void Build(JVector anchor, JVector axis)
    {
        Add<BallSocket>().Initialize(anchor);
        Add<ConeLimit>().Initialize(axis, AngularLimit.FromDegree(0f, MaxSwing));
        Add<TwistAngle>().Initialize(axis, axis, AngularLimit.FromDegree(-MaxTwist, MaxTwist));
    }
}
