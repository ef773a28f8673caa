/*
 * Builds a crate to take rounds from and a row of pickups that return after being taken. Build
 * fills the row through WalkIn, which puts a look, a reach and a pickup together, and Rounds is a
 * short form of it for ammunition. Crate and WalkIn are public so that they can furnish other
 * places too; the firing range and the throwing pit use Crate.
 */
using Vantrel.Shooter;
using static Vantrel.Levels.LevelProps;

namespace Vantrel.Levels;

/// <summary>A crate that never runs dry, and a row of pickups to walk into, which come back.</summary>
internal static class SupplyStation
{
    public const string Help = """
        Walk into what you need
        {Use} opens the crate
        """;

    /// <summary>
    /// WalkIn writes this into each pickup it gets, over any duration set before.
    /// </summary>
    public const float RespawnSeconds = 5f;

    private const float k_Row = 4f;
    /// <summary>
    /// The two families of pickup have separate enums for the same choice, hence two constants.
    /// </summary>
    private const InventoryItemPickup.PickupConsumeResult k_ItemRespawns = InventoryItemPickup.PickupConsumeResult.Respawn;
    private const RefillPickup.ConsumeResult k_Respawns = RefillPickup.ConsumeResult.Respawn;

    /// <summary>
    /// The pickups stand 1.35 apart, from x = 2.4 down to -3, with the crate beyond them at 4.
    /// </summary>
    public static IEnumerable<SceneObject> Build(Yard yard) =>
    [
        Crate("Supply crate", new Vector3(4f, 0f, k_Row),
            Ammunition.Rounds(Ammunition.Rifle, 150), Ammunition.Rounds(Ammunition.Pistol, 90)),
        Rounds(Ammunition.Rifle, 30, x: 2.4f),
        Rounds(Ammunition.Pistol, 12, x: 1.05f),
        WalkIn("Armour", new(-0.3f, 0f, k_Row), Look("props/armour"), "armour",
            new InventoryItemPickup { m_ItemPrefab = LevelItems.Armour(yard), m_ConsumeResult = k_ItemRespawns }),
        WalkIn("Health", new(-1.65f, 0f, k_Row), Look("props/medkit"), "medkit",
            new HealthPickup { m_HealAmount = 25f, m_ConsumeResult = k_Respawns }),
        WalkIn("Shield", new(-3f, 0f, k_Row), ShieldCell(), "charge",
            new ShieldPickup { m_ConsumeResult = k_Respawns }),
    ];

    /// <summary>Under the name of the mission's crate it would ask for a video.</summary>
    public static SceneObject Crate(string name, Vector3 at, params FpsInventoryItemBase[] rounds)
    {
        // The solid box. Its centre is at half its height, 0.3, so it rests on the ground.
        var size = new Vector3(1.04f, 0.6f, 0.71f);
        var store = new InteractiveMultiPickup
        {
            m_Items = rounds,
            m_TooltipName = name,
            m_TooltipAction = "to take rounds",
        };
        // The usable box is 0.08 larger each way and encloses the solid one, so it is what a look
        // at the crate meets first from any side.
        return new("SupplyCrate", at, components: [new BoxCollider { Size = size, Center = Vector3.Up * 0.3f }], children:
        [
            Look("props/ammo-crate"),
            Usable(Vector3.Up * 0.33f, size + new Vector3(0.08f), store, Sound("crate-open-1")),
            Signs.Stand(name, new(0f, 0.85f, 0.4f)),
        ])
        { Layer = PhysicsFilter.LayerIndex.EnvironmentRough };
    }

    /// <summary>A pickup that floats above a plate on the given point.</summary>
    public static SceneObject WalkIn(string name, Vector3 at, SceneObject look, string sound, ConsumablePickup pickup)
    {
        // Overwrites the pose of the look, which also becomes a child below, so each call needs a
        // look of its own.
        look.Transform.SetLocalPose(Vector3.Up * 0.5f, Quaternion.FromAngles(0f, 180f, 0f));
        (pickup.m_DisplayMesh, pickup.m_RespawnDuration) = (look, RespawnSeconds);
        // Spans heights from 0.35 to 1.05, around the floating look.
        var reach = new SphereCollider { Radius = 0.35f, Center = Vector3.Up * 0.7f };
        Component[] parts = [new TolvSerializedGameObject(), reach, Sound(sound), pickup, new PickupTriggerZone()];
        return new(name, at, components: parts, children:
        [
            look,
            new("Plate", Vector3.Up * 0.01f, components: [new MeshView { Mesh = Shapes.Cylinder(0.4f, 0.02f, Paint.Gold) }]),
            Signs.Stand(name, new(0f, 1.3f, 0.45f)),
        ]);
    }

    /// <summary>
    /// The sign shows the ammunition's printable name, and the count is what one pickup gives.
    /// </summary>
    private static SceneObject Rounds(SharedAmmoType type, int count, float x) =>
        WalkIn(type.printableName, new(x, 0f, k_Row), Look("props/ammo-box"), "pickup-2",
            new InventoryItemPickup { m_ItemPrefab = Ammunition.Rounds(type, count), m_ConsumeResult = k_ItemRespawns });

    /// <summary>
    /// The glass is a child with its own offset because WalkIn replaces the pose of the outer
    /// object.
    /// </summary>
    private static SceneObject ShieldCell() =>
        new("Cell", children: [new("Glass", Vector3.Up * 0.2f, components:
            [new MeshView { Mesh = Shapes.Capsule(0.12f, 0.42f, Color.Hex(0x4FB4F0)) }])]);
}
