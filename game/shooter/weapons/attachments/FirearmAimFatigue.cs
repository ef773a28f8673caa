namespace Vantrel.Shooter;

/// <summary>
/// Tires the wielder of the firearm that it sits on while he aims. It stands after the firearm among the components, which
/// must know its wielder first.
/// </summary>
public class FirearmAimFatigue : Component
{
    internal float m_StaminaLoss = 10f; // a second, at most
    internal float m_StaminaTarget = 25f; // below which it takes nothing
    internal float m_StaminaFalloff = 25f; // so much above that, it takes all

    private IModularFirearm? m_ModularFirearm;
    private IStaminaSystem? m_StaminaSystem;
    private IAimer? m_Aimer;
    private bool m_Aiming;

    public float GetStaminaDrain(IStaminaSystem system, float modifiedStamina) =>
        m_StaminaLoss * Clock.FrameTime * Maths.Share(modifiedStamina - m_StaminaTarget, MathF.Max(m_StaminaFalloff, 1f));

    protected override void Validate()
    {
        m_StaminaLoss = Maths.Clamp(m_StaminaLoss, 0f, 999f);
        m_StaminaTarget = Maths.Clamp(m_StaminaTarget, 0f, 100f);
        m_StaminaFalloff = Maths.Clamp(m_StaminaFalloff, 0f, 100f);
    }

    protected override void OnCreated() => m_ModularFirearm = Get<IModularFirearm>();

    protected override void OnEnabled()
    {
        m_StaminaSystem = m_ModularFirearm?.wielder?.Get<IStaminaSystem>();
        if (m_StaminaSystem == null)
            return;

        m_ModularFirearm!.onAimerChange += OnAimerChange;
        OnAimerChange(m_ModularFirearm, m_ModularFirearm.aimer);
    }

    // Nobody hears of an aim that a load brings back.
    protected override void OnFirstFrame() => SetAiming(m_Aimer is { isAiming: true });

    protected override void OnDisabled()
    {
        m_ModularFirearm?.onAimerChange -= OnAimerChange;
        OnAimerChange(m_ModularFirearm, null);
        SetAiming(false);
        m_StaminaSystem = null;
    }

    private void OnAimerChange(IModularFirearm? firearm, IAimer? aimer)
    {
        m_Aimer?.onAimStateChanged -= OnAimStateChanged;
        m_Aimer = aimer;
        m_Aimer?.onAimStateChanged += OnAimStateChanged;
    }

    private void OnAimStateChanged(IModularFirearm firearm, FirearmAimState state) =>
        SetAiming(state is FirearmAimState.EnteringAim or FirearmAimState.Aiming);

    private void SetAiming(bool aiming)
    {
        if (aiming == m_Aiming)
            return;

        m_Aiming = aiming;
        if (aiming)
            m_StaminaSystem?.AddStaminaDrain(GetStaminaDrain);
        else
            m_StaminaSystem?.RemoveStaminaDrain(GetStaminaDrain);
    }
}
