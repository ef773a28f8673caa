using Vantrel.Shooter;
using static Vantrel.Levels.LevelProps;

namespace Vantrel.Levels;

/// <summary>
/// An open room in which a turret guards a medkit and rounds. From its corner it sees only the hall's dead end.
/// </summary>
internal static class Armoury
{
    public static readonly Furnishing[] Furniture =
    [
        new("crate",        1.2f,  -0.4f,  20f), // cover
        new("crate-small",  2.3f,   2.2f, -10f),
        new("barrel",       2.35f,  1.3f),
        new("locker-3",    -2.55f, -1.7f,  90f),
        .. Halls.BareRoom,
    ];

    private const string k_Warning = """
        Danger: a turret
        guards medkit and rounds
        The gold is not this way
        """;

    public static IEnumerable<SceneObject> Build(Facility facility) =>
    [
        Room.Entrance("Armoury", k_Warning, new("Doorway"), side: -1f), // where its readers are not shot
        Seekers.Turret(new(-1.5f, 0f, 1.3f), yaw: 155f),
        SupplyStation.WalkIn("Medkit", new(-2.3f, 0f, 2.2f), Look("props/medkit"), "medkit",
            new HealthPickup { m_HealAmount = 100f }),
        SupplyStation.WalkIn("Rounds", new(-1.3f, 0f, 2.3f), Look("props/ammo-box"), "pickup-2",
            new InventoryItemPickup { m_ItemPrefab = Ammunition.Rounds(Ammunition.Rifle, 60) }),
    ];
}
