/*
 * Keeps the camera's health between 0 and its maximum and turns the loss of it into State.Dead.
 * The damage overloads all end in AddDamage(float), which goes through the health setter, and that
 * calls DieWithoutHealth to set the state. Critical hits, sources and hit details make no
 * difference here.
 */
namespace Vantrel.Shooter;

// The camera is its own health manager, for the damage handlers below it.
public partial class CameraSeeker
{
    private static readonly TolvSerializationKey k_InDamageFilterKey = new("inDamageFilter");
    private static readonly TolvSerializationKey k_HealthMaxKey = new("healthMax");
    private static readonly TolvSerializationKey k_HealthKey = new("health");

    internal float m_StartingHealth = 50f;

    private DamageFilter m_InDamageFilter = DamageFilter.AllDamageAllTeams;
    private float m_Health = 100f;
    private float m_HealthMax = 100f;

    // Its death is told as a change of state.
    public event HealthDelegates.OnIsAliveChanged? onIsAliveChanged { add { } remove { } }
    /// <summary>
    /// The empty accessors keep no subscriber, so a handler added here is never called.
    /// </summary>
    public event HealthDelegates.OnHealthChanged? onHealthChanged { add { } remove { } }
    public event HealthDelegates.OnHealthMaxChanged? onHealthMaxChanged { add { } remove { } }

    /// <summary>
    /// Follows the state and not the health, so health gained after death does not make it true
    /// again.
    /// </summary>
    public bool isAlive => state != State.Dead;

    public float health
    {
        get => m_Health;
        set
        {
            // NaN is ignored and the last health stays.
            if (float.IsNaN(value))
                return;
            m_Health = Maths.Clamp(value, 0f, m_HealthMax);
            DieWithoutHealth();
        }
    }

    public float healthMax
    {
        get => m_HealthMax;
        set
        {
            // Lowering the maximum pulls the health down with it: 30 becomes 20 under a maximum of
            // 20, and a maximum of 0 kills. Raising it leaves the health as it is.
            m_HealthMax = MathF.Max(value, 0f);
            if (m_Health > m_HealthMax)
                health = m_HealthMax;
        }
    }

    public float normalisedHealth
    {
        get => Maths.Share(m_Health, m_HealthMax);
        set => health = m_HealthMax * value;
    }

    /// <summary>Setting it sets that of every damage handler below the camera.</summary>
    public DamageFilter inDamageFilter
    {
        get => m_InDamageFilter;
        set
        {
            m_InDamageFilter = value;
            foreach (var handler in GetAllInChildren<IDamageHandler>([]))
                handler.inDamageFilter = value;
        }
    }

    public void AddDamage(float damage)
    {
        // Once the health is 0, further damage does nothing.
        if (m_Health > 0f)
            health -= damage;
    }

    public void AddDamage(float damage, bool critical) => AddDamage(damage);
    public void AddDamage(float damage, IDamageSource? source) => AddDamage(damage);
    public void AddDamage(float damage, bool critical, Hit hit) => AddDamage(damage);
    public void AddDamage(float damage, bool critical, IDamageSource? source) => AddDamage(damage);
    public void AddDamage(float damage, bool critical, IDamageSource? source, Hit hit) => AddDamage(damage);

    /// <summary>A destroyed camera gains the health, and stays destroyed.</summary>
    public void AddHealth(float h) => health += h;

    public void AddHealth(float h, IDamageSource? source) => AddHealth(h);

    private void DieWithoutHealth()
    {
        // A remainder too small to matter counts as none. Calling this again on a dead camera is
        // harmless, as the state setter ignores an unchanged value.
        if (Maths.Approximately(m_Health, 0f))
            state = State.Dead;
    }

    private void WriteHealth(ITolvSerializer writer)
    {
        // The default filter is not written, and loading without the key leaves the present filter
        // in place.
        if (m_InDamageFilter != DamageFilter.AllDamageAllTeams)
            writer.WriteValue(k_InDamageFilterKey, m_InDamageFilter.value);
        writer.WriteValue(k_HealthMaxKey, m_HealthMax);
        writer.WriteValue(k_HealthKey, m_Health);
    }

    private void ReadHealth(ITolvDeserializer reader)
    {
        if (reader.TryReadValue(k_InDamageFilterKey, out ushort filter))
            inDamageFilter = filter;
        // The maximum must come first, since the health is clamped to it. A saved 80 of 100 would
        // shrink to 50 in a camera whose maximum was still 50.
        healthMax = reader.ValueOr(k_HealthMaxKey, m_HealthMax);
        health = reader.ValueOr(k_HealthKey, m_Health);
    }
}
