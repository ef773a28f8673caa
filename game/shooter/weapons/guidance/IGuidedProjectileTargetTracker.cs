namespace Vantrel.Shooter;

/// <summary>Tells a missile where its target is. It is asked once in each physics step.</summary>
public interface IGuidedProjectileTargetTracker
{
    /// <summary>False, and zero, while there is none.</summary>
    bool GetTargetPosition(out Vector3 targetPosition);
}
