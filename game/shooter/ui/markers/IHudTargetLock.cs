namespace Vantrel.Shooter;

/// <summary>The marker on one locked target.</summary>
public interface IHudTargetLock
{
    void SetLockTarget(Collider target);
    void SetPartialLockTarget(Collider target, float strength);

    /// <summary>From 0 to 1.</summary>
    void SetLockStrength(float strength);
}
