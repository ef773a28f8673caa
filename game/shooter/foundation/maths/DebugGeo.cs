/*
 * Draws wire shapes as straight segments through DebugLines. Each shape pairs a table of points
 * around the origin with a table of strokes, whose numbers are positions in the point table, so
 * the two must change together. The public methods choose a pair, turn any angle or direction into
 * a rotation, and end in Draw, which scales, turns and moves the points.
 */
namespace Vantrel.Shooter;

/// <summary>Wire markers for developers. They last one frame, and show in a scene that has a <see cref="DebugLines"/>.</summary>
public static class DebugGeo
{
    private const float k_Diagonal = 0.708f; // of a unit circle, on either axis

    // Each shape is its points, and the strokes through them by index.
    private static readonly Vector3[] s_Corners =
    [
        new(-1, -1, 1), new(1, -1, 1), new(1, -1, -1), new(-1, -1, -1),
        new(-1, 1, 1), new(1, 1, 1), new(1, 1, -1), new(-1, 1, -1),
    ];
    private static readonly int[][] s_Cross = [[0, 6], [1, 7], [2, 4], [3, 5]];
    /// <summary>
    /// The first stroke covers nine edges (bottom, one upright, top); the three remaining uprights
    /// make twelve.
    /// </summary>
    private static readonly int[][] s_Cube = [[0, 1, 2, 3, 0, 4, 5, 6, 7, 4], [1, 5], [2, 6], [3, 7]];

    /// <summary>
    /// The strokes rely on this order: 0 is the -Z pole, 1 to 4 a ring, 5 to 12 the equator, 13 to
    /// 16 a ring, 17 the +Z pole.
    /// </summary>
    private static readonly Vector3[] s_SpherePoints =
    [
        -Vector3.UnitZ, .. Ring(4, k_Diagonal, -k_Diagonal), .. Ring(8, 1f, 0f), .. Ring(4, k_Diagonal, k_Diagonal),
        Vector3.UnitZ,
    ];
    /// <summary>
    /// Pole to pole, the strokes use every second equator point, since the small rings have half as
    /// many; the last two zigzag through the others, 6, 8, 10 and 12.
    /// </summary>
    private static readonly int[][] s_Sphere =
    [
        [1, 2, 3, 4, 1], [5, 6, 7, 8, 9, 10, 11, 12, 5], [13, 14, 15, 16, 13],
        [0, 1, 5, 13, 17], [0, 2, 7, 14, 17], [0, 3, 9, 15, 17], [0, 4, 11, 16, 17],
        [1, 6, 2, 8, 3, 10, 4, 12, 1], [13, 6, 14, 8, 15, 10, 16, 12, 13],
    ];

    private static readonly Vector3[] s_Arrow2DPoints =
    [
        new(0, 0, 0), new(-0.1f, 0, 0.1f), new(-0.1f, 0, 0.6f), new(-0.4f, 0, 0.6f),
        new(0, 0, 1), new(0.4f, 0, 0.6f), new(0.1f, 0, 0.6f), new(0.1f, 0, 0.1f),
    ];
    private static readonly int[][] s_Arrow2D = [[0, 1, 2, 3, 4, 5, 6, 7, 0]];

    /// <summary>
    /// 0 to 7 are the shaft's corners, 8 to 11 the head's base, 12 the tip, 13 the tail.
    /// </summary>
    private static readonly Vector3[] s_Arrow3DPoints =
        [.. Square(0.1f, 0.1f), .. Square(0.1f, 0.6f), .. Square(0.3f, 0.6f), Vector3.UnitZ, Vector3.Zero];
    private static readonly int[][] s_Arrow3D =
    [
        [0, 1, 2, 3, 0], [4, 5, 6, 7, 4], [8, 9, 10, 11, 8],
        [13, 0, 4, 8, 12], [13, 1, 5, 9, 12], [13, 2, 6, 10, 12], [13, 3, 7, 11, 12],
    ];

    /// <summary>
    /// The corners span -1 to 1, so halving makes size the edge of the cube around the cross.
    /// </summary>
    public static void DrawCrossMarker(Vector3 position, float size = 1f, Color? colour = null) =>
        Draw(s_Corners, s_Cross, position, Quaternion.Identity, size / 2f, colour);

    public static void DrawCubeMarker(Vector3 position, float size = 1f, Color? colour = null) =>
        Draw(s_Corners, s_Cube, position, Quaternion.Identity, size / 2f, colour);

    public static void DrawSphereMarker(Vector3 position, float radius = 1f, Color? colour = null) =>
        Draw(s_SpherePoints, s_Sphere, position, Quaternion.Identity, radius, colour);

    /// <summary>Lies flat, turned by degrees about the vertical.</summary>
    public static void DrawArrowMarker2D(Vector3 position, float angle, float size, Color? colour = null) =>
        Draw(s_Arrow2DPoints, s_Arrow2D, position, Quaternion.FromAngles(0f, angle, 0f), size, colour);

    /// <summary>
    /// X comes first because the angle runs from +Z towards +X: (0, 1) gives 0 degrees and (1, 0)
    /// gives 90. A zero vector also gives 0.
    /// </summary>
    public static void DrawArrowMarker2D(Vector3 position, Vector2 direction, float size, Color? colour = null) =>
        DrawArrowMarker2D(position, MathF.Atan2(direction.X, direction.Y) * Maths.RadiansToDegrees, size, colour);

    public static void DrawArrowMarker2D(Vector3 position, Vector3 direction, float size, Color? colour = null) =>
        DrawArrowMarker2D(position, direction.TopDown(), size, colour);

    public static void DrawArrowMarker3D(Vector3 position, Quaternion rotation, float size, Color? colour = null) =>
        Draw(s_Arrow3DPoints, s_Arrow3D, position, rotation, size, colour);

    public static void DrawArrowMarker3D(Vector3 position, float rx, float ry, float rz, float size, Color? colour = null) =>
        DrawArrowMarker3D(position, Quaternion.FromAngles(rx, ry, rz), size, colour);

    public static void DrawArrowMarker3D(Vector3 position, Vector3 direction, float size, Color? colour = null) =>
        DrawArrowMarker3D(position, Quaternion.Between(Vector3.Forward, direction), size, colour);

    private static void Draw(Vector3[] points, int[][] strokes, Vector3 position, Quaternion rotation, float scale, Color? colour)
    {
        foreach (var stroke in strokes)
        {
            // Nothing closes a stroke by itself; an outline must repeat its first index.
            for (var i = 1; i < stroke.Length; i++)
                DebugLines.Draw(Placed(stroke[i - 1]), Placed(stroke[i]), colour ?? Color.White);
        }

        Vector3 Placed(int point) => position + rotation * points[point] * scale;
    }

    private static IEnumerable<Vector3> Ring(int count, float radius, float z) =>
        Enumerable.Range(0, count).Select(i => Quaternion.FromAngles(0f, 0f, 360f * i / count) * new Vector3(0f, radius, z));

    /// <summary>
    /// The fixed corner order lets the 3D arrow join points k, k + 4 and k + 8.
    /// </summary>
    private static Vector3[] Square(float half, float z) =>
        [new(-half, -half, z), new(-half, half, z), new(half, half, z), new(half, -half, z)];
}
