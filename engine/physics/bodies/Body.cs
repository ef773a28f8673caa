using Jitter2.Dynamics;

namespace Vantrel.Engine;

/// <summary>
/// What moves the colliders on its object and below it as one: a dynamic body falls and is pushed, a kinematic one goes where
/// it is told and pushes what is in the way.
/// </summary>
public sealed partial class Body : PhysicsComponent
{
    private const float k_LeastMass = 1e-4f;

    [Transient]
    private bool m_NeedsWeighing;
    private Vector3 m_StoredVelocity; // while it is switched off
    private Vector3 m_StoredAngularVelocity;

    public bool IsKinematic
    {
        get;
        set
        {
            if (field != value)
            {
                Set(ref field, value);
                Stop(); // either way it starts at rest
                WeighLater();
                Wake();
            }
        }
    }

    /// <summary>In kilograms.</summary>
    public float Mass
    {
        get;
        set
        {
            field = MathF.Max(value, k_LeastMass);
            WeighLater();
        }
    } = 1f;

    public bool UsesGravity { get; set => Set(ref field, value); } = true;

    /// <summary>Whether it is checked along its way, so that it cannot pass through thin things however fast it is.</summary>
    public bool IsContinuous { get; set => Set(ref field, value); }

    /// <summary>Whether pushes leave its rotation alone.</summary>
    public bool FreezesRotation { get; set => Set(ref field, value); }

    /// <summary>The share of its speed that it loses in a second, as a rate.</summary>
    public float Drag { get; set => Set(ref field, value); }

    /// <summary>The same for its spin.</summary>
    public float AngularDrag { get; set => Set(ref field, value); } = 0.05f;

    /// <summary>When off, its colliders meet nothing and no query finds them.</summary>
    public bool DetectsCollisions
    {
        get;
        set
        {
            field = value;
            if (IsRunning)
                Transform.TellPhysicsDownwards();
        }
    } = true;

    /// <summary>In metres a second. A kinematic body reads as it moved in the last step, and cannot be set.</summary>
    public Vector3 Velocity
    {
        get => Rigid?.Velocity.ToVector() ?? m_StoredVelocity;
        set
        {
            if (!IsKinematic)
            {
                m_StoredVelocity = value;
                Rigid?.Velocity = value.ToJitter();
            }
        }
    }

    /// <summary>In radians a second about the world's axes.</summary>
    public Vector3 AngularVelocity
    {
        get => Rigid?.AngularVelocity.ToVector() ?? m_StoredAngularVelocity;
        set
        {
            if (!IsKinematic)
            {
                m_StoredAngularVelocity = value;
                Rigid?.AngularVelocity = value.ToJitter();
            }
        }
    }

    /// <summary>In the world.</summary>
    public Vector3 CenterOfMass
    {
        get
        {
            CatchUp();
            return Position + Vector3.Transform(LocalCenterOfMass, Rotation);
        }
    }

    /// <summary>A body that has come to rest sleeps, at no cost, until something touches or pushes it.</summary>
    public bool IsAsleep => Rigid is not { IsActive: true };

    [field: Transient]
    internal RigidBody? Rigid { get; private set; }

    [field: Transient]
    internal List<Collider> Colliders { get; } = [];

    [field: Transient]
    internal List<Joint> Joints { get; } = [];

    /// <summary>The solver's bodies have their origin here, so their pieces are stored shifted by it.</summary>
    [field: Transient]
    internal Vector3 LocalCenterOfMass { get; private set; }

    public void Wake() => Rigid?.WakeWithNeighbours();

    internal void WeighLater() => m_NeedsWeighing = true;

    internal bool IsJoinedTo(Body? other)
    {
        foreach (var joint in Joints)
        {
            if (other is not null && other.Joints.Contains(joint))
                return true;
        }

        return false;
    }

    internal void RejoinColliders()
    {
        while (Colliders.Count > 0)
            Colliders[^1].Rejoin();
    }

    /// <summary>Works in every change so far, to the colliders and so to the centre of mass.</summary>
    internal void CatchUp()
    {
        Physics.RefreshAll();
        if (!m_NeedsWeighing || IsKinematic || Rigid is null)
            return;

        var properties = MassProperties.Of(Colliders, Mass);
        Rigid.SetMassInertia(properties.Inertia, Mass);
        if (properties.Center != LocalCenterOfMass)
        {
            LocalCenterOfMass = properties.Center;
            PlaceRigid();
            Colliders.ForEach(collider => collider.Reshape());
            ReleaseJoints();
            Physics.RefreshAll();
        }

        m_NeedsWeighing = false;
    }

    protected override void OnEnabled()
    {
        var simulation = Physics.Simulation;
        simulation.Bodies.Add(this);
        Rigid = simulation.Solver.CreateRigidBody();
        Rigid.DeactivationThreshold = (0.2f, 0.1f);
        Rigid.BeginCollide += simulation.Collisions.OnContactBegan;
        ApplySettings();
        (Velocity, AngularVelocity) = (m_StoredVelocity, m_StoredAngularVelocity);
        WeighLater();
        AdoptTransform();

        base.OnEnabled();
        Transform.OwnBody = this;
        Transform.TellPhysicsDownwards();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Transform.OwnBody = null;
        Transform.TellPhysicsDownwards();
        (m_StoredVelocity, m_StoredAngularVelocity) = IsKinematic ? default : (Velocity, AngularVelocity);
        ReleaseJoints();
        RejoinColliders();
        Physics.Simulation.Bodies.Remove(this);
        Physics.Simulation.Solver.Remove(Rigid!);
        Rigid = null;
        m_IsDriven = false;
    }

    private void ReleaseJoints()
    {
        while (Joints.Count > 0)
            Joints[^1].Release();
    }

    private void Set<T>(ref T setting, T value)
    {
        setting = value;
        ApplySettings();
    }

    private void ApplySettings()
    {
        if (Rigid is null)
            return;

        Rigid.MotionType = IsKinematic ? MotionType.Kinematic : MotionType.Dynamic;
        Rigid.AffectedByGravity = UsesGravity;
        Rigid.EnableCcd = IsContinuous;
        Rigid.AllowedMotion = FreezesRotation && !IsKinematic ? MotionAxes.Linear : MotionAxes.All;
        Rigid.Damping = IsKinematic ? default : (LossPerStep(Drag), LossPerStep(AngularDrag));
        Rigid.SetActivationState(true);

        static float LossPerStep(float rate) => Math.Clamp(rate * Clock.StepTime, 0f, 1f);
    }
}
