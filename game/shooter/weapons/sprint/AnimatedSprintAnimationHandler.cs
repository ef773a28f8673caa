namespace Vantrel.Shooter;

/// <summary>Leaves the sprint pose to the wieldable's animator, and tells it how fast the wielder runs.</summary>
public class AnimatedSprintAnimationHandler : BaseSprintAnimationHandler
{
    // In metres a second.
    internal float m_UnscaledSprintMoveSpeed = 10f; // at which the animation plays as it was made
    internal float m_MaxSpeed = 15f;
    internal float m_BlendZeroSpeed = 5f;
    internal float m_BlendFullSpeed = 10f;

    internal string m_SprintBoolParameter = "Sprint";
    internal string m_SpeedFloatParameter = "SprintSpeed";
    internal string m_BlendFloatParameter = "SprintBlend";

    private Animator? m_Animator;

    protected virtual float GetSpeedParameterValue() => MathF.Min(sprintSpeed, m_MaxSpeed) / m_UnscaledSprintMoveSpeed;

    protected override void OnSprintStateChanged(SprintState state) =>
        m_Animator?.SetBool(m_SprintBoolParameter, state is SprintState.EnteringSprint or SprintState.Sprinting);

    protected override void Validate()
    {
        base.Validate();
        m_UnscaledSprintMoveSpeed = Maths.Clamp(m_UnscaledSprintMoveSpeed, 1f, 50f);
        m_MaxSpeed = Maths.Clamp(m_MaxSpeed, 1f, 50f);
        m_BlendFullSpeed = Maths.Clamp(m_BlendFullSpeed, 1f, m_MaxSpeed);
        m_BlendZeroSpeed = Maths.Clamp(m_BlendZeroSpeed, 1f, m_BlendFullSpeed);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        m_Animator = GetInChildren<Animator>();
    }

    // A loaded animator may be in a sprint that has not begun anew.
    protected override void OnFirstFrame() => OnSprintStateChanged(sprintState);

    protected override void OnFrame(float dt)
    {
        base.OnFrame(dt);
        if (sprintState == SprintState.NotSprinting)
            return;

        m_Animator?.SetFloat(m_SpeedFloatParameter, GetSpeedParameterValue());
        m_Animator?.SetFloat(m_BlendFloatParameter,
            Maths.Share(sprintSpeed - m_BlendZeroSpeed, m_BlendFullSpeed - m_BlendZeroSpeed));
    }
}
