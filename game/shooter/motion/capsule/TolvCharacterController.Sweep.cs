namespace Vantrel.Shooter;

// Sweeping the capsule along the step's moves, from contact to contact.
public sealed partial class TolvCharacterController
{
    private const int k_MoveIterationLimit = 10;
    private const int k_MaxTinyMoves = 3;
    private const float k_MinMoveDistance = 0.0001f;
    private const float k_MinClosingRate = 0.0001f;

    internal float m_SkinWidth = 0.005f; // casts are this much thinner than the capsule, so they never start in contact
    internal float m_WallAngle = 5f; // a surface within these degrees of the vertical is a wall

    private readonly MoveBuffer m_Moves = new();
    private float m_SinWallAngle;
    private float m_MoveOvershoot; // how much further the thin capsule must go to find all that the true one touches

    public PhysicsFilter collisionMask { get; set; }
    public TolvCharacterCollisionFlags collisionFlags { get; private set; }
    public float skinWidth { get => m_SkinWidth; set => m_SkinWidth = value; }
    public int debugMoveIterations { get; private set; }

    private float CastRadius => radius - m_SkinWidth;

    private void DeriveFromRadius()
    {
        m_SinWallAngle = Maths.Sin(m_WallAngle);
        m_MoveOvershoot = 0.5f * MathF.Sqrt(8f * m_SkinWidth * (radius - 0.5f * m_SkinWidth));
    }

    private void MoveLoop()
    {
        collisionFlags = TolvCharacterCollisionFlags.None;
        m_HitRigidbodies.Clear();
        debugMoveIterations = 0;

        var tinyMoves = 0;
        while (m_Moves.GetMoveVector(out var move))
        {
            var touches = FindContact(move, out var hit, out var free);
            if (touches)
                tinyMoves = free < k_MinMoveDistance ? tinyMoves + 1 : 0;
            if (tinyMoves == k_MaxTinyMoves)
                return; // wedged

            Displace(move.moveDirection * MathF.Min(free, move.moveDistance), move.correction);
            debugMoveIterations++;

            // Only free and sliding moves are held to the limit.
            if (touches && (free > move.moveDistance || !move.slide))
                continue;
            if (touches)
                SlideOn(hit, move.moveDirection, move.moveDistance - free);
            if (debugMoveIterations >= k_MoveIterationLimit)
                return;
        }
    }

    /// <param name="move">The way to look along.</param>
    /// <param name="hit">What is in the way, or just beyond its end.</param>
    /// <param name="free">How far the full-size capsule can go.</param>
    private bool FindContact(MoveSegment move, out Hit hit, out float free)
    {
        (hit, free) = (default, move.moveDistance);
        var axis = m_TargetRotation * Vector3.Up;
        if (!m_CollisionsEnabled || !PhysicsExtensions.CapsuleCastNonAllocSingle(
                m_TargetPosition + axis * radius, m_TargetPosition + axis * (height - radius), CastRadius, move.moveDirection,
                out hit, move.moveDistance + m_MoveOvershoot, collisionMask, Transform, TriggerMode.Never))
            return false;

        var closingRate = MathF.Max(-Vector3.Dot(hit.Normal, move.moveDirection), k_MinClosingRate);
        free = MathF.Max(0f, hit.Distance - m_SkinWidth / closingRate);
        return true;
    }

    private void SlideOn(Hit hit, Vector3 direction, float remaining)
    {
        var side = SideOf(hit.Normal);
        var steppedUp = false;
        if (remaining > k_TinyValue)
        {
            var rest = direction * remaining;
            if (side == TolvCharacterCollisionFlags.Below)
                steppedUp = MeetGround(ref hit, rest);
            else
                m_Moves.AddMoveFirst(side == TolvCharacterCollisionFlags.Above ? AlongCeiling(hit, rest) : AlongWall(hit, rest));
        }

        if (!steppedUp)
        {
            Push(hit, side);
            ReportHit(hit, side, direction);
        }
        collisionFlags |= side;
    }

    private TolvCharacterCollisionFlags SideOf(Vector3 normal)
    {
        var local = ToLocal(normal);
        if (MathF.Abs(local.Y) > m_SinWallAngle)
            return local.Y > 0f ? TolvCharacterCollisionFlags.Below : TolvCharacterCollisionFlags.Above;
        if (MathF.Abs(local.X) > MathF.Abs(local.Z))
            return local.X < 0f ? TolvCharacterCollisionFlags.Right : TolvCharacterCollisionFlags.Left;
        return local.Z < 0f ? TolvCharacterCollisionFlags.Front : TolvCharacterCollisionFlags.Back;
    }

    private Vector3 ToLocal(Vector3 direction) => m_TargetRotation.Inverted * direction;
}
