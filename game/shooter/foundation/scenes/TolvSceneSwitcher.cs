/*
 * Turns a mode and its fields into a target and a loading scene, and hands both to the scene
 * manager when Switch is called. The scenes are worked out at that moment, relative to the scene
 * that this object is in.
 */
namespace Vantrel.Shooter;

/// <summary>Lets a button or a trigger lead to another scene.</summary>
public class TolvSceneSwitcher : Component
{
    public enum SceneSwitchMode { SceneName, SceneIndex, NextSceneIndex, PreviousSceneIndex, ReloadCurrent }

    public enum LoadingSceneMode { Default, SceneName, SceneIndex }

    internal SceneSwitchMode m_Mode;
    internal string m_SceneName = "";
    internal int m_SceneIndex;
    internal LoadingSceneMode m_LoadingSceneMode;
    internal string m_LoadingSceneName = "Loading";
    internal int m_LoadingSceneIndex = 1;

    /// <summary>
    /// An object without a scene gives -1, which resolves to no scene when reloading.
    /// </summary>
    private int OwnIndex => Object.Scene?.Index ?? -1;

    /// <summary>
    /// In scene 3, next gives 4 and previous gives 2. An index past either end isn't wrapped round;
    /// it resolves to nothing and the load fails.
    /// </summary>
    private SceneAddress Target => m_Mode switch
    {
        SceneSwitchMode.SceneName => m_SceneName,
        SceneSwitchMode.SceneIndex => m_SceneIndex,
        SceneSwitchMode.NextSceneIndex => OwnIndex + 1,
        SceneSwitchMode.PreviousSceneIndex => OwnIndex - 1,
        _ => OwnIndex,
    };

    private SceneAddress LoadingScene => m_LoadingSceneMode switch
    {
        LoadingSceneMode.SceneName => m_LoadingSceneName,
        LoadingSceneMode.SceneIndex => m_LoadingSceneIndex,
        _ => TolvSceneManager.defaultLoadingScreenIndex,
    };

    public void Switch()
    {
        PreSceneSwitch();
        TolvSceneManager.LoadScene(Target, LoadingScene);
    }

    /// <summary>
    /// Runs before the manager is asked, so also when the load is then dropped.
    /// </summary>
    protected virtual void PreSceneSwitch() { }
}
