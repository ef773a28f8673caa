/*
 * Turns one strike into m_SplitCount new projectiles. Pass gives the strike to the hit effect,
 * works out one speed in SpeedAfter and sends the projectiles off at it, each in a scattered
 * direction of its own and with the ricochet effect for its landing. Validate fits the speed
 * settings to the mode that reads them.
 */
namespace Vantrel.Shooter;

/// <summary>
/// How a ricochet's speed settings are read: as shares of the speed before, or as speeds. Those by angle take the least setting
/// head-on and the most when grazing; the others know only the least.
/// </summary>
public enum RicochetSpeedMode
{
    Multiplier,
    FixedSpeed,
    AngleBasedMultiplier,
    AngleBasedSpeed,
}

/// <summary>A round that glances off as one new projectile or several.</summary>
public class RicochetProjectileAmmoEffect() : RicochetAmmoEffect(mostSplits: 100)
{
    private const float k_LeastMultiplier = 0.0001f;
    private const float k_LeastSpeed = 0.1f;
    private const float k_SpeedAfterRay = 50f;

    internal PooledObject? m_ProjectilePrefab;
    internal RicochetSpeedMode m_SpeedMode;
    internal float m_MinSpeedSetting = 0.75f;
    internal float m_MaxSpeedSetting = 0.75f;
    internal float m_Gravity = 9.8f;

    protected virtual void InitialiseRicochetProjectile(IProjectile projectile) { }

    protected sealed override void InitialiseProjectile(IProjectile projectile) => InitialiseRicochetProjectile(projectile);

    protected override void Pass(in Strike strike)
    {
        strike.HandTo(m_HitEffect);
        if (m_ProjectilePrefab == null)
            return;

        var speed = SpeedAfter(strike);
        for (var i = 0; i < m_SplitCount; i++)
            SendOn(m_ProjectilePrefab, strike.Hit.Point, DrawWayOff(strike) * speed, m_Gravity, m_RicochetEffect, strike.Source);
    }

    protected override void Validate()
    {
        base.Validate();
        RefuseWithoutProjectile(ref m_ProjectilePrefab);
        // As a share of the speed before, a setting ends at 1, so that a ricochet gains no speed;
        // as a speed it has no upper limit.
        m_MinSpeedSetting = m_SpeedMode switch
        {
            RicochetSpeedMode.FixedSpeed => MathF.Max(m_MinSpeedSetting, k_LeastSpeed),
            RicochetSpeedMode.AngleBasedSpeed => m_MinSpeedSetting,
            _ => Maths.Clamp(m_MinSpeedSetting, k_LeastMultiplier, 1f),
        };
        m_MaxSpeedSetting = m_SpeedMode switch
        {
            RicochetSpeedMode.AngleBasedMultiplier => Maths.Clamp(m_MaxSpeedSetting, k_LeastMultiplier, 1f),
            RicochetSpeedMode.AngleBasedSpeed => MathF.Max(m_MaxSpeedSetting, k_LeastSpeed),
            _ => m_MaxSpeedSetting,
        };
    }

    private static float Multiplied(float speed, float multiplier)
    {
        // An infinite speed stays infinite under any multiplier here, so a hitscan round gets a
        // fixed speed instead.
        if (!float.IsPositiveInfinity(speed))
            return speed * multiplier;

        Log.Error("Cannot use a multiplier based ricochet speed with a hitscan shooter as the input speed is infinite");
        return k_SpeedAfterRay;
    }

    private float SpeedAfter(in Strike strike)
    {
        // The dot product is the cosine of the angle from the normal: 1 head-on gives the least
        // setting, 0 when grazing gives the most. At 60 degrees it is 0.5, so settings of 0.2 and
        // 0.8 give 0.5.
        var byAngle = Maths.LerpClamped(m_MaxSpeedSetting, m_MinSpeedSetting, -Vector3.Dot(strike.Direction, strike.Hit.Normal));
        return m_SpeedMode switch
        {
            RicochetSpeedMode.Multiplier => Multiplied(strike.Speed, m_MinSpeedSetting),
            RicochetSpeedMode.FixedSpeed => m_MinSpeedSetting,
            RicochetSpeedMode.AngleBasedMultiplier => Multiplied(strike.Speed, byAngle),
            RicochetSpeedMode.AngleBasedSpeed => byAngle,
            _ => 0f,
        };
    }
}
