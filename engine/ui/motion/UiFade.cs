namespace Vantrel.Engine;

/// <summary>
/// Fades an object in when it is activated and out when it is deactivated. Only the picture lags: clicks, positions
/// and hooks follow the switch at once.
/// </summary>
public sealed class UiFade : Component
{
    [Transient] private float m_SwitchedAt = float.NegativeInfinity;
    [Transient] private int m_ShownInFrame;

    /// <summary>Real seconds.</summary>
    public float InTime { get; init; } = 0.18f;

    /// <summary>Real seconds.</summary>
    public float OutTime { get; init; } = 0.12f;

    /// <summary>The scale from which it grows while it fades in.</summary>
    public float GrowsFrom { get; init; } = 1f;

    internal float Opacity => IsRunning ? Ease.Out(Progress(InTime)) : 1f - Progress(OutTime);

    internal float Growth => IsRunning ? float.Lerp(GrowsFrom, 1f, Opacity) : 1f;

    protected override void OnEnabled() => (m_SwitchedAt, m_ShownInFrame) = (Clock.UnscaledTime, Clock.FrameCount);

    // What a scene hides while it starts has never been seen, and must not flash up.
    protected override void OnDisabled() =>
        m_SwitchedAt = Clock.FrameCount > m_ShownInFrame + 1 ? Clock.UnscaledTime : float.NegativeInfinity;

    private float Progress(float seconds) => seconds > 0f ? Maths.Clamp01((Clock.UnscaledTime - m_SwitchedAt) / seconds) : 1f;
}
