/*
 * Builds a scene, lets it run undrawn and prints the cost of its frames, once for many small hooks
 * and once for idle buttons.
 */
using Vantrel.Kit;
using Vantrel.Workbench;

namespace Vantrel.Bench;

/// <summary>What a frame costs by itself: many hooks, and a screen of widgets on which nothing happens.</summary>
internal static class FrameBench
{
    private const int k_Frames = 2_000;

    public static void Run()
    {
        Measure("10,000 frame hooks", () => new SceneObject("Crowd", children:
            Enumerable.Range(0, 10_000).Select(_ => new SceneObject("One", components: [new Counter()]))));
        // The buttons are 64 high but only 8 apart, so they overlap.
        Measure("500 idle widgets under the mouse", () => Widgets.Canvas("Canvas",
            Enumerable.Range(0, 125).Select(i => Widgets.Button("Button", "Deal", Widgets.At(0, 8 * i, 200, 64)))));
    }

    private static void Measure(string name, Func<SceneObject> build)
    {
        // The driver has to exist before build runs, which is why a function is passed.
        using var world = new Driver();
        Scenes.Add(build());
        InputFeed.MoveMouseTo(new Vector2(100, 1070));
        // As many frames warm up as are measured, 2,000 each.
        Console.WriteLine($"{name}: {FrameFigures.Measure(world, draw: null, k_Frames, warmUp: k_Frames)}");
    }

    private sealed class Counter : Component
    {
        public float Seconds { get; private set; }

        protected override void OnFrame(float dt) => Seconds += dt;
    }
}
