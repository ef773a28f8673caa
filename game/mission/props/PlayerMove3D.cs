namespace Vantrel.Mission.Props;

/// <summary>Steers a figure with the movement keys: left and right turn it, up and down move it.</summary>
public sealed class PlayerMove3D : Component
{
    private const float k_TurnSpeed = 150f, k_Speed = 5f; // degrees and metres a second

    private static readonly int s_Walking = NameHash.Of("Walking");

    internal Animator anim = null!;

    protected override void OnFrame(float dt)
    {
        var forward = Input.Axis("Vertical");
        Transform.LocalRotation *= Quaternion.FromAngles(0f, Input.Axis("Horizontal") * dt * k_TurnSpeed, 0f);
        Transform.Position += Transform.Forward * forward * dt * k_Speed;
        anim.SetBool(s_Walking, forward != 0f);
    }
}
