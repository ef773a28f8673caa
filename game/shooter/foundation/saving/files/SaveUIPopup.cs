/*
 * Listens to the save manager's static events and shows or hides its object accordingly. One
 * setting picks the event that brings the notice up, three others the kinds of save it cares
 * about. Each frame adds to a timer, and the notice goes when its time is over and nothing is in
 * progress.
 */
namespace Vantrel.Shooter;

/// <summary>A notice on the screen that the game is being saved, or that it could not be.</summary>
public class SaveUIPopup : Component
{
    public enum OnEvent { SaveInProgress, SaveFailed }

    internal OnEvent m_OnEvent;
    internal bool m_ShowQuickSaves = true;
    internal bool m_ShowAutoSaves = true;
    internal bool m_ShowManualSaves;
    internal float m_MinDuration = 3f; // real seconds

    private float m_Timer;
    private bool m_Hidden;

    protected UiGroup? canvasGroup { get; private set; }

    protected override void OnCreated()
    {
        canvasGroup = Get<UiGroup>();
        // Both kinds of notice need this event: one to appear, the other to go away early.
        SaveGameManager.onSaveFailed += OnSaveFailed;
        if (m_OnEvent == OnEvent.SaveInProgress)
            SaveGameManager.onSaveInProgess += ShowFor;
        Object.Active = false;
    }

    protected override void OnDestroyed()
    {
        // The events are static and would otherwise keep calling a destroyed popup.
        SaveGameManager.onSaveFailed -= OnSaveFailed;
        SaveGameManager.onSaveInProgess -= ShowFor;
    }

    protected override void OnFrame(float dt)
    {
        m_Timer += Clock.UnscaledFrameTime;
        // With 3 seconds as the minimum, a save of 1 second shows the notice for about 3, and one
        // of 5 seconds for about 5.
        if (m_Timer > m_MinDuration && !SaveGameManager.inProgress)
            HideOnce();
    }

    protected virtual void Show()
    {
        Object.Active = true;
        canvasGroup?.Opacity = 1f;
    }

    protected virtual void Hide()
    {
        Object.Active = false;
        canvasGroup?.Opacity = 0f;
    }

    private void OnSaveFailed(SaveGameType type)
    {
        // A request refused during a running save also ends up here, and must not hide the notice
        // of the save that still runs.
        if (m_OnEvent == OnEvent.SaveFailed)
            ShowFor(type);
        else if (!SaveGameManager.inProgress)
            HideOnce(); // the save that the notice announced has not happened
    }

    private void ShowFor(SaveGameType type)
    {
        var wanted = type switch
        {
            SaveGameType.Quicksave => m_ShowQuickSaves,
            SaveGameType.Autosave => m_ShowAutoSaves,
            _ => m_ShowManualSaves,
        };
        if (!wanted)
            return;

        (m_Hidden, m_Timer) = (false, 0f);
        Show();
    }

    /// <summary>
    /// Calls Hide once for each showing, so an override that takes several frames is not started
    /// again by every frame.
    /// </summary>
    private void HideOnce()
    {
        if (!m_Hidden)
            Hide();
        m_Hidden = true;
    }
}
