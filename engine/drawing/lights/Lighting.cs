namespace Vantrel.Engine;

/// <summary>
/// A scene's ambient light, its one directional light and its fog. The one enabled last holds. Colours are linear.
/// </summary>
public sealed class Lighting : Component
{
    /// <summary>Ambient light on faces that look up.</summary>
    public Vector3 Sky = new(0.52f, 0.56f, 0.64f);

    /// <summary>Ambient light on faces that look down.</summary>
    public Vector3 Ground = new(0.36f, 0.33f, 0.3f);

    /// <summary>The directional light, which casts the shadows.</summary>
    public Vector3 Key = new(0.66f, 0.6f, 0.48f);

    /// <summary>The way that the key light travels.</summary>
    public Vector3 Direction = new(0.6f, -1f, 0.35f);

    public Vector3 FogColor;

    /// <summary>The share of the light that one metre of fog swallows.</summary>
    public float FogDensity;

    private static readonly Lighting s_Default = new();

    internal static Lighting Current => Stage.Lightings.Count > 0 ? Stage.Lightings[^1] : s_Default;

    protected override void OnEnabled() => Stage.Lightings.Add(this);

    protected override void OnDisabled() => Stage.Lightings.Remove(this);
}
