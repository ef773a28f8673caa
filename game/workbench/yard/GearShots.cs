/*
 * Lists the gear pictures of the yard as shots, each a name, the yard scene and a script that a
 * Driver plays. With first puts the gear into the player's hands, then the script picks a place,
 * looks at something there and often holds a button. The seconds in an entry choose the moment
 * that is seen, so a change in the timing of the gear or of the helpers below moves the pictures.
 */
using Vantrel.Levels;

namespace Vantrel.Workbench;

/// <summary>Every melee weapon, thrown weapon and tool of the yard, at rest, in a sprint and at work.</summary>
internal static class GearShots
{
    /// <summary>
    /// Each string is used as the tooltip to pick up, as the object name that Wield looks for in
    /// the inventory and as part of the shot's name, so it must match the yard's item letter for
    /// letter.
    /// </summary>
    public static readonly string[] Names =
    [
        "Knife", "Club", "Grenade", "Contact grenade", "Ball",
        "Blink", "Grapple", "Torch", "Healer", "Shield booster", "Armour patch",
    ];

    /// <summary>
    /// The eleven names give 22 shots at rest and in a sprint, and single moments follow. With
    /// count 2 and none carried, Wield uses the pick-up twice.
    /// </summary>
    public static IEnumerable<Shot> All =>
    [
        .. Names.Select(gear => With(gear, "rest", d => OnWalkway(d))),
        .. Names.Select(gear => With(gear, "sprinting", d => OnWalkway(d, Key.W, Key.LeftShift))),
        With("Knife", "crouching", d => OnWalkway(d, Key.LeftControl)),
        With("Knife", "wind-up", d => AtDummy(d, Key.MouseLeft, 0.2f)),
        With("Knife", "cut", d => AtDummy(d, Key.MouseLeft, 0.35f)),
        With("Knife", "block", d => AtDummy(d, Key.MouseRight, 0.4f)),
        With("Club", "cut", d => AtDummy(d, Key.MouseLeft, 0.66f)),
        With("Club", "block", d => AtDummy(d, Key.MouseRight, 0.4f)),
        With("Grenade", "release", d => AtPit(d, Key.MouseLeft, 0.49f), count: 2),
        With("Grenade", "in-air", d => AtPit(d, Key.MouseLeft, 0.6f), count: 2),
        With("Grenade", "toss", d => AtPit(d, Key.MouseRight, 0.62f), count: 2),
        With("Grenade", "blast", d => AtPit(d, Key.MouseRight, 3.2f), count: 2),
        With("Contact grenade", "blast", d => AtPit(d, Key.MouseLeft, 1.65f), count: 2),
        With("Blink", "floor", d => AtHeights(d, new(1f, 0f, 7.5f), 0.3f)),
        With("Blink", "ledge", d => AtHeights(d, HeightsStation.Edges[1] + Vector3.Down * 0.5f, 0.3f)),
        With("Blink", "low-ledge", d => AtHeights(d, HeightsStation.Edges[0] + Vector3.Down * 0.5f, 0.3f)),
        With("Grapple", "rope", d => AtHeights(d, HeightsStation.Gantry + Vector3.Up * HeightsStation.GantryHeight, 0.25f)),
        With("Grapple", "hook", d => AtHeights(d, HeightsStation.Edges[1] + Vector3.Down * 0.5f, 0.6f)),
        With("Torch", "shed", InShed),
        With("Healer", "charging", d => Press(d, Key.MouseLeft, 0.75f)),
        With("Armour patch", "working", d => Press(d, Key.MouseLeft, 1.1f)),
        With("Knife", "counter", d => d.WalkIn(ItemStation.Name, new(0f, 0f, 0.3f), 0f, 0.5f)),
        With("Knife", "heights", d => d.WalkIn(HeightsStation.Name, new(-9f, 0f, -2.5f), 30f, 0.5f)),
        With("Knife", "pit", d => d.WalkIn(ThrowingStation.Name, new(0f, 0f, -2f), 0f, 0.5f)),
    ];

    /// <summary>
    /// The time that Wield takes to select the gear, with its 0.6 s at the end, comes before the
    /// script and is not part of the script's seconds.
    /// </summary>
    private static Shot With(string gear, string moment, Action<Driver> script, int count = 1) =>
        new(Shot.NameOf($"gear {gear} {moment}"), YardScene.Name, d =>
        {
            d.Wield(gear, count);
            script(d);
        });

    /// <summary>
    /// The first walk only sets the place, so that the look is taken from there, and the second
    /// holds the keys for 1.2 s. Without keys, as at rest, the second just lets that time pass.
    /// </summary>
    private static void OnWalkway(Driver d, params Key[] keys)
    {
        d.WalkFrom(Vector3.Zero, yaw: 0f, seconds: 0.1f);
        d.LookAt(new(0f, 1.6f, 50f));
        d.WalkFrom(Vector3.Zero, yaw: 0f, seconds: 1.2f, keys);
    }

    /// <summary>
    /// Place and aim are local to the station: 1.5 m back from the dummy, looking 1.35 m above its
    /// foot. The same button shows the knife's wind-up after 0.2 s and its cut after 0.35 s.
    /// </summary>
    private static void AtDummy(Driver d, Key button, float seconds)
    {
        d.WalkIn(ItemStation.Name, ItemStation.Dummy + Vector3.Back * 1.5f, yaw: 0f, seconds: 0.3f);
        d.LookIn(ItemStation.Name, ItemStation.Dummy + Vector3.Up * 1.35f);
        Press(d, button, seconds);
    }

    private static void AtPit(Driver d, Key button, float seconds)
    {
        d.WalkIn(ThrowingStation.Name, ThrowingStation.Line, yaw: 0f, seconds: 0.3f);
        d.LookIn(ThrowingStation.Name, new(0f, 1.6f, 14f));
        Press(d, button, seconds);
    }

    /// <summary>
    /// The stand is the same for each aim, so an aim of (1, 0, 7.5) is a spot on the floor 5.5 m
    /// straight ahead.
    /// </summary>
    private static void AtHeights(Driver d, Vector3 aim, float seconds)
    {
        d.WalkIn(HeightsStation.Name, new(1f, 0f, 2f), yaw: 0f, seconds: 0.3f);
        d.LookIn(HeightsStation.Name, aim);
        Press(d, Key.MouseLeft, seconds);
    }

    private static void InShed(Driver d)
    {
        d.WalkIn(ShedStation.Name, ShedStation.Inside, yaw: 0f, seconds: 0.6f);
        d.LookIn(ShedStation.Name, ShedStation.Dummy + Vector3.Up * 1.1f);
        Press(d, Key.MouseLeft, 0.5f);
    }

    private static void Press(Driver d, Key button, float seconds)
    {
        // The button goes down and is not let go here, so a block or a charge is still held when
        // the script ends.
        InputFeed.KeyDown(button);
        d.Run(seconds);
    }
}
