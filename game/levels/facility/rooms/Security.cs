/*
 * Furnishes an open room and builds its doorway, a laptop and two switches. The switches are given
 * a method of a component to call, one to show a hint and one to hurt the player, and then carry
 * that component themselves. The laptop works alike, but through a usable box around its model,
 * whose use is wired to the popup with the manual.
 */
using Vantrel.Shooter;
using static Vantrel.Levels.LevelProps;

namespace Vantrel.Levels;

/// <summary>An open room with a laptop and a button that have something to tell, and a button that hurts.</summary>
internal static class Security
{
    public const string Laptop = "Laptop", Hint = "Hint", Shock = "Shock";

    public static readonly Furnishing[] Furniture =
    [
        new("rug",            0f,    0.3f),
        new("desk",           0f,    1.4f),
        new("office-chair",   0.45f, 0.7f, -20f),
        new("light-pendant",  0f,    1.4f),
        new("server-rack",   -2.35f, 2.2f,  90f),
        new("planter-tall",   2.15f, 2.15f),
        .. Halls.BareRoom,
    ];

    private const string k_Inside = """
        Open to all
        {Use} reads the laptop
        and presses the buttons
        """;

    /// <summary>
    /// Plain text: the numbers of shots and rounds are not read from the camera or the turret, so a
    /// change to either has to be repeated here.
    /// </summary>
    private const string k_Manual = "A camera is green while it sweeps, yellow while it suspects or hunts you, and red once it "
        + "has you. Two rifle shots end one. The turret on floor 2 takes six, and must reload after twenty rounds.";

    /// <summary>
    /// This names the keys that Anteroom, Archive and Vault ask for, and must be reworded if one of
    /// them changes its lock.
    /// </summary>
    private const string k_Hint = "The blue card opens the anteroom next door, the archive's note has the vault's code, "
        + "and the red card lifts the cage.";

    public static IEnumerable<SceneObject> Build(Facility facility)
    {
        var (hint, shock) = (new InfoPopupTrigger { m_Info = k_Hint }, new ApplyRandomDamage());
        return
        [
            Room.Entrance("Security", k_Inside, new("Doorway")),
            OpenLaptop(new(-0.5f, Office.DeskHeight, 1.17f)),
            Switch(Hint, "to read", new(-1.5f, 0f, 0.9f), hint.Show).With(hint),
            Switch(Shock, "to lose health", new(1.6f, 0f, 0.9f), shock.DamagePlayer).With(shock),
        ];
    }

    private static SceneObject OpenLaptop(Vector3 at)
    {
        var model = Look("props/laptop");
        var words = new WorldText { Style = Lettering.Strong(0.06f), Color = Paint.Lamp, Room = new(0.34f, 0.18f) };
        // The model must have a child named Text, which gets the lettering and is turned to lie
        // along the tilted screen.
        model.RequireChild("Text").With(words).Transform.LocalAngles = new(15f, 180f, 0f);

        var laptop = new DemoInfoLaptop { m_Title = "Security\nmanual", m_Info = k_Manual };
        var usable = new InteractiveObject { m_TooltipName = Laptop, m_TooltipAction = "to read" };
        usable.m_OnUsed.Wire(laptop.Show);
        // The usable box is 0.32 high and centred at 0.16, so it begins at the desk's top, where
        // the laptop's origin is.
        return new(Laptop, at, Vector3.Up * 180f, components: [laptop],
            children: [model, Usable(Vector3.Up * 0.16f, new(0.46f, 0.32f, 0.42f), usable)]);
    }
}
