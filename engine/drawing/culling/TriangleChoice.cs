namespace Vantrel.Engine;

/// <summary>The triangles of a large part that are worth drawing, as three vertex numbers each.</summary>
internal sealed class TriangleChoice
{
    /// <summary>Those that the key light shines on, unless a shadow falls on them.</summary>
    public List<int> FacingKey { get; } = [];

    /// <summary>Those that have no key light to lose, and so need not read the shadow maps.</summary>
    public List<int> TurnedAway { get; } = [];
}
