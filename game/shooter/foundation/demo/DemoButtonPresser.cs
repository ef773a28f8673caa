/*
 * Moves a button by one routine that runs on m_Timer. Press starts it from 0 and a load from the
 * saved time, both through PressFrom, so a press continues where it was saved.
 */
namespace Vantrel.Shooter;

/// <summary>Lets a button sink in, stay there for a moment, and spring back.</summary>
public sealed class DemoButtonPresser : Component, ITolvSerializableComponent
{
    private static readonly TolvSerializationKey k_TimerKey = new("timer");

    internal Vector3 m_PressOffset;
    internal float m_HoldDuration = 0.25f;
    internal float m_SpringDuration = 0.25f;

    private Vector3 m_StartPosition;
    private Routine? m_Press;
    private float m_Timer;

    public void Press() => PressFrom(0f);

    public void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        // A button at rest writes nothing, and ReadProperties then starts no routine.
        if (m_Press is { IsDone: false })
            writer.WriteValue(k_TimerKey, m_Timer);
    }

    public void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        if (reader.TryReadValue(k_TimerKey, out float time))
            PressFrom(time);
    }

    // At creation, because by the first frame a load may have sunk it.
    protected override void OnCreated() => m_StartPosition = Transform.LocalPosition;

    private void PressFrom(float time)
    {
        // Two routines would both advance m_Timer and move the button, so the old one ends first.
        m_Press?.Stop();
        m_Press = StartRoutine(SinkAndSpring(time));
    }

    private IEnumerator<Wait> SinkAndSpring(float time)
    {
        for (m_Timer = time; m_Timer < m_HoldDuration + m_SpringDuration; m_Timer += Clock.FrameTime)
        {
            // With the default times, 0.375 is 0.125 into the spring, which leaves half the
            // offset.
            var sunk = 1f - Maths.Share(m_Timer - m_HoldDuration, m_SpringDuration);
            Transform.LocalPosition = m_StartPosition + m_PressOffset * sunk;
            yield return Wait.NextFrame;
        }
        // The last pass stops short of the end, so the rest position is set exactly.
        Transform.LocalPosition = m_StartPosition;
    }
}
