namespace Vantrel.Shooter;

/// <summary>A pooled shot that moves itself once it has been fired.</summary>
public interface IProjectile
{
    event Action? onTeleported;
    event Action? onHit;

    SceneObject gameObject { get; }

    /// <summary>
    /// Starts a flight, also while the object is still inactive. The gravity pulls down; the flight passes through all below
    /// <paramref name="ignoreRoot"/>; with <paramref name="wait1"/> its first step is never taken inside this call.
    /// </summary>
    void Fire(Vector3 position, Vector3 velocity, float gravity, IAmmoEffect? effect, Transform? ignoreRoot, PhysicsFilter layers,
        IDamageSource? damageSource = null, bool wait1 = false);

    void Teleport(Vector3 position, Quaternion rotation, bool relativeRotation = true);
}
