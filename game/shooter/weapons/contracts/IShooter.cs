namespace Vantrel.Shooter;

/// <summary>Sends a shot on its way.</summary>
public interface IShooter : IFirearmModule
{
    event Action<IModularFirearm>? onShoot;

    /// <summary>At an accuracy of 1 the shot goes exactly where it is aimed.</summary>
    void Shoot(float accuracy, IAmmoEffect? effect);
}
