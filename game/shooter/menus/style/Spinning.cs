namespace Vantrel.Shooter;

/// <summary>How the menus' busy signs turn.</summary>
internal static class Spinning
{
    /// <summary>In the plane of the screen; positive is against the clock.</summary>
    public static void Spin(this Transform sign, float degrees) =>
        sign.LocalAngles = new Vector3(0f, 0f, sign.LocalAngles.Z + degrees);
}
