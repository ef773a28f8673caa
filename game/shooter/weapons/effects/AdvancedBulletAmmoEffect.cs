/*
 * Scales a bullet's damage and push by one strength, worked out from distance or speed. Hit drops
 * rounds past the upper range, asks Strength for the factor, then shows the mark and passes the
 * results to the inherited Damage and Push. These do nothing at zero, so a spent round can still
 * leave a mark.
 */
namespace Vantrel.Shooter;

/// <summary>
/// A bullet whose damage varies, and weakens with distance or lost speed. It does not reach the mission's soldiers.
/// </summary>
public class AdvancedBulletAmmoEffect : BaseAmmoEffect
{
    internal bool m_RandomiseDamage = true;
    internal float m_MinDamage = 15f;
    internal float m_MaxDamage = 25f;
    internal FalloffMode m_FalloffMode = FalloffMode.Range;
    internal float m_FalloffSettingLower = 100f; // metres, or metres a second
    internal float m_FalloffSettingUpper = 200f;
    internal float m_BulletSize = 1f;
    internal float m_ImpactForce = 15f;

    public enum FalloffMode
    {
        None,
        Range,
        Speed,
    }

    public override void Hit(Hit hit, Vector3 rayDirection, float totalDistance, float speed, IDamageSource? damageSource)
    {
        if (m_FalloffMode == FalloffMode.Range && totalDistance > m_FalloffSettingUpper)
            return;

        var strength = Strength(totalDistance, speed);
        SurfaceManager.ShowBulletHit(hit, rayDirection, m_BulletSize, hit.Body != null);
        Damage(hit, strength * (m_RandomiseDamage ? Chance.Range(m_MinDamage, m_MaxDamage) : m_MaxDamage), damageSource);
        Push(hit, rayDirection, strength * m_ImpactForce);
    }

    private float Strength(float distance, float speed)
    {
        switch (m_FalloffMode)
        {
            case FalloffMode.Range:
                // Squaring keeps the loss small at first: with limits of 100 and 200, a hit at 150
                // m has a share of 0.5 and keeps 0.75 of its strength.
                return 1f - Between(distance) * Between(distance);
            // An infinite speed has no place between the limits, so the round keeps full strength.
            case FalloffMode.Speed when float.IsPositiveInfinity(speed):
                Log.Error("Can't use speed based damage falloff with hitscan shooters as the speed is always infinite");
                return 1f;
            case FalloffMode.Speed:
                return Between(speed);
            default:
                return 1f;
        }
    }

    private float Between(float value) =>
        Maths.Share(value - m_FalloffSettingLower, m_FalloffSettingUpper - m_FalloffSettingLower);
}
