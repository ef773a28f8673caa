/*
 * Drives an iterator of waits, one slice at a time. RunSlice goes on until TakeStep meets a wait
 * that is not over; ResumeIfDue checks that wait in later phases and starts the next slice. Nested
 * steps take the place of m_Steps while their callers sit on a stack. However the routine ends,
 * Stop marks it done and Unwind disposes the iterators that remain.
 */
namespace Vantrel.Engine;

/// <summary>The handle of work that goes on over several frames.</summary>
[Transient]
public sealed class Routine : ICompletion
{
    // Long enough for any answer from this machine; a task that takes longer is then polled like in a real run.
    private static readonly TimeSpan s_TaskPatience = TimeSpan.FromSeconds(3);

    private IEnumerator<Wait> m_Steps;
    private Stack<IEnumerator<Wait>>? m_Callers;
    private Wait m_Wait;
    private double m_Due;
    private int m_WaitingSinceFrame;
    private bool m_InSlice;

    internal Routine(Component owner, IEnumerator<Wait> steps) => (Owner, m_Steps) = (owner, steps);

    /// <summary>It has run to its end, failed or been stopped.</summary>
    public bool IsDone { get; private set; }

    internal Component Owner { get; }

    /// <summary>Set for delayed and repeating calls.</summary>
    internal object? TimerKey { get; init; }

    internal bool RunsWhileInactive { get; init; }

    /// <summary>Ends the routine; from inside, at its next wait. Its <c>finally</c> blocks run.</summary>
    public void Stop()
    {
        if (IsDone)
            return;
        IsDone = true;
        Owner.RoutineCount--;
        // During a slice an iterator may still be executing, so RunSlice unwinds once its loop has
        // ended.
        if (!m_InSlice)
            Unwind();
    }

    internal bool IsWaitingFor(Routine other) => m_Wait.Target == other;

    internal void ResumeIfDue(RoutinePhase phase)
    {
        if (IsDone || m_InSlice)
            return;
        // The frame check comes before IsWaitOver: a wait yielded in frame 10 is first looked at
        // here in frame 11, even one of 0 seconds.
        var isDue = m_Wait.Kind switch
        {
            WaitKind.Step => phase == RoutinePhase.Step,
            WaitKind.EndOfFrame => phase == RoutinePhase.EndOfFrame,
            _ => phase == RoutinePhase.Frame && Clock.FrameCount > m_WaitingSinceFrame && IsWaitOver(),
        };
        if (isDue)
            RunSlice();
    }

    /// <summary>Runs the steps up to the next wait that is not over already.</summary>
    internal void RunSlice()
    {
        m_InSlice = true;
        try
        {
            while (!IsDone && TakeStep())
                continue;
        }
        catch (Exception exception)
        {
            Log.Exception(exception, Owner);
            Stop();
        }
        m_InSlice = false;
        if (IsDone)
            Unwind();
    }

    private bool TakeStep()
    {
        if (!m_Steps.MoveNext())
        {
            if (m_Callers is { Count: > 0 })
                m_Steps = m_Callers.Pop();
            else
                Stop();
            // True keeps the slice going, so a caller resumes in the same slice as its nested
            // steps end.
            return true;
        }

        m_Wait = m_Steps.Current;
        m_WaitingSinceFrame = Clock.FrameCount;
        m_Due = m_Wait.Duration + (m_Wait.Kind == WaitKind.RealSeconds ? Clock.PreciseUnscaledTime : Clock.PreciseTime);
        // The pattern covers both kinds before IsWaitOver is asked; other waits always end the
        // slice.
        if (m_Wait.Kind != WaitKind.Nested)
            return m_Wait.Kind is WaitKind.Completion or WaitKind.Condition && IsWaitOver();
        (m_Callers ??= []).Push(m_Steps);
        m_Steps = (IEnumerator<Wait>)m_Wait.Target!;
        return true;
    }

    private bool IsWaitOver()
    {
        try
        {
            return m_Wait.Kind switch
            {
                WaitKind.Seconds => Clock.HasReached(m_Due),
                WaitKind.RealSeconds => Clock.HasReachedUnscaled(m_Due),
                WaitKind.Completion => ((ICompletion?)m_Wait.Target)?.IsDone ?? true,
                WaitKind.Condition => ((Func<bool>)m_Wait.Target!)(),
                WaitKind.Task => HasEnded((Task)m_Wait.Target!),
                _ => true,
            };
        }
        catch (Exception exception)
        {
            Log.Exception(exception, Owner);
            Stop();
            // The routine is stopped by now, and false keeps ResumeIfDue from running it again.
            return false;
        }
    }

    private bool HasEnded(Task task)
    {
        // Blocks only at the first check after the yield. WaitAny, unlike Wait, does not throw
        // when the task has failed.
        if (Routines.WaitForTasks && Clock.FrameCount == m_WaitingSinceFrame + 1)
            Task.WaitAny([task], s_TaskPatience);
        return task.IsCompleted;
    }

    private void Unwind()
    {
        m_Wait = default;
        // Innermost first, so a nested finally block runs before its caller's, as in ordinary
        // calls.
        for (var steps = m_Steps; steps != null; steps = m_Callers is { Count: > 0 } ? m_Callers.Pop() : null)
            Guarded.Call(static steps => steps.Dispose(), steps, Owner);
    }
}
