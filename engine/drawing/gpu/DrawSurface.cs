/*
 * Makes framebuffers for passes that draw off the screen, either a picture with depth or a depth
 * map alone. Both factories construct the surface, which binds it, attach storage to whatever
 * framebuffer is bound, and end in Checked, so no other may be bound in between. The new surface
 * stays bound with its viewport set. A pass calls Bind to return to it, and Dispose needs the
 * window still open.
 */
namespace Vantrel.Engine;

/// <summary>Something off the screen that a pass draws into.</summary>
internal sealed unsafe class DrawSurface : IDisposable
{
    private readonly List<uint> m_Renderbuffers = [];

    private DrawSurface(int width, int height)
    {
        (Width, Height) = (width, height);
        Bind();
    }

    /// <summary>
    /// Made before the constructor's body runs, which the Bind there relies on.
    /// </summary>
    public uint Id { get; } = Gl.Make(Gl.GenFramebuffers);

    public int Width { get; }

    public int Height { get; }

    /// <summary>What was drawn, for a shader to read; 0 when it has several samples to a pixel.</summary>
    public uint Texture { get; private set; }

    /// <summary>Colour and depth.</summary>
    public static DrawSurface Picture(int width, int height, int samples)
    {
        var surface = new DrawSurface(width, height);
        if (samples > 0)
            surface.AttachRenderbuffer(Gl.ColorAttachment, Gl.Rgba8, samples);
        else
            surface.AttachTexture(Gl.ColorAttachment, Gl.Rgba8, Gl.Rgba, Gl.UnsignedByte);
        // Depth takes the same sample count as colour, as a framebuffer with unequal counts is not
        // complete.
        surface.AttachRenderbuffer(Gl.DepthAttachment, Gl.Depth24, samples);
        return surface.Checked();
    }

    /// <summary>Depth alone, which a shader compares with a depth of its own.</summary>
    public static DrawSurface ShadowMap(int size)
    {
        var surface = new DrawSurface(size, size);
        surface.AttachTexture(Gl.DepthAttachment, Gl.Depth16, Gl.Depth, Gl.Float);
        // Acts on the depth texture that AttachTexture left bound to unit 0.
        Gl.TexParameteri(Gl.Texture2D, Gl.CompareMode, Gl.CompareToReference);
        // 0 means no colour buffer. One that is named but not attached would make the framebuffer
        // incomplete in OpenGL 3.3.
        Gl.DrawBuffer(0);
        Gl.ReadBuffer(0);
        return surface.Checked();
    }

    public void Bind()
    {
        Gl.BindFramebuffer(Gl.Framebuffer, Id);
        Gl.Viewport(0, 0, Width, Height);
    }

    public void Dispose()
    {
        Gl.Free(Gl.DeleteFramebuffers, Id);
        // OpenGL ignores the name 0, so a surface without a texture needs no test.
        Gl.Free(Gl.DeleteTextures, Texture);
        foreach (var renderbuffer in m_Renderbuffers)
            Gl.Free(Gl.DeleteRenderbuffers, renderbuffer);
    }

    private void AttachTexture(uint attachment, uint format, uint channels, uint type)
    {
        Texture = Gl.Make(Gl.GenTextures);
        Gl.BindTextureTo(0, Texture);
        // Null reserves the storage and leaves its contents undefined.
        Gl.TexImage2D(Gl.Texture2D, 0, format, Width, Height, 0, channels, type, null);
        // The default filter expects mipmaps, and with this one level alone the texture could not
        // be sampled.
        Gl.TexParameteri(Gl.Texture2D, Gl.MinFilter, Gl.Linear);
        Gl.TexParameteri(Gl.Texture2D, Gl.MagFilter, Gl.Linear);
        Gl.TexParameteri(Gl.Texture2D, Gl.WrapS, Gl.ClampToEdge);
        Gl.TexParameteri(Gl.Texture2D, Gl.WrapT, Gl.ClampToEdge);
        Gl.FramebufferTexture2D(Gl.Framebuffer, attachment, Gl.Texture2D, Texture, 0);
    }

    private void AttachRenderbuffer(uint attachment, uint format, int samples)
    {
        var renderbuffer = Gl.Make(Gl.GenRenderbuffers);
        m_Renderbuffers.Add(renderbuffer);
        Gl.BindRenderbuffer(Gl.Renderbuffer, renderbuffer);
        Gl.RenderbufferStorageMultisample(Gl.Renderbuffer, samples, format, Width, Height);
        Gl.FramebufferRenderbuffer(Gl.Framebuffer, attachment, Gl.Renderbuffer, renderbuffer);
    }

    private DrawSurface Checked() => Gl.CheckFramebufferStatus(Gl.Framebuffer) == Gl.FramebufferComplete
        ? this
        : throw new DisplayException("the graphics driver cannot draw off the screen", $"{Width} x {Height}");
}
