/*
 * Builds a lift with its tower, and a turntable. Both go through Platform, which joins look,
 * collider and motion on one object; RideStation makes its chair with it too.
 */
using Vantrel.Shooter;

namespace Vantrel.Levels;

/// <summary>A lift up to a tower, and a turntable.</summary>
internal static class PlatformStation
{
    public const string Help = """
        Step on and be carried
        """;

    /// <summary>
    /// The lift's top is 0.15 m above its centre and rises by 4.5, hence the tower's 4.65. The
    /// tower's face at z = 6.55 leaves 0.05 m to the lift's edge.
    /// </summary>
    public static IEnumerable<SceneObject> Build(Level level) =>
    [
        Lift(new(3.8f, 0f, 5f)),
        Blocks.Block(new(3.8f, 0f, 8f), new(3f, 4.65f, 2.9f), Paint.Ivory),
        Turntable(new(-1.8f, 0f, 7.5f)),
    ];

    /// <summary>
    /// The Body is kinematic, so the motion component moves it and no push or weight does.
    /// </summary>
    public static SceneObject Platform(string name, Vector3 at, Mesh look, Collider shape, BaseMovingPlatform motion) =>
        new(name, at, components:
            [new TolvSerializedGameObject(), new MeshView { Mesh = look }, shape, new Body { IsKinematic = true }, motion])
        {
            Layer = PhysicsFilter.LayerIndex.MovingPlatforms,
        };

    private static SceneObject Lift(Vector3 at)
    {
        var size = new Vector3(3f, 0.3f, 3f);
        return Platform("Lift", at, Shapes.Box(size, Paint.Gold), new BoxCollider { Size = size }, new SimpleMovingPlatform
        {
            m_OffsetPosition = Vector3.Up * 4.5f,
            m_MovementDuration = 1.5f,
            m_PauseDuration = 2f,
            m_StartPause = 2f,
        });
    }

    private static SceneObject Turntable(Vector3 at)
    {
        var disc = Shapes.Cylinder(3f, 0.3f, Paint.Night);
        // A mesh repeats a position where faces with different normals meet; the hull needs each
        // point once.
        var shape = new ConvexCollider { Points = [.. disc.Vertices.Select(vertex => vertex.Position).Distinct()] };
        var table = Platform("Turntable", at, disc, shape,
            new ConstantRotatingPlatform { m_RotationPerSecond = new(0f, 45f, 0f) });
        // The hand reaches from the centre to 2.8 m, just short of the rim, and shows that the
        // plain disc is turning.
        table.AddChild(new("Hand", new Vector3(0f, 0.15f, 1.4f),
            components: [new MeshView { Mesh = Shapes.Box(new(0.3f, 0.02f, 2.8f), Paint.Gold) }]));
        return table;
    }
}
