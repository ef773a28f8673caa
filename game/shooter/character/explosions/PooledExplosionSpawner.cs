namespace Vantrel.Shooter;

/// <summary>Sets an explosion off whenever a wired event or an animation asks for one.</summary>
public class PooledExplosionSpawner : Component
{
    internal PooledExplosion? m_Explosion; // a template
    internal Vector3 m_Offset = Vector3.Zero;
    internal float m_Damage = 25f;
    internal float m_MaxForce = 15f;

    public void SpawnExplosion() =>
        m_Explosion?.TakeFromPool(Transform.Position + Transform.Rotation * m_Offset, Transform.Rotation)
            ?.Explode(m_Damage, m_MaxForce);
}
