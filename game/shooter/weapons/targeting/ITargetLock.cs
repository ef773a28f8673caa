namespace Vantrel.Shooter;

/// <summary>What a weapon that locks on tells the HUD.</summary>
public interface ITargetLock
{
    /// <summary>A target is taken; true if its lock has yet to build.</summary>
    event Action<Collider, bool>? onTargetLock;

    event Action<Collider>? onTargetLockBroken;

    /// <summary>From 0 to 1. There is no target when it has just left the range.</summary>
    event Action<Collider?, float>? onTargetLockStrengthChanged;
}
