namespace Vantrel.Engine;

/// <summary>Shows the lines that developers draw for one frame. In a scene without one, drawing them does nothing.</summary>
public sealed class DebugLines : EffectView
{
    private const float k_Width = 0.012f;

    private readonly List<(Vector3 From, Vector3 To, Color Color)> m_Lines = [];
    private int m_Frame;

    /// <summary>Those of this frame.</summary>
    public IReadOnlyList<(Vector3 From, Vector3 To, Color Color)> Lines => IsEmpty ? [] : m_Lines;

    internal override bool MovesWithObject => false;

    internal override bool IsEmpty => m_Frame != Clock.FrameCount;

    public static void Draw(Vector3 from, Vector3 to, Color color)
    {
        if (Scenes.FindFirst<DebugLines>() is not { } view)
            return;
        if (view.IsEmpty)
            view.m_Lines.Clear();
        view.m_Frame = Clock.FrameCount;
        view.m_Lines.Add((from, to, color));
    }

    internal override void Build(QuadBatch quads)
    {
        foreach (var (from, to, color) in m_Lines)
            quads.AddRibbon([from, to], new(k_Width, color), new(k_Width, color));
    }
}
