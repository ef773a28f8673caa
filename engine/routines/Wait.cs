namespace Vantrel.Engine;

/// <summary>Something that a routine can wait for.</summary>
public interface ICompletion
{
    bool IsDone { get; }
}

internal enum WaitKind
{
    NextFrame,
    Seconds,
    RealSeconds,
    EndOfFrame,
    Step,
    Nested,
    Completion,
    Condition,
    Task,
}

/// <summary>What a routine yields to say when it goes on.</summary>
public readonly struct Wait
{
    private Wait(WaitKind kind, float duration = 0f, object? target = null) =>
        (Kind, Duration, Target) = (kind, duration, target);

    /// <summary>Goes on also while game time stands still.</summary>
    public static Wait NextFrame => new(WaitKind.NextFrame);

    /// <summary>After the frame has been drawn.</summary>
    public static Wait EndOfFrame => new(WaitKind.EndOfFrame);

    /// <summary>After the next physics step.</summary>
    public static Wait Step => new(WaitKind.Step);

    internal WaitKind Kind { get; }

    internal float Duration { get; }

    internal object? Target { get; }

    /// <summary>Game seconds, and at least one frame.</summary>
    public static Wait Seconds(float seconds) => new(WaitKind.Seconds, seconds);

    /// <summary>Seconds that the time scale does not touch, and at least one frame.</summary>
    public static Wait RealSeconds(float seconds) => new(WaitKind.RealSeconds, seconds);

    /// <summary>Runs the steps as part of this routine, which goes on as soon as they end.</summary>
    public static Wait For(IEnumerator<Wait> steps) => new(WaitKind.Nested, target: steps);

    /// <summary>A running routine, a scene load or a completion of your own. Null counts as done.</summary>
    public static Wait For(ICompletion? completion) => new(WaitKind.Completion, target: completion);

    /// <summary>Goes on in a later frame, on the main thread, however the task ended.</summary>
    public static Wait For(Task task) => new(WaitKind.Task, target: task);

    /// <summary>Asks at once, then every frame.</summary>
    public static Wait Until(Func<bool> condition) => new(WaitKind.Condition, target: condition);
}
