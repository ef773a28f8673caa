/*
 * Furnishes the archive and builds what is in it: a hinged door that is picked, a note that
 * carries the code key, a board with advice and the lockpick layout. The note matters beyond this
 * room, because the vault's keypad lists the same Facility.CodeKey. Build makes the opener first,
 * since Hinged needs it and fills in its m_Door.
 */
using Vantrel.Shooter;

namespace Vantrel.Levels;

/// <summary>An archive to which no key exists. Somebody has left the vault's code on its table.</summary>
internal static class Archive
{
    /// <summary>
    /// The note is placed by hand in Build at x 0.52, z 0.98 and desk height, so if the desk at z
    /// 1.2 moves, the note must move with it.
    /// </summary>
    public static readonly Furnishing[] Furniture =
    [
        new("bookshelf",     -2.6f,   1.6f,   90f),
        new("bookshelf",     -2.6f,  -0.3f,   90f),
        new("bookshelf",      2.6f,   1.6f,  -90f),
        new("bookshelf",      2.6f,  -0.3f,  -90f),
        new("rug",            0f,     0.7f),
        new("desk",           0f,     1.2f,   180f),
        new("office-chair",  -0.1f,   2.05f,  190f),
        new("light-pendant",  0f,     1.2f),
        new("floor-lamp",    -2.35f, -2.3f),
        new("crate-small",    2.3f,  -2.2f,   10f),
    ];

    private const string k_Wants = """
        No key: wants a lock pick
        from the store on floor 1
        The vault's code is here
        """;

    private const string k_Advice = """
        The better the pick's angle,
        the further the lock turns
        Let go when it rattles
        """;

    public static IEnumerable<SceneObject> Build(Facility facility)
    {
        var opener = new PickableLockedDoorInteractiveObject
        {
            m_LockID = "",
            m_LockpickDifficulty = 0.3f,
            m_TooltipLockedAction = "to pick the lock",
            m_TooltipName = "Archive",
            m_TooltipAction = "to open or close",
        };
        return
        [
            Room.Entrance("Archive", k_Wants, FacilityDoors.Hinged(opener, out opener.m_Door)),
            facility.Key("Note", Facility.CodeKey, new(0.52f, Office.DeskHeight, 0.98f), Note()),
            FacilityDoors.Shadowless(Signs.Notice("Picking", k_Advice, new(-1.95f, 1.68f, -3.18f))),
            LockpickLayout.Create(),
        ];
    }

    // A sheet that is propped up, with a few lines of scribble.
    private static SceneObject Note()
    {
        static SceneObject Part(Vector3 at, Vector3 size, Color color) =>
            new("Part", at, components: [new MeshView { Mesh = Shapes.Box(size, color), Material = Material.Glow }]);

        // The sheet is 0.32 high and centred at 0.16, so it stands on its origin and tilts about
        // its lower edge. The strokes are 0.006 deep and the sheet 0.004, which leaves them 0.001
        // proud of either face; at equal depth the faces would coincide.
        return new("Sheet", angles: new(25f, 12f, 0f), children:
        [
            Part(Vector3.Up * 0.16f, new(0.24f, 0.32f, 0.004f), Color.Hex(0xF5F0E4)),
            .. new[] { 0.26f, 0.22f, 0.18f }.Select(y => Part(Vector3.Up * y, new(0.17f, 0.008f, 0.006f), Paint.Night)),
            Part(Vector3.Up * 0.09f, new(0.12f, 0.04f, 0.006f), Paint.Red),
        ]);
    }
}
