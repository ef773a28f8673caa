namespace Vantrel.Shooter;

/// <summary>Something without a rigid body that gives way to a bullet, a blow or a blast.</summary>
public interface IImpactHandler
{
    /// <summary>Both in world space.</summary>
    void HandlePointImpact(Vector3 position, Vector3 force);
}
