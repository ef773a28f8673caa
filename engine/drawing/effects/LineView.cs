using System.Runtime.InteropServices;

namespace Vantrel.Engine;

/// <summary>A band through points in the world that turns its face to the camera: a tracer, a beam, a rope.</summary>
public sealed class LineView : EffectView
{
    public readonly List<Vector3> Points = [];

    /// <summary>In metres.</summary>
    public float Width = 0.02f;

    public Color StartColor = Color.White;
    public Color EndColor = Color.White;

    /// <summary>Shifts the picture along the line, in lengths of the line.</summary>
    public float OffsetU;

    internal override bool MovesWithObject => false;

    /// <summary>Replaces all points.</summary>
    public void SetPoints(params ReadOnlySpan<Vector3> points)
    {
        Points.Clear();
        Points.AddRange(points);
    }

    internal override void Build(QuadBatch quads) =>
        quads.AddRibbon(CollectionsMarshal.AsSpan(Points), new(Width, StartColor), new(Width, EndColor), OffsetU);
}
