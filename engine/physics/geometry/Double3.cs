/*
 * Carries the vector arithmetic of the collision geometry in double precision. Widening from
 * Vector3 is implicit because it loses nothing; narrowing rounds, so it has to be written out.
 */
namespace Vantrel.Engine;

/// <summary>A vector in double precision, so that contact normals and distances come out exact as floats.</summary>
internal readonly record struct Double3(double X, double Y, double Z)
{
    public static Double3 UnitX => new(1, 0, 0);
    public static Double3 UnitY => new(0, 1, 0);
    public static Double3 UnitZ => new(0, 0, 1);

    public double LengthSquared => Dot(this, this);
    public double Length => Math.Sqrt(LengthSquared);
    /// <summary>
    /// Needs a length above 0: a zero vector gives NaN in all three parts, so callers rule that out
    /// first.
    /// </summary>
    public Double3 Normalized => this * (1 / Length);

    public static implicit operator Double3(Vector3 v) => new(v.X, v.Y, v.Z);

    public static explicit operator Vector3(Double3 v) => new((float)v.X, (float)v.Y, (float)v.Z);

    public static Double3 operator +(Double3 a, Double3 b) => new(a.X + b.X, a.Y + b.Y, a.Z + b.Z);

    public static Double3 operator -(Double3 a, Double3 b) => new(a.X - b.X, a.Y - b.Y, a.Z - b.Z);

    public static Double3 operator -(Double3 a) => new(-a.X, -a.Y, -a.Z);

    public static Double3 operator *(Double3 a, double factor) => new(a.X * factor, a.Y * factor, a.Z * factor);

    public static double Dot(Double3 a, Double3 b) => a.X * b.X + a.Y * b.Y + a.Z * b.Z;

    public static Double3 Cross(Double3 a, Double3 b) =>
        new(a.Y * b.Z - a.Z * b.Y, a.Z * b.X - a.X * b.Z, a.X * b.Y - a.Y * b.X);

    /// <summary>
    /// Expects a unit quaternion, as nothing here normalizes it. For a quarter turn about Z, UnitX
    /// gives twice = (0, 1.414, 0); the W term adds (0, 1, 0), the last cross product (-1, 0, 0),
    /// and the sum is UnitY.
    /// </summary>
    public Double3 Rotated(Quaternion rotation)
    {
        var axis = new Double3(rotation.X, rotation.Y, rotation.Z);
        var twice = Cross(axis, this) * 2;
        return this + twice * rotation.W + Cross(axis, twice);
    }
}
