namespace Vantrel.Engine;

/// <summary>
/// Draws the world as seen along its object's forward axis. Of the cameras without a target, the one enabled last fills the
/// window. Viewport points run from 0 to 1 and screen points in pixels, both from the bottom left; z is the depth in metres.
/// </summary>
public sealed class Camera : Component
{
    public const string MainTag = "MainCamera";

    /// <summary>Vertical, in degrees.</summary>
    public float FieldOfView = 60f;

    /// <summary>The vertical field of view for everything below an <see cref="InHand"/>.</summary>
    public float HandFieldOfView = 50f;

    public float Near = 0.05f;
    public float Far = 1000f;
    public Color Background = Color.Black;

    /// <summary>How its picture in the window is smoothed, in place of <see cref="Quality.AntiAliasing"/>.</summary>
    public AntiAliasing? AntiAliasing;

    /// <summary>A texture to draw into, in place of the window.</summary>
    public Texture? Target;

    /// <summary>Raised after each of its pictures, before another camera begins one.</summary>
    public event Action? Drawn;

    /// <summary>The first enabled camera whose object has the tag <see cref="MainTag"/>.</summary>
    public static Camera? Main => Stage.Cameras.Find(camera => camera.Object.Tag == MainTag);

    /// <summary>In metres: what one pixel of its picture covers, one metre ahead.</summary>
    internal float PixelSpan => 2f * Slope(FieldOfView) / PixelSize.Y;

    private Vector2 PixelSize => Target?.Size ?? new(Device.Width, Device.Height);

    private float Aspect => PixelSize.X / PixelSize.Y;

    // Half the width and height of the view, one metre ahead.
    private Vector2 HalfView => new Vector2(Aspect, 1f) * Slope(FieldOfView);

    public Vector3 WorldToViewport(Vector3 point)
    {
        var local = ToLocal(point);
        var onPlane = local.Z == 0f ? Vector2.Zero : local.AsVector2() / (HalfView * local.Z);
        return new((onPlane + Vector2.One) / 2f, local.Z);
    }

    public Vector3 ViewportToWorld(Vector3 point) =>
        ToWorld(new Vector3((point.AsVector2() * 2f - Vector2.One) * HalfView * point.Z, point.Z));

    public Vector3 WorldToScreen(Vector3 point) => WorldToViewport(point) * new Vector3(PixelSize, 1f);

    public Vector3 ScreenToWorld(Vector3 point) => ViewportToWorld(point / new Vector3(PixelSize, 1f));

    /// <summary>The ray through a viewport point, starting on the near plane.</summary>
    public Ray ViewportRay(Vector2 point)
    {
        var direction = Transform.DirectionToWorld(new Vector3((point * 2f - Vector2.One) * HalfView, 1f));
        return new(Transform.Position + direction * Near, Vector3.Normalize(direction));
    }

    public Ray ScreenRay(Vector2 point) => ViewportRay(point / PixelSize);

    /// <summary>Where a thing in the world has to be to cover a point of what is in hand: a tracer at the muzzle.</summary>
    public Vector3 HandToWorld(Vector3 point)
    {
        var stretch = Slope(FieldOfView) / Slope(HandFieldOfView);
        return ToWorld(ToLocal(point) * new Vector3(stretch, stretch, 1f));
    }

    /// <summary>The game's axes are left-handed; this projection is the one place where they are mirrored for drawing.</summary>
    internal Matrix4x4 WorldToClip(bool inHand)
    {
        var (slope, near, far) = inHand ? (Slope(HandFieldOfView), 0.01f, 10f) : (Slope(FieldOfView), Near, Far);
        var view = Matrix4x4.CreateTranslation(-Transform.Position) * Matrix4x4.CreateFromQuaternion(Transform.Rotation.Inverted);
        return view * new Matrix4x4(
            1f / (slope * Aspect), 0f, 0f, 0f,
            0f, 1f / slope, 0f, 0f,
            0f, 0f, (far + near) / (far - near), 1f,
            0f, 0f, -2f * far * near / (far - near), 0f);
    }

    internal void NoteDrawn()
    {
        if (Drawn is { } listeners)
            Guarded.Call(listeners, this);
    }

    protected override void OnEnabled() => Stage.Cameras.Add(this);

    protected override void OnDisabled() => Stage.Cameras.Remove(this);

    private static float Slope(float fieldOfView) => MathF.Tan(float.DegreesToRadians(fieldOfView) / 2f);

    private Vector3 ToLocal(Vector3 point) => Transform.DirectionToLocal(point - Transform.Position);

    private Vector3 ToWorld(Vector3 local) => Transform.Position + Transform.DirectionToWorld(local);
}
