/*
 * Follows the firearm's present shooter and moves its subscription whenever that changes, until
 * the owner calls Stop.
 */
namespace Vantrel.Shooter;

/// <summary>Tells of every shot of a firearm, whichever shooter its mode has given it.</summary>
[Transient]
internal sealed class ShotWatch
{
    private readonly IModularFirearm m_Firearm;
    private readonly Action m_OnShot;
    private IShooter? m_Shooter;

    public ShotWatch(IModularFirearm firearm, Action onShot)
    {
        (m_Firearm, m_OnShot) = (firearm, onShot);
        firearm.onShooterChange += Attach;
        // The event tells only of later changes, so the present shooter is taken here.
        Attach(firearm, firearm.shooter);
    }

    public void Stop()
    {
        m_Firearm.onShooterChange -= Attach;
        Attach(m_Firearm, null);
    }

    private void Attach(IModularFirearm firearm, IShooter? shooter)
    {
        // Leaving the old shooter first keeps a shot from being reported twice.
        m_Shooter?.onShoot -= OnShoot;
        m_Shooter = shooter;
        m_Shooter?.onShoot += OnShoot;
    }

    private void OnShoot(IModularFirearm firearm) => m_OnShot();
}
