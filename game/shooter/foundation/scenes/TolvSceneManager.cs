/*
 * Runs scene changes as a routine on a proxy component, one at a time, guarded by a static busy
 * flag. LoadScene resolves both addresses, shows the loading scene, reads the target beside it and
 * holds it back until it is ready and the least time has passed. Then it raises
 * preSceneActivation, lets the target in, calls onActivation, unloads the loading scene and raises
 * onSceneLoaded. If the loading scene can't be resolved, the target is loaded directly, without
 * these events or onActivation.
 */
namespace Vantrel.Shooter;

/// <summary>Loads one scene at a time, behind a loading scene that stays for a least time.</summary>
public sealed class TolvSceneManager : TolvaneManager<TolvSceneManager>
{
    /// <summary>
    /// Set when the routine starts and cleared in its finally block, so a load that fails also
    /// frees the manager for the next one.
    /// </summary>
    private static bool s_Busy;

    /// <summary>
    /// No scene has the index -1, so until this is set the default leads to the plain load.
    /// </summary>
    internal int m_DefaultLoadingScreenIndex = -1;
    internal float m_MinLoadScreenTime = 2f; // real seconds

    private readonly WiredEvent<int> m_OnSceneLoaded = new();
    private readonly WiredEvent m_PreSceneActivation = new();
    private readonly WiredEvent m_OnSceneLoadFailed = new();
    private RuntimeBehaviour? m_Proxy;

    /// <summary>With the new scene's index, after a load through a loading scene.</summary>
    public static event Action<int> onSceneLoaded
    {
        // Without an instance the subscription is dropped silently, so the manager has to exist
        // before anyone subscribes.
        add => instance?.m_OnSceneLoaded.Add(value);
        remove => instance?.m_OnSceneLoaded.Remove(value);
    }

    public static event Action preSceneActivation
    {
        add => instance?.m_PreSceneActivation.Add(value);
        remove => instance?.m_PreSceneActivation.Remove(value);
    }

    public static event Action onSceneLoadFailed
    {
        add => instance?.m_OnSceneLoadFailed.Add(value);
        remove => instance?.m_OnSceneLoadFailed.Remove(value);
    }

    /// <summary>Whether a load would start now. Otherwise a request is dropped, and its completion never runs.</summary>
    public static bool CanLoad => !s_Busy && instance?.m_Proxy is { IsRunning: true };

    /// <summary>From 0 to 1: the slower of reading the scene and sitting out the least time.</summary>
    public static float Progress { get; private set; }

    public static int defaultLoadingScreenIndex
    {
        get
        {
            if (instance == null)
                Log.Warning("TolvSceneManager instance not found");
            return instance?.m_DefaultLoadingScreenIndex ?? -1;
        }
    }

    public static void LoadTolvSceneManager() => GetInstance("FpsManager_TolvSceneManager", allowTemporary: true);

    public static bool isSceneValid(SceneAddress scene) => scene.Resolve() != null;

    /// <param name="target">The scene to go to.</param>
    /// <param name="loadingScene">The default one when left out.</param>
    /// <param name="onActivation">Gets the new scene while the loading scene is still there.</param>
    /// <param name="onComplete">Runs last, also when the load has failed.</param>
    public static void LoadScene(
        SceneAddress target, SceneAddress? loadingScene = null, Action<Scene>? onActivation = null, Action? onComplete = null)
    {
        if (!CanLoad)
            return;

        // The default index is looked up only when the caller names no loading scene.
        var steps = instance!.LoadSceneInternal(target, loadingScene ?? defaultLoadingScreenIndex, onActivation, onComplete);
        instance.m_Proxy!.StartRoutine(steps);
    }

    public override bool IsValid() => true;

    protected override void Initialise()
    {
        m_MinLoadScreenTime = Math.Clamp(m_MinLoadScreenTime, 0f, 60f);
        // Routines need a component to run on; until this is set, CanLoad is false and LoadScene
        // does nothing.
        m_Proxy = GetBehaviourProxy<RuntimeBehaviour>();
    }

    private IEnumerator<Wait> LoadSceneInternal(
        SceneAddress target, SceneAddress loadingScene, Action<Scene>? onActivation, Action? onComplete)
    {
        (s_Busy, Progress) = (true, 0f);
        try
        {
            if (target.Resolve() is not { } name)
            {
                Fail("Attempting to load invalid scene. Check it exists and is added to the build options.");
            }
            else if (loadingScene.Resolve() is not { } loadingName)
            {
                Log.Error("\"Loading\" scene is not valid. Reverting to a plain scene load.");
                // Progress stays at 0 on this path, as only LoadBehind moves it.
                yield return Wait.For(Scenes.LoadInBackground(name));
            }
            else
            {
                yield return Wait.For(LoadBehind(loadingName, name, onActivation));
            }
        }
        finally
        {
            // Runs while the manager still counts as busy, so a LoadScene called from onComplete
            // is dropped.
            if (onComplete != null)
                Guarded.Call(onComplete, this);
            s_Busy = false;
        }
    }

    private IEnumerator<Wait> LoadBehind(string loadingName, string name, Action<Scene>? onActivation)
    {
        // Taken before the loading scene is loaded, so the time which that needs counts towards
        // the least time.
        var start = Clock.UnscaledTime;
        var loading = Scenes.Load(loadingName);
        yield return Wait.For(loading);

        // Loaded beside the loading scene, which has to stay on screen, and kept from entering
        // until MayEnter is set below.
        var load = Scenes.LoadInBackground(name, beside: true);
        (load.MayEnter, load.BuildsAhead) = (false, true);
        while (Progress < 1f)
        {
            yield return Wait.NextFrame;
            // With a least time of 2 seconds, 0.5 seconds give 0.25, and Progress stays there even
            // if the scene is already read. A least time of 0 counts as waited out, which also
            // avoids dividing by zero.
            var waited = m_MinLoadScreenTime > 0f ? (Clock.UnscaledTime - start) / m_MinLoadScreenTime : 1f;
            Progress = MathF.Min(load.Progress / SceneLoad.ReadyProgress, waited);
        }

        // Has to come before MayEnter, so that listeners can make room for the new scene, as
        // LoadingScreen does with its sound listener.
        m_PreSceneActivation.Raise();
        load.BecomesCurrent = load.MayEnter = true;
        yield return Wait.For(load);
        if (load.HasFailed)
        {
            // The failed scene goes and the loading scene stays. Neither onActivation nor
            // onSceneLoaded follows, but onComplete still runs in LoadSceneInternal.
            Scenes.Unload(load.Scene!);
            Fail("Can't unload \"Loading\" scene, because the main scene failed to load.");
            yield break;
        }

        if (onActivation != null)
            Guarded.Call(onActivation, load.Scene!, this);
        Scenes.Unload(loading.Scene!);
        yield return Wait.NextFrame;
        m_OnSceneLoaded.Raise(load.Scene!.Index);
    }

    private void Fail(string message)
    {
        Log.Error(message);
        m_OnSceneLoadFailed.Raise();
    }

    private sealed class RuntimeBehaviour : Component;
}
