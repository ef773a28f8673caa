/*
 * Adds an upward push to the measured velocity in each update, so that the push builds up over the
 * steps while sideways motion carries on.
 */
namespace Vantrel.Shooter;

/// <summary>A jetpack that only pushes upwards and cannot be steered.</summary>
public sealed class JetpackState : VelocityState
{
    internal FloatParameter? m_Power;
    internal FloatDataReference m_Force = 1f; // an acceleration: mass plays no part

    public override bool applyGroundingForce => false;
    public override bool ignorePlatformMove => true;

    public override void Update()
    {
        base.Update();
        // Without a power parameter the push is full. A force of 15 at power 0.5 adds 0.15 to the
        // speed in 0.02 seconds.
        var force = m_Force.value * (m_Power?.value ?? 1f);
        m_OutVelocity = characterController.velocity + characterController.up * (force * Clock.StepTime);
    }

    public override void WriteProperties(ITolvSerializer writer)
    {
        base.WriteProperties(writer);
        writer.WriteValue(k_VelocityKey, m_OutVelocity);
    }

    public override void ReadProperties(ITolvDeserializer reader)
    {
        base.ReadProperties(reader);
        reader.Read(k_VelocityKey, ref m_OutVelocity);
    }
}
