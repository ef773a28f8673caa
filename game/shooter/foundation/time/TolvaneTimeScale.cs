namespace Vantrel.Shooter;

/// <summary>The speed of game time: slow motion sets it, menus freeze it and resume at the speed that was in force.</summary>
public static class TolvaneTimeScale
{
    private const float k_MinTimeScale = 0.001f;
    private const float k_MaxTimeScale = 10f;

    private static float m_ResumeTimeScale = 1f;

    /// <summary>Not raised by freezing and resuming.</summary>
    public static event Action<float>? onTimeScaleChanged;

    public static bool isPaused => Clock.Scale == 0f;

    /// <summary>Setting it never freezes time, not even with 0, and ends a freeze.</summary>
    public static float timeScale
    {
        get => Clock.Scale;
        set
        {
            var scale = Math.Clamp(value, k_MinTimeScale, k_MaxTimeScale);
            if (scale == Clock.Scale)
                return;

            Clock.Scale = scale;
            onTimeScaleChanged?.Invoke(scale);
        }
    }

    public static void FreezeTime()
    {
        if (!isPaused)
            (m_ResumeTimeScale, Clock.Scale) = (Clock.Scale, 0f);
    }

    public static void ResumeTime()
    {
        if (isPaused)
            Clock.Scale = m_ResumeTimeScale;
    }
}
