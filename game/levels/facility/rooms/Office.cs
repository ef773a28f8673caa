/*
 * Furnishes the office and builds its hinged door, whose opener is given no key, and the red card
 * on the desk. The search begins with that card, since the guard room's door and the switch of the
 * vault's cage both list its id.
 */
namespace Vantrel.Levels;

/// <summary>An office that anybody may enter, with the red key card on its desk.</summary>
internal static class Office
{
    /// <summary>
    /// The height of a desk's top. The archive's note, the guard room's card and the laptop in
    /// Security are placed by it too, so it must agree with the desk model.
    /// </summary>
    public const float DeskHeight = 0.76f;

    public static readonly Furnishing[] Furniture =
    [
        new("rug",            0f,           0.6f),
        new("desk",           0f,           1.2f,   180f),
        new("office-chair",   0.1f,         2.05f,  170f),
        new("light-pendant",  0f,           1.2f),
        new("bookshelf",     -2.6f,         0.8f,   90f),
        new("planter-tall",   2.15f,        2.15f),
        new("floor-lamp",    -2.35f,        2.35f),
        new("sofa",           2.3f,        -0.6f,  -90f),
        new("painting",       Room.ToWall, -0.6f,  -90f),
        new("wall-lamp",     -Room.ToWall, -1.3f,   90f),
    ];

    private const string k_Wants = """
        Not locked
        {Use} opens the door
        The red card is here
        """;

    public static IEnumerable<SceneObject> Build(Facility facility)
    {
        var opener = FacilityDoors.Opener("Office");
        return
        [
            Room.Entrance("Office", k_Wants, FacilityDoors.Hinged(opener, out opener.m_Door)),
            facility.KeyCard("Red card", Facility.RedKey, new(-0.6f, DeskHeight, 0.98f), Color.Hex(0xFF4A4A)),
        ];
    }
}
