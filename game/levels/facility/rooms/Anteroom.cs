/*
 * Furnishes the anteroom and builds its entrance, a sliding door whose trigger lists the blue key,
 * the id under which the guard room's card is made.
 */
using Vantrel.Shooter;

namespace Vantrel.Levels;

/// <summary>The room before the vault. Its door parts for whoever carries the blue card.</summary>
internal static class Anteroom
{
    public static readonly Furnishing[] Furniture =
    [
        new("server-rack",  2.35f,        1.9f,  -90f),
        new("server-rack",  2.35f,        1.05f, -90f),
        new("bench",        2.5f,        -0.9f,   90f),
        new("wall-lamp",    Room.ToWall, -0.9f,  -90f),
        new("planter-tall", 2.2f,        -2.3f),
    ];

    private const string k_Wants = """
        Opens for the blue card
        from the guard room
        The vault is behind it
        """;

    public static IEnumerable<SceneObject> Build(Facility facility)
    {
        // The sensor has to exist first: Sliding takes it and hands back, through the out
        // argument, the door it is to work.
        var sensor = new LockedDoorTrigger { m_LockID = "", m_LockIds = [Facility.BlueKey] };
        return [Room.Entrance("Anteroom", k_Wants, FacilityDoors.Sliding(sensor, out sensor.m_Door))];
    }
}
