namespace Vantrel.Engine;

// Who moves whom: when the game moves the transform, the body jumps there. When a step moves the body, the transform follows;
// between steps it may be drawn part of the way from the pose before. Position and rotation are handled each on its own.
public sealed partial class Body
{
    [Transient]
    private Pose m_Pose;
    [Transient]
    private Pose m_PoseBeforeStep;
    [Transient]
    private Pose m_Shown; // what the transform was last given
    [Transient]
    private Pose m_ReadBack; // what it then read as: anything else is the game's doing
    [Transient]
    private Vector3? m_PositionGoal;
    [Transient]
    private Quaternion? m_RotationGoal;
    [Transient]
    private bool m_IsDriven;

    /// <summary>Whether its transform glides from step to step instead of jumping, for which it is drawn one step late.</summary>
    public bool Interpolates { get; set; }

    /// <summary>Where the simulation has it. Setting it puts body and transform there at once, pushing nothing.</summary>
    public Vector3 Position
    {
        get => FreshPose.Position;
        set
        {
            RefreshIfStale();
            Transform.Position = value;
            JumpTo(value, null);
        }
    }

    /// <summary>As <see cref="Position"/>.</summary>
    public Quaternion Rotation
    {
        get => FreshPose.Rotation;
        set
        {
            RefreshIfStale();
            Transform.Rotation = value;
            JumpTo(null, value);
        }
    }

    private Pose FreshPose
    {
        get
        {
            RefreshIfStale();
            return Rigid is null ? TransformPose : m_Pose;
        }
    }

    private Pose TransformPose => new(Transform.Position, Transform.Rotation);

    /// <summary>
    /// A kinematic body is there at the end of the coming step, and pushes what is in the way; any other at once.
    /// </summary>
    public void MoveTo(Vector3 position)
    {
        if (Rigid is null || !IsKinematic)
        {
            Position = position;
            return;
        }

        RefreshIfStale();
        m_PositionGoal = position;
    }

    /// <summary>As <see cref="MoveTo"/>.</summary>
    public void TurnTo(Quaternion rotation)
    {
        if (Rigid is null || !IsKinematic)
        {
            Rotation = rotation;
            return;
        }

        RefreshIfStale();
        m_RotationGoal = Quaternion.Normalize(rotation);
    }

    internal void BeforeStep(float dt)
    {
        CatchUp();
        m_PoseBeforeStep = m_Pose;
        if (!IsKinematic || !(m_IsDriven || HasGoal))
            return;

        var goal = Goal;
        var turn = goal.Rotation * Quaternion.Conjugate(m_Pose.Rotation);
        var axis = new Vector3(turn.X, turn.Y, turn.Z) * (turn.W < 0f ? -1f : 1f);
        var sine = goal.Rotation == m_Pose.Rotation ? 0f : axis.Length();
        var spin = sine > 0f ? axis * (2f * MathF.Atan2(sine, MathF.Abs(turn.W)) / sine) : Vector3.Zero;
        Rigid!.Velocity = ((CenterOfMassAt(goal) - CenterOfMassAt(m_Pose)) / dt).ToJitter();
        Rigid.AngularVelocity = (spin / dt).ToJitter();
    }

    /// <summary>Takes over the solver's result, and tells whether the transform has to follow.</summary>
    internal bool AfterStep()
    {
        m_IsDriven = !IsKinematic || HasGoal;
        if (IsKinematic && HasGoal)
        {
            // The velocities brought it there but for rounding. Written past the setters, which would drop its contacts.
            m_Pose = Goal;
            Rigid!.Data.Position = CenterOfMassAt(m_Pose).ToJitter();
            Rigid.Data.Orientation = m_Pose.Rotation.ToJitter();
            (m_PositionGoal, m_RotationGoal) = (null, null);
        }
        else if (!IsKinematic && Rigid!.IsActive)
        {
            var rotation = Rigid.Orientation.ToQuaternion();
            m_Pose = new Pose(Rigid.Position.ToVector() - Vector3.Transform(LocalCenterOfMass, rotation), rotation);
        }

        return m_IsDriven;
    }

    internal void ShowPose(float blend)
    {
        if (!m_IsDriven)
            return;

        // A parent that is moved afterwards would drag this transform away again.
        Transform.Parent?.NearestBody?.ShowPose(blend);
        var pose = Interpolates && blend < 1f && m_PoseBeforeStep != m_Pose
            ? Pose.Between(m_PoseBeforeStep, m_Pose, blend)
            : m_Pose;
        if (IsStale || pose != m_Shown)
        {
            Transform.SetPose(pose.Position, pose.Rotation);
            (m_Shown, m_ReadBack) = (pose, TransformPose);
            MarkFresh();
        }
    }

    private bool HasGoal => m_PositionGoal is not null || m_RotationGoal is not null;

    private Pose Goal => new(m_PositionGoal ?? m_Pose.Position, m_RotationGoal ?? m_Pose.Rotation);

    private protected override void UpdateSimulation()
    {
        var (position, rotation) = TransformPose;
        JumpTo(position == m_ReadBack.Position ? null : position, rotation == m_ReadBack.Rotation ? null : rotation);
    }

    private void AdoptTransform() => JumpTo(Transform.Position, Transform.Rotation);

    private void JumpTo(Vector3? position, Quaternion? rotation)
    {
        if (Rigid is null || (position is null && rotation is null))
            return;

        m_Pose = m_Pose.With(position, rotation);
        m_PoseBeforeStep = m_PoseBeforeStep.With(position, rotation);
        m_Shown = m_Shown.With(position, rotation);
        m_ReadBack = TransformPose;
        m_PositionGoal = position is null ? m_PositionGoal : null;
        m_RotationGoal = rotation is null ? m_RotationGoal : null;
        PlaceRigid();
    }

    private void PlaceRigid() => Rigid!.Teleport(CenterOfMassAt(m_Pose), m_Pose.Rotation);

    private void Stop()
    {
        (m_PositionGoal, m_RotationGoal) = (null, null);
        (m_StoredVelocity, m_StoredAngularVelocity) = (Vector3.Zero, Vector3.Zero);
        Rigid?.Velocity = default;
        Rigid?.AngularVelocity = default;
    }

    private Vector3 CenterOfMassAt(Pose pose) => pose.Position + Vector3.Transform(LocalCenterOfMass, pose.Rotation);

    private readonly record struct Pose(Vector3 Position, Quaternion Rotation)
    {
        public static Pose Between(Pose from, Pose to, float blend) =>
            new(Vector3.Lerp(from.Position, to.Position, blend), Quaternion.Slerp(from.Rotation, to.Rotation, blend));

        public Pose With(Vector3? position, Quaternion? rotation) => new(position ?? Position, rotation ?? Rotation);
    }
}
