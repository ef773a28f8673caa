/*
 * Builds a place to practise throwing: a counter and crates for three kinds of throwable, and a
 * sunken pit with two dummies. Build makes each item once and uses it both on the counter and in
 * its crate, so the two offer the same thing. The pit, its ramp, the dummies and the crate stack
 * all take their depth from k_Depth and must stay level with one another.
 */
using Vantrel.Shooter;
using static Vantrel.Levels.Blocks;

namespace Vantrel.Levels;

/// <summary>Things to throw, crates with more, and a shallow pit with a dummy where each kind of throw comes down.</summary>
internal static class ThrowingStation
{
    public const string Name = "Throwing pit";

    public const string Help = """
        From the red line:
        {PrimaryFire} throws far, {SecondaryFire} near
        Keep 4 m from a grenade
        The wheel chooses what you throw
        """;

    public static readonly Vector3 Line = new(0f, 0f, 0.6f);

    private const float k_Depth = 0.5f;
    /// <summary>
    /// Begins with a line break, because it is appended to the one-line description of an item.
    /// </summary>
    private const string k_Throws = "\n{PrimaryFire} far, {SecondaryFire} near";

    /// <summary>
    /// Seen from above: the rectangle's Y is z in the level. It is 9 wide and 9.5 long.
    /// </summary>
    public static Rect Pit => new(new(-4.5f, 5f), new(4.5f, 14.5f));

    public static IEnumerable<SceneObject> Build(Yard yard)
    {
        var grenade = Gear.Grenade(yard, yard.NewSlotItem(8));
        var contact = Gear.ContactGrenade(yard, yard.NewSlotItem(13));
        var ball = Gear.Ball(yard, yard.NewSlotItem(14));
        // The floor block starts at -1 and is 0.5 thick, so its top lies at -0.5, where the
        // dummies stand. From the red line they are about 8 and 13 away along z.
        return
        [
            .. GearCounter.Build(new(-3.5f, 0f, 2.6f),
                new(ball, "only bounces" + k_Throws, Count: 3),
                new(contact, "bursts where it hits" + k_Throws, Count: 3),
                new(grenade, "bursts after 2.5 s" + k_Throws, Count: 3)),
            More("Grenades", grenade, x: 1.9f),
            More("Contact grenades", contact, x: 3.5f),
            More("Balls", ball, x: 5.1f),
            FixedGeometry.Merge(new("Pit", children:
            [
                Trim(Line + Vector3.Up * 0.005f, new(2f, 0.01f, 0.12f), Paint.Red),
                Block(new(Pit.Center.X, -2f * k_Depth, Pit.Center.Y), new(Pit.Width, k_Depth, Pit.Height), Paint.Lawn),
                new("Way out", new(Pit.Min.X + 1f, -k_Depth, Pit.Min.Y), Vector3.Up * 180f,
                    children: [Ramp(Vector3.Zero, 20f, k_Depth, 2f, Paint.Ivory)]),
            ])),
            DummyStation.Dummy("Near", new(-1.5f, -k_Depth, 8.5f), new BasicDamageHandler()),
            DummyStation.Dummy("Far", new(1.2f, -k_Depth, 13.6f), new BasicDamageHandler()),
            .. LevelProps.CrateStack(new(2.2f, -k_Depth, 9.5f)),
        ];
    }

    /// <summary>
    /// Crate words its tooltip for rounds, so the action is replaced after the crate is built.
    /// </summary>
    private static SceneObject More(string name, QuickSlotItemBase item, float x)
    {
        var crate = SupplyStation.Crate(name, new(x, 0f, 4.1f), item);
        crate.RequireInChildren<InteractiveMultiPickup>().m_TooltipAction = "to take one";
        return crate;
    }
}
