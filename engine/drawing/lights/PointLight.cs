namespace Vantrel.Engine;

/// <summary>Light from a point, without shadows. Each mesh takes the four that reach it best.</summary>
public sealed class PointLight : Component
{
    public Color Color = Color.White;
    public float Intensity = 1f;

    /// <summary>Metres at which it has faded to nothing.</summary>
    public float Range = 5f;

    /// <summary>
    /// A lamp whose light is in the vertex colours of the fixed meshes already, so that it lights only the others.
    /// </summary>
    public bool IsBaked;

    protected override void OnEnabled() => Stage.Lights.Add(this);

    protected override void OnDisabled() => Stage.Lights.Remove(this);
}
