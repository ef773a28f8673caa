namespace Vantrel.Shooter;

/// <summary>Gives the stamina to take away in this physics step, seeing what the drains before it have left.</summary>
public delegate float StaminaDrainDelegate(IStaminaSystem system, float modifiedStamina);

/// <summary>A character's breath for sprinting and aiming: it refills by itself and is spent by drains.</summary>
public interface IStaminaSystem
{
    event Action? onStaminaChanged;

    float stamina { get; }
    float maxStamina { get; set; }

    /// <summary>Points a second.</summary>
    float staminaRefreshRate { get; set; }

    float staminaNormalised { get; }
    bool isExhausted { get; }

    void AddStaminaDrain(StaminaDrainDelegate? drain);
    void RemoveStaminaDrain(StaminaDrainDelegate? drain);

    void SetStamina(float amount, bool normalised = false);

    /// <summary>With <paramref name="isFactor"/> the amount is a share of the maximum.</summary>
    void IncrementStamina(float amount, bool isFactor = false);

    /// <inheritdoc cref="IncrementStamina"/>
    void DecrementStamina(float amount, bool isFactor = false);
}
