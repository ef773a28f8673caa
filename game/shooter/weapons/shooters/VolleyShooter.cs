namespace Vantrel.Shooter;

/// <summary>
/// A shooter of several projectiles at once. They fly parallel to the view, not to the point that is looked at; a poor accuracy
/// moves them as a whole.
/// </summary>
/// <param name="logLine">Goes to the log with every shot.</param>
public abstract class VolleyShooter(string logLine) : ProjectileShooter, IUseCameraAim
{
    internal float m_MinAimOffset;
    internal float m_MaxAimOffset = 10f;
    internal UseCameraAim m_UseCameraAim = UseCameraAim.HipFireOnly;

    public UseCameraAim useCameraAim { get => m_UseCameraAim; set => m_UseCameraAim = value; }

    public sealed override void Shoot(float accuracy, IAmmoEffect? effect)
    {
        Log.Info(logLine);
        if (effect == null || !CanLaunch)
            return;

        var aim = ShotAim.CameraOf(firearm, m_UseCameraAim) ?? m_MuzzleTip;
        LaunchAll(FindStart(), ShotAim.Spread(accuracy, m_MinAimOffset, m_MaxAimOffset) * aim.Rotation, effect);
        base.Shoot(accuracy, effect);
    }

    protected abstract void LaunchAll(Vector3 start, Quaternion aim, IAmmoEffect effect);
}
