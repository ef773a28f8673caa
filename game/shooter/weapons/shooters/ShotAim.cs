namespace Vantrel.Shooter;

/// <summary>The rules by which all shooters aim.</summary>
public static class ShotAim
{
    /// <summary>The wielder's line of sight if the shot follows it now; none when the muzzle aims.</summary>
    public static Transform? CameraOf(IModularFirearm? firearm, UseCameraAim when)
    {
        var isAiming = firearm?.aimer is { isAiming: true };
        var usesCamera = when == UseCameraAim.HipAndAimDownSights
            || when == (isAiming ? UseCameraAim.AimDownSightsOnly : UseCameraAim.HipFireOnly);
        return usesCamera ? firearm?.wielder?.fpCamera?.aimTransform : null;
    }

    /// <summary>
    /// A random turn for a shot. The spread, from its least at an accuracy of 1 to its most at 0, is that many 360ths of
    /// a random rotation: a shot strays by half as many degrees at the worst.
    /// </summary>
    public static Quaternion Spread(float accuracy, float least, float most) =>
        Maths.LerpClamped(most, least, accuracy) is > 0f and var spread
            ? Quaternion.SlerpClamped(Quaternion.Identity, Chance.Rotation(), spread / 360f)
            : Quaternion.Identity;
}
