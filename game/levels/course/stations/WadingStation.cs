using Vantrel.Shooter;

namespace Vantrel.Levels;

/// <summary>Water that comes up to the hips, with a gentle shore.</summary>
internal static class WadingStation
{
    public const string Help = """
        The deeper, the slower
        """;

    private const float k_Depth = 1.1f;

    public static Rect Pit => Rect.Around(new(0f, 7.5f), new(8f));

    public static IEnumerable<SceneObject> Build(Level level)
    {
        var water = new Vector3(Pit.Width, k_Depth - 0.1f, Pit.Height);
        var blue = new Material { Color = Paint.Water.WithAlpha(0.65f) };
        yield return new("Pool", new Vector3(0f, -k_Depth, Pit.Center.Y), children:
        [
            Blocks.Block(Vector3.Down * 0.5f, water with { Y = 0.5f }, Paint.Ivory),
            new("Shore", Vector3.Back * water.Z / 2f, Vector3.Up * 180f,
                children: [Blocks.Ramp(Vector3.Zero, 15f, k_Depth, water.X, Paint.Ivory)]),
            new("Water", Vector3.Up * water.Y / 2f, components:
            [
                new MeshView { Mesh = Shapes.Box(water - new Vector3(0.01f), Color.White), Material = blue },
                new BoxCollider { Size = water },
                new BasicWaterZone(),
            ]) { Layer = PhysicsFilter.LayerIndex.TriggerZones },
        ]);
    }
}
