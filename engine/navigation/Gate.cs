namespace Vantrel.Engine;

/// <summary>The stretch of a patch's side, from south-west to north-east, over which one walks into the next patch.</summary>
internal sealed class Gate(Patch to, Side side, Vector2 start, Vector2 end)
{
    // Ways keep this far from a gate's ends, so that none runs exactly along the edge of the mesh.
    private readonly Vector2 m_Inset = Vector2.Normalize(end - start) * 0.03f;

    public Patch To => to;

    public Side Side => side;

    public Vector2 Start => start;

    public Vector2 End => end;

    /// <summary>The end on the left of one who walks through.</summary>
    public Vector2 Left => side is Side.North or Side.West ? start + m_Inset : end - m_Inset;

    public Vector2 Right => side is Side.North or Side.West ? end - m_Inset : start + m_Inset;

    /// <summary>What the search that last came through here has noted.</summary>
    public (int Search, float Cost, Vector2 Point, Gate? Before, bool IsDone) Visit;

    /// <summary>Where the shortest way between two points passes the gate.</summary>
    public Vector2 Crossing(Vector2 from, Vector2 goal)
    {
        var across = side is Side.West or Side.East ? 0 : 1;
        float before = MathF.Abs(from[across] - start[across]), after = MathF.Abs(goal[across] - start[across]);
        return Vector2.Clamp(Vector2.Lerp(from, goal, before / (before + after + 1e-6f)), start + m_Inset, end - m_Inset);
    }
}
