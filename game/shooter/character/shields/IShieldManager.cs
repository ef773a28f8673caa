namespace Vantrel.Shooter;

public enum ShieldState
{
    Stable,
    Empty,
    Recharging,
    Interrupted,
}

/// <summary>
/// An energy shield of equal steps. It takes damage before health does, and recharges only the step that it is in.
/// </summary>
public interface IShieldManager
{
    event ShieldDelegates.OnShieldValueChanged? onShieldValueChanged;
    event ShieldDelegates.OnShieldStateChanged? onShieldStateChanged;
    event ShieldDelegates.OnShieldConfigChanged? onShieldConfigChanged;

    float shield { get; set; }

    /// <summary>Points a second.</summary>
    float shieldChargeRate { get; set; }

    /// <summary>Changing it keeps the shield as full as it was.</summary>
    float shieldStepCapacity { get; set; }

    int shieldStepCount { get; set; }
    ShieldState shieldState { get; }

    /// <summary>Spends shield on the damage and returns what gets through.</summary>
    float GetShieldedDamage(float damage, DamageType t);

    /// <summary>Returns how many steps were filled. A step that was partly full counts as one.</summary>
    int FillShieldSteps(int count);

    /// <summary>Returns how many steps were emptied. A step that was partly full counts as one.</summary>
    int EmptyShieldSteps(int count);
}

public static class ShieldDelegates
{
    public delegate void OnShieldValueChanged(IShieldManager shield, float from, float to);
    public delegate void OnShieldStateChanged(IShieldManager shield, ShieldState state);
    public delegate void OnShieldConfigChanged(IShieldManager shield);
}
