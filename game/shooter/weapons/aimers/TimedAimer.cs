namespace Vantrel.Shooter;

/// <summary>An aimer whose way to the sights and back takes time. Turned round halfway, it goes on from where it is.</summary>
public abstract class TimedAimer : BaseAimerBehaviour
{
    internal float m_AimTime = 0.25f;
    internal string m_AimAnimBool = "";
    internal bool m_BlockTrigger = true; // on the way, and only if that is animated

    private protected float m_Lerp; // 0 at the hip, 1 at the sights

    private Routine? m_CurrentAimCoroutine;

    public override float aimUpDuration => m_AimTime;
    public override float aimDownDuration => m_AimTime;
    public bool blockTriggerOnTransition => m_BlockTrigger && m_AimAnimBool.Length > 0;

    public override void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        base.ReadProperties(reader, tsgo);
        StopTransition();
        m_Lerp = isAiming ? 1f : 0f;
    }

    protected virtual void OnRaising() { }
    protected virtual void OnRaised() { }
    protected virtual void OnLowering(bool instant) { }
    protected virtual void OnLowered() { }

    protected override void AimInternal()
    {
        StopTransition();
        if (Object.IsActiveInScene)
            m_CurrentAimCoroutine = StartRoutine(Transition(up: true));
        firearm?.animator?.SetBool(m_AimAnimBool, true);
    }

    protected override void StopAimInternal(bool instant)
    {
        firearm?.animator?.SetBool(m_AimAnimBool, false);
        StopTransition();
        if (instant)
        {
            OnLowering(instant: true);
            Arrive(up: false);
        }
        else if (Object.IsActiveInScene)
        {
            m_CurrentAimCoroutine = StartRoutine(Transition(up: false));
        }
    }

    protected override void OnEnabled()
    {
        m_Lerp = 0f;
        firearm?.SetRecoilMultiplier(1f, 1f);
        base.OnEnabled();
    }

    protected override void OnDisabled() => StopTransition();

    private void StopTransition()
    {
        m_CurrentAimCoroutine?.Stop();
        firearm?.RemoveTriggerBlocker(this);
    }

    // Whoever else poses the weapon reacts to the state, so the aim's pose is set after them and taken back before them.
    private IEnumerator<Wait> Transition(bool up)
    {
        if (blockTriggerOnTransition)
            firearm?.AddTriggerBlocker(this);
        if (up)
        {
            SetAimState(FirearmAimState.EnteringAim);
            OnRaising();
        }
        else
        {
            OnLowering(instant: false);
            SetAimState(FirearmAimState.ExitingAim);
        }

        for (var end = up ? 1f : 0f; m_Lerp != end && m_AimTime > 0f;)
        {
            yield return Wait.NextFrame;
            m_Lerp = Maths.MoveTowards(m_Lerp, end, Clock.FrameTime / m_AimTime);
        }
        Arrive(up);
        firearm?.RemoveTriggerBlocker(this);
    }

    private void Arrive(bool up)
    {
        m_Lerp = up ? 1f : 0f;
        if (up)
        {
            OnRaised();
            SetAimState(FirearmAimState.Aiming);
        }
        else
        {
            SetAimState(FirearmAimState.HipFire);
            OnLowered();
        }
    }
}
