/*
 * Puts a counter with the grapple near a gantry, whose ring hangs 10 m above the gold mark and 8 m
 * to its side.
 */
using Vantrel.Shooter;
using static Vantrel.Levels.Blocks;

namespace Vantrel.Levels;

/// <summary>A grapple, and a ring under a high beam to swing from.</summary>
internal static class GrappleStation
{
    public const string Help = """
        {Use} takes it, {Quickslot3} draws it
        Stand on gold, aim at the ring
        and hold {PrimaryFire} to swing
        Let go, or {Jump}, to fly
        """;

    private const float k_Height = 10f;

    /// <summary>
    /// Ring follows from this, at (1, 10, 8.5), and the beam with it. The posts take only their x
    /// from Ring: a move along z needs their 3.5 and 13.5 changed too.
    /// </summary>
    public static Vector3 Mark => new(-7f, 0f, 8.5f);

    /// <summary>Under the beam.</summary>
    public static Vector3 Ring => Mark + new Vector3(8f, k_Height, 0f);

    /// <summary>
    /// The ring's sphere has its centre 0.27 m under the beam and a radius of 0.25, so it hangs
    /// just clear of it.
    /// </summary>
    public static IEnumerable<SceneObject> Build(Level level) =>
    [
        .. GearCounter.Build(new(-4f, 0f, 3f),
            new GearCounter.Offer(Gear.Grapple(level, new FpsInventoryWieldable { m_QuickSlot = 2 }), Gear.GrappleHelp)),
        FixedGeometry.Merge(new("Gantry", children:
        [
            Trim(Mark + Vector3.Up * 0.005f, new(1.5f, 0.01f, 1.5f), Paint.Gold),
            Block(Ring with { Y = 0f, Z = 3.5f }, new(0.5f, k_Height, 0.5f), Paint.Night),
            Block(Ring with { Y = 0f, Z = 13.5f }, new(0.5f, k_Height, 0.5f), Paint.Night),
            Block(Ring, new(1.2f, 0.8f, 11f), Paint.Steel),
            Piece("props/grapple-point", Ring).With(new SphereCollider { Radius = 0.25f, Center = Vector3.Down * 0.27f }),
        ])),
    ];
}
