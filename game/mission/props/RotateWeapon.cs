namespace Vantrel.Mission.Props;

/// <summary>Turns a thing on display about its own vertical axis.</summary>
public sealed class RotateWeapon : Component
{
    internal int _rotationSpeed = 15; // degrees a second

    protected override void OnFrame(float dt) => Transform.LocalRotation *= Quaternion.FromAngles(0f, _rotationSpeed * dt, 0f);
}
