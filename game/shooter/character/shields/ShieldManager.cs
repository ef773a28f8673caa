/*
 * Holds shield points divided into equal steps, spends them on damage and refills them after a
 * delay. Damage, step changes, recharging, settings and loading all go through the shield setter,
 * which clamps the value, starts the delay after a loss and raises the event. OnStep waits for the
 * delay and then charges up to the top of the current step. CurrentStep and FullSteps convert
 * points to steps for the other methods.
 */
namespace Vantrel.Shooter;

/// <summary>A character's energy shield.</summary>
public class ShieldManager : Component, IShieldManager, ITolvSerializableComponent
{
    /// <summary>
    /// In points. It keeps rounding errors at a boundary from counting as another step: with steps
    /// of 100, a shield of 100.005 is still in step 1 and 99.995 fills it.
    /// </summary>
    private const float k_StepTolerance = 0.01f;
    private const int k_MostSteps = 99;

    private static readonly TolvSerializationKey k_ShieldKey = new("shield");
    private static readonly TolvSerializationKey k_StepCapacityKey = new("stepCapacity");
    private static readonly TolvSerializationKey k_StepCountKey = new("stepCount");
    private static readonly TolvSerializationKey k_RechargeRateKey = new("rechargeRate");
    private static readonly TolvSerializationKey k_InterruptKey = new("interrupt");
    private static readonly TolvSerializationKey k_DelayKey = new("delay");
    private static readonly TolvSerializationKey k_StateKey = new("state");

    internal float m_Shield = 100f;
    internal float m_StepCapacity = 100f;
    internal int m_StepCount = 1;
    internal float m_DamageMitigation = 1f; // the share of a hit that the shield tries to stop
    internal float m_ChargeRate = 5f;
    internal float m_ChargeDelay = 5f; // seconds from a hit to recharging
    internal bool m_CanBreakStep1 = true; // otherwise an empty shield recharges its first step

    private float m_InterruptTimer;

    public event ShieldDelegates.OnShieldValueChanged? onShieldValueChanged;
    public event ShieldDelegates.OnShieldStateChanged? onShieldStateChanged;
    public event ShieldDelegates.OnShieldConfigChanged? onShieldConfigChanged;

    public virtual float shield
    {
        get => m_Shield;
        set
        {
            var (from, to) = (m_Shield, Maths.Clamp(value, 0f, m_StepCapacity * m_StepCount));
            // NaN passes through the clamp and differs from everything, so it has to be refused
            // explicitly.
            if (to == from || float.IsNaN(to))
                return;

            m_Shield = to;
            // FullSteps reads the new m_Shield, so the store must come first. A drop that leaves
            // all steps full is no hit: cutting three full steps of 100 to two lowers 300 to 200
            // without starting the delay.
            if (to < from && FullSteps < m_StepCount)
                (m_InterruptTimer, shieldState) = (m_ChargeDelay, ShieldState.Interrupted);
            onShieldValueChanged?.Invoke(this, from, to);
        }
    }

    public virtual float shieldChargeRate
    {
        get => m_ChargeRate;
        set => Configure(ref m_ChargeRate, MathF.Max(0f, value), m_Shield);
    }

    public virtual float shieldStepCapacity
    {
        get => m_StepCapacity;
        // The fill is worked out before Configure changes the capacity: 150 points at 100 a step
        // are 1.5 steps, so a capacity of 200 makes them 300.
        set => Configure(ref m_StepCapacity, MathF.Max(0f, value), InSteps(m_Shield) * value);
    }

    public virtual int shieldStepCount
    {
        get => m_StepCount;
        // Fewer steps cut off the surplus through the setter's clamp; more steps add room but no
        // points.
        set => Configure(ref m_StepCount, Math.Max(1, value), m_Shield);
    }

    public ShieldState shieldState
    {
        get;
        private set
        {
            if (field == value)
                return;
            field = value;
            onShieldStateChanged?.Invoke(this, value);
        }
    }

    /// <summary>Counted from 1; 0 when the shield is empty.</summary>
    private int CurrentStep => (int)MathF.Ceiling(InSteps(m_Shield - k_StepTolerance));

    /// <summary>
    /// Rounds down where CurrentStep rounds up: 150 points in steps of 100 give 1 full step and
    /// current step 2.
    /// </summary>
    private int FullSteps => (int)InSteps(m_Shield + k_StepTolerance);

    public virtual float GetShieldedDamage(float damage, DamageType t)
    {
        var multiplier = GetDamageMultiplier(t);
        // Such damage is returned unchanged. A multiplier of 0 must not reach the division below.
        if (!float.IsFinite(damage) || damage <= 0f || multiplier == 0f)
            return damage;

        // In shield points, not damage points. With a multiplier of 2, full mitigation and 40
        // shield, a hit of 30 asks for 60 and gets 40; that stops 20, and 10 is returned.
        var absorbed = MathF.Min(multiplier * m_DamageMitigation * damage, m_Shield);
        shield -= absorbed;
        return damage - absorbed / multiplier;
    }

    public virtual int FillShieldSteps(int count)
    {
        // At 150 of three steps of 100, filling one gives 200 and returns 1. Asking for more than
        // is missing fills only the rest.
        var filled = Math.Min(count, m_StepCount - FullSteps);
        return filled > 0 && m_StepCapacity > 0f ? SetSteps(FullSteps + filled, filled) : 0;
    }

    public virtual int EmptyShieldSteps(int count)
    {
        // At 150 in steps of 100, emptying one leaves 100. A count of zero or less changes
        // nothing.
        var emptied = Math.Min(count, CurrentStep);
        return emptied > 0 ? SetSteps(CurrentStep - emptied, emptied) : 0;
    }

    public virtual void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        writer.WriteValue(k_ShieldKey, m_Shield);
        writer.WriteValue(k_StepCapacityKey, m_StepCapacity);
        writer.WriteValue(k_StepCountKey, m_StepCount);
        writer.WriteValue(k_RechargeRateKey, m_ChargeRate);
        writer.WriteValue(k_InterruptKey, m_InterruptTimer);
        writer.WriteValue(k_DelayKey, m_ChargeDelay);
        writer.WriteValue(k_StateKey, shieldState);
    }

    public virtual void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        // Capacity and count come before the shield, whose setter clamps against them.
        reader.Read(k_StepCapacityKey, ref m_StepCapacity);
        if (reader.TryReadValue(k_StepCountKey, out int steps) && steps is >= 1 and <= k_MostSteps)
            m_StepCount = steps; // the meter makes a cell for each, so a damaged count would eat all memory
        reader.Read(k_RechargeRateKey, ref m_ChargeRate);
        reader.Read(k_DelayKey, ref m_ChargeDelay);
        if (reader.TryReadValue(k_ShieldKey, out float saved))
            shield = saved;

        // After the shield, whose drop to the saved value has counted as a hit.
        reader.Read(k_InterruptKey, ref m_InterruptTimer);
        // Last, because restoring the shield may have set the state to Interrupted.
        if (reader.TryReadValue(k_StateKey, out ShieldState state))
            shieldState = state;
    }

    /// <summary>Shield lost for each point of this kind that is stopped; 0 lets the kind through.</summary>
    protected virtual float GetDamageMultiplier(DamageType t) => 1f;

    protected override void Validate()
    {
        m_StepCapacity = Maths.Clamp(m_StepCapacity, 1f, 10_000f);
        m_Shield = Maths.Clamp(m_Shield, 1f, 10_000f);
        m_StepCount = Maths.Clamp(m_StepCount, 1, k_MostSteps);
        m_ChargeRate = Maths.Clamp(m_ChargeRate, 0f, 1000f);
        m_ChargeDelay = Maths.Clamp(m_ChargeDelay, 0f, 300f);
    }

    // A shield that has landed exactly on the top of a step has nothing to recharge.
    protected override void OnStep(float dt)
    {
        // The step that ends the delay does not charge yet; charging starts with the next one.
        if (m_InterruptTimer > 0f)
        {
            m_InterruptTimer = MathF.Max(0f, m_InterruptTimer - dt);
            return;
        }

        // At 150 in steps of 100 the target is 200, however many steps there are. An empty shield
        // has target 0 and stays empty, unless the first step cannot be broken.
        var target = m_StepCapacity * Math.Max(CurrentStep, m_CanBreakStep1 ? 0 : 1);
        // Stopping exactly at the target matters: running over would enter the next step and
        // charge that too.
        if (m_Shield < target)
            shield = MathF.Min(target, m_Shield + m_ChargeRate * dt);
    }

    /// <summary>
    /// A capacity of 0 is allowed by the setter and counts as no steps instead of dividing by zero.
    /// </summary>
    private float InSteps(float points) => m_StepCapacity > 0f ? points / m_StepCapacity : 0f;

    private int SetSteps(int steps, int changed)
    {
        shield = m_StepCapacity * steps;
        // Follows the shield, because a drop there sets Interrupted.
        shieldState = ShieldState.Stable;
        return changed;
    }

    private void Configure<T>(ref T setting, T value, float newShield) where T : IEquatable<T>
    {
        if (setting.Equals(value))
            return;
        // Stored before the shield is set, so the clamp uses the new limits. Listeners hear of the
        // new settings only once the shield fits them.
        setting = value;
        shield = newShield;
        onShieldConfigChanged?.Invoke(this);
    }
}
