/*
 * Alternates between waiting and travelling by stepping two shares, one of the pause and one of
 * the way. GetNextPosition advances just one of them per physics step: the timer until it reaches
 * 1, then the lerp until it passes an end, which flips the direction and restarts the timer. Both
 * shares, the direction and the end points are saved, so a loaded platform carries on mid-journey.
 */
namespace Vantrel.Shooter;

/// <summary>A lift or ferry that goes back and forth between where it starts and a second point.</summary>
public sealed class SimpleMovingPlatform : ShuttlingPlatform
{
    private static readonly TolvSerializationKey k_Position1Key = new("p1");
    private static readonly TolvSerializationKey k_Position2Key = new("p2");
    private static readonly TolvSerializationKey k_LerpKey = new("lerp");
    private static readonly TolvSerializationKey k_LerpMultiplierKey = new("lerpMultiplier");
    private static readonly TolvSerializationKey k_TimerKey = new("timer");

    internal Vector3 m_OffsetPosition;

    private Vector3 m_Position1;
    private Vector3 m_Position2;
    private float m_Lerp;
    private float m_LerpMultiplier = 1f; // -1 on the way back
    private float m_Timer; // the share of the pause that is over

    // A pause of 0 lasts one step, which keeps a start pause measurable in pauses.
    private float PauseSeconds => MathF.Max(m_PauseDuration, Clock.StepTime);

    public override void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        base.WriteProperties(writer, tsgo, saveMode);
        writer.WriteValue(k_Position1Key, m_Position1);
        writer.WriteValue(k_Position2Key, m_Position2);
        writer.WriteValue(k_LerpKey, m_Lerp);
        writer.WriteValue(k_LerpMultiplierKey, m_LerpMultiplier);
        writer.WriteValue(k_TimerKey, m_Timer);
    }

    public override void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        // Comes first because it may run Initialise, which would overwrite values read before it.
        base.ReadProperties(reader, tsgo);
        reader.Read(k_Position1Key, ref m_Position1);
        reader.Read(k_Position2Key, ref m_Position2);
        reader.Read(k_LerpKey, ref m_Lerp);
        reader.Read(k_LerpMultiplierKey, ref m_LerpMultiplier);
        reader.Read(k_TimerKey, ref m_Timer);
    }

    protected override void Initialise()
    {
        base.Initialise();
        m_Position1 = fixedPosition;
        m_Position2 = fixedPosition + m_OffsetPosition;
        // Falls below 0 when the start pause is the longer one: 10 seconds against 5 gives -1, and
        // the timer then takes 10 seconds to reach 1. A start pause of 0 gives 1, so the platform
        // moves at once.
        m_Timer = 1f - m_StartPause / PauseSeconds;
    }

    protected override Vector3 GetNextPosition()
    {
        if (m_Timer < 1f)
        {
            m_Timer = MathF.Min(m_Timer + StepShareOf(PauseSeconds), 1f);
            return fixedPosition;
        }

        m_Lerp += StepShareOf(m_MovementDuration) * m_LerpMultiplier;
        // Landing exactly on 0 or 1 is not yet a turn; the following step goes over, is clamped
        // back to the end point and turns.
        if (m_Lerp is < 0f or > 1f)
        {
            m_Lerp = Maths.Clamp01(m_Lerp);
            m_LerpMultiplier = -m_LerpMultiplier;
            m_Timer = 0f;
        }
        return Vector3.Lerp(m_Position1, m_Position2, Eased(m_Lerp));
    }

    protected override Quaternion GetNextRotation() => fixedRotation;
}
