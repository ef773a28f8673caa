/*
 * Adds step time to a float parameter in each update, or stamps it with the clock on entry, on
 * exit or in each update, as m_What selects.
 */
namespace Vantrel.Shooter;

/// <summary>Uses a float parameter as a stopwatch or for a time stamp.</summary>
public sealed class TimeOpsBehaviour : MotionGraphBehaviour
{
    internal FloatParameter? m_Parameter;
    internal What m_What;
    internal float m_Multiplier = 1f;

    public enum What { AddElapsedTime, AddElapsedTimeScaled, RecordEntryTime, RecordExitTime, RecordTime }

    public override void OnEnter() => StampFor(What.RecordEntryTime);

    public override void Update()
    {
        // Nothing here zeroes the parameter, so the sum carries on over later visits. Scaled by 2,
        // a step of 0.02 adds 0.04.
        if (m_What is What.AddElapsedTime or What.AddElapsedTimeScaled)
            m_Parameter?.value += Clock.StepTime * (m_What == What.AddElapsedTimeScaled ? m_Multiplier : 1f);
        StampFor(What.RecordTime);
    }

    public override void OnExit() => StampFor(What.RecordExitTime);

    private void StampFor(What what)
    {
        if (m_What == what)
            m_Parameter?.value = Clock.Time;
    }
}
