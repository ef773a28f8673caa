/*
 * Refills health at a steady rate once a countdown has run out. The change hooks pass each loss to
 * Interrupt, which starts the countdown again if the loss is large enough, and OnStep either
 * counts down or adds health, not both in one step.
 */
namespace Vantrel.Shooter;

/// <summary>Health that comes back by itself some time after the last hit.</summary>
public class RechargingHealthManager : BasicHealthManager
{
    private static readonly TolvSerializationKey k_RechargeInterruptKey = new("healthRegenInterrupt");

    internal float m_RechargeRate = 5f; // points a second
    internal float m_RechargeDelay = 5f;
    internal float m_InterruptDamage = 1f; // a hit of no more than this does not start the delay anew

    private float m_InterruptTimer;

    public override void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        base.WriteProperties(writer, tsgo, saveMode);
        writer.WriteValue(k_RechargeInterruptKey, m_InterruptTimer);
    }

    public override void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        base.ReadProperties(reader, tsgo);
        // Read after the base, so the saved countdown stands whatever restoring health did to it.
        reader.Read(k_RechargeInterruptKey, ref m_InterruptTimer);
    }

    protected override void Validate()
    {
        base.Validate();
        m_RechargeRate = Maths.Clamp(m_RechargeRate, 0f, 1000f);
        m_RechargeDelay = Maths.Clamp(m_RechargeDelay, 0f, 300f);
        // Stays a point below the maximum: with 100 it is at most 99, so losing a full bar still
        // interrupts.
        m_InterruptDamage = Maths.Clamp(m_InterruptDamage, 0f, m_HealthMax - 1f);
    }

    protected override void OnStep(float dt)
    {
        // Adding health revives, so without this check the dead would recharge back to life.
        if (!isAlive)
            return;
        if (m_InterruptTimer > 0f)
            m_InterruptTimer = MathF.Max(0f, m_InterruptTimer - dt);
        else if (health < healthMax)
            AddHealth(m_RechargeRate * dt);
    }

    protected override void OnHealthChanged(float from, float to, bool critical, IDamageSource? source)
    {
        // Negative for a gain, so recharging does not interrupt itself.
        Interrupt(missing: from - to);
        base.OnHealthChanged(from, to, critical, source);
    }

    protected override void OnMaxHealthChanged(float from, float to)
    {
        // A raised maximum counts as loss: 100 to 120 leaves 20 missing.
        Interrupt(missing: to - from);
        base.OnMaxHealthChanged(from, to);
    }

    private void Interrupt(float missing)
    {
        if (missing > m_InterruptDamage)
            m_InterruptTimer = m_RechargeDelay;
    }
}
