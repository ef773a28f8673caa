
/*
 * Builds the hall's objects, from fixed floor, walls, stairs and ramps to things that move,
 * trigger, glow or animate. Build lists them, and the helpers return finished objects for that
 * list. The floor's top is at y = 0 and the gallery's at y = 2, and the stairs, ramps and platform
 * are measured to meet those heights. The floor spans x from -12 to 12 and z from -10 to 14, so
 * moving a wall means changing the tiles too.
 */
namespace Vantrel.Workbench;

/// <summary>A small hall to walk about in, with one of everything that the engine can simulate and draw.</summary>
internal static class HallScene
{
    public const string Name = "Hall";

    private static readonly Color s_Stone = Color.Hex(0xD6CCB9), s_Ivory = Color.Hex(0xEFE8D8), s_Night = Color.Hex(0x3A3550);
    private static readonly Color s_Gold = Color.Hex(0xE0AE48), s_Felt = Color.Hex(0x2E8F66), s_Wine = Color.Hex(0x8A2038);
    private static readonly Color s_Sand = Color.Hex(0xC8BAA0), s_Air = Color.Hex(0xA9C8E4);
    private static readonly Material s_Water = new() { Color = Color.Hex(0x3F9BD0, 0.65f) };

    /// <summary>
    /// The architecture alone goes through the merge, as the other objects can move or change. The
    /// platform's top starts at 0.3, and Shuttle lifts it by 1.7 to 2, level with the gallery.
    /// </summary>
    public static IEnumerable<SceneObject> Build() =>
    [
        new("Light", components: [new Lighting { FogColor = s_Air.ToLinear().AsVector3(), FogDensity = 0.002f }]),
        FixedGeometry.Merge(Architecture()),
        new("Platform", new Vector3(-5.5f, 0.15f, 8f),
            components: [new Body { IsKinematic = true, Interpolates = true }, new Shuttle { m_Way = new(0f, 1.7f, 0f) }],
            children: [Block(Vector3.Zero, new(2f, 0.3f, 2f), s_Gold, isFixed: false)]),
        .. new Vector3[] { new(3f, 0f, 1f), new(3.8f, 0f, 1.2f), new(3.4f, 0.72f, 1.1f) }.Select(Crate),
        Door(),
        Pool(),
        new("Ball", new Vector3(2f, 2.4f, 9.5f), components:
        [
            new MeshView { Mesh = Shapes.Sphere(0.35f, s_Wine) },
            new SphereCollider { Radius = 0.35f, Bounce = 0.4f },
            new Body { Mass = 5f, Interpolates = true, AngularDrag = 0.6f },
            new TrailView { Color = s_Gold, Width = 0.2f, Lifetime = 0.8f },
        ]),
        .. Monitor(),
        new("Sign", new Vector3(0f, 3.1f, 13.98f),
            components: [new WorldText { Text = "The hall", Style = Lettering.Title(1f), Color = s_Wine }]),
        HallSoldier.Create("captain", new(-1.6f, 0f, -1f), yaw: 140f, speed: (0f, 0f), aims: true),
        HallSoldier.Create("guard", new(-8.5f, 0f, 0f), yaw: 0f, speed: (1.3f, 1.3f)),
        HallSoldier.Create("heavy", new(1.8f, 0f, 2.6f), yaw: 180f, speed: (0f, 3.6f)),
        Walker(),
    ];

    /// <summary>
    /// Each step rises 0.2 over a depth of 0.4: step 0 has its top at 0.2, and step 9 is 2 high and
    /// ends at z = 10, where the gallery begins. The two night-coloured blocks leave an opening
    /// from x = 7.95 to 9.1 for the door.
    /// </summary>
    private static SceneObject Architecture() =>
        new("Architecture", children:
        [
            .. Enumerable.Range(0, 64).Select(tile => Tile(tile % 8, tile / 8)),
            Block(new(0f, 2f, 14.25f), new(25f, 4f, 0.5f), s_Ivory),
            Block(new(0f, 2f, -10.25f), new(25f, 4f, 0.5f), s_Ivory),
            Block(new(-12.25f, 2f, 2f), new(0.5f, 4f, 24f), s_Ivory),
            Block(new(12.25f, 2f, 2f), new(0.5f, 4f, 24f), s_Ivory),
            Block(new(-0.5f, 1f, 12f), new(14f, 2f, 4f), s_Stone),
            .. Enumerable.Range(0, 10).Select(step =>
                Block(new(-2f, 0.1f + step * 0.1f, 6.2f + step * 0.4f), new(3f, 0.2f + step * 0.2f, 0.4f), s_Ivory)),
            Ramp(x: 2f, degrees: 30f, s_Felt),
            Ramp(x: 5f, degrees: 50f, s_Wine),
            .. new[] { -6f, -1f, 4f, 9f }.Select(z => Block(new(-10f, 2f, z), new(0.7f, 4f, 0.7f), s_Ivory)),
            Block(new(-10f, 4.2f, 2f), new(0.9f, 0.4f, 24f), s_Gold),
            Block(new(7f, 1.3f, 4f), new(1.9f, 2.6f, 0.3f), s_Night),
            Block(new(10.55f, 1.3f, 4f), new(2.9f, 2.6f, 0.3f), s_Night),
        ]);

    /// <summary>
    /// Column 0 is centred at x = -10.5 and column 7 at 10.5, so eight tiles of 3 reach the walls'
    /// inner faces at -12 and 12. Even sums of column and row give stone, which makes a
    /// chequerboard.
    /// </summary>
    private static SceneObject Tile(int column, int row) =>
        Block(new(column * 3f - 10.5f, -0.25f, row * 3f - 8.5f), new(3f, 0.5f, 3f), (column + row) % 2 == 0 ? s_Stone : s_Sand);

    // Its upper face runs from the floor to the edge of the gallery.
    private static SceneObject Ramp(float x, float degrees, Color color)
    {
        // The slope must drop 2 over its length: 30 degrees gives 2 / 0.5 = 4, and 50 degrees
        // about 2.61. The child block hangs half its thickness below the pivot, so that its upper
        // face meets the gallery's edge.
        var length = 2f / Maths.Sin(degrees);
        return new("Ramp", new Vector3(x, 2f, 10f), new(-degrees, 0f, 0f),
            children: [Block(new(0f, -0.1f, -length / 2f), new(2.4f, 0.2f, length), color)]);
    }

    /// <summary>
    /// One size serves mesh and collider, so they agree. A block under a moving parent needs
    /// isFixed to be false, as on the platform.
    /// </summary>
    private static SceneObject Block(Vector3 at, Vector3 size, Color color, bool isFixed = true) =>
        new("Block", at,
            components: [new MeshView { Mesh = Shapes.Box(size, color), IsFixed = isFixed }, new BoxCollider { Size = size }]);

    private static SceneObject Crate(Vector3 at) =>
        new("Crate", at, components:
        [
            new MeshView { Mesh = ModelFile.Load("mission/props/crate-small").Mesh },
            new BoxCollider { Center = new(0f, 0.35f, 0f), Size = new(0.7f) },
            new Body { Mass = 12f, Interpolates = true },
        ]);

    /// <summary>
    /// The collider is offset by half the leaf's width, which puts the object's origin on the
    /// leaf's edge. It spans x = 8.03 to 9.03 and clears both sides of the opening.
    /// </summary>
    private static SceneObject Door() =>
        new("Door", new Vector3(8.03f, 0.02f, 4f), components:
        [
            new MeshView { Mesh = ModelFile.Load("mission/building/door-leaf").Mesh },
            new BoxCollider { Center = new(0.5f, 1.18f, 0f), Size = new(1f, 2.36f, 0.06f) },
            new Body { Mass = 20f, Interpolates = true, AngularDrag = 1.5f },
            new HingeJoint { Limits = (-100f, 100f) },
        ]);

    private static SceneObject Pool() =>
        new("Pool", new Vector3(7.5f, 0.15f, -3f), components:
        [
            new MeshView { Mesh = Shapes.Box(new(4f, 0.3f, 4f), Color.White), Material = s_Water },
            new BoxCollider { Size = new(4f, 0.3f, 4f), IsTrigger = true },
            new HallPool(),
        ]);

    private static SceneObject[] Monitor()
    {
        // The overhead camera draws into this texture and the monitor's material shows it, so both
        // need the same instance. Its 16:9 shape matches the 3.2 by 1.8 screen.
        var picture = Texture.Blank(256, 144);
        var screen = new Material { Shading = Shading.Glow, Texture = picture };
        return
        [
            new("Overhead", new Vector3(8f, 7f, -6f), new(35f, -45f, 0f),
                components: [new Camera { Target = picture, Background = s_Air }]),
            new("Monitor", new Vector3(-8.5f, 2.4f, 13.95f), components:
            [
                new MeshView { Mesh = Shapes.Box(new(3.2f, 1.8f, 0.1f), Color.White), Material = screen },
            ]),
        ];
    }

    private static SceneObject Walker()
    {
        // The walker is made before its head, so that Into can store the head in m_Head, which
        // HallWalker turns in each frame.
        var walker = new HallWalker();
        var head = new SceneObject("Head", new Vector3(0f, 1.65f, 0f), components: [new Camera { Background = s_Air }],
            children: [HallRifle.Create()]);
        head.Tag = Camera.MainTag;
        return new("Walker", new Vector3(0f, 0.02f, -6f),
            components: [walker, new Body { IsKinematic = true },
                new CapsuleCollider { Center = new(0f, 0.9f, 0f), Radius = 0.3f, Height = 1.7f }],
            children: [head.Into(out walker.m_Head)]);
    }
}
