/*
 * An immutable box held as two corners; nothing reorders them, so callers must keep Min at or
 * below Max.
 */
namespace Vantrel.Engine;

/// <summary>A box along the axes.</summary>
public readonly record struct Bounds(Vector3 Min, Vector3 Max)
{
    public Vector3 Center => (Min + Max) / 2f;

    public Vector3 Size => Max - Min;

    public static Bounds Around(Vector3 center, Vector3 size) => new(center - size / 2f, center + size / 2f);

    /// <summary>
    /// Boxes that share only a face or a corner count as touching.
    /// </summary>
    public bool Touches(Bounds other) => Vector3.LessThanOrEqualAll(Min, other.Max) && Vector3.LessThanOrEqualAll(other.Min, Max);

    public Bounds Including(Bounds other) => new(Vector3.Min(Min, other.Min), Vector3.Max(Max, other.Max));

    public Bounds Grown(float margin) => new(Min - new Vector3(margin), Max + new Vector3(margin));

    /// <summary>The smallest box along the new axes that holds this one.</summary>
    public Bounds Transformed(in Matrix4x4 matrix)
    {
        // Each row is where an axis ends up; absolute values keep turned extents from cancelling.
        // Turned 90 degrees about y, size (2, 1, 4) becomes (4, 1, 2).
        var size = Vector4.Abs(matrix.X) * Size.X + Vector4.Abs(matrix.Y) * Size.Y + Vector4.Abs(matrix.Z) * Size.Z;
        return Around(Vector3.Transform(Center, matrix), size.AsVector3());
    }
}
