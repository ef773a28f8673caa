namespace Vantrel.Shooter;

/// <summary>Running on the wall whose normal is in a parameter, under a gravity of the state's own.</summary>
public abstract class WallRunningState : CompletingState
{
    internal VectorParameter? m_WallNormal;

    protected bool m_ContactFrame; // until the first step has given its boost; it is not saved

    public override bool applyGravity => false;

    public override bool applyGroundingForce => false;

    public override void OnEnter()
    {
        base.OnEnter();
        m_ContactFrame = true;
    }

    public override void WriteProperties(ITolvSerializer writer)
    {
        base.WriteProperties(writer);
        writer.WriteValue(k_VelocityKey, m_OutVelocity);
        writer.WriteValue(k_CompletedKey, m_Completed);
    }

    public override void ReadProperties(ITolvDeserializer reader)
    {
        base.ReadProperties(reader);
        reader.Read(k_VelocityKey, ref m_OutVelocity);
        reader.Read(k_CompletedKey, ref m_Completed);
    }
}
