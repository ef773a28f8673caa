/*
 * Measures what a frame costs at each quality level in one crowded scene. The scene is built once
 * and the levels are then measured in turn, so the boxes stay the same while the soldiers move on
 * from one level to the next. The warm-up frames in FrameFigures.Measure keep the first frames
 * after each change of level out of the figures.
 */
using Vantrel.Workbench;

namespace Vantrel.Bench;

/// <summary>300 boxes and 20 walking soldiers, with shadows and fog, at every quality level.</summary>
internal static class DrawingBench
{
    public static void Run()
    {
        using var screen = new Offscreen();
        using var driver = new Driver();
        Device.SetWindowSize(1280, 720);
        Scenes.Add(new("Camera", new Vector3(0f, 2.5f, -24f), new(6f, 0f, 0f),
            components: [new Camera(), new Lighting { FogDensity = 0.02f }]));
        Scenes.Add(FixedGeometry.Merge(new("Boxes", children:
        [
            Box(Vector3.Down / 2f, new(60f, 1f, 60f)),
            .. Enumerable.Range(0, 300).Select(_ => Box(Anywhere(), Vector3.One * Chance.Range(0.5f, 1.5f))),
        ])));
        // The factor keeps the soldiers nearer the middle: x within 17.5 of it, and z from -15.4
        // to 19.6.
        for (var i = 0; i < 20; i++)
            Scenes.Add(HallSoldier.Create("guard", Anywhere() * 0.7f, Chance.Range(0f, 360f), speed: (0.5f, 3.6f), aims: true));

        for (var level = 0; level < Quality.LevelNames.Count; level++)
        {
            Quality.Level = level;
            Console.WriteLine($"{Quality.LevelNames[level],-7}{FrameFigures.Measure(driver, screen.Draw)}");
        }
    }

    private static Vector3 Anywhere() => new(Chance.Range(-25f, 25f), 0f, Chance.Range(-22f, 28f));

    private static SceneObject Box(Vector3 at, Vector3 size) =>
        new("Box", at, components: [new MeshView { Mesh = Shapes.Box(size, Color.Hex(0xD6CCB9)), IsFixed = true }]);
}
