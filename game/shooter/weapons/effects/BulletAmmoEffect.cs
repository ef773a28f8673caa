/*
 * Applies a fixed damage and push wherever the round lands, whatever its distance and speed.
 */
using Vantrel.Mission;

namespace Vantrel.Shooter;

/// <summary>A plain bullet: a hole, damage and a push. The mission's soldiers feel it.</summary>
public class BulletAmmoEffect : BaseAmmoEffect
{
    internal float m_Damage = 25f;
    internal float m_BulletSize = 1f;
    internal float m_ImpactForce = 15f;

    public override void Hit(Hit hit, Vector3 rayDirection, float totalDistance, float speed, IDamageSource? damageSource)
    {
        SurfaceManager.ShowBulletHit(hit, rayDirection, m_BulletSize, hit.Body != null);
        // Soldiers are reached through the hit target on the struck transform and told directly,
        // before the collider's damage handlers. At zero damage they do not react, though the mark
        // and the push remain.
        if (m_Damage > 0f && hit.Transform.Get<PlayerHitTarget>()?.npc.OrNone() is { } soldier)
        {
            soldier.RicochetSFX();
            soldier.HitParticlesFXManager(hit);
            soldier.ListenToPlayerShot();
            soldier.GetHit(m_Damage, Transform);
        }
        Damage(hit, m_Damage, damageSource);
        Push(hit, rayDirection, m_ImpactForce);
    }
}
