/*
 * Borrows the stride length of a controller that is also a step tracker: entry remembers the old
 * length, updates write the new one and exit puts the old one back. Other controllers are left
 * alone.
 */
namespace Vantrel.Shooter;

/// <summary>Counts footsteps of a given length while its owner is active.</summary>
public sealed class TrackStepsBehaviour : MotionGraphBehaviour
{
    internal float m_StrideLength = 3f;

    private float m_OldStrideLength;

    private ICharacterStepTracker? StepTracker => controller as ICharacterStepTracker;

    public override void Validate() => m_StrideLength = Math.Clamp(m_StrideLength, 0.5f, 100f);

    public override void OnEnter() => m_OldStrideLength = StepTracker?.strideLength ?? 0f;

    public override void Update() => StepTracker?.strideLength = m_StrideLength;

    public override void OnExit() => StepTracker?.strideLength = m_OldStrideLength;
}
