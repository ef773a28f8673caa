/*
 * Keeps the continue and load buttons in step with what SaveGameManager reports. Show checks at
 * once and, if nothing can be continued, starts a routine that keeps checking until something can.
 */
namespace Vantrel.Shooter;

/// <summary>The buttons that start a game. Continuing and loading are offered only when there is a save.</summary>
public sealed class SinglePlayerNavControls : MenuNavControls
{
    /// <summary>
    /// The loop waits its own interval before it checks, so the first repeat comes after 0.25 + 0.5
    /// = 0.75 seconds, the next at 1.25.
    /// </summary>
    private const float k_FirstCheckDelay = 0.25f; // real seconds
    private const float k_CheckInterval = 0.5f;

    internal MultiInputButton m_ContinueButton = null!;
    internal MultiInputButton? m_LoadButton;

    public bool canContinue
    {
        get => m_ContinueButton.Interactable;
        set
        {
            // The button itself holds the state, and is refreshed only when that changes.
            if (value != canContinue)
                m_ContinueButton.Allow(value);
        }
    }

    public override void Show()
    {
        base.Show();
        // Hide removes it again, so that showing the controls twice does not continue twice on one
        // press.
        m_ContinueButton.onClick.Add(OnClickContinue);
        CheckSaves();
        if (!canContinue)
            StartRoutine(CheckAgain());
    }

    public override void Hide()
    {
        m_ContinueButton.onClick.Remove(OnClickContinue);
        base.Hide();
    }

    public void OnClickContinue()
    {
        if (SaveGameManager.Continue())
            canContinue = false;
        else
            m_ContinueButton.Refuse(SaveMessages.k_NotLoaded);
    }

    private void CheckSaves()
    {
        // The two values differ here, so flipping the button gives it the manager's value.
        if (m_LoadButton != null && m_LoadButton.Interactable != SaveGameManager.hasAvailableSaves)
            m_LoadButton.Allow(!m_LoadButton.Interactable);
        canContinue = SaveGameManager.canContinue;
    }

    // The level that was left may still be writing its save.
    private IEnumerator<Wait> CheckAgain()
    {
        yield return Wait.RealSeconds(k_FirstCheckDelay);
        while (!canContinue)
        {
            yield return Wait.RealSeconds(k_CheckInterval);
            CheckSaves();
        }
    }
}
