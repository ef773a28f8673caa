namespace Vantrel.Shooter;

/// <summary>A place or an event that autosaves the game: once, or again after a pause.</summary>
public sealed class AutoSaveBehaviour : Component
{
    private const float k_RetryInterval = 1f; // real seconds

    internal bool m_OneShot = true;
    internal float m_Cooldown = 10f; // real seconds
    internal int m_RetryAttempts;

    private float m_BlockedUntil; // a time rather than a routine, which would end with the object's deactivation
    private Routine? m_RetryCoroutine;

    public void AutoSave()
    {
        if (Clock.UnscaledTime < m_BlockedUntil)
            return;

        m_RetryCoroutine?.Stop();
        if (!AutoSaveInternal() && m_RetryAttempts > 0)
            m_RetryCoroutine = StartRoutine(Retry());
    }

    protected override void Validate() => m_Cooldown = Math.Clamp(m_Cooldown, 1f, 300f);

    private bool AutoSaveInternal()
    {
        if (!SaveGameManager.AutoSave())
            return false;

        m_BlockedUntil = m_OneShot ? float.PositiveInfinity : Clock.UnscaledTime + m_Cooldown;
        return true;
    }

    private IEnumerator<Wait> Retry()
    {
        for (var attempt = 0; attempt < m_RetryAttempts; attempt++)
        {
            yield return Wait.RealSeconds(k_RetryInterval);
            if (AutoSaveInternal())
                yield break;
        }
    }
}
