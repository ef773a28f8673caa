namespace Vantrel.Engine;

/// <summary>
/// One run of the engine, from an empty scene to the end of the program or test, and the order of its frames.
/// The engine's services are static, so there is one world at a time.
/// </summary>
public sealed class World : IDisposable
{
    private static World? s_Running;

    public World(IEnumerable<SceneDefinition> scenes, int seed)
    {
        s_Running?.Dispose();
        s_Running = this;

        Log.Reset();
        Clock.Reset();
        Chance.Seed(seed);
        FrameHooks.Reset();
        Routines.Reset();
        Destruction.Reset();
        ComponentIndex.Reset();
        Stage.Reset();
        Quality.Reset();
        Screenshot.Reset();
        Physics.Reset();
        Scenes.Reset(scenes);
        Device.Reset();
        Input.Reset();
        Audio.Reset();
        Preferences.Reset();
        Web.Reset();
        Ui.Reset();
    }

    /// <summary>
    /// Holds a frame back until the tasks that routines and scene loads wait for have ended. For worlds that are
    /// stepped faster than real time: the number of frames then does not depend on the machine.
    /// </summary>
    public bool WaitsForTasks
    {
        get => Routines.WaitForTasks;
        set => Routines.WaitForTasks = value;
    }

    /// <param name="realSeconds">The time since the last frame.</param>
    /// <param name="draw">Called when the frame is ready to be seen.</param>
    public void RunFrame(float realSeconds, Action? draw = null)
    {
        Clock.BeginFrame(realSeconds);
        Input.Sample(realSeconds);

        while (Clock.NextStep())
        {
            Physics.ShowPoses(1f);
            FrameHooks.RunSteps(Clock.StepTime);
            Physics.Step(Clock.StepTime);
            Routines.Resume(RoutinePhase.Step);
        }

        Physics.ShowPoses(Clock.StepFraction);
        FrameHooks.RunFirstFrames();
        UiPointers.Dispatch();
        UiNavigation.Dispatch();
        FrameHooks.RunFrames(Clock.FrameTime);
        Routines.Resume(RoutinePhase.Frame);
        FrameHooks.RunLates(Clock.FrameTime);
        Destruction.Run();
        Audio.Advance(realSeconds);

        Ui.LayOutAll();
        draw?.Invoke();
        Routines.Resume(RoutinePhase.EndOfFrame);
        Scenes.RunLoads();
    }

    /// <summary>Tells the components that the window was minimised or hidden, or has come back.</summary>
    public void SetPaused(bool paused) => TellAll(paused ? Hook.AppPaused : Hook.AppResumed);

    public void SetFocused(bool focused)
    {
        Device.HasFocus = focused;
        TellAll(focused ? Hook.FocusGained : Hook.FocusLost);
    }

    /// <summary>Quits: tells the components, destroys everything and saves the preferences.</summary>
    public void Dispose()
    {
        if (s_Running != this)
            return;
        s_Running = null;
        TellAll(Hook.AppQuit);
        Scenes.UnloadAll();
        Preferences.Flush();
    }

    private static void TellAll(Hook hook)
    {
        foreach (var component in Scenes.FindAll<Component>([]))
        {
            if (component.IsCreated && !component.IsDestroyed)
                component.Call(hook);
        }
    }
}
