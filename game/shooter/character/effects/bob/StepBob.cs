namespace Vantrel.Shooter;

/// <summary>A bob that follows the character's count of steps, and so stays in time with the sound of its feet.</summary>
public abstract class StepBob(float maxLerpSpeed, bool bypassRotation = false) : AdditiveEffect(bypassRotation: bypassRotation)
{
    /// <summary>The share of the way to its target that a weight goes in each physics step.</summary>
    protected const float k_FadeLerp = 0.05f;

    protected const float k_NoWeight = 0.0001f;

    // From no bob to the full one.
    internal float m_MinLerpSpeed = 0.5f;
    internal float m_MaxLerpSpeed = maxLerpSpeed;

    protected MotionController Controller { get; private set; } = null!;

    protected bool IsStepping => Controller.strideLength != 0f && Controller.smoothedStepRate >= m_MinLerpSpeed;

    /// <summary>0 at the lower limit and 1 at the upper, and beyond them outside.</summary>
    protected float Between(float speed) => m_MaxLerpSpeed == m_MinLerpSpeed
        ? speed < m_MinLerpSpeed ? 0f : 1f
        : (speed - m_MinLerpSpeed) / (m_MaxLerpSpeed - m_MinLerpSpeed);

    protected override bool Connect()
    {
        Controller = GetInParents<MotionController>()!;
        return Controller != null;
    }
}
