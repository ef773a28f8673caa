namespace Vantrel.Mission;

/// <summary>
/// The solids of the pieces that a box fits badly, as convex parts in metres from the middle of the piece's foot.
/// They repeat the measures of the models.
/// </summary>
internal static class ShapedSolids
{
    private const int k_Sides = 16;
    private const float k_SpadeMiddle = 1.78f;

    // The right half of its outline, from the notch round to the tip.
    private static readonly Vector2[] s_Spade =
    [
        new(0f, 1.33f), new(0.17f, 1.08f), new(0.43f, 0.99f), new(0.7f, 1.13f),
        new(0.82f, 1.42f), new(0.7f, 1.73f), new(0f, 2.52f),
    ];

    private static readonly Dictionary<string, Func<Collider[]>> s_Parts = new()
    {
        ["sofa"] = () => Seat(halfWidth: 1f),
        ["armchair"] = () => Seat(halfWidth: 0.48f),
        ["round-sofa"] = () => [Turned((1.03f, 0f), (1.03f, 0.46f)), Turned((0.5f, 0.46f), (0.45f, 0.92f))],
        ["pillar-round"] = () =>
        [
            Turned((0.5f, 0f), (0.5f, 0.12f), (0.38f, 0.22f)),
            Turned((0.38f, 0f), (0.38f, 3.6f)),
            Turned((0.38f, 3.25f), (0.52f, 3.46f), (0.52f, 3.6f)),
        ],
        ["statue-spade"] = () =>
        [
            Turned((1.5f, 0f), (1.5f, 0.25f)),
            Turned((1.3f, 0.25f), (1.3f, 0.52f)),
            Turned((0.5f, 0.52f), (0.45f, 0.66f), (0.2f, 0.72f)),
            Turned((0.2f, 0.72f), (0.16f, 0.9f), (0.08f, 1.5f)),
            Turned((0.34f, 0.86f), (0.1f, 1.13f)),
            SpadeHalf(side: 1f),
            SpadeHalf(side: -1f),
        ],
        ["fortune-wheel"] = () =>
        [
            Block(new(-1.5f, 0f, -0.4f), new(1.5f, 0.24f, 0.5f)),
            Block(new(-1.44f, 0.24f, -0.37f), new(1.44f, 0.3f, 0.44f)),
            WheelLeg(side: 1f),
            WheelLeg(side: -1f),
            Block(new(-0.06f, 1.9f, -0.2f), new(0.06f, 3.2f, -0.12f)),
            Block(new(-0.06f, 3.2f, -0.2f), new(0.06f, 3.45f, 0.15f)),
            Disc(radius: 1.44f, front: 0.1f),
            Disc(radius: 0.24f, front: 0.17f),
        ],
    };

    public static bool Has(string piece) => s_Parts.ContainsKey(piece);

    /// <summary>Soldiers walk round all of it, also where it is low enough to step on.</summary>
    public static SceneObject Create(FloorPlan.Piece piece) =>
        new(piece.Kind, piece.Position, Vector3.Up * piece.Yaw,
            components: [new NotWalkable { AsBoxes = true }, .. s_Parts[piece.Kind]()]);

    // Seat, back and arms. It faces along z.
    private static Collider[] Seat(float halfWidth) =>
    [
        Block(new(-halfWidth, 0.12f, -0.45f), new(halfWidth, 0.45f, 0.44f)),
        Block(new(0.17f - halfWidth, 0.45f, -0.44f), new(halfWidth - 0.17f, 0.83f, -0.2f)),
        Block(new(-halfWidth, 0.45f, -0.46f), new(halfWidth, 0.77f, -0.36f)),
        Block(new(-halfWidth, 0.45f, -0.44f), new(0.15f - halfWidth, 0.61f, 0.44f)),
        Block(new(halfWidth - 0.15f, 0.45f, -0.44f), new(halfWidth, 0.61f, 0.44f)),
    ];

    private static BoxCollider Block(Vector3 min, Vector3 max) => new() { Center = (min + max) / 2f, Size = max - min };

    private static ConvexCollider Turned(params (float Radius, float Height)[] rings) => Hull(
        from ring in rings
        from side in Enumerable.Range(0, k_Sides)
        select Quaternion.FromAngles(0f, side * 360f / k_Sides, 0f) * new Vector3(ring.Radius, ring.Height, 0f));

    // Like a cushion: thin at its outline, and thickest in the middle.
    private static ConvexCollider SpadeHalf(float side) => Hull(
        from point in s_Spade
        from layer in new (float Share, float Z)[] { (0f, -0.27f), (0.72f, -0.2f), (1f, 0f), (0.72f, 0.2f), (0f, 0.27f) }
        select new Vector3(side * point.X * layer.Share, float.Lerp(k_SpadeMiddle, point.Y, layer.Share), layer.Z));

    // About the wheel's hub, upright.
    private static ConvexCollider Disc(float radius, float front) => Hull(
        from side in Enumerable.Range(0, k_Sides)
        from z in new[] { -0.06f, front }
        select new Vector3(0f, 1.85f, z) + Quaternion.FromAngles(0f, 0f, side * 360f / k_Sides) * new Vector3(radius, 0f, 0f));

    private static ConvexCollider WheelLeg(float side) => Hull(
        from end in new Vector2[] { new(0.95f, 0.3f), new(0.12f, 1.85f) }
        from x in new[] { -0.08f, 0.08f }
        from z in new[] { -0.22f, -0.08f }
        select new Vector3(side * end.X + x, end.Y, z));

    private static ConvexCollider Hull(IEnumerable<Vector3> corners) => new() { Points = [.. corners] };
}
