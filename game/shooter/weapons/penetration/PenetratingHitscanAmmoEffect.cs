namespace Vantrel.Shooter;

/// <summary>A round that goes on behind a thin thing as a second ray.</summary>
public class PenetratingHitscanAmmoEffect : PenetratingAmmoEffect
{
    internal float m_MaxDistance = 1000f; // from the muzzle
    internal PooledObject? m_TracerPrototype;
    internal float m_TracerSize = 0.05f;
    internal float m_TracerDuration = 0.05f;

    protected override void Pass(in Strike strike)
    {
        if (m_MaxDistance - strike.Distance <= m_MaxPenetration || !Penetrate(strike))
            FailToPenetrate(strike);
    }

    // Seen from where the round would land, the nearest surface on its way is the far side of what it struck.
    private bool Penetrate(in Strike strike)
    {
        var (direction, remaining) = (DrawWayThrough(strike), m_MaxDistance - strike.Distance);
        var lands = Cast(strike.Hit.Point + direction * k_1mm, direction, remaining, out var next);
        var (end, distance) = lands ? (next.Point, next.Distance) : (strike.Hit.Point + direction * remaining, remaining);
        if (!Cast(end - direction * k_1mm, -direction, distance, out var exit) || exit.Distance <= distance - m_MaxPenetration)
            return false;

        strike.HandTo(m_InitialHitEffect);
        if (lands)
            strike.Onwards(next, direction).HandTo(m_SecondHitEffect);
        ShowTracer(m_TracerPrototype, exit.Point, end, m_TracerSize, m_TracerDuration);
        ShowExit(exit, strike.Direction, m_ExitEffectSize);
        return true;
    }
}
