/*
 * Furnishes the guard room and builds its hinged door and the blue card. It is a link in the chain
 * of keys: the door lists the red key, which the office's card carries, and the blue card made
 * here is what the anteroom's door lists. A changed id or card here would cut the way to the
 * vault.
 */
using Vantrel.Shooter;

namespace Vantrel.Levels;

/// <summary>The guards' room, which the red card unlocks. They keep the blue one there.</summary>
internal static class GuardRoom
{
    /// <summary>
    /// The blue card lies at x -0.25, z 1.08, on the left desk, and does not follow the desk when
    /// it is moved here.
    /// </summary>
    public static readonly Furnishing[] Furniture =
    [
        new("desk",          -0.85f,        1.3f,   180f),
        new("desk",           0.85f,        1.3f,   180f),
        new("office-chair",  -0.8f,         2.1f,   195f),
        new("office-chair",   0.9f,         2.15f,  160f),
        new("light-pendant",  0f,           1.3f),
        new("locker-3",      -2.55f,       -0.4f,   90f),
        new("locker-3",      -2.55f,       -1.65f,  90f),
        new("server-rack",    2.35f,       -0.3f,  -90f),
        new("safe",           2.35f,       -1.5f,  -90f),
        new("wall-lamp",     -Room.ToWall,  1.4f,   90f),
        new("wall-lamp",      Room.ToWall,  1.4f,  -90f),
    ];

    private const string k_Wants = """
        Wants the red card
        from the office on floor 1
        The blue card is here
        """;

    public static IEnumerable<SceneObject> Build(Facility facility)
    {
        var opener = new LockedDoorInteractiveObject
        {
            m_LockID = "",
            m_LockIds = [Facility.RedKey],
            m_TooltipLockedAction = "to unlock",
            m_TooltipName = "Guard room",
            m_TooltipAction = "to open or close",
        };
        return
        [
            Room.Entrance("Guard room", k_Wants, FacilityDoors.Hinged(opener, out opener.m_Door)),
            facility.KeyCard("Blue card", Facility.BlueKey, new(-0.25f, Office.DeskHeight, 1.08f), Color.Hex(0x4A8CFF)),
        ];
    }
}
