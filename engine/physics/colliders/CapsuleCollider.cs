namespace Vantrel.Engine;

/// <summary>A cylinder with round ends. It stays round under any scale.</summary>
public sealed class CapsuleCollider : SolidCollider
{
    public float Radius { get; set => SetShape(ref field, value); } = 0.5f;

    /// <summary>From tip to tip; at twice the radius or less it is a ball.</summary>
    public float Height { get; set => SetShape(ref field, value); } = 2f;

    /// <summary>The unit direction from tip to tip in the object's own frame.</summary>
    public Vector3 Axis { get; set => SetShape(ref field, value); } = Vector3.UnitY;

    private protected override Convex Shape(Vector3 scale)
    {
        // The factor along the axis has no say in the radius.
        var across = Vector3.Abs(scale) * (Vector3.One - Vector3.Truncate(Vector3.Abs(Axis)));
        var radius = MathF.Max(Radius * MathF.Max(across.X, MathF.Max(across.Y, across.Z)), Convex.Hair);
        Double3 center = Center * scale, toTip = Axis * scale * (Height / 2f);
        var toEnd = toTip.Length > radius ? toTip - toTip.Normalized * radius : default;
        return Convex.Capsule(center - toEnd, center + toEnd, radius);
    }
}
