namespace Vantrel.Shooter;

/// <summary>Heals the wielder or whoever he looks at: at the start, every few steps until he is well, or on success.</summary>
public class HealToolAction : TimedToolAction, IDamageSource
{
    internal int m_HealAmount = 1;
    internal Subject m_Subject = Subject.Wielder;
    internal int m_HealInterval = 1;
    internal bool m_Instant = true; // with the timings Start and Continuous, the first step then heals twice
    internal PhysicsFilter m_TargetLayers = PhysicsFilter.LayerFilter.CharacterControllers;
    internal float m_MaxRange = 2f;

    private IHealthManager? m_HealthManager;
    private int m_CountDown;

    public enum Subject
    {
        Wielder,
        Target,
    }

    public DamageFilter outDamageFilter { get; set; } = DamageFilter.AllDamageAllTeams;
    public IController? controller => tool?.wielder?.controller;
    public Transform? damageSourceTransform => tool?.wielder?.Transform;
    public string description => "Heal";

    public override void Initialise(IWieldableTool tool)
    {
        base.Initialise(tool);
        if (m_Subject != Subject.Wielder)
            return;

        m_HealthManager = tool.wielder?.Get<IHealthManager>();
        Enabled &= m_HealthManager != null;
    }

    public override void FireStart()
    {
        Heal();
        m_CountDown = m_Instant ? 1 : m_HealInterval;
    }

    public override bool TickContinuous()
    {
        if (!IsDue(ref m_CountDown, m_HealInterval) || (Heal() is { } healed && healed.health != healed.healthMax))
            return true;

        tool.Interrupt();
        return false;
    }

    public override void FireEnd(bool success)
    {
        if (success)
            Heal();
        m_CountDown = 0;
    }

    protected override void Validate()
    {
        m_HealAmount = Maths.Clamp(m_HealAmount, 1, 1000);
        m_HealInterval = ValidInterval(m_HealInterval);
        m_MaxRange = Maths.Clamp(m_MaxRange, 0.5f, 100f);
    }

    protected override void OnDisabled() => m_CountDown = 0;

    private IHealthManager? Heal()
    {
        var subject = FindSubject();
        subject?.AddHealth(m_HealAmount, this);
        return subject;
    }

    // The wielder's death ends his action, and that end must not bring him back.
    private IHealthManager? FindSubject()
    {
        if (m_Subject == Subject.Wielder)
            return m_HealthManager is { isAlive: true } ? m_HealthManager : null;
        return CastAimRay(m_MaxRange, m_TargetLayers, out var hit) ? hit.Collider.Get<IHealthManager>() : null;
    }
}
