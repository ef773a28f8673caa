namespace Vantrel.Shooter;

// What becomes of the rest of a move after a contact: a step up, or a slide along ground, ceiling or wall.
public sealed partial class TolvCharacterController
{
    private const float k_ClampMaxSlopeLow = 30f;
    private const float k_CeilingClearance = 0.01f;

    internal float m_SlopeLimit = 45f; // the steepest slope that can be walked up
    internal float m_SlopeFriction = 1f; // 1 stands still on a slope, 0 slides down it
    internal float m_LedgeFriction; // the same when overhanging a ledge
    internal float m_StepHeight = 0.3f;
    internal float m_StepMaxAngle = 30f; // the steepest top that still makes a ledge a step
    internal float m_GroundHitLookahead = 0.005f; // how far past a contact the surface is probed, to tell an edge from a slope

    public float slopeLimit
    {
        get => m_SlopeLimit;
        set => m_SlopeLimit = Maths.Clamp(value, k_ClampMaxSlopeLow, 90f - m_WallAngle);
    }
    public float slopeFriction { get => m_SlopeFriction; set => m_SlopeFriction = Maths.Clamp01(value); }
    public float ledgeFriction { get => m_LedgeFriction; set => m_LedgeFriction = Maths.Clamp01(value); }

    /// <summary>A higher ledge would meet the capsule where it counts as a wall.</summary>
    public float stepHeight
    {
        get => m_StepHeight;
        set => m_StepHeight = Maths.Clamp(value, 0f, radius - CastRadius * Maths.Sin(m_WallAngle));
    }

    /// <returns>Whether the contact was a step that is now being climbed.</returns>
    private bool MeetGround(ref Hit hit, Vector3 rest)
    {
        var levelness = ToLocal(hit.Normal).Y;
        var onEdge = GetSurfaceNormalFromHit(hit.Point, hit.Normal, out var surface);
        if (!onEdge)
            hit = RepairHitNormal(hit);

        var supported = onEdge && m_StepHeight > k_TinyValue && HasGroundUnderFeet();
        var rise = (1f - levelness) * radius;
        if (supported && IsStep(rise, surface, hit.Normal, rest))
        {
            // Queued last to first: up, onward, down again.
            var lift = m_CurrentUp * (rise + m_SkinWidth);
            m_Moves.AddMoveFirst(-lift, slide: false, VelocityCorrection.Full);
            m_Moves.AddMoveFirst(rest);
            m_Moves.AddMoveFirst(lift, slide: true, VelocityCorrection.Full);
            return true;
        }

        var slipping = Vector3.ProjectOnPlane(rest, hit.Normal);
        var gripping = levelness > Maths.Cos(m_SlopeLimit)
            ? Vector3.ClampLength(LiftedOnto(hit.Normal, rest), slipping.Length())
            : Vector3.ProjectOnPlane(Horizontal(rest), GetHorizontalHitNormal(hit.Normal));
        var friction = onEdge && !supported ? MathF.Min(m_SlopeFriction, m_LedgeFriction) : m_SlopeFriction;
        m_Moves.AddMoveFirst(Vector3.LerpClamped(slipping, gripping, friction));
        return false;
    }

    private bool IsStep(float rise, Vector3 top, Vector3 normal, Vector3 move) =>
        rise < m_StepHeight + m_SkinWidth
        && -Vector3.Dot(GetHorizontalHitNormal(normal), Horizontal(move).Normalized) > k_TinyValue
        && Vector3.Angle(top, m_CurrentUp) < m_StepMaxAngle;

    private bool HasGroundUnderFeet() =>
        ProbeRay(m_TargetPosition + m_CurrentUp * m_SkinWidth, -m_CurrentUp, m_SkinWidth + m_StepHeight, out _);

    /// <summary>
    /// The horizontal part of a move, raised or lowered onto a slope; but lowered no further than the move itself goes.
    /// </summary>
    private Vector3 LiftedOnto(Vector3 normal, Vector3 move)
    {
        var horizontal = Horizontal(move);
        var lift = MotionMaths.DistanceToPlane(horizontal, m_CurrentUp, normal);
        return horizontal + m_CurrentUp * (lift < 0f ? MathF.Max(lift, Vector3.Dot(move, m_CurrentUp)) : lift);
    }

    private Vector3 AlongCeiling(Hit hit, Vector3 rest)
    {
        var away = GetHorizontalHitNormal(hit.Normal);
        if (away == Vector3.Zero)
            return Vector3.ProjectOnPlane(rest, hit.Normal);
        return Vector3.Dot(rest, away) > 0f ? Horizontal(rest) : Vector3.ProjectOnPlane(rest, away) + away * k_CeilingClearance;
    }

    private Vector3 AlongWall(Hit hit, Vector3 rest)
    {
        var horizontal = Horizontal(rest);
        var vertical = rest - horizontal;

        var away = GetHorizontalHitNormal(hit.Normal);
        if (horizontal.Length() <= k_MinMoveDistance)
            horizontal = Vector3.Zero;
        else if (Vector3.Dot(away, horizontal) < 0f)
            horizontal = Vector3.ProjectOnPlane(horizontal, away);

        return vertical.Length() > k_MinMoveDistance ? horizontal + DeflectVertical(vertical, hit.Normal) : horizontal;
    }

    /// <summary>An overhang turns rising aside, and an edge that leans back falling, or he would hang on it.</summary>
    private static Vector3 DeflectVertical(Vector3 vertical, Vector3 normal) =>
        Vector3.Dot(vertical, normal) < 0f ? Vector3.ProjectOnPlane(vertical, normal) : vertical;

    private Vector3 Horizontal(Vector3 vector) => Vector3.ProjectOnPlane(vector, m_CurrentUp);

    /// <summary>Zero for a level surface.</summary>
    private Vector3 GetHorizontalHitNormal(Vector3 normal) => Horizontal(normal).Normalized;

    /// <summary>
    /// Probes a little uphill of a contact. True when the surface there is flatter: the contact was on an edge.
    /// </summary>
    private bool GetSurfaceNormalFromHit(Vector3 hitPoint, Vector3 hitNormal, out Vector3 outNormal)
    {
        var uphill = Vector3.ProjectOnPlane(m_CurrentUp, hitNormal).Normalized;
        Hit beyond = default;
        var onEdge = uphill != Vector3.Zero
            && ProbeRay(hitPoint + uphill * m_GroundHitLookahead + hitNormal * 0.25f, -hitNormal, 0.75f, out beyond)
            && Vector3.Dot(beyond.Normal, m_CurrentUp) > Vector3.Dot(hitNormal, m_CurrentUp) + k_TinyValue;
        outNormal = onEdge ? beyond.Normal : hitNormal;
        return onEdge;
    }

    /// <summary>On a mesh, the normal of the triangle itself rather than that of the contact.</summary>
    private static Hit RepairHitNormal(Hit hit)
    {
        if (hit.Triangle < 0 || hit.Collider is not MeshCollider { Mesh: { } mesh } collider)
            return hit;
        var (a, b, c) = mesh.Corners(hit.Triangle);
        var scale = collider.Transform.Scale;
        var normal = Vector3.Cross((b - a) * scale, (c - b) * scale).Normalized;
        return normal == Vector3.Zero ? hit : hit with { Normal = collider.Transform.DirectionToWorld(normal) };
    }
}
