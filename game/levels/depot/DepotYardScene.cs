/*
 * Builds the Depot's yard, the outdoor level on the other side of the store room's door. Build
 * sets the wind, then lists the scene: ground and furniture merged into one walkable piece,
 * covers, door, helicopter, wind vane, radiation, loose items, a chest and three enemies.
 * s_Shelters gives both the crates and the covers their places, and RadiationAt those of the zone,
 * its barrels, its signs and the chest. The helicopter is wired for later: its animator starts
 * disabled and is handed to a trigger around it, and RunUp's events then start the engine's sound
 * and the hub.
 */
using Vantrel.App;
using Vantrel.Mission;
using Vantrel.Shooter;
using Vantrel.Survival;
using static Vantrel.Engine.AnimationTrack;
using static Vantrel.Levels.Blocks;
using static Vantrel.Levels.DepotItems;
using static Vantrel.Levels.DepotProps;

namespace Vantrel.Levels;

/// <summary>The Depot's yard: an apron with a helicopter, then bare ground with soldiers, a zombie and radiation.</summary>
internal static class DepotYardScene
{
    public const string Name = "DepotYard";

    /// <summary>
    /// What stands on the concrete starts at k_Apron, not at zero, or it would sink into the slab.
    /// The slab covers x from -8 to 20 and z from -22 to -11.
    /// </summary>
    public static readonly Vector3 Arrival = new(0f, k_Apron, -18f);
    public static readonly Vector3 HelicopterAt = new(13f, k_Apron, -15f), RadiationAt = new(17f, 0f, 4f);

    private const float k_Apron = 0.06f; // its height

    private const string k_Welcome = """
        Two soldiers hold the far end
        [F] searches the fallen
        Build on bare ground, from [Tab]
        What you build is not saved
        """;

    private static readonly Rect s_Plan = new(new(-24f, -22f), new(24f, 24f));

    // A row of crates each, with a cover on either side of it.
    private static readonly Vector3[] s_Shelters =
        [new(-8f, 0f, 13f), new(-1f, 0f, 10f), new(6f, 0f, 15f), new(-4f, 0f, 19f), new(4f, 0f, 2f)];

    public static SceneDefinition Definition => new(Name, Build, Soldier.Preloads);

    private static IEnumerable<SceneObject> Build()
    {
        // Set before WindVane adds the WindZoneRot whose keys these are.
        GlobalVariables.Set(WindZoneRot.RippleX, 0.9f);
        GlobalVariables.Set(WindZoneRot.RippleZ, -0.4f);
        // A shelter yields two covers, 0.9 to either side along z: the first, at z = 13, has them
        // at 13.9 and 12.1. They come from the same array as the crates, so a moved shelter takes
        // its covers along.
        return new Level(Name).Around(
        [
            .. PlayerAndSaves(Arrival),
            Outskirts.Around(s_Plan),
            FixedGeometry.Merge(new("Yard", children: [.. Ground(), .. Furniture()])).With(new WalkableArea()),
            new("Covers", components: [new CoverList()], children: s_Shelters.SelectMany((at, i) => new[]
            {
                Cover.Create($"Cover {i} north", at + new Vector3(0f, 0.6f, 0.9f)),
                Cover.Create($"Cover {i} south", at + new Vector3(0f, 0.6f, -0.9f)),
            })),
            Doorway(new(0f, k_Apron, s_Plan.Min.Y), "To the store room", DepotScene.Name, Paint.Night),
            Helicopter(),
            WindVane(),
            Radiation(),
            Lying(Planks, new(-5.2f, 0f, -8.4f), yaw: 70f),
            Lying(Planks, new(-6.1f, 0f, -8.9f), yaw: 110f),
            Lying(Water, new(4f, CrateHeight, 2f)),

            // Persistence knows the boxes by their order, so those that are always there come before the soldiers' own.
            Chest("Hot box", RadiationAt, yaw: 235f,
                new() { lootBoxItems = [Create(Medkit), Create(Grenade, 5), Create(RifleRounds, 60)] }),
            Placed(DepotEnemies.Guard(), new(-9f, 0f, 19f), yaw: 160f),
            Placed(DepotEnemies.Heavy(), new(6f, 0f, 19f), yaw: 190f),
            Placed(DepotEnemies.Zombie(), new(-18f, 0f, -2f), yaw: 130f),
        ]);
    }

    private static IEnumerable<SceneObject> Ground()
    {
        // The slab remains a child of earth, so only earth is listed below. The tag goes on this
        // slab alone; the apron is a separate block without it.
        var earth = Floor(s_Plan, Color.Hex(0xA08C6A), Color.Hex(0x9B8766));
        var slab = Building.MadeOf(FpsSurfaceMaterial.Dirt, earth.RequireChild("Slab"));
        slab.Tag = "Terrain";
        // The helicopter's pad is two flat squares: the dark one is 0.4 narrower and slightly
        // higher than the gold one, which leaves a gold border 0.2 wide and keeps the two faces
        // from flickering.
        return
        [
            earth,
            Block(new(6f, 0f, -16.5f), new(28f, k_Apron, 11f), Concrete),
            Trim(HelicopterAt, new(7f, 0.01f, 7f), Paint.Gold),
            Trim(HelicopterAt, new(6.6f, 0.02f, 6.6f), DarkConcrete),
            .. Walls(s_Plan, height: 4f),
            Trim(new(0f, 5f, s_Plan.Min.Y - 6f), new(25f, 2f, 12f), Plaster), // the store room's roof
        ];
    }

    // The containers keep the soldiers' eyes off the door.
    private static IEnumerable<SceneObject> Furniture() =>
    [
        Signs.Board("The yard", k_Welcome, new(-3.6f, k_Apron, -11.3f), yaw: -20f, size: 0.14f),
        Container(new(0.5f, 0f, -5f), yaw: 4f, Paint.Burgundy),
        Container(new(0.9f, 2.6f, -5f), yaw: -3f, Blue),
        Container(new(-6f, 0f, -4f), yaw: 12f, Paint.Felt),
        Container(new(-15f, 0f, 7f), yaw: 80f, Blue),
        Container(new(14f, 0f, 19f), yaw: -10f, Paint.Burgundy),
        Container(new(-19f, 0f, 20f), yaw: 6f, Paint.Felt),
        Container(new(-18f, 0f, -17f), yaw: 30f, Paint.Burgundy),
        Container(new(21f, 0f, 14f), yaw: 88f, Blue),
        .. s_Shelters.SelectMany(at => new[] { Crate(at), SmallCrate(at + Vector3.Right * 1.2f, yaw: 8f) }),
        Barrel(new(4.6f, 0f, -6.8f)),
        Barrel(new(5.3f, 0f, -6.4f)),
        Barrel(new(-20.5f, 0f, 1f)),
        Barrel(new(-21.2f, 0f, 0.5f)),
        .. new Vector2[] { new(1.3f, 0.3f), new(0.9f, 1.3f), new(-0.2f, 1.5f), new(1.1f, -1.2f), new(-1.6f, 0.9f) }
            .Select(offset => Barrel(RadiationAt + new Vector3(offset.X, 0f, offset.Y), "radiation-barrel")),
        Piece("props/radiation-sign", RadiationAt + new Vector3(-5.5f, 0f, -6f), yaw: 42f, solid: new(0.1f, 1.8f, 0.1f)),
        Piece("props/radiation-sign", RadiationAt + new Vector3(-8f, 0f, 1.5f), yaw: 100f, solid: new(0.1f, 1.8f, 0.1f)),
    ];

    /// <summary>
    /// The distances fit the furniture: the barrels stand within 1.9 of the centre, inside
    /// highRadDistance, and both signs about 8.1 away, just outside lowRadDistance. Change a radius
    /// and the signs no longer mark the edge.
    /// </summary>
    private static SceneObject Radiation()
    {
        var zone = new RadioactiveZone
        {
            heigerSource = new SceneObject("Slow clicks").With(Loop("geiger-low")).Hidden(),
            heigerSourceHi = new SceneObject("Fast clicks").With(Loop("geiger-high")).Hidden(),
            highRadDistance = 3f,
            lowRadDistance = 8f,
            timeToDamage = 1f,
            damageLow = 1f,
            damage = 0f, // or the first tick would cost a point at every arrival
        };
        // The zone merely refers to its two sources; listing them as children is what puts them
        // into the scene.
        return new("Radiation", RadiationAt, components: [zone], children: [zone.heigerSource, zone.heigerSourceHi]);
    }

    private static SceneObject Helicopter()
    {
        var look = LevelProps.Look("props/helicopter");
        // The rotor is hung under an extra hub so that two things can turn it in succession: the
        // clip turns the rotor, the hub's HeliRotor turns its parent.
        var hub = look.AddChild(new("Hub", components: [new HeliRotor { speed = 720f, Enabled = false }]));
        hub.AddChild(look.RequireChild("Rotor"));
        var engine = LevelProps.Sound("helicopter");
        (engine.Loop, engine.MinDistance) = (true, 6f);
        var animator = new Animator(RunUp()) { Enabled = false };
        // The clip's events look for the sound on the animated object and for the HeliRotor below
        // it, so engine and animator belong together on look.
        look.With(engine, animator);

        // Hull and tail boom are plain boxes beside the look, overlapping by 0.1 near z = -1.45 so
        // that no gap is left. Being children, they share the turn of -60 degrees.
        return new("Helicopter", HelicopterAt, Vector3.Up * -60f, children:
        [
            look,
            Solid(new(0f, 1.2f, 0.4f), new(1.9f, 2.4f, 3.8f)),
            Solid(new(0f, 1.8f, -3.3f), new(0.4f, 0.6f, 3.8f)),
            Zone("Approach", Vector3.Up * 1.5f, new(11f, 3f, 11f), new HeliTrigger { heliAnimator = animator }),
        ]);

        static SceneObject Solid(Vector3 at, Vector3 size) =>
            Building.MadeOf(FpsSurfaceMaterial.MetalSolid, new("Hull", at, components: [new BoxCollider { Size = size }]));
    }

    // The rotor gathers speed for three seconds, and then its hub takes over.
    private static AnimatorGraph RunUp()
    {
        // Keys every 0.1 s at 1.2 * i * i degrees, that is 120 * t * t. After 3 s the rotor has
        // made 1080 degrees, three whole turns, and its speed is 240 * 3 = 720 degrees a second,
        // the hub's own speed. Change one and the handover will jerk.
        var rotor = Rotation("Rotor", [.. Enumerable.Range(0, 31).Select(i => (i / 10f, Vector3.Up * 1.2f * i * i))]);
        // Three steps of 120 degrees end at 360, the pose it began with, so the loop has no seam.
        // One turn takes 0.21 s.
        var tail = Rotation("TailRotor", [.. Enumerable.Range(0, 4).Select(i => (i * 0.07f, Vector3.Right * 120f * i))]);
        var start = new AnimatorState("Start", new AnimationClip("Start", rotor))
        {
            Events =
            [
                (0f, heli => heli.Require<SoundSource>().Play()),
                (0.99f, heli => heli.RequireInChildren<HeliRotor>().Enabled = true),
            ],
        };
        return new([], [new(start), new(new AnimatorState("Tail", new AnimationClip("Tail", tail)) { Loops = true })]);
    }

    private static SceneObject WindVane()
    {
        // Only the vane turns; the pole's collider stays still and reaches from the apron up to
        // 2.8.
        var look = LevelProps.Look("props/wind-vane");
        look.RequireChild("Vane").Add(new WindZoneRot());
        var pole = new BoxCollider { Size = new(0.1f, 2.8f, 0.1f), Center = Vector3.Up * 1.4f };
        return Building.MadeOf(FpsSurfaceMaterial.MetalSolid,
            new("Wind vane", new Vector3(5f, k_Apron, -11.6f), components: [pole], children: [look]));
    }

    /// <summary>
    /// Moves the given enemy and returns the same object, so that it can be placed within the list.
    /// </summary>
    private static SceneObject Placed(SceneObject enemy, Vector3 at, float yaw)
    {
        enemy.Transform.SetLocalPose(at, Quaternion.FromAngles(0f, yaw, 0f));
        return enemy;
    }
}
