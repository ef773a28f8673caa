namespace Vantrel.Shooter;

// Counting footsteps.
public sealed partial class MotionController
{
    private const float k_DumbStride = 3f;

    internal float m_StepSpeedCap = 20f; // beyond this speed the steps get no faster
    internal bool m_UseDumbStepping; // one fixed stride whenever the character is on the ground, whatever its state
    internal float m_StrideLength;

    public event Action? onStep;

    /// <summary>Steps a second.</summary>
    public float smoothedStepRate { get; private set; }

    public float stepCounter { get; private set; }
    public float strideLength
    {
        get => m_StrideLength;
        set => m_StrideLength = value < 0.001f ? 0f : Math.Clamp(value, 0.5f, 50f);
    }

    public void SetWholeStep() => stepCounter = MathF.Ceiling(stepCounter);

    protected override void OnFrame(float dt)
    {
        var stride = m_UseDumbStepping ? (characterController.isGrounded ? k_DumbStride : 0f) : m_StrideLength;
        var speed = MathF.Min(characterController.velocity.Length(), m_StepSpeedCap);
        smoothedStepRate = stride > 0f
            ? Maths.LerpClamped(smoothedStepRate, speed / stride, 5f * dt)
            : Maths.LerpClamped(smoothedStepRate, 0f, dt);

        var wholeSteps = (int)stepCounter;
        stepCounter += smoothedStepRate * dt;
        if (stride > 0f && (int)stepCounter > wholeSteps)
            onStep?.Invoke();
    }
}
