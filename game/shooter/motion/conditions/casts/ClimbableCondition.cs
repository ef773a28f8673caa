/*
 * Tests a climb with three casts, each starting from the last one's result: the capsule ahead to
 * the wall, a sphere upwards for head room, and the capsule onward over the edge. The climb is
 * possible when the last one hits nothing. m_OutputWallNormal is the result and, with
 * InverseWallNormal, also the input that gives the direction.
 */
namespace Vantrel.Shooter;

/// <summary>
/// Holds before a wall beyond whose edge the character would fit. It leaves the wall's normal in a parameter, also when the
/// wall turns out too high.
/// </summary>
public sealed class ClimbableCondition : MotionGraphCondition
{
    internal VectorParameter? m_OutputWallNormal;
    internal CheckDirection m_CheckDirection;
    internal FloatDataReference m_CheckDistance = 0.25f;
    internal PhysicsFilter m_WallCollisionMask = PhysicsFilter.Masks.StaticCharacterBlockers;
    internal float m_MaxClimbHeight = 1.5f; // above the feet
    internal float m_ClimbForward = 0.25f; // room that is needed past the edge, beyond the capsule's radius

    public enum CheckDirection { YawForward, InverseWallNormal }

    private float ProbeRadius => characterController.radius - characterController.skinWidth;

    public override void Validate() => m_CheckDistance.ClampValue(0.05f, 0.5f);

    public override bool CheckCondition(MotionGraphConnectable connectable)
    {
        var ahead = m_CheckDirection == CheckDirection.YawForward;
        // The parameter is required in both modes. A normal has length 1, so one shorter than 0.5
        // counts as not set.
        if (m_OutputWallNormal == null || (!ahead && m_OutputWallNormal.value.Length() < 0.5f))
            return false;
        var direction = ahead ? characterController.forward : -m_OutputWallNormal.value.Normalized;
        if (!characterController.CapsuleCast(
                direction * m_CheckDistance.value, CastSpace.World, out var wall, m_WallCollisionMask, TriggerMode.Never))
            return false;

        m_OutputWallNormal.value = wall.Normal;
        // The centre of the capsule's upper cap, once it has moved up to the wall: for height 2
        // and radius 0.5, 1.5 above the feet.
        var head = controller.localTransform.Position + direction * wall.Distance
            + Vector3.Up * (characterController.height - characterController.radius);
        // Flattened, so that a leaning wall does not tilt the cast up or down.
        return FitsBeyondEdge(HighestReach(head), -(wall.Normal with { Y = 0f }).Normalized);
    }

    /// <summary>
    /// Raising the cap's centre by m_MaxClimbHeight raises the feet equally. Under a ceiling it
    /// stops one radius from the contact.
    /// </summary>
    private Vector3 HighestReach(Vector3 head) =>
        PhysicsExtensions.SphereCastNonAllocSingle(new Ray(head, Vector3.Up), ProbeRadius, out var ceiling, m_MaxClimbHeight,
            PhysicsFilter.Masks.CharacterBlockers, controller.localTransform, TriggerMode.Never)
            ? ceiling.Point + ceiling.Normal * characterController.radius
            : head + Vector3.Up * m_MaxClimbHeight;

    private bool FitsBeyondEdge(Vector3 head, Vector3 onward)
    {
        // The lower cap's centre: 2 - 2 * 0.5 = 1 below the upper one.
        var feet = head - characterController.up * (characterController.height - 2f * characterController.radius);
        return !PhysicsExtensions.CapsuleCastNonAllocSingle(head, feet, ProbeRadius, onward, out _,
            characterController.radius + m_ClimbForward, PhysicsFilter.Masks.CharacterBlockers, controller.localTransform,
            TriggerMode.Never);
    }
}
