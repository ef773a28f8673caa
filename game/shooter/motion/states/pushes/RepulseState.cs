/*
 * Replaces the whole velocity with m_RepulsionVector, turned into world axes by the repulsor and
 * scaled by the multiplier. With no repulsor in the parameter, the velocity passes through
 * unchanged.
 */
namespace Vantrel.Shooter;

/// <summary>Launches the character from the thing in a transform parameter, the way that thing points.</summary>
public sealed class RepulseState : OneShotState
{
    internal TransformParameter? m_RepulsorTransform;
    internal bool m_NullifyTransform = true;
    internal Vector3 m_RepulsionVector; // in the thing's own axes
    internal FloatDataReference m_RepulseMultiplier = 1f;

    public override bool ignorePlatformMove => true;

    public override void WriteProperties(ITolvSerializer writer)
    {
        base.WriteProperties(writer);
        writer.WriteValue(k_CompletedKey, m_Completed);
    }

    public override void ReadProperties(ITolvDeserializer reader)
    {
        base.ReadProperties(reader);
        reader.Read(k_CompletedKey, ref m_Completed);
    }

    protected override Vector3 TakeOff(Vector3 velocity)
    {
        if (m_RepulsorTransform?.value is not { } repulsor)
            return velocity;
        // The thing is already held in repulsor, so the launch can still use its axes after the
        // parameter is emptied.
        if (m_NullifyTransform)
            m_RepulsorTransform.value = null;
        return repulsor.DirectionToWorld(m_RepulsionVector) * m_RepulseMultiplier.value;
    }
}
