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

/// <summary>Collects a frame's quads and sends them to the graphics card at once, with a draw call for each change of state.</summary>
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
    private readonly List<(UiShader Shader, uint Texture, Rect Clip, int First)> m_Runs = [];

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

    /// <summary>The four corners go round the quad. The clip is in window pixels.</summary>
    public void Add(UiShader shader, uint texture, Rect clip, ReadOnlySpan<UiVertex> corners)
    {
        if (m_Runs.Count == 0 || m_Runs[^1] != (shader, texture, clip, m_Runs[^1].First))
            m_Runs.Add((shader, texture, clip, m_Vertices.Count));
        m_Vertices.AddRange(corners[0], corners[1], corners[2], corners[0], corners[2], corners[3]);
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

        Rlgl.EnableScissorTest();
        for (var i = 0; i < m_Runs.Count; i++)
        {
            var (shader, texture, clip, first) = m_Runs[i];
            m_Programs[(int)shader].Use();
            if (texture != 0)
                Gl.BindTextureTo(0, texture);
            Rlgl.Scissor((int)clip.Min.X, (int)clip.Min.Y, (int)clip.Width, (int)clip.Height);
            Gl.DrawArrays(Gl.Triangles, first, (i + 1 < m_Runs.Count ? m_Runs[i + 1].First : m_Vertices.Count) - first);
        }
        Rlgl.DisableScissorTest();
        Gl.BindVertexArray(0);
    }
}
