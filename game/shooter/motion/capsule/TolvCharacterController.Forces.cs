/*
 * Takes in movement caused from outside the character. Forces, offsets and yaw add up in fields
 * until ApplyYawOffset and QueueOffsetAndForces use them once and set them back to zero. Teleport
 * instead writes the new pose at once, turns the velocities with it and pushes the capsule out of
 * overlaps.
 */
using static Vantrel.Shooter.TolvCharacterControllerDelegates;

namespace Vantrel.Shooter;

// Being moved from outside: forces and offsets wait for the next step, a teleport does not.
public sealed partial class TolvCharacterController
{
    private Vector3 m_ExternalForceMove; // a change of velocity
    private Vector3 m_PositionOffset;
    private float m_YawOffset;

    public event OnTeleported? onTeleported;

    public bool ignoreExternalForces { get; set; }

    /// <summary>
    /// For a mass of 80 and a step of 0.02, a Force of 800 adds 0.2 to the velocity and an Impulse
    /// of 800 adds 10. Kinds not named here are added unchanged.
    /// </summary>
    public void AddForce(Vector3 force, ForceKind mode = ForceKind.Force, bool disableGroundSnapping = false)
    {
        m_ExternalForceMove += mode switch
        {
            ForceKind.Force => force * Clock.StepTime / mass,
            ForceKind.Impulse => force / mass,
            ForceKind.Acceleration => force * Clock.StepTime,
            _ => force,
        };
        m_BlockGroundSnapping = disableGroundSnapping;
    }

    public void AddPositionOffset(Vector3 offset) => m_PositionOffset += offset;

    public void AddYawOffset(float yaw) => m_YawOffset += yaw;

    public void Teleport(Vector3 position, Quaternion rotation, bool relativeRotation)
    {
        // Must come before Place, which overwrites m_StartRotation. Going from a yaw of 90 to an
        // absolute 180 turns the velocities by 90.
        var turn = relativeRotation ? rotation : rotation * m_StartRotation.Inverted;
        Place(position, relativeRotation ? m_TargetRotation * rotation : rotation);
        velocity = turn * velocity;
        rawVelocity = turn * rawVelocity;
        Depenetrate();
        onTeleported?.Invoke();
        // Set after the event, so that an AddForce from a listener cannot clear it.
        m_BlockGroundSnapping = true;
    }

    /// <summary>
    /// Start and target become equal, so the jump does not count as movement made in this step.
    /// </summary>
    private void Place(Vector3 position, Quaternion rotation)
    {
        m_Rigidbody.Position = m_StartPosition = m_TargetPosition = position;
        m_Rigidbody.Rotation = m_StartRotation = m_TargetRotation = rotation;
    }

    private void ApplyYawOffset()
    {
        if (m_YawOffset != 0f)
            m_TargetRotation = Quaternion.AroundAxis(m_TargetUp, m_YawOffset) * m_TargetRotation;
        m_YawOffset = 0f;
    }

    private void QueueOffsetAndForces(float dt)
    {
        m_Moves.AddMoveLast(m_PositionOffset);
        // Ignored forces are still zeroed below, so they do not pile up and act later. The
        // position offset is applied either way.
        if (!ignoreExternalForces)
            m_Moves.AddMoveLast(m_ExternalForceMove * dt);
        m_PositionOffset = m_ExternalForceMove = Vector3.Zero;
    }
}
