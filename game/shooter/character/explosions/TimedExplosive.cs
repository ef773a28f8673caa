namespace Vantrel.Shooter;

/// <summary>A charge that explodes some seconds after it is enabled, in the name of the damage source beside it.</summary>
public class TimedExplosive : Component
{
    internal PooledObject? m_Explosion; // a template
    internal Transform m_ExplosionPoint = null!; // the charge itself when not set
    internal float m_Delay = 3f;
    internal float m_Damage = 25f;
    internal float m_MaxForce = 15f;

    private float m_Timer;

    protected override void Validate()
    {
        m_ExplosionPoint ??= Transform;
        m_Delay = MathF.Max(0.1f, m_Delay);
        m_Damage = MathF.Max(0f, m_Damage);
        m_MaxForce = MathF.Max(0f, m_MaxForce);
    }

    protected override void OnEnabled() => m_Timer = m_Delay;

    protected override void OnStep(float dt)
    {
        // A spent charge lasts until the end of the frame, which may have more steps.
        if (m_Timer <= 0f || (m_Timer -= dt) > 0f)
            return;

        PoolManager.GetPooledObject<PooledExplosion>(m_Explosion, m_ExplosionPoint.Position, Quaternion.Identity)
            ?.Explode(m_Damage, m_MaxForce, Get<IDamageSource>());
        Object.PoolOrDestroy();
    }
}
