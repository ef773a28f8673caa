using Vantrel.Mission;
using Vantrel.Shooter;

namespace Vantrel.Survival;

/// <summary>A grenade on its way. No blast reaches soldiers, so it hits those around it by itself.</summary>
public sealed class LiveGrenade : ExplodingThrownProjectile
{
    private const float k_Fuse = 2.5f; // seconds
    private const float k_Reach = 4f;
    private const float k_SoldierDamage = 100f;
    private const int k_Blasts = 4; // seen at one time
    private const float k_LookAhead = 0.1f; // metres more than it flies in a step, as people walk towards it

    protected override void OnEnabled()
    {
        // The player brings the template along from level to level, so no scene has a pool for it.
        PoolManager.CreatePool(m_Explosion?.Get<PooledObject>(), k_Blasts);
        After(k_Fuse, GoOff);
    }

    // Loose things pass through characters. This one drops at the feet of whoever it hits.
    protected override void OnStep(float dt)
    {
        var velocity = m_Rigidbody!.Velocity;
        if (Physics.CastSphere(m_Rigidbody.Position, Require<SphereCollider>().Radius, velocity, out _,
            velocity.Length() * dt + k_LookAhead, PhysicsFilter.LayerFilter.CharacterControllers, TriggerMode.Never))
            m_Rigidbody.Velocity = Vector3.Up * MathF.Min(velocity.Y, 0f);
    }

    private void GoOff()
    {
        foreach (var soldier in CoverList.sceneActiveNPC)
        {
            if (Vector3.Distance(soldier.Transform.Position, Transform.Position) <= k_Reach)
                soldier.GetHit(k_SoldierDamage, Transform);
        }
        Explode();
    }
}
