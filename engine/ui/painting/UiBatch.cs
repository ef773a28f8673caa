using System.Runtime.InteropServices;
using Raylib_cs;

namespace Vantrel.Engine;

/// <summary>The shader that a quad needs. Each does no more than it must, because software rendering pays by the pixel.</summary>
internal enum UiShader
{
    Plain,
    Picture,
    Letters,
    Box,
}

/// <summary>A corner of a quad, laid out as ui.vert reads it. All after the first colour is for boxes only.</summary>
[StructLayout(LayoutKind.Sequential)]
internal record struct UiVertex(Vector3 Position, Vector2 Point, uint Color, uint Middle = 0, uint Bottom = 0, uint Border = 0,
    uint ShadowColor = 0, Vector4 Shape = default, Vector3 Shadow = default);

/// <summary>
/// Collects a frame's quads and sends them to the graphics card at once, with a draw call for each change of state.
/// </summary>
internal sealed unsafe class UiBatch
{
    private static readonly (int Count, uint Type)[] s_Attributes =
    [
        (3, Gl.Float), (2, Gl.Float),
        (4, Gl.UnsignedByte), (4, Gl.UnsignedByte), (4, Gl.UnsignedByte), (4, Gl.UnsignedByte), (4, Gl.UnsignedByte),
        (4, Gl.Float), (3, Gl.Float),
    ];

    private readonly ShaderProgram[] m_Programs =
        [.. Enum.GetNames<UiShader>().Select(name => new ShaderProgram("ui", name.ToUpperInvariant()))];

    private readonly uint m_VertexArray = Gl.Make(Gl.GenVertexArrays);
    private readonly uint m_Buffer = Gl.Make(Gl.GenBuffers);
    private readonly List<UiVertex> m_Vertices = [];
    private readonly List<Run> m_Runs = [];

    public UiBatch()
    {
        Gl.BindVertexArray(m_VertexArray);
        Gl.BindBuffer(Gl.ArrayBuffer, m_Buffer);
        var offset = 0;
        for (var index = 0u; index < s_Attributes.Length; index++)
        {
            var (count, type) = s_Attributes[index];
            Gl.EnableVertexAttribArray(index);
            Gl.VertexAttribPointer(index, count, type, (byte)(type == Gl.Float ? 0 : 1), sizeof(UiVertex), offset);
            offset += type == Gl.Float ? count * sizeof(float) : count;
        }
        Gl.BindVertexArray(0);
    }

    /// <summary>
    /// The four corners go round the quad. Its bounds and the clip are in window pixels. A solid quad fills its bounds
    /// and lets nothing show through.
    /// </summary>
    public void Add(UiShader shader, uint texture, Rect clip, ReadOnlySpan<UiVertex> corners, Rect bounds, bool isSolid)
    {
        var joinsLast = !isSolid && m_Runs is [.., { IsSolid: false } last]
            && (last.Shader, last.Texture, last.Clip) == (shader, texture, clip);
        if (!joinsLast)
            m_Runs.Add(new Run(shader, texture, clip, isSolid, First: m_Vertices.Count) { Bounds = bounds });
        m_Vertices.AddRange(corners[0], corners[1], corners[2], corners[0], corners[2], corners[3]);

        ref var run = ref CollectionsMarshal.AsSpan(m_Runs)[^1];
        run.Bounds = new Rect(Vector2.Min(run.Bounds.Min, bounds.Min), Vector2.Max(run.Bounds.Max, bounds.Max));
        run.Count = m_Vertices.Count - run.First;
    }

    public void Clear()
    {
        m_Vertices.Clear();
        m_Runs.Clear();
    }

    public void Draw(int width, int height)
    {
        Gl.Viewport(0, 0, width, height);
        Gl.Disable(Gl.DepthTest);
        Gl.Disable(Gl.CullFace);
        Gl.Enable(Gl.Blend);
        Gl.BlendFuncSeparate(Gl.One, Gl.OneMinusSourceAlpha, Gl.One, Gl.OneMinusSourceAlpha);
        Gl.BindVertexArray(m_VertexArray);
        Gl.BindBuffer(Gl.ArrayBuffer, m_Buffer);
        fixed (UiVertex* vertices = CollectionsMarshal.AsSpan(m_Vertices))
            Gl.BufferData(Gl.ArrayBuffer, m_Vertices.Count * sizeof(UiVertex), vertices, Gl.StreamDraw);
        foreach (var program in m_Programs)
        {
            program.Use();
            program.Set("window", new Vector3(width, height, 0f));
        }

        FindCovers();
        Rlgl.EnableScissorTest();
        foreach (var run in m_Runs)
            DrawAroundCover(run);
        Rlgl.DisableScissorTest();
        Gl.BindVertexArray(0);
    }

    /// <summary>Gives each run the largest solid quad above it: what an open panel hides need not be drawn.</summary>
    private void FindCovers()
    {
        var largest = default(Rect);
        var runs = CollectionsMarshal.AsSpan(m_Runs);
        for (var i = runs.Length - 1; i >= 0; i--)
        {
            runs[i].Cover = largest;
            var filled = runs[i].Clip.Intersection(new Rect(RoundedUp(runs[i].Bounds.Min), RoundedDown(runs[i].Bounds.Max)));
            if (runs[i].IsSolid && !filled.IsEmpty && filled.Width * filled.Height > largest.Width * largest.Height)
                largest = filled;
        }
    }

    private void DrawAroundCover(in Run run)
    {
        var (clip, cover) = (run.Clip, run.Cover.Intersection(run.Clip));
        if (cover.Intersection(run.Bounds).IsEmpty)
        {
            DrawWithin(clip, run);
            return;
        }
        DrawWithin(clip with { Min = clip.Min with { Y = cover.Max.Y } }, run);
        DrawWithin(clip with { Max = clip.Max with { Y = cover.Min.Y } }, run);
        DrawWithin(new Rect(cover.Min with { X = clip.Min.X }, cover.Max with { X = cover.Min.X }), run);
        DrawWithin(new Rect(cover.Min with { X = cover.Max.X }, cover.Max with { X = clip.Max.X }), run);
    }

    private void DrawWithin(Rect pixels, in Run run)
    {
        if (pixels.Intersection(run.Bounds).IsEmpty)
            return;
        m_Programs[(int)run.Shader].Use();
        if (run.Texture != 0)
            Gl.BindTextureTo(0, run.Texture);
        Rlgl.Scissor((int)pixels.Min.X, (int)pixels.Min.Y, (int)pixels.Width, (int)pixels.Height);
        Gl.DrawArrays(Gl.Triangles, run.First, run.Count);
    }

    private static Vector2 RoundedUp(Vector2 point) => Vector2.Round(point, MidpointRounding.ToPositiveInfinity);

    private static Vector2 RoundedDown(Vector2 point) => Vector2.Round(point, MidpointRounding.ToNegativeInfinity);

    /// <summary>Quads that follow one another and need the same state.</summary>
    private record struct Run(UiShader Shader, uint Texture, Rect Clip, bool IsSolid, int First)
    {
        public int Count;
        public Rect Bounds;
        public Rect Cover;
    }
}
