using static Vantrel.Levels.Blocks;

namespace Vantrel.Levels;

/// <summary>Ground for blink and grapple: three blocks, a roof too low to stand under, and a gantry to swing from.</summary>
internal static class HeightsStation
{
    public const string Name = "Blink and grapple";

    public const string Help = """
        Blink: aim at the floor, or at
        the gold band of a block
        Grapple: aim at the gantry
        The wheel reaches both
        """;

    public const float BlockFront = 9.5f, RoofHeight = 1.3f, GantryHeight = 10f;

    /// <summary>The middles of their fronts, at the top.</summary>
    public static readonly Vector3[] Edges = [new(-1f, 1.5f, BlockFront), new(3f, 3f, BlockFront), new(7f, 6f, BlockFront)];

    /// <summary>On the floor, below the middle of the roof and of the gantry.</summary>
    public static readonly Vector3 Roof = new(-7.5f, 0f, 11f), Gantry = new(0f, 0f, 6f);

    private const float k_Side = 3f;
    private const float k_AimBand = 0.6f; // a blink finds the ledge from anywhere on it
    private const float k_Span = 22f;

    public static IEnumerable<SceneObject> Build(Yard yard) =>
    [
        .. GearCounter.Build(new(5.2f, 0f, 3f),
            new(Gear.Blink(yard, yard.NewSlotItem(15)), Gear.BlinkHelp),
            new(Gear.Grapple(yard, yard.NewSlotItem(16)), Gear.GrappleHelp)),
        FixedGeometry.Merge(new("Heights", children:
        [
            .. Edges.Zip([Paint.Felt, Paint.Steel, Paint.Burgundy], Tower),
            LowRoof(),
            Crane(),
        ])),
    ];

    private static SceneObject Tower(Vector3 edge, Color color) =>
        new("Tower", edge with { Y = 0f }, children:
        [
            Block(Vector3.Forward * k_Side / 2f, new(k_Side, edge.Y, k_Side), color),
            Band(0f, 0.18f, Paint.Night),
            Band(edge.Y - k_AimBand - 0.06f, 0.06f, Paint.Night),
            Band(edge.Y - k_AimBand, k_AimBand + 0.005f, Paint.Gold),
            Signs.Plate(FormattableString.Invariant($"{edge.Y} m"), new(0f, MathF.Min(edge.Y / 3f, 1.6f), -0.03f), size: 0.28f),
        ]);

    private static SceneObject Band(float from, float height, Color color) =>
        Trim(new(0f, from + height / 2f, k_Side / 2f), new(k_Side + 0.02f, height, k_Side + 0.02f), color);

    private static SceneObject LowRoof() =>
        new("Low roof", Roof, children:
        [
            Block(Vector3.Up * RoofHeight, new(4f, 0.35f, 4f), Paint.Wood),
            .. from x in new[] { -1.9f, 1.9f }
               from z in new[] { -1.9f, 1.9f }
               select Block(new(x, 0f, z), new(0.15f, RoofHeight, 0.15f), Paint.Night),
            Signs.Plate("Too low to stand under", new(0f, RoofHeight + 0.175f, -2.02f), size: 0.17f),
        ]);

    private static SceneObject Crane() =>
        new("Gantry", Gantry, children:
        [
            Block(Vector3.Up * GantryHeight, new(k_Span + 0.6f, 0.6f, 1.2f), Paint.Burgundy),
            Block(Vector3.Left * k_Span / 2f, new(0.6f, GantryHeight, 0.6f), Paint.Night),
            Block(Vector3.Right * k_Span / 2f, new(0.6f, GantryHeight, 0.6f), Paint.Night),
            .. new[] { -5f, 0f, 5f }.Select(x => Piece("props/grapple-point", new(x, GantryHeight, 0f))),
        ]);
}
