/*
 * Keeps a pool of drawing surfaces, keyed by size and sample count, and copies finished pictures
 * out of them. A camera's picture starts with Begin or BeginWindow, which bind a surface, and ends
 * with ToTexture or ToWindow. EndFrame must come after the last picture of a frame, since it frees
 * each surface that was not begun since the last call.
 */
namespace Vantrel.Engine;

/// <summary>Owns the surfaces that cameras draw into, and brings their pictures to the window or into a texture.</summary>
internal sealed unsafe class FinishPass
{
    private const int k_Samples = 4;

    private readonly ShaderProgram m_Smooth = new("smooth");
    /// <summary>
    /// OpenGL's core profile wants a vertex array bound even for a draw that reads no vertex data,
    /// like the one in ToWindow.
    /// </summary>
    private readonly uint m_NoVertices = Gl.Make(Gl.GenVertexArrays);
    private readonly uint m_TextureTarget = Gl.Make(Gl.GenFramebuffers);
    private readonly Dictionary<(int Width, int Height, int Samples), DrawSurface> m_Surfaces = [];
    private readonly HashSet<DrawSurface> m_Used = [];

    /// <summary>Binds a surface for a picture that will be shown in the window.</summary>
    public DrawSurface BeginWindow(AntiAliasing edges) => Begin(
        Math.Max(1, (int)(Device.Resolution.Width * Quality.ResolutionScale)),
        Math.Max(1, (int)(Device.Resolution.Height * Quality.ResolutionScale)),
        edges == AntiAliasing.Full ? k_Samples : 0);

    /// <summary>
    /// The same key gives the same surface again, so a picture must be copied out before the next
    /// Begin with its size and samples.
    /// </summary>
    public DrawSurface Begin(int width, int height, int samples = 0)
    {
        if (!m_Surfaces.TryGetValue((width, height, samples), out var surface))
            m_Surfaces[(width, height, samples)] = surface = DrawSurface.Picture(width, height, samples);
        m_Used.Add(surface);
        surface.Bind();
        return surface;
    }

    public void ToWindow(DrawSurface picture, uint window, int width, int height, AntiAliasing edges)
    {
        if (edges == AntiAliasing.Full)
        {
            // A multisampled picture can only be copied at its own size, so it is resolved first
            // and stretched to the window afterwards.
            var resolved = Begin(picture.Width, picture.Height);
            Copy(picture, resolved.Id, resolved.Width, 0, resolved.Height);
            picture = resolved;
        }
        if (edges != AntiAliasing.Fast)
        {
            Copy(picture, window, width, 0, height);
            return;
        }

        Gl.BindFramebuffer(Gl.Framebuffer, window);
        Gl.Viewport(0, 0, width, height);
        m_Smooth.Use();
        m_Smooth.Set("texel", new Vector3(1f / picture.Width, 1f / picture.Height, 0f));
        Gl.BindTextureTo(0, picture.Texture);
        Gl.BindVertexArray(m_NoVertices);
        // One triangle covers the window. Depth test, culling and blending must be off here, as
        // ScenePass.Paint leaves them.
        Gl.DrawArrays(Gl.Triangles, 0, 3);
    }

    public void ToTexture(DrawSurface picture, Texture target)
    {
        Gl.BindFramebuffer(Gl.Framebuffer, m_TextureTarget);
        Gl.FramebufferTexture2D(Gl.Framebuffer, Gl.ColorAttachment, Gl.Texture2D, target.Id, 0);
        Copy(picture, m_TextureTarget, target.Width, target.Height, 0); // a texture's first row is its top
        // Detached so that the framebuffer does not hold on to a texture that belongs to others.
        // Copy has left this framebuffer bound for drawing, which is the binding that this call
        // changes.
        Gl.FramebufferTexture2D(Gl.Framebuffer, Gl.ColorAttachment, Gl.Texture2D, 0, 0);
    }

    /// <summary>Frees the surfaces that this frame had no use for.</summary>
    public void EndFrame()
    {
        foreach (var (key, surface) in m_Surfaces)
        {
            if (m_Used.Contains(surface))
                continue;
            surface.Dispose();
            m_Surfaces.Remove(key);
        }
        m_Used.Clear();
    }

    private static void Copy(DrawSurface from, uint to, int width, int bottom, int top)
    {
        Gl.BindFramebuffer(Gl.ReadFramebuffer, from.Id);
        Gl.BindFramebuffer(Gl.DrawFramebuffer, to);
        // A bottom above the top turns the picture over, hence the absolute height. Equal sizes
        // copy pixel for pixel; only a stretched picture is smoothed.
        Gl.BlitFramebuffer(0, 0, from.Width, from.Height, 0, bottom, width, top, Gl.ColorBit,
            (width, Math.Abs(top - bottom)) == (from.Width, from.Height) ? Gl.Nearest : Gl.Linear);
    }
}
