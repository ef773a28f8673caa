namespace Vantrel.Shooter;

/// <summary>Slows the game down while its owner is active, if the character has that power.</summary>
public sealed class SetTimeScaleBehaviour : MotionGraphBehaviour
{
    internal float m_TimeScale = 0.5f;
    internal float m_ChargeDrain = 0.2f;

    public override void OnEnter() => controller.Get<ISlowMoSystem>()?.SetTimeScale(m_TimeScale, m_ChargeDrain);

    public override void OnExit() => controller.Get<ISlowMoSystem>()?.ResetTimescale();
}
