using Vantrel.Levels;

namespace Vantrel.Workbench;

/// <summary>Every hall and room of the Facility, its doors, its popups and its lifts.</summary>
internal static class FacilityShots
{
    public static readonly Shot[] All =
    [
        Of("start", d => d.Run(1f)),
        .. FacilityScene.Rooms.Select(room => Of("room " + room.Name, d => Survey(d, room))),
    ];

    private static Shot Of(string name, Action<Driver> script) => Shot.InLevel(FacilityScene.Name, name, script);

    private static void Survey(Driver d, Room room)
    {
        var (at, yaw) = room switch
        {
            { Where: Room.Places.Hall } => (new Vector3(7.2f, 0f, -1.2f), -84f),
            { Name: "Vault" } => (new Vector3(2.1f, 0f, -0.6f), -88f),
            { Name: "Anteroom" } => (new Vector3(1.8f, 0f, -1f), -80f),
            _ => (new Vector3(0.4f, 0f, -2.4f), -6f),
        };
        d.WalkFrom(room.Origin + at, yaw, seconds: 1f);
    }
}
