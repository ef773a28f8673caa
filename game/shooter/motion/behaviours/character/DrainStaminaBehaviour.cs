namespace Vantrel.Shooter;

/// <summary>Tires the character while its owner is active.</summary>
public sealed class DrainStaminaBehaviour : MotionGraphBehaviour
{
    internal float m_DrainRate = 15f; // a second
    internal bool m_ScaleByInput = true;
    internal bool m_LimitDrain;
    internal float m_DrainTarget; // a limited drain stops at this stamina ...
    internal float m_DrainFalloff; // ... and fades over this much above it

    [Transient] private StaminaDrainDelegate? m_Drain;

    public override void OnEnter() => controller.Get<IStaminaSystem>()?.AddStaminaDrain(m_Drain ??= Drain);

    public override void OnExit() => controller.Get<IStaminaSystem>()?.RemoveStaminaDrain(m_Drain);

    private float Drain(IStaminaSystem system, float modifiedStamina)
    {
        var rate = m_ScaleByInput ? m_DrainRate * controller.inputMoveScale : m_DrainRate;
        if (m_LimitDrain)
            rate *= Maths.Clamp01((modifiedStamina - m_DrainTarget) / MathF.Max(m_DrainFalloff, 1f));
        return rate * Clock.FrameTime;
    }
}
