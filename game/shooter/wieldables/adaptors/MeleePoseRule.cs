/*
 * Tells from a melee weapon's events whether it is in use. The start of an attack or a block sets
 * a flag and a timer, and its end clears the flag alone, so IsInUse holds until both have run out.
 * With a minimum of 0.5 seconds, an attack of 0.2 counts for 0.5 and one of 0.8 for 0.8.
 */
namespace Vantrel.Shooter;

/// <summary>A melee weapon is in use for as long as it attacks or blocks, and at least for a while after either began.</summary>
internal sealed class MeleePoseRule : PoseRule
{
    internal float m_MinAttackTime = 0.5f;
    internal float m_MinBlockTime = 0.5f;

    private bool m_Attacking;
    private bool m_Blocking;
    private float m_AttackTimer;
    private float m_BlockTimer;

    protected override bool IsInUse => m_Attacking || m_Blocking || m_AttackTimer > 0f || m_BlockTimer > 0f;

    protected override void Listen(SceneObject wieldable)
    {
        (m_MinAttackTime, m_MinBlockTime) = (Maths.Clamp(m_MinAttackTime, 0f, 10f), Maths.Clamp(m_MinBlockTime, 0f, 10f));
        // Without a melee weapon nothing is subscribed, and the flags and timers stay at rest.
        var weapon = wieldable.Get<IMeleeWeapon>();
        weapon?.onAttackingChange += OnAttackingChanged;
        weapon?.onBlockStateChange += OnBlockingChanged;
    }

    /// <summary>
    /// The timers run on below 0, which IsInUse treats like 0.
    /// </summary>
    protected override void CountDown(float dt) => (m_AttackTimer, m_BlockTimer) = (m_AttackTimer - dt, m_BlockTimer - dt);

    protected override void Clear() => (m_Attacking, m_Blocking, m_AttackTimer, m_BlockTimer) = (false, false, 0f, 0f);

    private void OnAttackingChanged(bool attacking)
    {
        (m_Attacking, m_AttackTimer) = (attacking, attacking ? m_MinAttackTime : m_AttackTimer);
        Follow();
    }

    private void OnBlockingChanged(bool blocking)
    {
        (m_Blocking, m_BlockTimer) = (blocking, blocking ? m_MinBlockTime : m_BlockTimer);
        Follow();
    }
}
