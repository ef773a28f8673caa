using System.Runtime.InteropServices;

namespace Vantrel.Engine;

/// <summary>Draws the effects from the farthest to the nearest, in one call for each run of the same picture.</summary>
internal sealed class EffectPass
{
    private static readonly int[] s_QuadCorners = [0, 1, 2, 0, 2, 3];

    private readonly ShaderProgram m_Program = new("effect");
    private readonly TriangleBuffer m_Buffer = new();
    private readonly QuadBatch m_Quads = new();
    private readonly List<(float Nearness, int Order, EffectView View)> m_Sorted = [];

    // For plain colours. With a single pixel it would have no mip-maps, and warm up another shader than pictures need.
    private readonly Texture m_White = Texture.FromBitmap(new Bitmap(2, 2, [.. Enumerable.Repeat(byte.MaxValue, 2 * 2 * 4)]));
    private int m_QuadCapacity;

    public void Draw(Camera camera, bool inHand, Sight sight)
    {
        m_Quads.Begin(camera.Transform);
        m_Sorted.Clear();
        foreach (var view in Stage.Effects)
        {
            if (!view.IsEmpty && inHand == (view.MovesWithObject && InHand.Holds(view)) && (inHand || view.IsIn(sight)))
                m_Sorted.Add((-Vector3.DistanceSquared(view.Transform.Position, m_Quads.Eye), OrderOnObject(view), view));
        }
        if (m_Sorted.Count == 0 && m_QuadCapacity > 0)
            return;
        m_Sorted.Sort(static (one, other) => (one.Nearness, one.Order).CompareTo((other.Nearness, other.Order)));

        m_Program.Use();
        m_Program.Set("worldToClip", camera.WorldToClip(inHand));
        m_Program.Set("eye", m_Quads.Eye);
        if (m_QuadCapacity == 0)
            WarmUp(camera.Transform);
        for (var i = 0; i < m_Sorted.Count; i++)
        {
            var view = m_Sorted[i].View;
            Guarded.Call(static job => job.View.Build(job.Quads), (View: view, Quads: m_Quads), view);
            if (i == m_Sorted.Count - 1 || m_Sorted[i + 1].View is WorldText || m_Sorted[i + 1].View.Texture != view.Texture)
                Flush(view.Texture);
        }
    }

    private static int OrderOnObject(EffectView view)
    {
        var order = 0;
        while (view.Object.Components[order] != view)
            order++;
        return order;
    }

    // Drivers finish a shader only when it first draws, which must not be the moment of the first shot.
    private void WarmUp(Transform eye)
    {
        m_Quads.Add(eye.Position + eye.Forward, eye.Right, eye.Up, Color.Clear);
        Flush(m_White);
    }

    private void Flush(Texture? texture)
    {
        var count = m_Quads.Vertices.Count / 4;
        if (count > m_QuadCapacity)
        {
            m_QuadCapacity = 2 * count;
            int[] indices =
                [.. Enumerable.Range(0, m_QuadCapacity).SelectMany(quad => s_QuadCorners.Select(corner => 4 * quad + corner))];
            m_Buffer.SetIndices(indices, Gl.StaticDraw);
        }

        Gl.BindTextureTo(0, (texture ?? m_White).Id);
        m_Buffer.SetVertices(CollectionsMarshal.AsSpan(m_Quads.Vertices), Gl.StreamDraw);
        m_Buffer.Draw(0, 6 * count);
        m_Quads.Vertices.Clear();
    }
}
