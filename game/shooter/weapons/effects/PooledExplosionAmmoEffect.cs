using Vantrel.Mission;

namespace Vantrel.Shooter;

/// <summary>A round that explodes. A soldier whom it strikes takes the damage of the hit and that of the blast.</summary>
public class PooledExplosionAmmoEffect : BaseAmmoEffect
{
    internal PooledExplosion? m_Explosion; // a template
    internal float m_Damage = 25f;
    internal float m_MaxForce = 15f;
    internal float m_NormalOffset; // metres off the surface

    public override bool isModuleValid => m_Explosion != null;

    public override void Hit(Hit hit, Vector3 rayDirection, float totalDistance, float speed, IDamageSource? damageSource)
    {
        Log.Info($"DID EXPLODE : {hit.Transform.Object.Name}");
        if (hit.Transform.Get<PlayerHitTarget>() is { } target)
        {
            target.npc.OrNone()?.RicochetSFX();
            target.npc.OrNone()?.HitParticlesFXManager(hit);
            var soldier = hit.Transform.Parent?.GetInParents<NPC>();
            soldier?.ListenToPlayerShot();
            soldier?.GetHit(m_Damage, Transform);
        }

        m_Explosion?.TakeFromPool(hit.Point + hit.Normal * m_NormalOffset, Quaternion.Looking(hit.Normal))
            ?.Explode(m_Damage, m_MaxForce, damageSource);
    }
}
