/*
 * Keeps a HookList for each recurring hook and decides which ones a component joins. A component
 * that starts running waits for its first frame, which sets HadFirstFrame and calls Enlist again
 * to add it to the lists of the hooks its type overrides.
 */
namespace Vantrel.Engine;

/// <summary>Calls the first-frame, step, frame and late hooks of all running components.</summary>
internal static class FrameHooks
{
    private static readonly HookList s_FirstFrames = new(Hook.FirstFrame);
    private static readonly HookList s_Steps = new(Hook.Step);
    private static readonly HookList s_Frames = new(Hook.Frame);
    private static readonly HookList s_Lates = new(Hook.Late);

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
        // One Run admits only the arrivals waiting when it starts, so components enabled by these
        // hooks need another round.
        while (s_FirstFrames.HasArrivals)
            s_FirstFrames.Run(0f);
    }

    public static void RunSteps(float dt) => Run(s_Steps, dt);

    public static void RunFrames(float dt) => Run(s_Frames, dt);

    public static void RunLates(float dt) => Run(s_Lates, dt);

    public static void Reset()
    {
        s_FirstFrames.Clear();
        s_Steps.Clear();
        s_Frames.Clear();
        s_Lates.Clear();
    }

    private static void Run(HookList list, float dt)
    {
        // Goes first so that a component whose first frame runs here already takes part in this
        // pass.
        RunFirstFrames();
        list.Run(dt);
    }
}
