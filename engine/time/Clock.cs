namespace Vantrel.Engine;

/// <summary>All time that the game sees, in seconds.</summary>
public static class Clock
{
    /// <summary>A slower frame counts as this much game time, so that a hitch makes nothing leap.</summary>
    public const float MaxFrameTime = 0.1f;

    private const double k_Tolerance = 1e-5; // a wait of 0.5 s must end after exactly 30 frames of 1/60 s

    private static double s_Time;
    private static double s_SteppedTime;
    private static double s_SceneLoadedAt;
    private static float s_FrameTime;
    private static DateTime? s_DateAtStart;

    /// <summary>Game seconds for each real one, from the next frame on. At 0 frames go on and physics steps do not.</summary>
    public static float Scale { get; set => field = float.IsFinite(value) ? MathF.Max(0f, value) : field; } = 1f;

    /// <summary>
    /// Stops game time whatever <see cref="Scale"/> is set to meanwhile, for what covers the game, such as an ad.
    /// </summary>
    public static bool IsHeld { get; set; }

    /// <summary>The game seconds of one physics step.</summary>
    public static float StepTime { get; set => field = MathF.Max(0.0001f, value); } = 0.02f;

    /// <summary>The frames per second that the window aims for; 0 or less means no limit.</summary>
    public static int TargetFrameRate { get; set; } = 60;

    public static int FrameCount { get; private set; }

    public static bool InStep { get; private set; }

    /// <summary>The game seconds of this frame; inside a physics step, of that step.</summary>
    public static float FrameTime => InStep ? StepTime : s_FrameTime;

    public static float UnscaledFrameTime { get; private set; }

    /// <summary>Game seconds since the start; inside a physics step, up to that step.</summary>
    public static float Time => (float)PreciseTime;

    /// <summary>Real seconds since the start, as of this frame.</summary>
    public static float UnscaledTime => (float)PreciseUnscaledTime;

    public static float TimeSinceSceneLoad => (float)(PreciseTime - s_SceneLoadedAt);

    /// <summary>How far this frame lies between the last physics step and the next, from 0 to 1.</summary>
    public static float StepFraction => InStep ? 1f : Maths.Clamp01((float)(s_Time - s_SteppedTime) / StepTime);

    /// <summary>
    /// The local date and time. Once it has been set it advances with the frames instead of the machine's clock.
    /// </summary>
    public static DateTime Now
    {
        get => s_DateAtStart?.AddSeconds(PreciseUnscaledTime) ?? DateTime.UtcNow.ToLocalTime();
        set => s_DateAtStart = value.AddSeconds(-PreciseUnscaledTime);
    }

    internal static double PreciseTime => InStep ? s_SteppedTime : s_Time;

    internal static double PreciseUnscaledTime { get; private set; }

    /// <summary>A value one frame nearer to its target, when a change of 1 takes that many seconds. With 0 it is there.</summary>
    public static float Approach(float value, float target, float seconds) =>
        seconds > 0f ? Maths.MoveTowards(value, target, FrameTime / seconds) : target;

    internal static bool HasReached(double time) => PreciseTime >= time - k_Tolerance;

    internal static bool HasReachedUnscaled(double time) => PreciseUnscaledTime >= time - k_Tolerance;

    internal static void BeginFrame(float realSeconds)
    {
        FrameCount++;
        UnscaledFrameTime = realSeconds;
        PreciseUnscaledTime += realSeconds;
        s_FrameTime = IsHeld ? 0f : MathF.Min(realSeconds * Scale, MaxFrameTime);
        s_Time += s_FrameTime;
    }

    /// <summary>Enters the next physics step that is due in this frame, or leaves the last one.</summary>
    internal static bool NextStep()
    {
        InStep = s_FrameTime > 0f && s_SteppedTime + StepTime <= s_Time + k_Tolerance;
        if (InStep)
            s_SteppedTime += StepTime;
        return InStep;
    }

    internal static void NoteSceneLoaded() => s_SceneLoadedAt = s_Time;

    internal static void Reset()
    {
        s_Time = s_SteppedTime = s_SceneLoadedAt = PreciseUnscaledTime = s_FrameTime = UnscaledFrameTime = FrameCount = 0;
        s_DateAtStart = null;
        InStep = IsHeld = false;
        Scale = 1f;
        StepTime = 0.02f;
        TargetFrameRate = 60;
    }
}
