/*
 * Holds a character's stamina, refills it each physics step, subtracts what the registered drains
 * ask for, and switches exhaustion on and off. Changes during play go through SetStamina, which
 * clamps the value, checks the two thresholds and then tells the listeners. OnFirstFrame looks up
 * the motion graph's switches, and ShowExhaustion passes the state on to them. The breathing and
 * the movement speeds are worked out from the same share of stamina.
 */
namespace Vantrel.Shooter;

/// <summary>Stamina that refills by itself. As it runs low the character slows down, pants, and at last cannot sprint.</summary>
public partial class StaminaSystem : Component, IStaminaSystem, ITolvSerializableComponent
{
    private const float k_Most = 100_000f;

    private static readonly TolvSerializationKey k_BreathCounterKey = new("counter");
    private static readonly TolvSerializationKey k_BreathStaminaKey = new("stamina");
    private static readonly TolvSerializationKey k_BreathMaxStaminaKey = new("maxStamina");
    private static readonly TolvSerializationKey k_BreathStaminaRefreshKey = new("staminaRefresh");

    internal float m_Stamina = 100f;
    internal float m_MaxStamina = 100f;
    internal float m_StaminaRefreshRate = 10f;
    internal bool m_UseExhaustion = true;
    internal float m_ExhaustionThreshold; // exhausted below this,
    internal float m_RecoverThreshold = 50f; // and until it is above this
    internal string m_ExhaustedMotionParameter = "";
    internal string m_SprintMotionParameter = "";
    internal readonly WiredEvent m_OnExhausted = new();
    internal readonly WiredEvent m_OnRecovered = new();

    [Transient] private readonly List<StaminaDrainDelegate> m_StaminaDrains = new(4);
    private SwitchParameter? m_ExhaustedSwitch;
    private SwitchParameter? m_SprintSwitch;

    public event Action? onStaminaChanged;
    public event Action onExhausted { add => m_OnExhausted.Add(value); remove => m_OnExhausted.Remove(value); }
    public event Action onRecovered { add => m_OnRecovered.Add(value); remove => m_OnRecovered.Remove(value); }

    public float stamina => m_Stamina;
    /// <summary>
    /// This can exceed 1 between the lowering of the maximum and the next step: 100 points over a
    /// new maximum of 80 give 1.25.
    /// </summary>
    public float staminaNormalised => m_Stamina / m_MaxStamina;
    public bool isExhausted { get; private set; }

    /// <summary>Stamina above a lowered maximum is cut off in the next step.</summary>
    public float maxStamina { get => m_MaxStamina; set => m_MaxStamina = Maths.Clamp(value, 1f, k_Most); }

    public float staminaRefreshRate
    {
        get => m_StaminaRefreshRate;
        set => m_StaminaRefreshRate = Maths.Clamp(value, 0.1f, k_Most);
    }

    public void AddStaminaDrain(StaminaDrainDelegate? drain)
    {
        // Delegates are equal when target and method are, so adding the same drain twice charges
        // it once, and a single removal is enough.
        if (drain != null && !m_StaminaDrains.Contains(drain))
            m_StaminaDrains.Add(drain);
    }

    public void RemoveStaminaDrain(StaminaDrainDelegate? drain) => m_StaminaDrains.Remove(drain!);

    public virtual void SetStamina(float amount, bool normalised = false)
    {
        // NaN and infinity are dropped without any event, which also covers bad amounts from
        // IncrementStamina and DecrementStamina.
        if (!float.IsFinite(amount))
            return;
        m_Stamina = Maths.Clamp(Points(amount, normalised), 0f, m_MaxStamina);
        // The gap between the thresholds stops the state from flickering. With 1 and 50,
        // exhaustion begins at 0.9, still holds at 50 and ends at 50.1.
        if (m_UseExhaustion && (isExhausted ? m_Stamina > m_RecoverThreshold : m_Stamina < m_ExhaustionThreshold))
        {
            // The flag flips before the event is raised, so listeners already read the new state.
            isExhausted = !isExhausted;
            (isExhausted ? m_OnExhausted : m_OnRecovered).Raise();
            ShowExhaustion();
        }
        OnStaminaChange();
    }

    public virtual void IncrementStamina(float amount, bool isFactor = false) => SetStamina(m_Stamina + Points(amount, isFactor));

    public virtual void DecrementStamina(float amount, bool isFactor = false) => SetStamina(m_Stamina - Points(amount, isFactor));

    public void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        writer.WriteValue(k_BreathCounterKey, m_BreathCounter);
        writer.WriteValue(k_BreathStaminaKey, m_Stamina);
        writer.WriteValue(k_BreathMaxStaminaKey, m_MaxStamina);
        writer.WriteValue(k_BreathStaminaRefreshKey, m_StaminaRefreshRate);
    }

    public void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        reader.TryReadValue(k_BreathCounterKey, out m_BreathCounter);
        // The maximum must be read before the stamina, because SetStamina clamps to it: 150 saved
        // out of 200 would be cut to 100 under the default maximum.
        if (reader.TryReadValue(k_BreathMaxStaminaKey, out float max))
            maxStamina = max;
        if (reader.TryReadValue(k_BreathStaminaKey, out float saved))
            SetStamina(saved);
        if (reader.TryReadValue(k_BreathStaminaRefreshKey, out float rate))
            staminaRefreshRate = rate;
    }

    protected virtual void OnStaminaChange() => onStaminaChanged?.Invoke();

    protected override void Validate()
    {
        m_Stamina = Maths.Clamp(m_Stamina, 1f, k_Most);
        // The order matters from here on: the exhaustion threshold is limited by the clamped
        // maximum, and the recovery threshold must lie at least 1 above the exhaustion threshold.
        maxStamina = m_MaxStamina;
        staminaRefreshRate = m_StaminaRefreshRate;
        m_BreatheSlowInterval = Maths.Clamp(m_BreatheSlowInterval, 1f, 20f);
        m_BreatheFastInterval = Maths.Clamp(m_BreatheFastInterval, 0.1f, 10f);
        m_ExhaustionThreshold = Maths.Clamp(m_ExhaustionThreshold, 1f, m_MaxStamina - 1f);
        m_RecoverThreshold = Maths.Clamp(m_RecoverThreshold, m_ExhaustionThreshold + 1f, m_MaxStamina);
    }

    protected override void OnFirstFrame()
    {
        if (Get<IMotionController>()?.motionGraph is { } graph)
        {
            if (m_AffectMovementSpeed)
                graph.AddDataOverrides(this);
            m_ExhaustedSwitch = graph.GetSwitchProperty(m_ExhaustedMotionParameter);
            m_SprintSwitch = graph.GetSwitchProperty(m_SprintMotionParameter);
        }
        // This comes before SetStamina, which calls ShowExhaustion itself when the state flips;
        // the other way round, an exhaustion that begins there would add two blockers, and
        // recovery removes one.
        if (isExhausted) // loaded so, before the switches were known
            ShowExhaustion();
        // Cuts the starting value to the maximum, checks the thresholds and gives listeners their
        // first value.
        SetStamina(m_Stamina);
    }

    protected override void OnStep(float dt)
    {
        Breathe(dt);
        var next = m_Stamina + m_StaminaRefreshRate * dt;
        // Each drain sees what the earlier ones have left: from 80.2, a first drain of 1 shows
        // 79.2 to the second. The index loop lets a drain change the list, where a foreach would
        // throw.
        for (var i = 0; i < m_StaminaDrains.Count; i++)
            next -= m_StaminaDrains[i](this, next);
        // The clamped value is compared so that full stamina, refilled from 100 to 100.2, raises
        // no event every step.
        if (!Maths.Approximately(Maths.Clamp(next, 0f, m_MaxStamina), m_Stamina))
            SetStamina(next);
    }

    private float Points(float amount, bool isShare) => isShare ? amount * m_MaxStamina : amount;

    private void ShowExhaustion()
    {
        m_ExhaustedSwitch?.on = isExhausted;
        // Sprinting is switched off on recovery too, so it has to be switched on anew afterwards.
        // Blockers are added and removed in pairs, one for each change of state.
        m_SprintSwitch?.on = false;
        if (isExhausted)
            m_SprintSwitch?.AddBlocker();
        else
            m_SprintSwitch?.RemoveBlocker();
    }
}
