/*
 * Builds the Facility from one table. Rooms lists what stands on which storey, and Build reads it
 * twice: grouped by storey for the shells, then room by room for the things, which room.Place puts
 * where they belong. One Facility object is passed to the rooms as they are built, so keys made
 * through it go on the same key ring.
 */
using Vantrel.Mission;
using Vantrel.Player;
using Vantrel.Shooter;

namespace Vantrel.Levels;

/// <summary>Three storeys without stairs, in which every door wants something else. Behind the last one lies the gold.</summary>
internal static class FacilityScene
{
    public const string Name = "Facility";

    /// <summary>
    /// Names must differ, since RoomNamed returns the first match. An empty doorway stands for
    /// none, as in the halls and the vault.
    /// </summary>
    public static readonly Room[] Rooms =
    [
        //  name           storey, place          doorway          furniture              things
        new("Lobby",       0, Room.Places.Hall,   "",              Halls.Lobby,           Halls.BuildLobby),
        new("Office",      0, Room.Places.West,   "door-frame-2",  Office.Furniture,      Office.Build),
        new("Store",       0, Room.Places.Middle, "door-frame-2",  Storeroom.Furniture,   Storeroom.Build),
        new("Workshop",    0, Room.Places.East,   "door-frame-3",  Workshop.Furniture,    Workshop.Build),
        new("Second hall", 1, Room.Places.Hall,   "",              Halls.Second,          Halls.BuildUpper),
        new("Guard room",  1, Room.Places.West,   "door-frame-2",  GuardRoom.Furniture,   GuardRoom.Build),
        new("Archive",     1, Room.Places.Middle, "door-frame-2",  Archive.Furniture,     Archive.Build),
        new("Armoury",     1, Room.Places.East,   "door-frame-3",  Armoury.Furniture,     Armoury.Build),
        new("Top hall",    2, Room.Places.Hall,   "",              Halls.Top,             Halls.BuildUpper),
        new("Vault",       2, Room.Places.West,   "",              Vault.Furniture,       Vault.Build),
        new("Anteroom",    2, Room.Places.Middle, "door-frame-3",  Anteroom.Furniture,    Anteroom.Build),
        new("Security",    2, Room.Places.East,   "door-frame-3",  Security.Furniture,    Security.Build),
    ];

    public static readonly Vector3 Start = new(-7.6f, 0f, -3f);

    public static SceneDefinition Definition => new(Name, Build);

    /// <summary>
    /// The name must match exactly, case included; First throws if no room has it.
    /// </summary>
    public static Room RoomNamed(string name) => Rooms.First(room => room.Name == name);

    private static IEnumerable<SceneObject> Build()
    {
        var facility = new Facility
        {
            Surroundings = Night,
            Player = LevelPlayer.Build()
                .With(new BasicDamageHandler(), new SimpleSurface { m_Surface = FpsSurfaceMaterial.Flesh }),
            Start = Start,
            StartYaw = 90f,
            Limits = Storey.Plan.Grown(3f),
        };
        // The list is complete before Around runs, so what the rooms add to the facility while
        // they are built is there by then.
        return facility.Around(
        [
            .. Rooms.GroupBy(room => room.Storey).Select(rooms => Storey.Build(rooms.Key, [.. rooms])),
            ShutShafts.Over(CabLift.Build(), KeypadLift.Build()),
            .. Rooms.SelectMany(room => room.Things(facility).Select(room.Place)),
        ]);
    }

    private static SceneObject Night()
    {
        var night = Building.Surroundings();
        // Three entries, as many as Rooms has storeys.
        night.Require<FloorLighting>().m_Moods = [0, 2, 3]; // of the tower's lobby, offices and vault
        return night.With(new StoreyShadows());
    }
}
