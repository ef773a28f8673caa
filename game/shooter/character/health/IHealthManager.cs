namespace Vantrel.Shooter;

/// <summary>The health of a character, or of anything else that can be destroyed.</summary>
public interface IHealthManager
{
    event HealthDelegates.OnIsAliveChanged? onIsAliveChanged;
    event HealthDelegates.OnHealthChanged? onHealthChanged;
    event HealthDelegates.OnHealthMaxChanged? onHealthMaxChanged;

    bool isAlive { get; }

    /// <summary>From 0, which kills, to <see cref="healthMax"/>.</summary>
    float health { get; set; }

    float healthMax { get; set; }
    float normalisedHealth { get; set; }

    void AddDamage(float damage);
    void AddDamage(float damage, bool critical);
    void AddDamage(float damage, IDamageSource? source);
    void AddDamage(float damage, bool critical, Hit hit);
    void AddDamage(float damage, bool critical, IDamageSource? source);
    void AddDamage(float damage, bool critical, IDamageSource? source, Hit hit);

    /// <summary>The only way back to life.</summary>
    void AddHealth(float h);

    /// <inheritdoc cref="AddHealth(float)"/>
    void AddHealth(float h, IDamageSource? source);
}

public static class HealthDelegates
{
    public delegate void OnIsAliveChanged(bool alive);

    public delegate void OnHealthChanged(float from, float to, bool critical, IDamageSource? source);

    public delegate void OnHealthMaxChanged(float from, float to);
}
