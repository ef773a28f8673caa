namespace Vantrel.Shooter;

/// <summary>A thrown thing that only flies, and then lies about until its pool needs it again.</summary>
public class RigidbodyThrownProjectile : ThrownWeaponProjectile
{
    internal Vector3 m_AngularVelocity;

    public override void Throw(Vector3 velocity, IDamageSource? source)
    {
        base.Throw(velocity, source);
        m_Rigidbody?.AngularVelocity = m_AngularVelocity;
    }
}
