namespace Vantrel.Shooter;

/// <summary>Limits how far the character can look up and down, in degrees.</summary>
public sealed class ConstrainCameraPitchBehaviour : MotionGraphBehaviour
{
    internal float m_MinimumPitch = -89f;
    internal float m_MaximumPitch = 89f;

    public override void OnEnter() => controller.aimController?.SetPitchConstraints(m_MinimumPitch, m_MaximumPitch);

    public override void OnExit() => controller.aimController?.ResetPitchConstraints();
}
