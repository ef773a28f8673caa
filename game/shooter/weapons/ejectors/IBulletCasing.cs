namespace Vantrel.Shooter;

/// <summary>A spent casing from a pool.</summary>
public interface IBulletCasing
{
    /// <summary>The spin is in degrees a second. The player's own casings fly past his eyes.</summary>
    void Eject(Vector3 velocity, Vector3 angularVelocity, bool isPlayer);
}
