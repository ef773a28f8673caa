/*
 * Checks behaviours on the crouch state that lean the body, shake or widen the camera, or hold the
 * aim within limits. The tests read the result from the player's own BodyTilt, Camera and aim
 * controller, which are looked up after Start. Most of them then leave the crouch, or wait, to see
 * the effect end.
 */
using Vantrel.Shooter;
using static Vantrel.Tests.Things;

namespace Vantrel.Tests;

// The behaviours that move or limit the view.
public sealed partial class MotionBehaviourTests
{
    /// <summary>
    /// A full lean is 15 degrees. Walking straight ahead has no sideways part, so VelocityLateral
    /// gives 0, and the world direction +x is to the right of a player who faces +z.
    /// </summary>
    [Theory]
    [InlineData(BodyTiltBehaviour.TiltMode.Input, false, 0, 15)]
    [InlineData(BodyTiltBehaviour.TiltMode.Velocity, true, 0, 15 * 2 / 10f)] // creeping at 2 of the 10 m/s for a full lean
    [InlineData(BodyTiltBehaviour.TiltMode.VelocityLateral, true, 0, 0)]
    [InlineData(BodyTiltBehaviour.TiltMode.WorldSpace, false, 15, 0)]
    public void TiltsTheBodyUntilTheStateIsLeft(BodyTiltBehaviour.TiltMode mode, bool bySpeed, float right, float forward)
    {
        Start(new BodyTiltBehaviour
        {
            m_TiltMode = mode,
            m_VelocityBased = bySpeed,
            m_DirectionVector = Graph.Named<VectorParameter>("wallNormal"),
        });
        var tilt = m_Player.RequireInChildren<BodyTilt>();
        Graph.SetVector("wallNormal", Vector3.Right);
        (Motion.inputMoveDirection, Motion.inputMoveScale) = (Vector2.UnitY, 1);

        Crouch(true, steps: 60);
        // The target holds the lean with its sign reversed, so it is negated before the
        // comparison.
        AssertNear(new(right, forward, 0), (-tilt.targetLean).WithZ(0), 0.01f);

        Crouch(false);
        Assert.Equal(Vector2.Zero, tilt.targetLean);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AKickNeedsItsSwitchButUsesUpItsTriggerAnyway(bool allowed)
    {
        Start(new CameraKickSpringBehaviour
        {
            m_SwitchCondition = Graph.Named<SwitchParameter>("aiming"),
            m_TriggerCondition = Graph.Named<TriggerParameter>("blink"),
            m_PositionKick = new(0.5f, 0, 0),
        });
        Graph.SetSwitch("aiming", allowed);
        Graph.SetTrigger("blink");

        Crouch(true, steps: 5);

        Assert.Equal(allowed, m_Player.RequireInChildren<Camera>().Transform.Position.X > 0.2f);
        // The trigger is gone in both rows, so a kick held back by the switch does not go off
        // later.
        Assert.False(Graph.GetTriggerProperty("blink")!.PeekTrigger());
    }

    [Fact]
    public void AJiggleRollsTheViewAndAPulseWidensItForAMoment()
    {
        Start(new CameraJiggleSpringBehaviour { m_JiggleStrength = 2 }, new CameraPulseFoVBehaviour());
        var camera = m_Player.RequireInChildren<Camera>();
        var usual = camera.FieldOfView;

        Crouch(true, steps: 5); // both peak after a tenth of a second
        Assert.Equal(10, MathF.Abs(Roll()), 0.25f); // the bob rolls a little too
        Assert.Equal(1.2f * usual, camera.FieldOfView, 0.1f);

        m_World.RunSteps(50);
        Assert.Equal(0, Roll(), 0.1f);
        Assert.Equal(usual, camera.FieldOfView);

        // The signed difference from 0 turns an angle such as 350 into -10, so a roll to either
        // side can be measured.
        float Roll() => Maths.DeltaAngle(0, camera.Transform.Angles.Z);
    }

    /// <summary>
    /// A range of 40 about +x allows headings from 70 to 110, and the view comes from 0, so it
    /// stops at the nearer edge, 70. Flipped, the range lies about -x and the edge is -70.
    /// </summary>
    [Theory]
    [InlineData(false, false, 70)]
    [InlineData(true, true, -70)]
    public void TheViewIsPulledIntoItsLimitsUntilTheStateIsLeft(bool flipped, bool continuous, float yaw)
    {
        Start(new ConstrainCameraPitchBehaviour { m_MinimumPitch = 10 }, new ConstrainCameraYawBehaviour
        {
            m_Direction = Graph.Named<VectorParameter>("wallNormal"),
            m_AngleRange = 40,
            m_Flipped = flipped,
            m_Continuous = continuous,
        });
        var aim = Motion.aimController!;
        Graph.SetVector("wallNormal", Vector3.Right);

        Crouch(true, steps: 100);
        Assert.Equal(10, aim.pitch, 0.01f);
        Assert.Equal(yaw, Vector3.SignedAngle(Vector3.Forward, aim.heading, Vector3.Up), 0.01f);

        Crouch(false);
        // This undoes the yaw and the pitch of 10 exactly; limits still in force would keep the
        // view from returning to straight ahead.
        aim.AddRotation(-yaw, 10);
        m_World.RunSteps();
        AssertNear(Vector3.Forward, aim.forward, 0.001f);
    }
}
