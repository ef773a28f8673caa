/*
 * Passes what would harm or heal a dummy on to its damage tracker as a signed amount, under the
 * dummy's own index. Its health properties are plain values that damage does not touch.
 */
namespace Vantrel.Shooter;

/// <summary>A dummy that nothing harms. What it takes is added up on a board, and healing is taken off there.</summary>
public sealed class DemoFacilityTarget : Component, IHealthManager
{
    internal DemoFacilityTargetDamageTracker? m_Tracker;
    internal int m_TargetIndex;

    /// <summary>
    /// The empty accessors accept a listener without keeping it, so none is ever called.
    /// </summary>
    public event HealthDelegates.OnIsAliveChanged? onIsAliveChanged { add { } remove { } }
    public event HealthDelegates.OnHealthChanged? onHealthChanged { add { } remove { } }
    public event HealthDelegates.OnHealthMaxChanged? onHealthMaxChanged { add { } remove { } }

    public bool isAlive { get; set; } = true;
    public float health { get; set; } = 100f;
    public float healthMax { get; set; } = 100f;
    public float normalisedHealth { get => Maths.Share(health, healthMax); set => health = healthMax * value; }

    /// <summary>
    /// The other overloads all end here, and critical hits, sources and hit details are dropped on
    /// the way. Without a tracker the damage goes nowhere.
    /// </summary>
    public void AddDamage(float damage) => m_Tracker.OrNone()?.AddDamage(m_TargetIndex, damage);
    public void AddDamage(float damage, bool critical) => AddDamage(damage);
    public void AddDamage(float damage, IDamageSource? source) => AddDamage(damage);
    public void AddDamage(float damage, bool critical, Hit hit) => AddDamage(damage);
    public void AddDamage(float damage, bool critical, IDamageSource? source) => AddDamage(damage);
    public void AddDamage(float damage, bool critical, IDamageSource? source, Hit hit) => AddDamage(damage);

    /// <summary>
    /// Healing by 30 arrives as damage of -30.
    /// </summary>
    public void AddHealth(float h) => AddDamage(-h);
    public void AddHealth(float h, IDamageSource? source) => AddDamage(-h);
}
