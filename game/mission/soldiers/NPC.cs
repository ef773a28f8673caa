using Vantrel.Survival;

namespace Vantrel.Mission;

/// <summary>
/// An enemy soldier. This file holds what he is made of and his frame; the others how he decides, passes the time, walks,
/// fires, is hit and dies.
/// </summary>
public sealed partial class NPC : Component
{
    private const float k_TurnRate = 2f;
    private const float k_RescueDistance = 3f;

    private static readonly int s_Crouch = NameHash.Of("Crouch");

    /// <summary>While set he decides nothing: he stays where he is and fires at what he sees.</summary>
    public bool debug = true;

    /// <summary>His side; friends share it.</summary>
    public int myFraction;

    /// <summary>The name of his template in saved scenes.</summary>
    public string NPCNameInDatabase = "Assaulter";

    private Animator m_Animator = null!;
    private NavigationAgent m_Agent = null!;
    private AIControl m_Control = null!;
    private NPCVision m_Vision = null!;
    private Body m_Rigidbody = null!;
    private AimIKLite? m_ArmAim;
    private InputManager? m_Input;

    /// <summary>None once its object is gone.</summary>
    public Transform? curretTarget { get => field.OrNone(); set; }

    private Vector3 Position => Transform.Position;

    protected override void OnCreated()
    {
        m_Animator = Require<Animator>();
        m_Agent = RequireInChildren<NavigationAgent>();
        m_Control = Require<AIControl>();
        m_Vision = RequireInChildren<NPCVision>();
        m_Rigidbody = Require<Body>();
        m_ArmAim = Get<AimIKLite>();
        source = Require<SoundSource>();
        hitFXManager = Require<HitFXManager>();
        shootPoint = RequireInChildren<FirePointNPC>().Transform;
        fireFX = GetInChildren<ParticleEmitter>();

        m_Rigidbody.FreezesRotation = true;
        m_OrigGroundCheckDistance = m_GroundCheckDistance;
        m_Animator.RootMoved += OnRootMoved;
        foreach (var marker in GetAllInChildren<PlayerHitTarget>([], includeInactive: true))
            (marker.npc, marker.lootBox) = (this, Get<LootBox>());
    }

    protected override void OnFirstFrame()
    {
        coverList = Scenes.FindFirst<CoverList>();
        m_Input = Scenes.FindFirst<InputManager>();
        visibilityCheckObject = Scenes.Add(new SceneObject($"{Object.Name} visibilityCheckObject", s_ProbeAtRest, components:
            [new SphereCollider { Radius = 0.3f, IsTrigger = true }]), Object.Scene);
        FindFooting();
        desiredPosition = Position;
        lookPosition = Transform.Forward;
        timerToLeaveCover = Chance.Range(4, 10);
        healthBar?.Show(100);
        CoverList.sceneActiveNPC.Add(this);
    }

    protected override void OnFrame(float dt)
    {
        if (!FindFooting())
        {
            Vanish();
            return;
        }

        m_Control.target = desiredPosition;
        if (health <= 0)
        {
            Death();
            return;
        }

        if (!debug)
            TargetMachine();
        m_ArmAim?.target = curretTarget;
        m_Animator.SetBool(s_Crouch, m_Crouching);
        TurnTowards(curretTarget?.Position ?? desiredPosition);
        Attack();
        WorkRifle();
    }

    protected override void OnDestroyed()
    {
        FreeCover();
        CoverList.sceneActiveNPC.Remove(this);
        visibilityCheckObject?.Destroy();
    }

    /// <summary>Puts him back on the navigation mesh if he is off it. False when it is too far away.</summary>
    private bool FindFooting()
    {
        if (!m_Agent.IsOnMesh && Navigation.NearestPoint(Position, k_RescueDistance) is { } ground)
            Transform.Position = ground;
        return m_Agent.IsOnMesh;
    }

    private void TurnTowards(Vector3 point)
    {
        // A point that he stands on lies in no direction.
        var direction = (point - Position) with { Y = 0f };
        if (direction.Length() <= 0.05f)
            return;
        var facing = Quaternion.Looking(direction);
        Transform.Rotation = Quaternion.SlerpClamped(Transform.Rotation, facing, k_TurnRate * Clock.FrameTime);
    }

    private float DistanceTo(Transform other) => Vector3.Distance(Position, other.Position);
}
