namespace Vantrel.Shooter;

/// <summary>A kick that follows curves. A new one starts from where the last has got to, and aiming does not scale it.</summary>
public abstract class RecoilEffect() : AdditiveEffect(bypassPosition: true, bypassRotation: true)
{
    private const float k_ShortestKick = 0.001f;

    private float m_Duration = 1f;
    private float m_Lerp = 1f; // 1 at rest

    protected void Restart(float duration) => (m_Duration, m_Lerp) = (MathF.Max(duration, k_ShortestKick), 0f);

    /// <summary>Sets the pose from the present values of its tracks.</summary>
    protected abstract void Sample(float progress);

    protected sealed override void Advance(float dt)
    {
        if (m_Lerp >= 1f)
            return;

        m_Lerp = MathF.Min(1f, m_Lerp + dt / m_Duration);
        Sample(m_Lerp);
    }

    /// <summary>One number of a kick: its start fades out while the curve drives it to its peak and back to 0.</summary>
    protected readonly record struct Track(float Start, float Peak, Curve Shape)
    {
        public float At(float progress)
        {
            var leftOfStart = Start * (1f - EasingFunctions.EaseInOutQuadratic(progress));
            return progress >= 1f ? 0f : float.Lerp(leftOfStart, Peak, Shape.Evaluate(progress));
        }
    }
}
