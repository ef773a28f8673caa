namespace Vantrel.Engine;

/// <summary>
/// Draws stepped worlds where nobody sees it, at the size that <see cref="Device"/> was given. Needs no display.
/// </summary>
/// <exception cref="DisplayException">There is no OpenGL 3.3.</exception>
public sealed class Offscreen() : IDisposable
{
    private readonly GlWindow m_Window = new("", needsDisplay: false);
    private DrawSurface? m_Surface; // a hidden window's own pixels are undefined

    /// <summary>Draws the world as it stands, and returns when the picture is complete.</summary>
    public void Draw()
    {
        if (m_Surface is null || (m_Surface.Width, m_Surface.Height) != (Device.Width, Device.Height))
        {
            m_Surface?.Dispose();
            m_Surface = DrawSurface.Picture(Device.Width, Device.Height, samples: 0);
        }

        Renderer.Draw(m_Surface.Width, m_Surface.Height, m_Surface.Id);
        Gpu.Finish();
    }

    /// <summary>What was drawn last.</summary>
    public Bitmap ReadPicture()
    {
        var surface = m_Surface ?? throw new InvalidOperationException("Nothing has been drawn.");
        surface.Bind();
        return Gpu.ReadPicture(surface.Width, surface.Height);
    }

    public void Dispose()
    {
        m_Surface?.Dispose();
        m_Window.Dispose();
    }
}
