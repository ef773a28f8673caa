/*
 * Hands the strike to the hit effect, then casts one scattered ray per split from the hit point,
 * passes a landing on to the ricochet effect and draws a tracer even where nothing was struck.
 */
namespace Vantrel.Shooter;

/// <summary>A round that glances off as one ray or several.</summary>
public class RicochetHitscanAmmoEffect() : RicochetAmmoEffect(mostSplits: 10000)
{
    internal float m_MaxDistance = 1000f; // from the muzzle
    internal PooledObject? m_TracerPrototype;
    internal float m_TracerSize = 0.05f;
    internal float m_TracerDuration = 0.05f;

    protected override void Pass(in Strike strike)
    {
        strike.HandTo(m_HitEffect);
        // Each split gets all of this, not a share: struck 400 m into 1000, each may go 600 m.
        var remaining = m_MaxDistance - strike.Distance;
        for (var i = 0; i < m_SplitCount && remaining > k_1mm; i++)
        {
            var ray = new Ray(strike.Hit.Point, DrawWayOff(strike));
            var lands = Cast(ray.Origin, ray.Direction, remaining, out var next);
            if (lands)
                strike.Onwards(next, ray.Direction).HandTo(m_RicochetEffect);
            ShowTracer(m_TracerPrototype, ray.Origin, lands ? next.Point : ray.At(remaining), m_TracerSize, m_TracerDuration);
        }
    }
}
