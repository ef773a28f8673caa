/*
 * Runs two counters from 0 to 1, one after the other, and leaves it to the subclass to turn them
 * into a velocity. Update fills m_LerpIn and calls DashIn until it is full, then fills m_LerpOut
 * and calls DashOut, and completes when that one runs over. OnEnter resets both counters, but the
 * heading is the subclass's to set.
 */
namespace Vantrel.Shooter;

/// <summary>A dash in two phases: quickly in to its full speed, then slowly out of it.</summary>
public abstract class TimedDashState : CompletingState
{
    private static readonly TolvSerializationKey k_HeadingKey = new("heading");
    private static readonly TolvSerializationKey k_LerpInKey = new("lerpIn");
    private static readonly TolvSerializationKey k_LerpOutKey = new("lerpOut");

    internal FloatDataReference m_DashSpeed = 50f;
    internal float m_DashInTime = 0.05f;
    internal float m_DashOutTime = 0.5f;

    protected Vector3 m_DashHeading;

    private float m_LerpIn;
    private float m_LerpOut;

    public override void Validate()
    {
        base.Validate();
        m_DashInTime = Math.Clamp(m_DashInTime, 0f, 10f);
        // The time of the second phase is a plain divisor in Update, so it must stay above 0.
        m_DashOutTime = Math.Clamp(m_DashOutTime, 0.05f, 10f);
    }

    public override void OnEnter()
    {
        base.OnEnter();
        m_LerpIn = m_LerpOut = 0f;
    }

    public override void Update()
    {
        base.Update();
        if (m_LerpIn < 1f)
        {
            // The cap makes the last call of this phase DashIn(1), the full dash. Time left over
            // in that step is not carried into the second phase.
            m_LerpIn = MathF.Min(m_LerpIn + Maths.Share(Clock.StepTime, m_DashInTime), 1f);
            m_OutVelocity = DashIn(EasingFunctions.EaseInQuadratic(m_LerpIn));
            return;
        }

        m_LerpOut += Clock.StepTime / m_DashOutTime;
        // Tested before the cap, since afterwards the counter can no longer exceed 1; the last
        // DashOut still gets exactly 1.
        m_Completed |= m_LerpOut > 1f;
        m_LerpOut = MathF.Min(m_LerpOut, 1f);
        m_OutVelocity = DashOut(m_LerpOut);
    }

    public override void WriteProperties(ITolvSerializer writer)
    {
        base.WriteProperties(writer);
        writer.WriteValue(k_HeadingKey, m_DashHeading);
        writer.WriteValue(k_LerpInKey, m_LerpIn);
        writer.WriteValue(k_LerpOutKey, m_LerpOut);
    }

    public override void ReadProperties(ITolvDeserializer reader)
    {
        base.ReadProperties(reader);
        reader.Read(k_HeadingKey, ref m_DashHeading);
        reader.Read(k_LerpInKey, ref m_LerpIn);
        reader.Read(k_LerpOutKey, ref m_LerpOut);
    }

    /// <summary>The velocity at an eased share of the full dash.</summary>
    protected abstract Vector3 DashIn(float share);

    /// <summary>The velocity at a share of the time of the second phase.</summary>
    protected abstract Vector3 DashOut(float progress);
}
