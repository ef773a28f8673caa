namespace Vantrel.Shooter;

/// <summary>Vectors seen from above, and shares of a rotation.</summary>
public static class MathExtensions
{
    public static Vector2 TopDown(this Vector3 v) => new(v.X, v.Z);

    /// <summary>Zero for a vector that points straight up or down.</summary>
    public static Vector2 TopDownDirection(this Vector3 v) => v.TopDown().Normalized;

    public static Quaternion ScaleRotation(this Quaternion rot, float scale)
    {
        var (axis, degrees) = rot.ToAxisAngle();
        return Quaternion.AroundAxis(axis, degrees * scale);
    }
}
