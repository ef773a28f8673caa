namespace Vantrel.Shooter;

// After the sweep: staying on ground that falls away, and finding out what the character stands on.
public sealed partial class TolvCharacterController
{
    private const float k_GroundingCheckDistance = 0.05f;
    private const float k_DownhillAlignment = 0.25f;

    internal float m_GroundSnapHeight = 0.3f;
    internal bool m_StickToGround = true;

    private bool m_BlockGroundSnapping = true; // for one step

    public bool isGrounded { get; private set; }
    public float airTime { get; private set; }
    public Vector3 groundNormal { get; private set; }
    public Vector3 groundSurfaceNormal { get; private set; }
    public float groundSnapHeight { get => m_GroundSnapHeight; set => m_GroundSnapHeight = Maths.Clamp(value, 0f, 20f); }

    private void ApplyGroundForce()
    {
        if (!m_CollisionsEnabled || !isGrounded || !ProbeSphere(LowerCenter, -m_CurrentUp, m_GroundSnapHeight, out var hit))
            return;
        if (IsLeavingOverDrop(hit))
            return;
        Displace(-m_CurrentUp * (hit.Distance - m_SkinWidth), VelocityCorrection.Full);
        collisionFlags |= TolvCharacterCollisionFlags.Below;
        DiscountFallOntoRisingPlatform();
    }

    /// <summary>Walking the way the ground falls away, with nothing in reach straight below.</summary>
    private bool IsLeavingOverDrop(Hit ground) =>
        Vector3.Dot((m_TargetPosition - m_StartPosition).Normalized, GetHorizontalHitNormal(ground.Normal)) >= k_DownhillAlignment
        && !GetSurfaceNormalFromHit(ground.Point, ground.Normal, out _)
        && !ProbeRay(LowerCenter, -m_CurrentUp, m_GroundSnapHeight + radius, out _);

    private void CheckGrounding(float dt)
    {
        Hit hit = default;
        isGrounded = m_CollisionsEnabled && FindGround(out hit) && ToLocal(hit.Normal).Y >= m_SinWallAngle;
        if (!isGrounded)
        {
            platform = null;
            groundNormal = groundSurfaceNormal = Vector3.Zero;
            airTime += dt;
            return;
        }

        GetSurfaceNormalFromHit(hit.Point, hit.Normal, out var surface);
        platform = hit.Body?.Get<IMovingPlatform>();
        (groundNormal, groundSurfaceNormal) = (hit.Normal, surface);
        airTime = 0f;
    }

    // The sphere leaves out what it touches at the start; the ray finds ground that the capsule has sunk into.
    private bool FindGround(out Hit hit) =>
        Physics.CastSphere(LowerCenter, CastRadius, -m_CurrentUp, out hit, m_SkinWidth + k_GroundingCheckDistance,
            collisionMask, TriggerMode.Never, Transform)
        || ProbeRay(LowerCenter, -m_CurrentUp, radius + k_GroundingCheckDistance, out hit);
}
