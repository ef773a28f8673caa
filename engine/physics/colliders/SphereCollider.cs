namespace Vantrel.Engine;

/// <summary>A ball. It stays round under any scale, of which the largest factor counts.</summary>
public sealed class SphereCollider : SolidCollider
{
    public float Radius { get; set => SetShape(ref field, value); } = 0.5f;

    private protected override Convex Shape(Vector3 scale)
    {
        var factors = Vector3.Abs(scale);
        var radius = Radius * MathF.Max(factors.X, MathF.Max(factors.Y, factors.Z));
        return Convex.Sphere(Center * scale, MathF.Max(radius, Convex.Hair));
    }
}
