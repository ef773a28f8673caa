using Jitter2.Dynamics.Constraints;
using Jitter2.LinearMath;

namespace Vantrel.Engine;

/// <summary>Holds a body in its rest pose.</summary>
public sealed class FixedJoint : Joint
{
    private protected override void Build(JVector anchor, JVector axis)
    {
        Add<BallSocket>().Initialize(anchor);
        Add<FixedAngle>().Initialize();
    }
}
