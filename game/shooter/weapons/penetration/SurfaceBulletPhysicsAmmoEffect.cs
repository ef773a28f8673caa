/*
 * Gives every strike to the hit effect, then looks up the struck material and compares the angle
 * from the normal with that material's limits. Penetrate looks for a far side within the depth
 * that the speed allows, while Ricochet leaves shallow hits partly to chance. Both end in FlyOn,
 * which fires a new projectile that may carry this same effect, so Pass can run again at its next
 * hit.
 */
namespace Vantrel.Shooter;

/// <summary>A flying bullet whose fate the struck material decides: it goes through, glances off or stops.</summary>
public class SurfaceBulletPhysicsAmmoEffect : PassingAmmoEffect
{
    private const float k_LeastFactor = 0.0001f;
    private const float k_ShortestRicochetRay = 0.01f; // or it would rattle in a corner

    internal BaseAmmoEffect? m_HitEffect; // at every hit
    internal SurfaceBulletPhysicsInfo? m_SurfacePhysics;
    internal float m_MaxRicochetScatter = 30f;
    internal float m_MaxPenetrationDeflect = 15f;
    internal float m_ExitEffectSize = 1f;
    internal bool m_Recursive = true; // it may go on after its next hit too
    internal PooledObject? m_ProjectilePrefab;
    internal float m_Gravity = 9.8f;

    public override bool isModuleValid => m_HitEffect != null && m_SurfacePhysics != null;

    // A bullet that may go through never glances off, even where the thing is too thick.
    protected override void Pass(in Strike strike)
    {
        strike.HandTo(m_HitEffect);
        // A hitscan round, whose speed is infinite, gets the hit effect only: no finite velocity
        // could be worked out for what flies on.
        if (m_SurfacePhysics == null || !float.IsFinite(strike.Speed))
            return;

        var angle = Vector3.Angle(-strike.Direction, strike.Hit.Normal);
        var material = strike.Hit.Transform.Get<BaseSurface>()?.GetSurface(strike.Hit) ?? default;
        if (m_SurfacePhysics.PenetrationOf(material) is { canPenetrate: true } soft && angle < soft.maxPenetrationAngle)
            Penetrate(strike, soft, m_SurfacePhysics.penetrationSpeed);
        else if (m_SurfacePhysics.RicochetOf(material) is { canRicochet: true } hard && angle > hard.minRicochetAngle)
            Ricochet(strike, hard, angle);
    }

    protected override void Validate()
    {
        RefuseWithoutProjectile(ref m_ProjectilePrefab);
        RefuseItself(ref m_HitEffect, k_EndlessRicochet);
    }

    private void Penetrate(in Strike strike, PenetrationInfo surface, float fullSpeed)
    {
        var direction = Scatter(strike.Direction, m_MaxPenetrationDeflect * surface.maxDeflection, -strike.Hit.Normal);
        // Half the full speed gets through half the depth: 425 of 850 makes 0.1 m into 0.05 m. A
        // faster bullet gets deeper than the setting, and a full speed of 0 switches the scaling
        // off.
        var depth = surface.penetrationDepth * (fullSpeed > 0f ? strike.Speed / fullSpeed : 1f);
        if (!FindExit(strike.Hit, direction, depth, out var exit))
            return;

        // The unused share of the depth scales both the speed and the exit effect: 0.03 m left of
        // 0.1 m keeps 30 percent.
        var left = exit.Distance / depth;
        FlyOn(exit.Point, direction * strike.Speed * left, strike.Source);
        ShowExit(exit, strike.Direction, left * m_ExitEffectSize);
    }

    private void Ricochet(in Strike strike, RicochetInfo surface, float angle)
    {
        if (strike.Speed <= surface.minRicochetSpeed || strike.Hit.Distance <= k_ShortestRicochetRay)
            return;

        // Serves as the chance and as the share of speed kept. With limits of 45 and 75 degrees, a
        // hit at 60 has strength 0.5, and multipliers of 0.1 and 0.9 then keep half the speed.
        var strength = Maths.Share(angle - surface.minRicochetAngle, surface.strongRicochetAngle - surface.minRicochetAngle);
        if (strength < 1f && Chance.Value() >= strength)
            return;

        var (normal, friction) = (strike.Hit.Normal, surface.surfaceFriction);
        var direction = Vector3.Reflect(strike.Direction, normal);
        if (friction > k_LeastFactor)
        {
            // Steeper hits bend further towards the normal: at 60 degrees and a friction of 0.5 it
            // is 0.4 * 0.5, a fifth of the way.
            direction = Vector3.Slerp(direction, normal, (1f - angle / 100f) * friction);
            direction = Scatter(direction, friction * m_MaxRicochetScatter, normal);
        }

        var kept = float.Lerp(surface.minSpeedMultiplier, surface.maxSpeedMultiplier, strength);
        FlyOn(strike.Hit.Point, direction * strike.Speed * kept, strike.Source);
    }

    /// <summary>
    /// The wait keeps the new flight's first step out of this call, so a recursive bullet does not
    /// run through a chain of hits inside one.
    /// </summary>
    private void FlyOn(Vector3 start, Vector3 velocity, IDamageSource? source) =>
        SendOn(m_ProjectilePrefab, start, velocity, m_Gravity, m_Recursive ? this : m_HitEffect, source, wait1: true);
}
