namespace Vantrel.Shooter;

// Where the wielder could stand: on the floor that he aims at, or on top of the wall.
public partial class BlinkToolModule
{
    private const float k_TinyValue = 0.001f;
    private const float k_AnyYaw = 179f;

    private ITolvCharacterController Capsule => tool.wielder!.motionController!.characterController;
    private Transform Root => tool.wielder!.motionController!.localTransform;

    private Target FindTarget()
    {
        if (!CastAimRay(m_MaxDistance, m_CollisionLayers, out var hit))
            return default;

        var slope = Vector3.Angle(Capsule.up, hit.Normal);
        if (slope <= m_MaxGroundSlope)
            return HasRoomOn(hit) ? new(TargetState.Floor, FeetOn(hit), hit.Normal) : default;
        if (MathF.Abs(slope - 90f) >= m_MaxWallAngle + k_TinyValue || !Faces(hit.Normal) || FindLedge(hit) is not { } ledge)
            return default;

        var feet = FeetOn(ledge);
        return new(TargetState.Wall, feet, ledge.Normal, feet - Vector3.Project(feet - hit.Point, hit.Normal), hit.Normal);
    }

    /// <summary>Moves the head up the wall from the aimed point, over the edge, and down onto what lies there.</summary>
    private Hit? FindLedge(Hit wall)
    {
        var (height, radius, skin) = (Capsule.height, Capsule.radius, Capsule.skinWidth);
        var climb = Vector3.ProjectOnPlane(Capsule.up, wall.Normal).Normalized;
        var travel = skin + height - radius + m_MaxClimbHeight;
        var (top, over) = (SphereOn(wall) + climb * travel, -wall.Normal);
        if (Sweep(SphereOn(wall), radius, climb, travel, out var roof))
        {
            (top, travel) = (SphereOn(roof), roof.Distance);

            // Under a roof that slopes down over the ledge, the head follows it.
            if (Vector3.Dot(roof.Normal, over) is < 0f and var against)
            {
                over = Vector3.ProjectOnPlane(over, roof.Normal).Normalized;
                travel += against * m_LedgeOvershoot;
            }
        }

        var reach = radius + m_LedgeOvershoot;
        if (Sweep(top, radius, over, reach, out _)
            || !Sweep(top + over * reach, radius, -climb, travel + k_TinyValue, out var ledge))
            return null;

        var isLevel = Vector3.Angle(Capsule.up, ledge.Normal) <= m_MaxGroundSlope;
        return isLevel && ledge.Distance >= height - 2f * radius && HasRoomOn(ledge) ? ledge : null;
    }

    private bool Faces(Vector3 wallNormal) =>
        m_YawLimit > k_AnyYaw
        || Vector3.Angle(-Vector3.ProjectOnPlane(wallNormal, Capsule.up).Normalized, Capsule.forward) < m_YawLimit / 2f;

    private bool HasRoomOn(Hit ground)
    {
        var bottom = SphereOn(ground);
        var top = bottom + Capsule.up * (Capsule.height - 2f * Capsule.radius);
        return !Physics.AnyInCapsule(bottom, top, Capsule.radius, m_CollisionLayers, TriggerMode.Never, Root);
    }

    // From the eyes, but parallel to the way of the feet: a low obstacle does not count.
    private bool IsWayClear(Vector3 feet)
    {
        var way = feet - Root.Position;
        return !Sweep(tool.wielder!.fpCamera!.Transform.Position, Capsule.radius / 4f, way.Normalized, way.Length(), out _);
    }

    private Vector3 SphereOn(Hit hit) => hit.Point + hit.Normal * (Capsule.radius + Capsule.skinWidth);

    private Vector3 FeetOn(Hit ground) => ground.Point + ground.Normal * (Capsule.skinWidth / 2f);

    private bool Sweep(Vector3 from, float radius, Vector3 direction, float distance, out Hit hit) =>
        PhysicsExtensions.SphereCastNonAllocSingle(
            new(from, direction), radius, out hit, distance, m_CollisionLayers, Root, TriggerMode.Never);
}
