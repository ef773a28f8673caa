namespace Vantrel.Shooter;

/// <summary>A falling projectile that the air slows down.</summary>
public class BallisticProjectileWithSimpleDrag : BallisticProjectile
{
    private const float k_LeastDrag = 0.0001f;
    private const float k_LossPerSecond = 2.5f; // of its speed, at a drag of 1

    internal float m_DragEffect = 0.25f;
    internal bool m_DragIgnoresGravity = true; // its fall is not slowed

    protected override Vector3 ApplyForces(Vector3 velocity)
    {
        var kept = m_DragEffect > k_LeastDrag ? 1f - m_DragEffect * Maths.Clamp01(Clock.StepTime * k_LossPerSecond) : 1f;
        return base.ApplyForces(velocity * new Vector3(kept, velocity.Y < 0f && m_DragIgnoresGravity ? 1f : kept, kept));
    }
}
