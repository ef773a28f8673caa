using Vantrel.Shooter;

namespace Vantrel.Levels;

/// <summary>Water in a bay's pit.</summary>
internal static class Basins
{
    /// <summary>From the water up to the edge. A swimmer cannot pull himself out over twice as much.</summary>
    public const float Rim = 0.2f;

    public static Rect DeepPit => new(new(-4.5f, 3.5f), new(4.5f, 13.5f));

    /// <summary>Water of 3.5 m in the <see cref="DeepPit"/>, with a ramp at the given x.</summary>
    public static IEnumerable<SceneObject> Deep(float rampAt, Vector3 flow = default) =>
    [
        Bed(DeepPit, 3.5f + Rim, degrees: 25f, rampWidth: 3f, rampAt),
        Water(DeepPit, surface: -Rim, flow),
    ];

    /// <summary>The bottom of a pit, chequered so that a swimmer sees himself move, and a ramp down from its near edge.</summary>
    public static SceneObject Bed(Rect pit, float depth, float degrees, float rampWidth, float rampAt = 0f) =>
        FixedGeometry.Merge(new("Pool", Vector3.Down * depth, children:
        [
            Blocks.Floor(pit, Paint.Ivory, Paint.Steel),
            new("Shore", new Vector3(rampAt, 0f, pit.Min.Y), Vector3.Up * 180f,
                children: [Blocks.Ramp(Vector3.Zero, degrees, depth, rampWidth, Paint.Sand)]),
        ]));

    /// <summary>Its origin is on its surface. It has a save object, since a swimmer's save refers to it.</summary>
    public static SceneObject Water(Rect pit, float surface, Vector3 flow = default)
    {
        var above = Blocks.Flat(Rect.Around(Vector2.Zero, pit.Size), Color.White);
        var size = new Vector3(pit.Width, Blocks.FloorDepth, pit.Height);
        var faces = new MeshBuilder();
        faces.AddFace(Material.Painted, above);
        faces.AddFace(Material.Painted, [.. Enumerable.Reverse(above)]);
        return new("Water", new Vector3(pit.Center.X, surface, pit.Center.Y), components:
        [
            new TolvSerializedGameObject(),
            new MeshView { Mesh = faces.Build(), Material = new() { Color = Paint.Water.WithAlpha(0.65f) } },
            new BoxCollider { Size = size, Center = Vector3.Down * size.Y / 2f },
            new BasicWaterZone { m_Flow = flow },
            new WaterHaze(),
        ])
        { Layer = PhysicsFilter.LayerIndex.TriggerZones };
    }
}
