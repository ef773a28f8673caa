/*
 * Holds the furniture of the three halls and the pair of lamps for open rooms, and builds the
 * lobby's welcome board and the camera of the upper halls. The hall lists begin with a common set,
 * s_Everywhere, and add what tells one hall from another. Armoury and Security spread BareRoom
 * into lists of their own, so a change to it shows in both.
 */
using Vantrel.Mission;

namespace Vantrel.Levels;

/// <summary>The three halls, and the lamps of the rooms that have no door.</summary>
internal static class Halls
{
    /// <summary>
    /// BuildLobby hangs this text twice, at x -3.03 with yaw 90 and at x -2.97 with yaw -90, so the
    /// two boards are back to back, 0.06 apart. The string is not interpolated: {Use} reaches
    /// Signs.Notice as it is written.
    /// </summary>
    private const string k_Welcome = """
        The gold lies in the vault on floor 3
        Search the rooms for what opens the way
        {Use} opens and takes, [Esc] is the menu
        """;

    /// <summary>
    /// This must stay above the three halls' lists: static fields are initialised in the order of
    /// the text, and a list that spread it earlier would find null and throw.
    /// </summary>
    private static readonly Furnishing[] s_Everywhere =
    [
        new("wall-lamp",    -7.6f,  -Room.ToWall),
        new("wall-lamp",     7.6f,  -Room.ToWall),
        new("wall-lamp",     0f,    -Room.ToWall, Y: 0.5f),
        new("wall-lamp",    -1.9f,   Room.ToWall, 180f, Y: 0.5f),
        new("wall-lamp",     4.05f,  Room.ToWall, 180f, Y: 0.5f),
        new("planter-tall", -8.15f, -2.15f),
        new("planter-tall",  8.15f, -2.15f,       70f),
    ];

    public static readonly Furnishing[] Lobby =
    [
        .. s_Everywhere,
        new("wall-lamp",    -7.9f,   Room.ToWall,  180f),
        new("bench",         0f,    -2.5f),
        new("light-ring",    6f,     0f), // nearer the middle it would hide the welcome board
        new("sofa",          8.25f,  0.3f,        -90f),
        new("coffee-table",  7f,     0.3f,         90f),
        new("luggage-cart",  6.9f,  -2.35f),
    ];

    public static readonly Furnishing[] Second =
    [
        .. s_Everywhere,
        new("painting",    -7.9f,   Room.ToWall,  180f),
        new("planter-box",  0f,    -2.45f),
        new("rug",          0f,     0.3f),
        new("sofa",        -8.25f,  0.3f,         90f),
        new("armchair",     8.2f,   0.3f,        -90f),
    ];

    /// <summary>
    /// The seats are grouped about x -6: sofa, rug, table and lamp share it, and the paintings hang
    /// 1.2 to either side, at -7.2 and -4.8. Move them together.
    /// </summary>
    public static readonly Furnishing[] Top =
    [
        .. s_Everywhere,
        new("painting",     -7.2f,  Room.ToWall, 180f),
        new("painting",     -4.8f,  Room.ToWall, 180f),
        new("wall-lamp",    -6f,    Room.ToWall, 180f),
        new("sofa",         -6f,    2.3f,        180f),
        new("rug",          -6f,    0.6f),
        new("coffee-table", -6f,    0.9f),
        new("planter-box",   0f,   -2.45f),
        new("bench",         8.4f,  0.3f,        90f),
    ];

    public static readonly Furnishing[] BareRoom =
    [
        new("wall-lamp", -Room.ToWall, 0f,  90f),
        new("wall-lamp",  Room.ToWall, 0f, -90f),
    ];

    /// <summary>The board that greets the player hangs from the ceiling, and is read from both sides.</summary>
    public static IEnumerable<SceneObject> BuildLobby(Facility facility) =>
    [
        .. from side in new[] { -1f, 1f }
           from part in new[]
           {
               Signs.Notice("The facility", k_Welcome, new(-3f + side * 0.03f, 2.95f, 0f), yaw: side * -90f, size: 0.14f),
               Blocks.Trim(new(-3f, 3.5f, side * 1.2f), new(0.03f, 0.2f, 0.03f), Paint.Gold),
           }
           select FacilityDoors.Shadowless(part),
    ];

    /// <summary>A camera watches the lifts.</summary>
    public static IEnumerable<SceneObject> BuildUpper(Facility facility) =>
        [FacilityDoors.Shadowless(Seekers.Camera(new(-3f, FloorPlan.RoomHeight, 2.4f), yaw: 180f))];
}
