/*
 * Adds m_RechargeAmount each time a countdown runs out, until the reserve is full. Taking rounds
 * starts the countdown, OnStep runs it down and restarts it, and filling up stops it by setting
 * the timer to 0.
 */
namespace Vantrel.Shooter;

/// <summary>A firearm's own reserve, which fills up again by itself.</summary>
public class RechargingAmmo : CountedAmmo
{
    private static readonly TolvSerializationKey k_RechargeKey = new("recharge");

    internal float m_RechargeSpacing = 3f;
    internal int m_RechargeAmount = 100;
    internal bool m_ResetOnChange; // taking rounds starts the wait over

    private float m_RechargeTimer; // 0 while it is full

    public override void DecrementAmmo(int amount)
    {
        base.DecrementAmmo(amount);
        // A countdown already running goes on unless m_ResetOnChange is set, so steady fire does
        // not hold the recharge back.
        if (!atMaximum && (m_RechargeTimer == 0f || m_ResetOnChange))
            WaitFor(m_RechargeSpacing);
    }

    public override void IncrementAmmo(int amount)
    {
        Log.Info("Incrementing ammo");
        base.IncrementAmmo(amount);
        if (atMaximum)
            m_RechargeTimer = 0f;
    }

    public override void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        base.WriteProperties(writer, tsgo, saveMode);
        writer.WriteValue(k_RechargeKey, m_RechargeTimer);
    }

    public override void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        base.ReadProperties(reader, tsgo);
        reader.Read(k_RechargeKey, ref m_RechargeTimer);
    }

    protected override void OnStep(float dt)
    {
        if (m_RechargeTimer <= 0f)
            return;

        m_RechargeTimer -= dt;
        if (m_RechargeTimer > 0f)
            return;

        // The overrun is carried over: a timer at -0.02 with a spacing of 3 restarts at 2.98. This
        // comes before IncrementAmmo, which clears the timer when full; the other way round, a
        // full reserve would keep counting.
        WaitFor(m_RechargeTimer + m_RechargeSpacing);
        IncrementAmmo(m_RechargeAmount);
    }

    /// <summary>
    /// Zero means that no countdown is running, so a wait of zero or less becomes the smallest
    /// positive float and ends on the next step that takes time.
    /// </summary>
    private void WaitFor(float seconds) => m_RechargeTimer = MathF.Max(seconds, float.Epsilon);
}
