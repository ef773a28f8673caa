namespace Vantrel.Shooter;

/// <summary>The part of a missile that a weapon's <see cref="ITargetingSystem"/> hands a target to.</summary>
public interface ITargetTracker
{
    /// <summary>The missile's flight is over, and its next may be another weapon's.</summary>
    event Action<ITargetTracker>? onDestroyed;

    bool hasTarget { get; }

    void SetTargetPosition(Vector3 target);
    void SetTargetCollider(Collider target);
    void SetTargetTransform(Transform target);

    /// <summary>An offset that is not the world's turns with the target.</summary>
    void SetTargetTransform(Transform target, Vector3 offset, bool worldOffset);

    void ClearTarget();
}
