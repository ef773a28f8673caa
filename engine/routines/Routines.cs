namespace Vantrel.Engine;

/// <summary>The moments of a frame at which routines go on.</summary>
internal enum RoutinePhase
{
    Step,
    Frame,
    EndOfFrame,
}

/// <summary>Resumes all routines and timers, in the order in which they were started.</summary>
internal static class Routines
{
    private static readonly List<Routine> s_All = [];

    /// <inheritdoc cref="World.WaitsForTasks"/>
    public static bool WaitForTasks { get; set; }

    public static Routine? Start(Routine routine)
    {
        var owner = routine.Owner;
        if (owner.IsBeingDestroyed || !(owner.Object.IsActiveInScene || routine.RunsWhileInactive))
        {
            Log.Warning($"{owner}: no routine can start while the object is inactive.");
            return null;
        }
        s_All.Add(routine);
        owner.RoutineCount++;
        routine.RunSlice();
        return routine.IsDone ? null : routine;
    }

    public static void Stop(Component owner, object? key, Func<Routine, object?, bool> matches)
    {
        for (var i = 0; owner.RoutineCount > 0 && i < s_All.Count; i++)
        {
            if (s_All[i].Owner == owner && matches(s_All[i], key))
                s_All[i].Stop();
        }
    }

    public static void Resume(RoutinePhase phase)
    {
        for (int i = 0, count = s_All.Count; i < count; i++)
        {
            var routine = s_All[i];
            if (routine.IsDone)
                continue;
            routine.ResumeIfDue(phase);
            if (routine.IsDone)
                ResumeWaitersOf(routine);
        }
        s_All.RemoveAll(static routine => routine.IsDone);
    }

    public static void Reset()
    {
        s_All.Clear();
        WaitForTasks = false;
    }

    // A caller was usually started before the routine it waits for, and would else lose a frame.
    private static void ResumeWaitersOf(Routine ended)
    {
        for (var i = 0; i < s_All.Count; i++)
        {
            var waiter = s_All[i];
            if (!waiter.IsWaitingFor(ended))
                continue;
            waiter.RunSlice();
            if (waiter.IsDone)
                ResumeWaitersOf(waiter);
        }
    }
}
