namespace Vantrel.Levels;

/// <summary>The glowing fluid in a tool's glass, which shows how much the tool has left.</summary>
internal sealed class FluidLevel : Component
{
    private const float k_Rate = 3f; // glasses a second
    private const float k_Dregs = 0.02f;

    internal Func<float> m_Share = () => 1f;

    protected override void OnLate(float dt) =>
        Transform.LocalScale = new(1f, 1f, Maths.MoveTowards(Transform.LocalScale.Z, MathF.Max(k_Dregs, m_Share()), k_Rate * dt));
}
