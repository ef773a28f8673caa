namespace Vantrel.Shooter;

/// <summary>A wait in game time, and then a fade from 1 to 0 in real time.</summary>
internal sealed class FadeTimeout
{
    [Transient] private Routine? m_Routine;
    private bool m_IsFading;

    /// <summary>Leaves a wait that is under way alone, and takes the place of a fade.</summary>
    public void Start(Component owner, float wait, float duration, Action<float> setVisibility)
    {
        if (m_Routine is { IsDone: false } && !m_IsFading)
            return;

        Stop();
        if (owner.IsRunning)
            m_Routine = owner.StartRoutine(WaitAndFade(wait, duration, setVisibility));
    }

    public void Stop()
    {
        m_Routine?.Stop();
        m_IsFading = false;
    }

    private IEnumerator<Wait> WaitAndFade(float wait, float duration, Action<float> setVisibility)
    {
        yield return Wait.NextFrame;
        yield return Wait.Seconds(wait);

        m_IsFading = true;
        for (var left = duration; left > 0f; left -= Clock.UnscaledFrameTime)
        {
            setVisibility(left / duration);
            yield return Wait.NextFrame;
        }

        setVisibility(0f);
    }
}
