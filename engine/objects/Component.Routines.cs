namespace Vantrel.Engine;

public abstract partial class Component
{
    internal int RoutineCount { get; set; }

    /// <summary>
    /// Runs a routine up to its first wait. It ends with the object's deactivation or the component's destruction.
    /// Returns null when it has ended already, or was refused because the object is inactive.
    /// </summary>
    public Routine? StartRoutine(IEnumerator<Wait> steps) => Routines.Start(new Routine(this, steps));

    /// <summary>Ends all routines of this component. Its timers go on.</summary>
    public void StopRoutines() => Routines.Stop(this, null, static (routine, _) => routine.TimerKey == null);

    /// <summary>
    /// Calls the action once after some game seconds. The key to cancel by is the action itself unless one is given.
    /// </summary>
    public void After(float seconds, Action action, object? key = null, bool whileInactive = false) =>
        StartTimer(Timer(seconds, null, action), key ?? action, whileInactive);

    /// <summary>
    /// Calls the action after <paramref name="first"/> game seconds and then at every interval, at most once a frame.
    /// </summary>
    public void Every(float interval, Action action, float first = 0f, object? key = null, bool whileInactive = false) =>
        StartTimer(Timer(first, interval, action), key ?? action, whileInactive);

    /// <summary>Cancels the timers that call this action.</summary>
    public void CancelTimers(Action action) => CancelTimers((object)action);

    /// <summary>Cancels the timers with this key, or all of this component's.</summary>
    public void CancelTimers(object? key = null) =>
        Routines.Stop(this, key,
            static (routine, key) => routine.TimerKey != null && (key == null || key.Equals(routine.TimerKey)));

    private void StartTimer(IEnumerator<Wait> steps, object key, bool whileInactive) =>
        Routines.Start(new Routine(this, steps) { TimerKey = key, RunsWhileInactive = whileInactive });

    private IEnumerator<Wait> Timer(float first, float? interval, Action action)
    {
        // Each call is due a whole interval after the last was due, so that frames add no drift.
        for (var due = Clock.PreciseTime + first; ; due = Math.Max(due + interval.Value, Clock.PreciseTime))
        {
            yield return Wait.Seconds((float)(due - Clock.PreciseTime));
            Guarded.Call(action, this);
            if (interval == null)
                yield break;
        }
    }
}
