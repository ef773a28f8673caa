namespace Vantrel.Engine;

public enum Shading
{
    /// <summary>Takes light, shadow and fog.</summary>
    Lit,

    /// <summary>Shows its colour as it is, and shines through the fog.</summary>
    Glow,

    /// <summary>Takes neither light nor fog: the sky.</summary>
    Backdrop,
}

/// <summary>The surface of a mesh: its colour and picture multiply the vertex colours.</summary>
public sealed class Material : Asset
{
    public static readonly Material Painted = new();
    public static readonly Material Glow = new() { Shading = Shading.Glow };
    public static readonly Material Backdrop = new() { Shading = Shading.Backdrop };

    public Shading Shading { get; init; }

    /// <summary>With an alpha below 1 the mesh is see-through and casts no shadow.</summary>
    public Color Color { get; init; } = Color.White;

    public Texture? Texture { get; init; }

    internal bool IsSeeThrough => Color.A < 1f;
}
