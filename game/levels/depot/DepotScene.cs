/*
 * Builds the Depot's store room, an indoor level with a door to the yard. Definition passes Build
 * on as a delegate, and Build merges Room, Furniture and Basin into one fixed piece, while the
 * pool, the anomaly, the loose items and the two chests stay objects of their own. One Lighting
 * object is shared by the surroundings and the pool. The rest hangs together by coordinates: Pit
 * cuts the floor and places basin and water, and many loose items lie at the spots of crates in
 * Furniture.
 */
using Vantrel.Shooter;
using Vantrel.Survival;
using static Vantrel.Levels.Blocks;
using static Vantrel.Levels.DepotItems;
using static Vantrel.Levels.DepotProps;
using static Vantrel.Shooter.MissionSounds;

namespace Vantrel.Levels;

/// <summary>The Depot's store room: things to take, two boxes, an anomaly and a pool. Nobody shoots here.</summary>
internal static class DepotScene
{
    public const string Name = "Depot";

    public static readonly Vector3 Arrival = new(0f, 0f, -5f), AnomalyAt = new(-6f, 1.1f, 6f);
    /// <summary>
    /// In plan coordinates, where Y is the world's z: 6 by 6, with its middle at x = 7, z = 5.
    /// Floor, basin, steps and water follow it, but the scrap on the bottom and the Pool notice
    /// have numbers of their own and must be moved by hand.
    /// </summary>
    public static readonly Rect Pit = new(new(4f, 2f), new(10f, 8f));

    private const float k_Height = 4.5f;
    private const float k_Depth = 1.3f; // more than he can jump, and just enough to crouch under
    /// <summary>
    /// The depth is split into k_Steps + 1 = 6 rises of about 0.217, the last one being the rim
    /// itself. Step 1 is 1.083 high and ends 0.217 below the floor; step 5 is 0.217 high.
    /// </summary>
    private const int k_Steps = 5;

    private const string k_Welcome = """
        [F] takes things and opens boxes
        No room? Drag things together in [Tab]
        Take planks to the yard behind you
        [T] restarts the level, [Esc] is the menu
        """;

    private static readonly Rect s_Plan = new(new(-12f, -9f), new(12f, 9f));

    public static SceneDefinition Definition => new(Name, Build);

    private static IEnumerable<SceneObject> Build()
    {
        // Surroundings and pool must get this same object: the water is told to work on it, and a
        // copy would leave the room's own light out.
        var light = new Lighting
        {
            Sky = new(0.56f, 0.57f, 0.6f),
            Ground = new(0.42f, 0.4f, 0.37f),
            Key = new(0.5f, 0.46f, 0.38f),
            Direction = new(0.3f, -1f, 0.4f),
        };
        // Persistence knows boxes by their order, so swapping the two chests would mix up what was
        // saved for them. A new one goes after both.
        return new Level(Name) { Surroundings = () => new("Light", components: [light]) }.Around(
        [
            .. PlayerAndSaves(Arrival),
            FixedGeometry.Merge(new("Room", children: [.. Room(), .. Furniture(), .. Basin()])),
            Doorway(new(0f, 0f, s_Plan.Min.Y), "To the yard", DepotYardScene.Name, Daylight.Haze),
            Pool(light),
            Anomaly(),
            .. LooseItems(),
            Chest("Supply box", new(2.3f, 0f, -1.7f), yaw: 195f, new()
            {
                lootBoxItems = [Create(RifleRounds, 30), Create(Scrap), Create(Planks), Create(Grenade, 2)],
            }),
            Chest("Odds and ends", new(-10.6f, 0f, 8.2f), yaw: 170f, new()
            {
                spawnRandomItems = true,
                randomItemsCount = 4,
                randomItems = [Create(Food), Create(Water), Create(Medkit), Create(Grenade), Create(PistolRounds, 24)],
            }),
        ]);
    }

    /// <summary>
    /// The beams at z = -4.5, 0 and 4.5 cut the ceiling into four bays, and the lamps hang in their
    /// middles, as at -6.75 between the wall at -9 and the first beam.
    /// </summary>
    private static IEnumerable<SceneObject> Room() =>
    [
        Floor(s_Plan, Concrete, DarkConcrete, Pit),
        .. Walls(s_Plan, k_Height).Select(Shadowless),
        Shadowless(Block(Vector3.Up * k_Height, new(s_Plan.Width, 0.3f, s_Plan.Height), Paint.Stone)),
        .. from z in new[] { -4.5f, 0f, 4.5f }
           select Shadowless(Trim(new(0f, k_Height - 0.15f, z), new(s_Plan.Width, 0.3f, 0.25f), Paint.Night)),
        .. from x in new[] { -7f, 0f, 7f }
           from z in new[] { -6.75f, -2.25f, 2.25f, 6.75f }
           select Glowing(new(x, k_Height - 0.04f, z), new(2.4f, 0.08f, 0.3f), Paint.Lamp),
    ];

    /// <summary>
    /// The crate at CrateHeight rests across the two at x = -9.2 and x = -7.5, so these three move
    /// together.
    /// </summary>
    private static IEnumerable<SceneObject> Furniture() =>
    [
        Signs.Notice("The depot", k_Welcome, new(0f, 3.2f, s_Plan.Max.Y - 0.2f), size: 0.28f),
        Signs.Notice("Anomaly", "Keep clear of it", new(-7f, 2.4f, s_Plan.Max.Y - 0.2f), size: 0.22f),
        Signs.Notice("Pool", "[Ctrl] ducks you under", new(7f, 2f, s_Plan.Max.Y - 0.2f), size: 0.22f),
        Crate(new(0f, 0f, -2f)),
        Crate(new(-1.9f, 0f, -1.6f), yaw: -18f),
        Crate(new(-11.5f, 0f, -3f), yaw: 90f),
        Crate(new(-11.5f, 0f, -4.7f), yaw: 90f),
        Crate(new(-9.2f, 0f, -8.4f)),
        Crate(new(-7.5f, 0f, -8.4f)),
        Crate(new(-8.3f, CrateHeight, -8.4f), yaw: 4f),
        SmallCrate(new(6f, 0f, -7.9f), yaw: 10f),
        SmallCrate(new(6.9f, 0f, -8.2f), yaw: -8f),
        SmallCrate(new(-4.6f, 0f, -8.2f), yaw: 20f),
        Container(new(-8.8f, 0f, 1f), yaw: 0f, Blue),
        Container(new(10.6f, 0f, -4f), yaw: 90f, Paint.Felt),
        Barrel(new(4.6f, 0f, -0.4f)),
        Barrel(new(5.3f, 0f, -0.7f)),
        Barrel(new(5.1f, 0f, 0.1f)),
        Barrel(new(-11.3f, 0f, -7.7f)),
        Barrel(new(-10.8f, 0f, -8.4f)),
    ];

    /// <summary>
    /// Heights and places repeat those of Furniture: the rifle lies on the crate at (0, -2), the
    /// medkit on the one at (-1.9, -1.6), turned by 162 = 180 - 18 degrees to lie square with it.
    /// Move a crate without its things and they are left in the air.
    /// </summary>
    private static IEnumerable<SceneObject> LooseItems() =>
    [
        Lying(Rifle, new(0f, CrateHeight, -2f), yaw: 90f),
        Lying(RifleRounds, new(0.66f, CrateHeight, -2.05f), stackSize: 60),
        Lying(Grenade, new(-0.66f, CrateHeight, -2.05f), stackSize: 3),
        Lying(Medkit, new(-1.9f, CrateHeight, -1.65f), yaw: 162f),
        Lying(Planks, new(-3.4f, 0f, -2.2f), yaw: 50f),
        Lying(Planks, new(-5.8f, 0f, -7.6f), yaw: 100f),
        Lying(Water, new(-11.45f, CrateHeight, -2.7f), yaw: 90f),
        Lying(Food, new(-11.45f, CrateHeight, -3.3f), yaw: 90f),
        Lying(PistolRounds, new(-11.45f, CrateHeight, -4.6f), yaw: 90f, stackSize: 24),
        Lying(Scrap, new(6f, 0.7f, -7.9f)),
        Lying(Scrap, new(8.5f, -k_Depth, 6.5f)),
    ];

    // The steps go down from the rim that faces the door.
    private static IEnumerable<SceneObject> Basin() =>
    [
        Block(new(Pit.Center.X, -k_Depth - 0.5f, Pit.Center.Y), new(Pit.Width, 0.5f, Pit.Height), Paint.Ivory),
        .. Enumerable.Range(1, k_Steps).Select(step => Block(new(Pit.Min.X + 1.25f, -k_Depth, Pit.Min.Y + 0.45f * (step - 0.5f)),
            new(2.5f, k_Depth * (1f - step / (k_Steps + 1f)), 0.45f), step % 2 == 0 ? Paint.Ivory : Paint.Stone)),
    ];

    private static SceneObject Pool(Lighting light)
    {
        // The water is 1.2 deep and stands on the basin's floor: its middle is at 0.6 - 1.3 =
        // -0.7, so it reaches from -1.3 up to -0.1, just below the rim.
        var size = new Vector3(Pit.Width, k_Depth - 0.1f, Pit.Height);
        var murmur = Loop("underwater");
        murmur.Enabled = false;

        // The top of the zone, seen from both sides.
        var top = Array.ConvertAll(Flat(Rect.Around(Vector2.Zero, Vector2.One), Color.White),
            corner => corner with { Position = corner.Position + Vector3.Up / 2f });
        var (surface, blue) = (new MeshBuilder(), new Material { Color = Paint.Water.WithAlpha(0.6f) });
        surface.AddFace(blue, top);
        // The same corners in reverse order face down, so that a diver sees the surface from
        // below.
        surface.AddFace(blue, [.. Enumerable.Reverse(top)]);
        return Zone("Water", new(Pit.Center.X, size.Y / 2f - k_Depth, Pit.Center.Y), size,
            new MeshView { Mesh = surface.Build() },
            murmur,
            new WaterVolumePostProcessing
            {
                postProcessVolume = light,
                standard = new(light.FogColor, light.FogDensity),
                water = new(Color.Hex(0x1B6A9A).ToLinear().AsVector3(), 0.7f),
            },
            new WaterVolumeTrigger { m_Splash = Clip("splash-1"), m_Drip = Clip("water-leave"), m_Murmur = murmur });
    }

    /// <summary>
    /// The two shells turn against each other, hence the opposite signs of speed. Inside the
    /// method, new Anomaly means the component type, not this method.
    /// </summary>
    private static SceneObject Anomaly()
    {
        var look = LevelProps.Look("props/anomaly");
        look.RequireChild("Inner").Add(new HeliRotor { speed = 140f });
        look.RequireChild("Outer").Add(new HeliRotor { speed = -80f });
        return new("Anomaly", AnomalyAt, children: [look], components:
        [
            new SphereCollider { Radius = 0.8f, IsTrigger = true },
            new PointLight { Color = Paint.Violet, Intensity = 2.5f, Range = 5f },
            new SoundSource { Group = SoundGroup.Effects },
            new Anomaly { anomalyEnterReaction = Clip("anomaly") },
        ])
        { Layer = PhysicsFilter.LayerIndex.TriggerZones };
    }

    // The lamps' light comes from above the roof.
    private static SceneObject Shadowless(SceneObject part)
    {
        // Changes the part itself and returns it, so that it fits into a Select or a list. The
        // view must sit on the part, not on a child.
        part.Require<MeshView>().CastsShadow = false;
        return part;
    }
}
