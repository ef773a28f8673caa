using Vantrel.App;

namespace Vantrel.Survival;

/// <summary>Turns its object with the wind, which the scene gives as the way that its water ripples.</summary>
public sealed class WindZoneRot : Component
{
    /// <summary>The names of the two numbers among the <see cref="GlobalVariables"/>.</summary>
    public const string RippleX = "_WaterLocalUvNX", RippleZ = "_WaterLocalUvNZ";

    private const float k_Veer = -40f;

    protected override void OnLate(float dt)
    {
        var ripple = new Vector3(GlobalVariables.Get<float>(RippleX), 0f, GlobalVariables.Get<float>(RippleZ));
        Transform.Rotation = Quaternion.Looking(ripple) * Quaternion.AroundAxis(Vector3.Up, k_Veer);
    }
}
