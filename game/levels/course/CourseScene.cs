using Vantrel.Player;
using Vantrel.Shooter;

namespace Vantrel.Levels;

/// <summary>A flat yard with a station for everything that a character on foot has to cope with.</summary>
public static class CourseScene
{
    public const string Name = "Course";
    public static readonly Vector3 Start = new(0f, 0f, -5f);

    private const float k_Tile = 4f;
    private const float k_PoolDepth = 1.1f;

    private static readonly Color s_Stone = Color.Hex(0xD6CCB9), s_Sand = Color.Hex(0xC8BAA0), s_Ivory = Color.Hex(0xEFE8D8);
    private static readonly Color s_Passable = Color.Hex(0x2E8F66), s_Hard = Color.Hex(0xE0AE48), s_Blocked = Color.Hex(0x8A2038);
    private static readonly Color s_Night = Color.Hex(0x3A3550), s_Violet = Color.Hex(0x7A5FC0), s_Air = Color.Hex(0xA9C8E4);

    private static readonly (string Text, Vector3 At)[] s_Signs =
    [
        ("0.2 m",   new(-16.3f, 1.2f,  7.2f)),
        ("0.35 m",  new(-13.7f, 1.8f,  7.2f)),
        ("30°",     new(   -9f, 2.4f,    8f)),
        ("50°",     new(   -7f, 2.4f,    8f)),
        ("70°",     new(   -5f, 2.4f,    8f)),
        ("1.4 m",   new(    0f, 2.2f,  3.5f)),
        ("5 kg",    new(  -17f, 1.5f,   18f)),
        ("105 kg",  new(  -15f, 1.5f,   18f)),
        ("250 kg",  new(  -13f, 1.5f,   18f)),
        ("10 kg",   new(   -8f, 1.5f,   22f)),
        ("4 kg",    new(   -5f, 1.5f,   22f)),
    ];

    public static IEnumerable<SceneObject> Build()
    {
        var player = PlayerTemplate.Placed(Start);
        player.RequireInChildren<Camera>().Background = s_Air;
        return [.. Stations(), player, MotionReadout.Create(), Widgets.Canvas("Screen", [PlayerScreen.Create()])];
    }

    /// <summary>The course without anybody on it: 40 m wide, from z = -8 to 28.</summary>
    public static IEnumerable<SceneObject> Stations() =>
    [
        new("Light", components: [new Lighting()]),
        Yard(),
        Steps(new(-15f, 0f, 4f)),
        Ramps(new(-7f, 0f, 8f)),
        Tunnel(new(0f, 0f, 6f)),
        .. Lift(new(6f, 0f, 5f)),
        Turntable(new(14f, 0f, 6f)),
        Crate(new(-17f, 0f, 18f), mass: 5f, s_Passable),
        Crate(new(-15f, 0f, 18f), mass: 105f, s_Hard),
        Crate(new(-13f, 0f, 18f), mass: 250f, s_Blocked),
        Ball(new(-8f, 0f, 26f), mass: 10f, s_Blocked),
        Ball(new(-5f, 0f, 26f), mass: 4f, s_Passable),
        Pool(new(4f, 0f, 20f)),
        GravityCorner(new(20f, 0f, 22f)),
        DropSwitch(new(8f, 0f, -3f), height: 12f, hold: 0f, s_Hard),
        DropSwitch(new(11f, 0f, -3f), height: 90f, hold: 1f, s_Blocked),
        new("Signs", children: s_Signs.Select(sign => new SceneObject("Sign", sign.At,
            components: [Lettered(sign.Text)]))),
    ];

    private static WorldText Lettered(string text) =>
        new() { Text = text, Style = Lettering.Strong(0.32f), Color = s_Night, FacesCamera = true };

    private static SceneObject Yard() =>
        new("Yard", children:
        [
            .. from x in Enumerable.Range(-5, 10)
               from z in Enumerable.Range(-2, 9)
               where !(x is 0 or 1 && z is 4 or 5) // the pool
               let color = (x + z) % 2 == 0 ? s_Stone : s_Sand
               select Block(new((x + 0.5f) * k_Tile, -2f, (z + 0.5f) * k_Tile), new(k_Tile, 2f, k_Tile), color),
            Fence(new(0f, 0f, -8.25f), 41f, 0.5f),
            Fence(new(0f, 0f, 28.25f), 41f, 0.5f),
            Fence(new(-20.25f, 0f, 10f), 0.5f, 36f),
            Fence(new(20.25f, 0f, 10f), 0.5f, 36f),
        ]);

    /// <summary>Solid far above what is seen of it: the sideways corner throws characters high.</summary>
    private static SceneObject Fence(Vector3 at, float width, float depth) =>
        Solid("Fence", at + Vector3.Up, Shapes.Box(new(width, 2f, depth), s_Ivory),
            new BoxCollider { Size = new(width, 40f, depth) });

    private static SceneObject Steps(Vector3 at) =>
        new("Steps", at, children:
        [
            .. Enumerable.Range(1, 4).Select(i => Block(new(-1.3f, 0f, i * 0.8f), new(2.4f, i * 0.2f, 0.8f), s_Passable)),
            .. Enumerable.Range(1, 4).Select(i => Block(new(1.3f, 0f, i * 0.8f), new(2.4f, i * 0.35f, 0.8f), s_Blocked)),
        ]);

    private static SceneObject Ramps(Vector3 at) =>
        new("Ramps", at, children:
        [
            Ramp(new(-2f, 0f, 0f), 30f, height: 2f, width: 2f, s_Passable),
            Ramp(new(0f, 0f, 0f), 50f, height: 2f, width: 2f, s_Hard),
            Ramp(new(2f, 0f, 0f), 70f, height: 2f, width: 2f, s_Blocked),
            Block(new(0f, 0f, 1f), new(6f, 2f, 2f), s_Ivory),
        ]);

    private static SceneObject Tunnel(Vector3 at) =>
        new("Tunnel", at, children:
        [
            Block(new(-1.2f, 0f, 0f), new(0.4f, 1.4f, 5f), s_Night),
            Block(new(1.2f, 0f, 0f), new(0.4f, 1.4f, 5f), s_Night),
            Block(new(0f, 1.4f, 0f), new(2.8f, 0.4f, 5f), s_Hard),
        ]);

    private static SceneObject[] Lift(Vector3 at) =>
    [
        Platform("Lift", at, Shapes.Box(new(3f, 0.3f, 3f), s_Hard), new BoxCollider { Size = new(3f, 0.3f, 3f) },
            new SimpleMovingPlatform
            {
                m_OffsetPosition = Vector3.Up * 4.5f,
                m_MovementDuration = 1.5f,
                m_PauseDuration = 2f,
                m_StartPause = 2f,
            }),
        Block(at + new Vector3(0f, 0f, 3f), new(3f, 4.65f, 2.9f), s_Ivory),
    ];

    private static SceneObject Turntable(Vector3 at)
    {
        var disc = Shapes.Cylinder(3f, 0.3f, s_Night);
        var shape = new ConvexCollider { Points = [.. disc.Vertices.Select(vertex => vertex.Position).Distinct()] };
        var table = Platform("Turntable", at, disc, shape,
            new ConstantRotatingPlatform { m_RotationPerSecond = new(0f, 45f, 0f) });
        table.AddChild(new("Hand", new Vector3(0f, 0.15f, 1.4f),
            components: [new MeshView { Mesh = Shapes.Box(new(0.3f, 0.02f, 2.8f), s_Hard) }]));
        return table;
    }

    private static SceneObject Crate(Vector3 at, float mass, Color color) =>
        Prop($"Crate {mass} kg", at + Vector3.Up * 0.5f, mass, Shapes.Box(Vector3.One, color), new BoxCollider());

    private static SceneObject Ball(Vector3 at, float mass, Color color) =>
        Prop($"Ball {mass} kg", at + Vector3.Up * 0.45f, mass, Shapes.Sphere(0.45f, color), new SphereCollider { Radius = 0.45f })
            .With(new RollingBall());

    private static SceneObject Pool(Vector3 at)
    {
        var water = new Vector3(2f * k_Tile, k_PoolDepth - 0.1f, 2f * k_Tile);
        var blue = new Material { Color = Color.Hex(0x3F9BD0, 0.65f) };
        return new("Pool", at with { Y = -k_PoolDepth }, children:
        [
            Block(new(0f, -0.5f, 0f), water with { Y = 0.5f }, s_Ivory),
            new("Shore", new Vector3(0f, 0f, -k_Tile), new(0f, 180f, 0f),
                children: [Ramp(Vector3.Zero, 15f, k_PoolDepth, water.X, s_Ivory)]),
            new("Water", new Vector3(0f, water.Y / 2f, 0f), components:
            [
                new MeshView { Mesh = Shapes.Box(water - new Vector3(0.01f), Color.White), Material = blue },
                new BoxCollider { Size = water },
                new BasicWaterZone(),
            ]) { Layer = PhysicsFilter.LayerIndex.TriggerZones },
        ]);
    }

    private static SceneObject GravityCorner(Vector3 at) =>
        new("GravityCorner", at, children:
        [
            Block(new(0.2f, 0f, 0f), new(0.5f, 8f, 12f), s_Violet),
            Block(new(-1.5f, 0f, 0f), new(3f, 0.01f, 10f), s_Violet),
            new("Zone", new Vector3(-1.5f, 3f, 0f), components:
            [
                new BoxCollider { Size = new(3f, 6f, 10f), IsTrigger = true },
                new GravityZone { m_Gravity = new(9.8f, 0f, 0f) },
            ]) { Layer = PhysicsFilter.LayerIndex.TriggerZones },
        ]);

    /// <summary>A box on a post that lets whoever uses it fall from a height.</summary>
    private static SceneObject DropSwitch(Vector3 at, float height, float hold, Color color)
    {
        var usable = new InteractiveObject
        {
            m_TooltipName = $"Fall of {height} m",
            m_TooltipAction = "fall",
            m_HoldDuration = hold,
        };
        usable.m_OnUsed.Wire(() => Scenes.FindFirst<ITolvCharacterController>()?.Teleport(
            at + new Vector3(0f, height, -1.5f), Quaternion.Identity, relativeRotation: true));
        return new("DropSwitch", at, children:
        [
            Block(Vector3.Zero, new(0.2f, 1.2f, 0.2f), s_Night),
            new("Switch", Vector3.Up * 1.4f, components:
            [
                new MeshView { Mesh = Shapes.Box(new(0.4f), color) },
                new BoxCollider { Size = new(0.5f), IsTrigger = true },
                usable,
                new InteractiveObjectCornerMarkers(),
                new InteractiveObjectMaterialMarker(),
            ]) { Layer = PhysicsFilter.LayerIndex.InteractiveObjects },
        ]);
    }

    /// <summary>Stands on the given point.</summary>
    internal static SceneObject Block(Vector3 at, Vector3 size, Color color) =>
        Solid("Block", at + Vector3.Up * size.Y / 2f, Shapes.Box(size, color), new BoxCollider { Size = size });

    /// <summary>A wedge of triangles that rises along z to its full height above the given point.</summary>
    internal static SceneObject Ramp(Vector3 at, float degrees, float height, float width, Color color)
    {
        var foot = -height * Maths.Cos(degrees) / Maths.Sin(degrees);
        Vector3[] corners = [.. from x in new[] { -width / 2f, width / 2f }
                                from corner in new Vector3[] { new(x, 0f, foot), new(x, height, 0f), new(x, 0f, 0f) }
                                select corner];
        int[] triangles = [0, 1, 3, 3, 1, 4, 0, 2, 1, 3, 4, 5];

        var mesh = new MeshBuilder();
        foreach (var face in triangles.Select(index => corners[index]).Chunk(3))
        {
            var normal = Vector3.Cross(face[1] - face[0], face[2] - face[1]).Normalized;
            mesh.AddFace(Material.Painted, [.. face.Select(corner => new Vertex(corner, normal, color.ToLinear()))]);
        }
        return Solid($"Ramp {degrees}", at, mesh.Build(), new MeshCollider { Mesh = new CollisionMesh(corners, triangles) });
    }

    private static SceneObject Solid(string name, Vector3 at, Mesh look, Collider shape) =>
        new(name, at, components: [new MeshView { Mesh = look, IsFixed = true }, shape])
        {
            Layer = PhysicsFilter.LayerIndex.EnvironmentRough,
        };

    private static SceneObject Prop(string name, Vector3 at, float mass, Mesh look, Collider shape) =>
        new(name, at, components: [new MeshView { Mesh = look }, shape, new Body { Mass = mass, Interpolates = true }])
        {
            Layer = PhysicsFilter.LayerIndex.DynamicProps,
        };

    private static SceneObject Platform(string name, Vector3 at, Mesh look, Collider shape, BaseMovingPlatform motion) =>
        new(name, at, components: [new MeshView { Mesh = look }, shape, new Body { IsKinematic = true }, motion])
        {
            Layer = PhysicsFilter.LayerIndex.MovingPlatforms,
        };
}
