namespace Vantrel.Survival;

/// <summary>Turns its object about its own vertical axis.</summary>
public sealed class HeliRotor : Component
{
    /// <summary>Degrees a second.</summary>
    public float speed = 360f;

    protected override void OnFrame(float dt) => Transform.LocalRotation *= Quaternion.AroundAxis(Vector3.Up, speed * dt);
}
