namespace Vantrel.Survival;

/// <summary>The posture of a player as soldiers' eyes know it.</summary>
public sealed class FPSController : Component
{
    /// <summary>While set, the detection meters fill at half the speed.</summary>
    public static bool crouch;
}
