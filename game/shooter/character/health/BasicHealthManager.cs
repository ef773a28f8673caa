/*
 * Keeps health between zero and a maximum and tells listeners when either of them or the alive
 * state changes. Damage, healing and the health setter all end in SetHealth, which clamps the
 * value, announces the change and calls Die when a living owner reaches zero. Die clears isAlive
 * and, for a player, updates the shared mission counters in GameVar. Raising health through the
 * setter or by negative damage leaves the dead as they are; AddHealth and loading can set isAlive
 * again.
 */
using Vantrel.App;
using Vantrel.Mission;

namespace Vantrel.Shooter;

/// <summary>
/// Health that damage lowers and healing raises. When it is the player's and runs out, the mission loses a life.
/// </summary>
public class BasicHealthManager : Component, IHealthManager, ITolvSerializableComponent
{
    private static readonly TolvSerializationKey k_HealthKey = new("health");
    private static readonly TolvSerializationKey k_HealthMaxKey = new("healthMax");
    private static readonly TolvSerializationKey k_IsAliveKey = new("isAlive");

    internal float m_Health = 100f;
    internal float m_HealthMax = 100f;
    internal bool m_CanDamageSelf = true;
    internal readonly WiredEvent<float> m_OnHealthChanged = new();
    internal readonly WiredEvent<bool> m_OnIsAliveChanged = new();

    /// <summary>
    /// Null when there is no character beside this component; damage then never counts as
    /// self-inflicted, and a death costs no mission life.
    /// </summary>
    private ICharacter? m_Character;

    public event HealthDelegates.OnIsAliveChanged? onIsAliveChanged;
    public event HealthDelegates.OnHealthChanged? onHealthChanged;
    public event HealthDelegates.OnHealthMaxChanged? onHealthMaxChanged;

    /// <summary>
    /// Setting the same value again is silent, so listeners hear of each death or revival once.
    /// </summary>
    public bool isAlive
    {
        get;
        private set
        {
            if (field == value)
                return;
            field = value;
            OnIsAliveChanged();
        }
    } = true;

    public float health
    {
        get => m_Health;
        set => SetHealth(value, critical: false, source: null);
    }

    public float healthMax
    {
        get => m_HealthMax;
        set
        {
            if (value == m_HealthMax || !float.IsFinite(value))
                return;
            var old = m_HealthMax;
            m_HealthMax = MathF.Max(0f, value);
            OnMaxHealthChanged(old, m_HealthMax);
            // Clamps health to the new maximum: 80 health under a maximum lowered to 50 becomes
            // 50, announced after the change of maximum. A maximum of 0 kills.
            health = m_Health;
        }
    }

    /// <summary>
    /// Setting 0.5 with a maximum of 80 gives 40 health; shares outside 0 to 1 end at the nearest
    /// limit.
    /// </summary>
    public float normalisedHealth
    {
        get => Maths.Share(m_Health, m_HealthMax);
        set => health = m_HealthMax * value;
    }

    public virtual void AddDamage(float damage) => AddDamage(damage, false, null);
    public virtual void AddDamage(float damage, bool critical) => AddDamage(damage, critical, null);
    public virtual void AddDamage(float damage, IDamageSource? source) => AddDamage(damage, false, source);
    public void AddDamage(float damage, bool critical, Hit hit) => AddDamage(damage, critical);
    public void AddDamage(float damage, bool critical, IDamageSource? source, Hit hit) => AddDamage(damage, critical, source);

    /// <summary>Negative damage heals, but revives nobody.</summary>
    public virtual void AddDamage(float damage, bool critical, IDamageSource? source)
    {
        if (CheckDamageSource(source))
            SetHealth(m_Health - damage, critical, source);
    }

    public virtual void AddHealth(float h) => AddHealth(h, null);

    public virtual void AddHealth(float h, IDamageSource? source)
    {
        if (!float.IsFinite(h))
            return;
        // The health change is announced before the revival, so its listeners still see isAlive as
        // false. Adding nothing to a dead owner at zero health revives nobody.
        SetHealth(m_Health + h, critical: false, source);
        if (m_Health > 0f)
            isAlive = true;
    }

    public virtual void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        writer.WriteValue(k_HealthMaxKey, m_HealthMax);
        writer.WriteValue(k_HealthKey, m_Health);
        writer.WriteValue(k_IsAliveKey, isAlive);
    }

    public virtual void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        // The maximum comes first because setting health clamps to it: a saved 150 of 200 would
        // shrink to 100 under the default maximum.
        if (reader.TryReadValue(k_HealthMaxKey, out float max))
            healthMax = max;
        if (reader.TryReadValue(k_HealthKey, out float saved))
            health = saved;
        // Setting health above does not revive, so the alive state needs its own value. A save
        // without one counts as alive.
        reader.TryReadValue(k_IsAliveKey, out var alive, defaultValue: true);
        isAlive = alive;
    }

    protected override void Validate()
    {
        // Configured health starts at 1 or more, so nothing begins dead, although healthMax can be
        // set to 0 later.
        m_HealthMax = Maths.Clamp(m_HealthMax, 1f, 10_000f);
        m_Health = Maths.Clamp(m_Health, 1f, m_HealthMax);
    }

    protected override void OnCreated() => m_Character = Get<ICharacter>();

    protected virtual void OnHealthChanged(float from, float to, bool critical, IDamageSource? source)
    {
        onHealthChanged?.Invoke(from, to, critical, source);
        m_OnHealthChanged.Raise(to);
    }

    protected virtual void OnMaxHealthChanged(float from, float to) => onHealthMaxChanged?.Invoke(from, to);

    protected virtual void OnIsAliveChanged()
    {
        onIsAliveChanged?.Invoke(isAlive);
        m_OnIsAliveChanged.Raise(isAlive);
    }

    protected void SetHealth(float h, bool critical, IDamageSource? source)
    {
        if (!float.IsFinite(h))
            return;
        var old = m_Health;
        m_Health = Maths.Clamp(h, 0f, m_HealthMax);
        // Compares after clamping, so healing at full health or damage at zero raises no event and
        // cannot cause a second death.
        if (m_Health == old)
            return;

        OnHealthChanged(old, m_Health, critical, source);
        // Reads the fields again after the listeners have run: one that heals in response to the
        // change averts the death, and one that already caused it does not cause it twice.
        if (isAlive && Maths.Approximately(m_Health, 0f))
            Die();
    }

    // Even a character that cannot hurt itself falls and drowns.
    private bool CheckDamageSource(IDamageSource? source) =>
        source == null || m_CanDamageSelf || m_Character?.controller is not { } own || source.controller != own
        || source.outDamageFilter.GetDamageType() is DamageType.Fall or DamageType.Drowning;

    private void Die()
    {
        var wasPlayer = m_Character?.isPlayerControlled ?? false; // a listener may take the controller away
        isAlive = false;
        if (wasPlayer)
            SpendMissionLife();
    }

    private static void SpendMissionLife()
    {
        GameVar.isPlayerAlive = false;
        GameVar.noOfAttempts++;
        // The attempt above counts even with no lives left; the rest needs a life to take.
        if (GameVar.noOfLives < 1)
            return;
        GameVar.didDied = true;
        GameVar.noOfLives--;
        // Going from 2 lives to 1 passes 0; losing the last passes 1.
        GameSceneController.instance?.UpdateLiveLeft(GameVar.noOfLives > 0 ? 0 : 1);
    }
}
