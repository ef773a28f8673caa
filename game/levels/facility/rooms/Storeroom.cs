/*
 * Furnishes the store and builds its physical door, a pickup of lock picks and a loose crate. The
 * picks are what the archive's door wants. Picks joins an item, the model that shows it and a
 * trigger sphere into one object that is set to respawn when it has been taken.
 */
using Vantrel.Shooter;
using static Vantrel.Levels.LevelProps;

namespace Vantrel.Levels;

/// <summary>A store with lock picks that never run out, and a loose crate that can get in the way of its door.</summary>
internal static class Storeroom
{
    /// <summary>
    /// The small crate with Y 1.1 rests on the big one at nearly the same place, x 2.45 and z 1.7,
    /// and would hang in the air without it.
    /// </summary>
    public static readonly Furnishing[] Furniture =
    [
        new("locker-3",      -2.55f,        1.9f,   90f),
        new("locker-3",      -2.55f,        0.65f,  90f),
        new("crate",          2.45f,        1.7f,   90f),
        new("crate",          2.45f,        0f,     90f),
        new("crate-small",    2.45f,        1.6f,   8f, Y: 1.1f),
        new("crate-small",    1.6f,         2.3f,  -12f),
        new("barrel",        -2.35f,       -0.7f),
        new("barrel",        -2.3f,        -1.45f,  50f),
        new("extinguisher",   Room.ToWall, -1.9f,  -90f),
        new("wall-lamp",      Room.ToWall, -1.2f,  -90f),
        new("light-pendant",  0f,           1.2f),
    ];

    private const string k_Wants = """
        Not locked
        A crate can jam it
        Lock picks are here
        """;

    public static IEnumerable<SceneObject> Build(Facility facility) =>
        [Room.Entrance("Store", k_Wants, FacilityDoors.Physical("Store")), Picks(facility, new(0f, 0f, 1.2f)), Crate()];

    private static SceneObject Picks(Facility facility, Vector3 at)
    {
        // This item is the pickup's prefab and is not placed in the room itself. At 5 a time, four
        // helpings reach the maximum of 20.
        var picks = new FpsInventoryItem { m_ItemKey = FpsInventoryKey.Lockpick, m_Quantity = 5, m_MaxQuantity = 20 };
        facility.Saved("Lock picks", picks);
        var look = Look("props/lock-picks").With(new Mission.Props.RotateWeapon());
        (look.Transform.LocalPosition, look.Transform.LocalScale) = (Vector3.Up * 0.7f, new(1.5f));
        // Just the turning model is the display mesh; plate and sign are its siblings and no part
        // of it. The sign's 20 seconds are plain text, and no delay is set here, so the two must
        // be kept in step by hand.
        var pickup = new InventoryItemPickup
        {
            m_ItemPrefab = picks,
            m_ConsumeResult = InventoryItemPickup.PickupConsumeResult.Respawn,
            m_DisplayMesh = look,
        };
        // The sphere spans heights 0.4 to 1.2 and is as wide as the gold plate, radius 0.4, so the
        // plate shows where to walk.
        var reach = new SphereCollider { Radius = 0.4f, Center = Vector3.Up * 0.8f };
        return new("Lock picks", at,
            components: [new TolvSerializedGameObject(), reach, Sound("keys-2"), pickup, new PickupTriggerZone()], children:
            [
                look,
                new("Plate", Vector3.Up * 0.01f, components: [new MeshView { Mesh = Shapes.Cylinder(0.4f, 0.02f, Paint.Gold) }]),
                Signs.Stand("Lock picks: walk in\nMore after 20 s", new(0f, 1.5f, 0.6f), size: 0.11f),
            ]);
    }

    // Light: the door must be able to shove it, or it could wall him in.
    private static SceneObject Crate() => LooseCrate("Loose crate", new(1.3f, 0f, -1.3f), mass: 1f, yaw: 15f);
}
