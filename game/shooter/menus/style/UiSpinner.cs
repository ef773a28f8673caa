/*
 * Shows and hides its object by way of transitions that derived classes supply, and calls their
 * Tick each frame.
 */
namespace Vantrel.Shooter;

/// <summary>Shows that the game is busy.</summary>
public abstract class UiSpinner : Component
{
    internal bool m_StartVisible = true;

    public void Show()
    {
        // Ends a hide that is under way, which would otherwise switch the object off again.
        StopRoutines();
        m_StartVisible = true; // one that was built hidden is created only now
        Object.Active = true;
        StartRoutine(ShowTransition());
    }

    public void Hide()
    {
        StopRoutines();
        // An object that is not active in the scene has no transition to show, so it is switched
        // off at once.
        if (Object.IsActiveInScene)
            StartRoutine(HideInTime());
        else
            Object.Active = false;
    }

    protected abstract void Tick();

    protected abstract IEnumerator<Wait> ShowTransition();

    protected abstract IEnumerator<Wait> HideTransition();

    protected override void OnCreated() => Object.Active = m_StartVisible;

    protected override void OnFrame(float dt) => Tick();

    private IEnumerator<Wait> HideInTime()
    {
        yield return Wait.For(HideTransition());
        Object.Active = false;
    }
}
