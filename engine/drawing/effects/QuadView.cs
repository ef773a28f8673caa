namespace Vantrel.Engine;

/// <summary>
/// A flat picture in its object's x and y, seen from both sides: a decal on a wall, a muzzle flash, a bar above a head.
/// It reads the right way round to one who looks along the object's forward axis.
/// </summary>
public sealed class QuadView : EffectView
{
    /// <summary>In metres.</summary>
    public Vector2 Size = Vector2.One;

    /// <summary>The point of the picture, from (0, 0) at the bottom left to (1, 1), that lies on the object.</summary>
    public Vector2 Pivot = new(0.5f);

    public Color Color = Color.White;

    /// <summary>The share that is shown, from the left edge.</summary>
    public float Fill = 1f;

    /// <summary>
    /// Whether it turns to the camera whatever its object's rotation. Several on one object are drawn in their order.
    /// </summary>
    public bool FacesCamera;

    internal override void Build(QuadBatch quads)
    {
        var rotation = FacesCamera ? quads.EyeRotation : Transform.Rotation;
        var size = Size * Transform.Scale.AsVector2();
        var (right, up) = (rotation * Vector3.Right * size.X, rotation * Vector3.Up * size.Y);
        var center = Transform.Position + right * (Fill / 2f - Pivot.X) + up * (0.5f - Pivot.Y);
        quads.Add(center, right * Fill / 2f, up / 2f, Color, Vector2.Zero, new(Fill, 1f));
    }
}
