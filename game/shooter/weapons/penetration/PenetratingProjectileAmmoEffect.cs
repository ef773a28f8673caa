namespace Vantrel.Shooter;

/// <summary>A round that goes on behind a thin thing as a new projectile, the slower the thicker that was.</summary>
public class PenetratingProjectileAmmoEffect : PenetratingAmmoEffect
{
    internal float m_PenetrationSpeed = 850f; // at which it gets through the whole depth
    internal PooledObject? m_ProjectilePrefab;
    internal float m_Gravity = 9.8f;

    protected virtual void InitialisePenetrationProjectile(IProjectile projectile) { }

    protected sealed override void InitialiseProjectile(IProjectile projectile) => InitialisePenetrationProjectile(projectile);

    protected override void Pass(in Strike strike)
    {
        var depth = m_MaxPenetration * Maths.Share(strike.Speed, m_PenetrationSpeed);
        var entry = strike with { Speed = Maths.Clamp(strike.Speed, 0f, m_PenetrationSpeed) };
        var direction = DrawWayThrough(entry);
        if (!FindExit(entry.Hit, direction, depth, out var exit))
        {
            FailToPenetrate(entry);
            return;
        }

        entry.HandTo(m_InitialHitEffect);
        var velocity = direction * (entry.Speed * exit.Distance / depth);
        SendOn(m_ProjectilePrefab, exit.Point, velocity, m_Gravity, m_SecondHitEffect, entry.Source);
        ShowExit(exit, entry.Direction, m_ExitEffectSize);
    }
}
