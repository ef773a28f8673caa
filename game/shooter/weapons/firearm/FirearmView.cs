namespace Vantrel.Shooter;

/// <summary>How the player sees the weapon or tool in his hands.</summary>
internal static class FirearmView
{
    /// <summary>
    /// The weapon is drawn through another lens than the world. This is where a tracer, a casing or a rope has to begin to be
    /// seen coming out of a point of it.
    /// </summary>
    public static Vector3 AsSeen(this IWieldable? held, Vector3 point) =>
        held?.wielder?.fpCamera is FirstPersonCamera { camera: { IsRunning: true } camera }
            ? camera.HandToWorld(point)
            : point;

    /// <summary>Swaps the weapon for the HUD's picture of a scope, or back.</summary>
    public static void LookThroughScope(this IModularFirearm firearm, string key, bool scoped)
    {
        if (scoped)
        {
            firearm.HideGeometry();
            HudScope.Show(key);
        }
        else
        {
            firearm.ShowGeometry();
            HudScope.Hide();
        }
    }
}
