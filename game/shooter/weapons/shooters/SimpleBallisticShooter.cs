namespace Vantrel.Shooter;

/// <summary>One projectile for each shot, straight out of the muzzle.</summary>
public class SimpleBallisticShooter : ProjectileShooter
{
    internal float m_MuzzleSpeed = 100f;

    public override void Shoot(float accuracy, IAmmoEffect? effect)
    {
        Log.Info("Shoot 1");
        if (CanLaunch)
            Launch(FindStart(), m_MuzzleTip.Forward * m_MuzzleSpeed, effect, activeFirst: true);
        base.Shoot(accuracy, effect);
    }
}
