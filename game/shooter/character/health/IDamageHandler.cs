namespace Vantrel.Shooter;

public enum DamageResult
{
    Standard,
    Critical,

    /// <summary>Refused by the filter, or nobody is there to take it.</summary>
    Ignored,

    /// <summary>Shield or armour took all of it.</summary>
    Blocked,
}

/// <summary>What a collider carries so that hitting it does damage.</summary>
public interface IDamageHandler
{
    DamageFilter inDamageFilter { get; set; }

    DamageResult AddDamage(float damage);
    DamageResult AddDamage(float damage, Hit hit);
    DamageResult AddDamage(float damage, IDamageSource? source);
    DamageResult AddDamage(float damage, Hit hit, IDamageSource? source);
}
