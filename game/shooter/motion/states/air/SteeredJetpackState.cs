namespace Vantrel.Shooter;

/// <summary>Falling with a push from below. The push adds up, since each step starts from the measured velocity.</summary>
public abstract class SteeredJetpackState : FallingState
{
    private static readonly TolvSerializationKey k_JetpackVelocityKey = new("jetpackV");

    internal FloatDataReference m_JetpackForce = 15f; // an acceleration: mass plays no part

    private Vector3 m_JetpackVelocity;

    public override Vector3 moveVector => base.moveVector + m_JetpackVelocity * Clock.StepTime;

    protected Vector3 FullThrust => characterController.up * m_JetpackForce.value;

    public override void Update()
    {
        base.Update();
        m_JetpackVelocity = Burn() * Clock.StepTime;
    }

    public override void OnExit()
    {
        base.OnExit();
        m_JetpackVelocity = Vector3.Zero;
    }

    public override void WriteProperties(ITolvSerializer writer)
    {
        base.WriteProperties(writer);
        writer.WriteValue(k_JetpackVelocityKey, m_JetpackVelocity);
    }

    public override void ReadProperties(ITolvDeserializer reader)
    {
        base.ReadProperties(reader);
        reader.Read(k_JetpackVelocityKey, ref m_JetpackVelocity);
    }

    /// <summary>Runs the jetpack for one step and gives its acceleration.</summary>
    protected abstract Vector3 Burn();
}
