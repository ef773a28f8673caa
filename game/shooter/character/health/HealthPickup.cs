/*
 * Heals the character that triggers it, by points or by a share of its maximum or missing health.
 * Trigger sets the patient's health and reads it back to learn how much was accepted. A reusable
 * pickup of fixed points keeps the rest in m_Remaining for the next visitor; otherwise it is used
 * up.
 */
namespace Vantrel.Shooter;

/// <summary>Heals a character that is hurt. A dead one uses it up too, and stays dead.</summary>
public class HealthPickup : RefillPickup
{
    public enum HealType
    {
        /// <summary>So many points.</summary>
        FixedValue,

        /// <summary>A share of the maximum.</summary>
        Factor,

        /// <summary>A share of what is missing.</summary>
        MissingFactor,
    }

    private const float k_LeastWorthKeeping = 0.01f;

    internal HealType m_HealType = HealType.FixedValue;
    internal float m_HealAmount = 10f;
    internal readonly WiredEvent m_OnHealedCharacter = new();

    private float m_Remaining;

    public override void Trigger(ICharacter character)
    {
        base.Trigger(character);
        if (!IsAvailable || character.Get<IHealthManager>() is not { } patient
            || Maths.Approximately(patient.health, patient.healthMax))
            return;

        m_OnHealedCharacter.Raise();
        // The switch binds tighter than the plus, so it yields the amount to add. At 60 of 100
        // health and an amount of 0.5, Factor offers 110 and MissingFactor 80.
        var offered = patient.health + m_HealType switch
        {
            HealType.Factor => m_HealAmount * patient.healthMax,
            HealType.MissingFactor => m_HealAmount * (patient.healthMax - patient.health),
            _ => m_SingleUse ? m_HealAmount : m_Remaining,
        };
        patient.health = offered;

        // With 95 of 100 health and 10 points remaining, 105 is offered, 100 accepted and 5 kept.
        if (m_HealType == HealType.FixedValue && !m_SingleUse && offered - patient.health > k_LeastWorthKeeping)
            m_Remaining = offered - patient.health;
        else
            UseUp();
    }

    public override void EnablePickup(bool value)
    {
        base.EnablePickup(value);
        // Refills whether the pickup is switched on or off.
        m_Remaining = m_HealAmount;
    }

    public override void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        base.WriteProperties(writer, tsgo, saveMode);
        // A full pickup writes nothing, and loading then leaves the amount as it is.
        if (!Maths.Approximately(m_Remaining, m_HealAmount))
            writer.WriteValue(k_RemainingKey, m_Remaining);
    }

    public override void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        base.ReadProperties(reader, tsgo);
        reader.Read(k_RemainingKey, ref m_Remaining);
    }

    protected override void Validate()
    {
        base.Validate();
        m_HealAmount = m_HealType == HealType.FixedValue ? MathF.Max(0f, m_HealAmount) : Maths.Clamp01(m_HealAmount);
        m_Remaining = m_HealAmount;
    }
}
