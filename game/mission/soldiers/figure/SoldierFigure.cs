namespace Vantrel.Mission;

/// <summary>
/// Makes a soldier look and sound like what he is doing: steps that match his way, a raised rifle, a call.
/// </summary>
[RunOrder(200)]
internal sealed class SoldierFigure : Component
{
    private const float k_RaiseSeconds = 0.15f;
    private const float k_EyesAboveNeck = 0.12f, k_BarAboveEyes = 0.42f;
    private const float k_ShufflePerDegree = 0.008f, k_FastestShuffle = 0.6f; // metres, and metres a second
    private const float k_SideStride = 0.68f, k_ForwardStride = 1.3f, k_BackStride = 1.03f; // metres in one round of a clip

    private static readonly int s_Pace = NameHash.Of("Pace");
    private static readonly int s_Ahead = NameHash.Of("Ahead");
    private static readonly int s_Aside = NameHash.Of("Aside");
    private static readonly int s_Stood = NameHash.Of("Stood");

    internal SoundClip[] m_Steps = [];
    internal SoundClip? m_ReloadSound;

    private NPC m_Soldier = null!;
    private Animator m_Animator = null!;
    private NavigationAgent m_Agent = null!;
    private AimIKLite m_ArmAim = null!;
    private NPCVision m_Eyes = null!;
    private Transform m_Head = null!;
    private SceneObject m_Magazine = null!;
    private Vector3 m_Velocity;
    private float m_Yaw;
    private float m_Stood; // seconds since he last crouched
    private float m_Raised;
    private bool m_HasCalledOut;

    private bool IsDown => m_Animator.Current().Name == "Crouching";

    public static void Step(Animator animator)
    {
        var figure = animator.Require<SoldierFigure>();
        if (figure.m_Velocity.Length() > 0.4f)
            figure.m_Soldier.source.PlayOnce(Chance.Pick(figure.m_Steps), 0.6f);
    }

    public static void PullMagazine(Animator animator)
    {
        var figure = animator.Require<SoldierFigure>();
        figure.m_Magazine.Active = false;
        figure.m_Soldier.source.PlayOnce(figure.m_ReloadSound);
    }

    public static void InsertMagazine(Animator animator) => animator.Require<SoldierFigure>().m_Magazine.Active = true;

    protected override void OnCreated()
    {
        m_Soldier = Require<NPC>();
        m_Animator = Require<Animator>();
        m_Agent = Require<NavigationAgent>();
        m_ArmAim = Require<AimIKLite>();
        m_Eyes = RequireInChildren<NPCVision>();
        m_Head = RequireChild("head").Transform;
        m_Magazine = RequireChild("magazine");
        m_Yaw = Transform.Angles.Y;

        // Or all who stand together would breathe in time.
        m_Animator.Play("Grounded", played: Chance.Value());
    }

    protected override void OnFrame(float dt)
    {
        Enabled = !m_Soldier.didCheckHealth;
        if (!Enabled || dt <= 0f)
            return;

        Walk(dt);
        Aim(dt);
        CallOut();
        m_Eyes.Transform.LocalPosition = Vector3.Up * (m_Head.Position.Y - Transform.Position.Y + k_EyesAboveNeck);
        m_Soldier.healthBar?.Transform.LocalPosition = m_Eyes.Transform.LocalPosition + Vector3.Up * k_BarAboveEyes;
    }

    /// <summary>
    /// Mixes the steps by how many of each kind it takes, so that together they go the way that he really goes.
    /// </summary>
    private void Walk(float dt)
    {
        m_Velocity = Vector3.LerpClamped(m_Velocity, Transform.DirectionToLocal(m_Agent.Velocity) + Shuffle(dt), 20f * dt);
        var aside = m_Velocity.X / k_SideStride;
        var along = m_Velocity.Z > 0f ? m_Velocity.Z / k_ForwardStride : -m_Velocity.Z / k_BackStride;
        m_Animator.SetFloat(s_Pace, m_Velocity.Length() > 0.01f ? m_Velocity.Length() : 0f);
        m_Animator.SetFloat(s_Ahead, m_Velocity.Z);
        m_Animator.SetFloat(s_Aside, aside / (MathF.Abs(aside) + along + 1e-4f));
        m_Animator.SetFloat(s_Stood, m_Stood = IsDown ? 0f : m_Stood + dt);
    }

    /// <summary>The small steps to the side with which he turns on the spot, as a velocity.</summary>
    private Vector3 Shuffle(float dt)
    {
        var yaw = Transform.Angles.Y;
        var pace = Maths.DeltaAngle(m_Yaw, yaw) / dt * k_ShufflePerDegree;
        m_Yaw = yaw;
        var standing = IsDown ? 0f : Maths.InverseLerp(0.4f, 0f, m_Agent.Velocity.Length());
        return Vector3.Right * (Math.Clamp(pace, -k_FastestShuffle, k_FastestShuffle) * standing);
    }

    private void Aim(float dt)
    {
        if (m_Soldier.curretTarget is not { } target)
        {
            m_Raised = m_Animator.GetLayerWeight(SoldierGraph.ArmsLayer);
            m_ArmAim.Weight = 0f;
            return;
        }

        // His first shots come sooner than his arms would ease up by themselves.
        m_Raised = Maths.MoveTowards(m_Raised, 1f, dt / k_RaiseSeconds);
        m_Animator.SetLayerWeight(SoldierGraph.ArmsLayer, m_Raised);

        // He does not wring his spine for what is behind him, or for what is nearer than the end of his rifle.
        var way = (target.Position - Transform.Position) with { Y = 0f };
        var reach = Maths.InverseLerp(110f, 60f, Vector3.Angle(Transform.Forward, way))
            * Maths.InverseLerp(0.4f, 1.2f, way.Length());
        var aims = m_Soldier.IsFiring || !m_Soldier.isReloading;
        m_ArmAim.Weight = Maths.MoveTowards(m_ArmAim.Weight, aims ? reach : 0f, dt / k_RaiseSeconds);
    }

    private void CallOut()
    {
        // A soldier who is alerted by a shot has called out already.
        if (m_Eyes.playerDetected && !m_HasCalledOut && m_Eyes.seePlayer && m_Soldier.voiceSFX is { IsPlaying: false } voice)
            voice.PlayOnce(Chance.Pick(m_Soldier.enemySpotted));
        m_HasCalledOut = m_Eyes.playerDetected;
    }
}
