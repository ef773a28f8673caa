namespace Vantrel.Shooter;

/// <summary>What happens where a shot hits.</summary>
public interface IAmmoEffect
{
    void Hit(Hit hit, Vector3 rayDirection, float totalDistance, float speed, IDamageSource? damageSource);
}
