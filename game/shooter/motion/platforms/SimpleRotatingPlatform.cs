/*
 * Works out its angle afresh each step from a running time, the scene clock plus an offset,
 * instead of adding to the last rotation. Each cycle of that time is a pause followed by a turn.
 * The offset first accounts for the start pause, and after a load it makes the time go on from the
 * saved value.
 */
namespace Vantrel.Shooter;

/// <summary>A platform that turns on by the same angles after every pause, counted from no rotation at all.</summary>
public sealed class SimpleRotatingPlatform : ShuttlingPlatform
{
    private static readonly TolvSerializationKey k_TimeOffsetKey = new("timeOffset");

    internal Vector3 m_Rotation;

    private float m_TimeOffset;
    private float m_CurrentTime;

    public override void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        base.WriteProperties(writer, tsgo, saveMode);
        writer.WriteValue(k_TimeOffsetKey, m_CurrentTime);
    }

    public override void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        base.ReadProperties(reader, tsgo);
        // A time of 12 loaded 2 seconds into the scene gives an offset of 10, so the platform
        // resumes at 12.
        if (reader.Read(k_TimeOffsetKey, ref m_CurrentTime))
            m_TimeOffset = m_CurrentTime - Clock.TimeSinceSceneLoad;
    }

    protected override void Initialise()
    {
        base.Initialise();
        m_CurrentTime = m_TimeOffset = m_PauseDuration - m_StartPause;
    }

    protected override Vector3 GetNextPosition() => fixedPosition;

    protected override Quaternion GetNextRotation()
    {
        m_CurrentTime = Clock.TimeSinceSceneLoad + m_TimeOffset;
        if (m_CurrentTime < 0f)
            return Quaternion.Identity;

        var cycle = MathF.Max(m_PauseDuration + m_MovementDuration, Clock.StepTime);
        // With pauses and turns of 5 seconds each, time 12 is 1 whole turn and 2 seconds of the
        // next pause.
        var turns = MathF.Floor(m_CurrentTime / cycle);
        var progress = MotionMaths.Ramp(m_PauseDuration, cycle, m_CurrentTime - turns * cycle);
        return Quaternion.FromAngles(m_Rotation * (turns + Eased(progress)));
    }
}
