namespace Vantrel.Engine;

/// <summary>What one object changes of the material in one of its slots, without touching others that share it.</summary>
public sealed class MaterialValues
{
    /// <summary>Multiplies the material's colour.</summary>
    public Color Tint = Color.White;

    /// <summary>0 to 1: the golden shine of a thing that can be used.</summary>
    public float Highlight;

    /// <summary>0 to 1: the red shine of hot metal.</summary>
    public float Glow;

    /// <summary>A camera's picture that is shown over the material.</summary>
    public Lens? Lens;

    internal static readonly MaterialValues Unchanged = new();
}
