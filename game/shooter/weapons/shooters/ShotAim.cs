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
    public static Quaternion Spread(float accuracy, float least, float most) => Scatter(Maths.LerpClamped(most, least, accuracy));

    /// <summary>So many 360ths of a random rotation.</summary>
    public static Quaternion Scatter(float degrees) =>
        degrees > 0f ? Quaternion.SlerpClamped(Quaternion.Identity, Chance.Rotation(), degrees / 360f) : Quaternion.Identity;

    /// <summary>A random direction in a cone of so many degrees from side to side.</summary>
    public static Vector3 InCone(Vector3 centre, float cone) => Vector3.Slerp(centre, Chance.OnSphere(), cone / 360f);

    /// <summary>The middle and four points round it.</summary>
    public static Vector2[] CrossPattern() => [new(0f, 0f), new(0.5f, 0f), new(-0.5f, 0f), new(0f, 0.5f), new(0f, -0.5f)];

    /// <summary>The direction, seen from the shot's own axes, to a point of a pattern that stands at the distance.</summary>
    public static Vector3 ToPatternPoint(Vector2 point, float distance) =>
        point == Vector2.Zero ? Vector3.Forward : point.WithZ(distance).Normalized;

    /// <summary>At point-blank range, or along a wall, the barrel reaches past the surface that the player looks at.</summary>
    public static bool IsAheadOfMuzzle(Hit seen, Vector3 lookDirection, Transform muzzle)
    {
        var way = seen.Point - muzzle.Position;
        return Vector3.Dot(way, lookDirection) > 0f && Vector3.Dot(way, seen.Normal) < 0f;
    }
}
