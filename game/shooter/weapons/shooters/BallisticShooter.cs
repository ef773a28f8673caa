/*
 * Fires one projectile with a random spread that narrows as accuracy rises. Shoot has Aim work out
 * a start and a direction, scales the direction by the muzzle speed and passes both to Launch.
 */
namespace Vantrel.Shooter;

/// <summary>One projectile for each shot, from the muzzle to the point that the wielder looks at.</summary>
public class BallisticShooter : ProjectileShooter, IUseCameraAim
{
    internal float m_MuzzleSpeed = 100f;
    internal float m_MinimumSpread;
    internal float m_MaximumSpread = 5f;
    internal UseCameraAim m_UseCameraAim = UseCameraAim.HipFireOnly;

    public UseCameraAim useCameraAim { get => m_UseCameraAim; set => m_UseCameraAim = value; }

    public override void Shoot(float accuracy, IAmmoEffect? effect)
    {
        if (CanLaunch)
        {
            // At an accuracy of 0.5 and the default limits of 0 and 5, the spread is 2.5, so the
            // shot strays by at most 1.25 degrees.
            var (start, direction) = Aim(ShotAim.Spread(accuracy, m_MinimumSpread, m_MaximumSpread));
            Launch(start, direction * m_MuzzleSpeed, effect);
        }

        base.Shoot(accuracy, effect);
    }

    private Ray Aim(Quaternion spread)
    {
        if (ShotAim.CameraOf(firearm, m_UseCameraAim) is not { } camera)
            return new(FindStart(), spread * m_MuzzleTip.Forward);

        var look = new Ray(camera.Position, spread * camera.Forward);
        var sees = Look(look, out var seen);
        // The muzzle is already past the surface in view, so the shot starts at the camera
        // instead.
        if (sees && !ShotAim.IsAheadOfMuzzle(seen, look.Direction, m_MuzzleTip))
            return look;

        // With nothing in view, a point at k_MaxDistance along the look gives the muzzle something
        // to aim at.
        var target = sees ? seen.Point : look.At(k_MaxDistance);
        return new(m_MuzzleTip.Position, (target - m_MuzzleTip.Position).Normalized);
    }
}
