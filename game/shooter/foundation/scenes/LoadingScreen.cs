/*
 * Drives what the loading scene shows. The first frame picks between the two lines of text, and
 * each frame copies the scene manager's progress into the bar. When the manager announces that the
 * next scene is about to enter, the listener here is switched off at the end of that frame.
 */
namespace Vantrel.Shooter;

/// <summary>What the player reads while a scene loads: a warning about saving the first time, afterwards a hint.</summary>
public sealed class LoadingScreen : Component
{
    private const string k_FirstTimeKey = "loading.first";

    internal UiText? m_HintText;
    internal SceneObject? m_HintObject;
    internal string[] m_Hints = [];
    internal SceneObject? m_SaveWarningObject;
    internal SoundListener? m_AudioListener;
    internal UiBar? m_ProgressBar;

    protected override void OnFirstFrame()
    {
        // A missing entry reads as 1, so the first run gets the warning; the 0 stored next gives
        // later runs a hint.
        var isFirstTime = Preferences.GetInt(k_FirstTimeKey, 1) == 1;
        Preferences.SetInt(k_FirstTimeKey, 0);

        var showsHint = !isFirstTime && m_HintObject != null && m_Hints.Length > 0;
        m_SaveWarningObject?.Active = !showsHint;
        m_HintObject?.Active = showsHint;
        if (showsHint)
            m_HintText?.Text = Chance.Pick(m_Hints);

        TolvSceneManager.preSceneActivation += PreSceneActivation;
    }

    protected override void OnFrame(float dt) => m_ProgressBar?.Amount = TolvSceneManager.Progress;

    /// <summary>
    /// The event belongs to the manager, which would otherwise keep hold of this component after
    /// its scene has gone.
    /// </summary>
    protected override void OnDestroyed() => TolvSceneManager.preSceneActivation -= PreSceneActivation;

    private void PreSceneActivation() => StartRoutine(StopListening());

    // The next scene brings its own listener.
    private IEnumerator<Wait> StopListening()
    {
        yield return Wait.EndOfFrame;
        m_AudioListener?.Enabled = false;
    }
}
