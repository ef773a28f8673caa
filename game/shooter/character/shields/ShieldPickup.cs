/*
 * Offers a character a stock of shield steps that may be spent over several visits. Trigger
 * subtracts what the shield manager took, enabling restocks, and a save holds the stock only when
 * it differs from the full count.
 */
namespace Vantrel.Shooter;

/// <summary>Fills whole steps of a character's shield.</summary>
public class ShieldPickup : RefillPickup
{
    internal int m_StepCount = 1;
    internal readonly WiredEvent m_OnShieldsRecharged = new();

    private int m_Remaining;

    public override void Trigger(ICharacter character)
    {
        base.Trigger(character);
        // Null, from a missing shield manager, fails the pattern just as 0 does, so nothing is
        // spent.
        if (!IsAvailable || character.Get<IShieldManager>()?.FillShieldSteps(m_Remaining) is not (> 0 and var filled))
            return;

        m_OnShieldsRecharged.Raise();
        // With 3 steps in stock and 2 filled, 1 stays for later; a single-use pickup is used up
        // even then.
        if (!m_SingleUse && filled < m_Remaining)
            m_Remaining -= filled;
        else
            UseUp();
    }

    public override void EnablePickup(bool value)
    {
        base.EnablePickup(value);
        m_Remaining = m_StepCount;
    }

    public override void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        base.WriteProperties(writer, tsgo, saveMode);
        if (m_Remaining != m_StepCount)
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
        m_Remaining = m_StepCount = Math.Max(1, m_StepCount);
    }
}
