namespace Vantrel.Mission;

/// <summary>Shows developers where its object points, in a scene that has a <see cref="DebugLines"/>.</summary>
public sealed class DrawRay : Component
{
    private const float k_Length = 100f;

    protected override void OnFrame(float dt) =>
        DebugLines.Draw(Transform.Position, Transform.Position + Transform.Forward * k_Length, Color.White);
}
