/*
 * Runs the capsule's physics step on a working pose, and gives that pose to the kinematic body
 * only at the end. OnStep first settles overlaps, turning and height, then queues displacements in
 * m_Moves, which MoveLoop uses up from contact to contact. The velocities come from the distance
 * between m_StartPosition and m_TargetPosition, less what m_PositionCorrection gathered on the
 * way. Initialise has to come first, since it finds the body and the capsule, and DeriveFromRadius
 * before the first sweep, which reads its results.
 */
using Vantrel.App;
using Vantrel.Mission;
using static Vantrel.Shooter.TolvCharacterControllerDelegates;

namespace Vantrel.Shooter;

/// <summary>
/// Moves a character through the world as a capsule whose bottom is the object's origin. Physics never moves it: each
/// step it asks its owner for a move, sweeps along that, and hands the resulting pose to its kinematic body.
/// </summary>
public sealed partial class TolvCharacterController
    : Component, ITolvCharacterController, ITolvCharacterVariableGravity, ITolvSerializableComponent
{
    private const float k_TinyValue = 0.00001f;
    private const float k_FadeInSeconds = 2.5f;

    [Transient] private bool m_Initialised;
    [Transient] private GetMoveVector? m_MoveCallback;
    [Transient] private OnMoved? m_OnMoved;
    private CapsuleCollider m_Capsule = null!;
    private Body m_Rigidbody = null!;
    private IAimController? m_Aimer;

    /// <summary>
    /// The start pose is held from the beginning of the step for comparison, while the target pose
    /// is what the step works on.
    /// </summary>
    private Vector3 m_StartPosition;
    private Vector3 m_TargetPosition;
    private Quaternion m_StartRotation = Quaternion.Identity;
    private Quaternion m_TargetRotation = Quaternion.Identity;
    private Vector3 m_PositionCorrection; // the part of this step's displacement that is not velocity

    public Vector3 forward => Transform.Forward;
    public Vector3 right => Transform.Right;
    public Vector3 velocity { get; private set; }
    public Vector3 rawVelocity { get; private set; }
    public Vector3 targetVelocity { get; private set; }
    public Vector3 lastFrameMove { get; private set; }
    public float mass { get => m_Rigidbody.Mass; set => m_Rigidbody.Mass = value; }

    public void Initialise()
    {
        // An owner may call this before OnCreated does; the second call then changes nothing.
        if (m_Initialised)
            return;
        m_Capsule = Require<CapsuleCollider>();
        m_Rigidbody = Require<Body>();
        m_Aimer = GetInChildren<IAimController>();
        GetAllInChildren(m_EventHandlers, includeInactive: true);

        collisionMask = PhysicsFilter.GetMatrixMaskFromLayerIndex(Object.Layer);
        m_DepenetrationMask = depenetrationMask;
        m_Rigidbody.IsKinematic = true;
        // Gravity enters through QueueOwnMove instead, as part of the queued move.
        m_Rigidbody.UsesGravity = false;
        m_Rigidbody.Interpolates = true;

        m_TargetUp = m_CurrentUp = Transform.Up;
        m_StartingHeight = height;
        m_StartingRadius = radius;
        TakePoseFromTransform();
        m_Initialised = true;
    }

    /// <summary>
    /// Replaces both callbacks together. With a null move callback the character still falls,
    /// because gravity applies by default.
    /// </summary>
    public void SetMoveCallback(GetMoveVector? moveCallback, OnMoved? onMovedCallback) =>
        (m_MoveCallback, m_OnMoved) = (moveCallback, onMovedCallback);

    /// <summary>
    /// Moves nothing by itself: the next step works out all three anew, so the value lasts only if
    /// the owner builds its move from it.
    /// </summary>
    public void SetVelocity(Vector3 v) => velocity = rawVelocity = targetVelocity = v;

    public void ResetVelocity() => SetVelocity(Vector3.Zero);

    /// <summary>
    /// Keeps the part across the up axis: with up (0, 1, 0), a velocity of (3, -4, 0) becomes (3,
    /// 0, 0).
    /// </summary>
    public void ResetVerticalVelocity() => ChangeVelocities(Vector3.ProjectOnPlane);

    /// <summary>
    /// Keeps the part along the up axis: (3, -4, 0) becomes (0, -4, 0).
    /// </summary>
    public void ResetHorizontalVelocity() => ChangeVelocities(Vector3.Project);

    protected override void OnCreated() => Initialise();

    protected override void OnFirstFrame()
    {
        // Every character does this, not only the player's.
        if (GamesceneFade.Instance.Exists())
            StartRoutine(GamesceneFade.Instance.EnableFade(k_FadeInSeconds));
        GameVar.isPlayerAlive = true;

        // Read again, so that a placement made after creation counts as the start and not as
        // movement.
        TakePoseFromTransform();
        DeriveFromRadius();
        // A height asked for before the first frame is kept; only without one does the starting
        // height apply.
        if (m_TargetHeight == k_HeightNeverSet)
            SetCapsuleHeightInternal(m_StartingHeight, 0f);
    }

    protected override void OnStep(float dt)
    {
        BeginStep();
        Depenetrate();
        var platformTurn = TurnWithPlatform();
        ApplyYawOffset();
        TurnTowardsUp();
        ApplyPendingHeight();

        QueuePlatformCarry(platformTurn, dt);
        QueueOffsetAndForces(dt);
        // The owner's callback runs in here, so the velocity it reads is still that of the step
        // before.
        var stickToGround = QueueOwnMove(dt);
        MoveLoop();
        if (stickToGround)
            ApplyGroundForce();
        CheckGrounding(dt);

        rawVelocity = (m_TargetPosition - m_StartPosition) / dt;
        // With dt 0.02, a displacement of 0.1 of which 0.04 is correction gives a raw velocity of
        // 5, but a velocity of 3 before the platform's share.
        velocity = (m_TargetPosition - m_StartPosition - m_PositionCorrection) / dt + PlatformVelocityChange(dt);
        m_PlatformWasNull = platform == null;

        m_Rigidbody.MoveTo(m_TargetPosition);
        m_Rigidbody.TurnTo(m_TargetRotation);
        m_OnMoved?.Invoke();
    }

    private void BeginStep()
    {
        // The view has shown the aim's yaw already, so the body takes it over at once, without interpolation.
        if (m_Aimer.Exists())
        {
            m_TargetRotation *= m_Aimer.yawLocalRotation;
            // Cleared once taken over, or the same yaw would be added again next step.
            m_Aimer.ResetYawLocal();
        }
        if (m_TargetRotation != m_Rigidbody.Rotation)
            m_Rigidbody.Rotation = m_TargetRotation = m_TargetRotation.Normalized;

        // Must come before m_StartPosition is overwritten, as it still needs the last step's
        // start.
        lastFrameMove = m_TargetPosition - m_StartPosition;
        m_StartPosition = m_TargetPosition;
        m_StartRotation = m_TargetRotation;
        m_PositionCorrection = Vector3.Zero;
        // MoveLoop can stop early, wedged or at its iteration limit, and what it left must not run
        // in this step.
        m_Moves.Clear();
    }

    /// <returns>Whether the step may end by snapping to the ground.</returns>
    private bool QueueOwnMove(float dt)
    {
        var (move, applyGravity, stickToGround) = (Vector3.Zero, true, false);
        m_MoveCallback?.Invoke(out move, out applyGravity, out stickToGround);
        targetVelocity = move / dt;
        // Gravity adds g * dt of speed, which over one step is g * dt * dt of distance: 10 * 0.02
        // * 0.02 = 0.004. Speed gained in earlier steps must already be in the owner's move.
        m_Moves.AddMoveLast(applyGravity ? move + m_Gravity * (dt * dt) : move);

        stickToGround &= m_StickToGround && !m_BlockGroundSnapping;
        // A block on snapping is used up by one step.
        m_BlockGroundSnapping = false;
        return stickToGround;
    }

    private void TakePoseFromTransform()
    {
        m_StartPosition = m_TargetPosition = Transform.Position;
        m_StartRotation = m_TargetRotation = Transform.Rotation;
    }

    private void Displace(Vector3 move, VelocityCorrection correction)
    {
        m_TargetPosition += move;
        AddCorrection(move, correction);
    }

    /// <summary>
    /// Names the part to leave out of velocity: a (1, 2, 0) move with Vertical and up (0, 1, 0)
    /// adds (0, 2, 0), so only the sideways 1 counts as speed.
    /// </summary>
    private void AddCorrection(Vector3 deltaPos, VelocityCorrection correction) => m_PositionCorrection += correction switch
    {
        VelocityCorrection.Full => deltaPos,
        VelocityCorrection.Vertical => Vector3.Project(deltaPos, m_CurrentUp),
        VelocityCorrection.Horizontal => Vector3.ProjectOnPlane(deltaPos, m_CurrentUp),
        _ => Vector3.Zero,
    };

    private void ChangeVelocities(Func<Vector3, Vector3, Vector3> byUp) =>
        (velocity, rawVelocity, targetVelocity) = (byUp(velocity, up), byUp(rawVelocity, up), byUp(targetVelocity, up));
}
