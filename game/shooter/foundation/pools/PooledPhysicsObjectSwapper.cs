namespace Vantrel.Shooter;

/// <summary>A swapper that sends the pooled objects flying.</summary>
public sealed class PooledPhysicsObjectSwapper : PooledObjectSwapper
{
    internal Vector3 m_SpawnVelocity = new(0f, 1f, 0f); // turned with the target
    internal Vector3 m_SpawnAngularVelocity = new(90f, 0f, 0f); // in the world

    protected override void OnSwapped(PooledObject copy, Transform target)
    {
        if (copy.Get<Body>() is { } body)
            (body.Velocity, body.AngularVelocity) = (target.Rotation * m_SpawnVelocity, m_SpawnAngularVelocity);
    }
}
