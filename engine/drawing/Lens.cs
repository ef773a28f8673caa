namespace Vantrel.Engine;

/// <summary>
/// Makes a round surface, such as a <see cref="Shapes.Disc"/>, show what a camera draws: unlit, and inside a dark ring.
/// Lengths are in radii of the surface, from its middle, with y up.
/// </summary>
public sealed class Lens(Texture picture)
{
    /// <summary>The camera's <see cref="Camera.Target"/>.</summary>
    public Texture Picture => picture;

    /// <summary>From 0, the bare material, to 1, the picture alone.</summary>
    public float Opacity = 1f;

    /// <summary>Beyond this distance from the ring's middle all is dark.</summary>
    public float Ring = 1f;

    /// <summary>The outer share of <see cref="Ring"/>, in which the picture darkens.</summary>
    public float Softness;

    /// <summary>Where the ring's middle is.</summary>
    public Vector2 Parallax;
}
