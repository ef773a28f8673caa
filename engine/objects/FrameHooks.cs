namespace Vantrel.Engine;

/// <summary>Calls the first-frame, step, frame and late hooks of all running components.</summary>
internal static class FrameHooks
{
    private static readonly HookList s_FirstFrames = new();
    private static readonly HookList s_Steps = new();
    private static readonly HookList s_Frames = new();
    private static readonly HookList s_Lates = new();

    public static void Enlist(Component component)
    {
        if (!component.HadFirstFrame)
        {
            s_FirstFrames.Add(component);
            return;
        }
        if (component.Kind.HasStep)
            s_Steps.Add(component);
        if (component.Kind.HasFrame)
            s_Frames.Add(component);
        if (component.Kind.HasLate)
            s_Lates.Add(component);
    }

    /// <summary>Also serves the components that these first frames bring to life.</summary>
    public static void RunFirstFrames()
    {
        while (s_FirstFrames.HasArrivals)
        {
            s_FirstFrames.Run(static (component, _) =>
            {
                component.HadFirstFrame = true;
                Enlist(component);
                component.Call(Hook.FirstFrame);
            }, 0f);
            s_FirstFrames.ClearServed();
        }
    }

    public static void RunSteps(float dt) => Run(s_Steps, static (component, dt) => component.Call(Hook.Step, dt), dt);

    public static void RunFrames(float dt) => Run(s_Frames, static (component, dt) => component.Call(Hook.Frame, dt), dt);

    public static void RunLates(float dt) => Run(s_Lates, static (component, dt) => component.Call(Hook.Late, dt), dt);

    public static void Reset()
    {
        s_FirstFrames.Clear();
        s_Steps.Clear();
        s_Frames.Clear();
        s_Lates.Clear();
    }

    private static void Run(HookList list, Action<Component, float> call, float dt)
    {
        RunFirstFrames();
        list.Run(call, dt);
    }
}
