/*
 * Lets the character keep the speed it had along the wall on entry and lays a timed burst on top.
 * OnEnter stores that speed and its heading; the base class then calls DashIn and later DashOut
 * from its Update. Both hand an extra speed to AlongWall, which bends the heading with the wall
 * and returns the velocity. The heading is refreshed from the controller's current velocity, so
 * each step builds on the one before.
 */
namespace Vantrel.Shooter;

/// <summary>A dash along a wall, on top of the speed that the character has there. It follows the wall's bends.</summary>
public sealed class AnimCurveWallDashState : TimedDashState
{
    private static readonly TolvSerializationKey k_OutVelKey = new("outVel");
    private static readonly TolvSerializationKey k_EntrySpeedKey = new("entrySpeed");
    private static readonly TolvSerializationKey k_ForwardsKey = new("forwards");

    internal VectorParameter? m_WallNormal;
    internal Curve m_DashOutCurve = new(new(0f, 1f), new(0.1f, 1f), new(0.7f, -0.05f), new(0.9f, 0.02f), new(1f, 0f));
    internal bool m_YawWithCurve = true;

    private float m_EntrySpeed;
    private bool m_DashForwards; // while the curve pulls back, the velocity says nothing about the way ahead

    public override bool applyGravity => false;

    public override bool applyGroundingForce => false;

    public override void Validate()
    {
        base.Validate();
        m_DashOutCurve = MotionMaths.OverUnitTime(m_DashOutCurve);
    }

    public override void OnEnter()
    {
        base.OnEnter();
        var level = characterController.Flatten(characterController.velocity);
        m_OutVelocity = Vector3.ProjectOnPlane(level, m_WallNormal?.value ?? Vector3.Zero);
        (m_DashHeading, m_EntrySpeed, m_DashForwards) = (m_OutVelocity.Normalized, m_OutVelocity.Length(), true);
    }

    public override void WriteProperties(ITolvSerializer writer)
    {
        base.WriteProperties(writer);
        writer.WriteValue(k_OutVelKey, m_OutVelocity);
        writer.WriteValue(k_EntrySpeedKey, m_EntrySpeed);
        writer.WriteValue(k_ForwardsKey, m_DashForwards);
    }

    public override void ReadProperties(ITolvDeserializer reader)
    {
        base.ReadProperties(reader);
        reader.Read(k_OutVelKey, ref m_OutVelocity);
        reader.Read(k_EntrySpeedKey, ref m_EntrySpeed);
        reader.Read(k_ForwardsKey, ref m_DashForwards);
    }

    protected override Vector3 DashIn(float share) => AlongWall(share * m_DashSpeed.value);

    protected override Vector3 DashOut(float progress) => AlongWall(m_DashOutCurve.Evaluate(progress) * m_DashSpeed.value);

    private Vector3 AlongWall(float extraSpeed)
    {
        if (m_WallNormal?.value.LengthSquared() > 0.25f)
            WallContact.FollowByRay(characterController, m_WallNormal);
        if (m_DashForwards && characterController.velocity.LengthSquared() > k_TinyValue)
        {
            // The new heading must be compared with the old one before it replaces it, as the aim
            // turns by just the bend since the last refresh.
            var heading = characterController.Flatten(characterController.velocity).Normalized;
            if (m_YawWithCurve)
                controller.aimController?.AddYaw(Vector3.SignedAngle(m_DashHeading, heading, characterController.up));
            m_DashHeading = heading;
        }

        // Set after the test above, for the next step to read: a negative extra speed can reverse
        // the motion, and the heading must not flip with it. At entry speed 2, dash speed 50 and a
        // curve value of -0.05 the result is 2 - 2.5 = -0.5, backwards along an unchanged heading.
        m_DashForwards = extraSpeed >= 0f;
        return m_DashHeading * (m_EntrySpeed + extraSpeed);
    }
}
