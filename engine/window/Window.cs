using SDL;
using static SDL.SDL3;

namespace Vantrel.Engine;

/// <summary>The window that the player sees. The game reaches it through <see cref="Device"/> and <see cref="Input"/>.</summary>
internal sealed unsafe class Window : IDisposable
{
    private const float k_ShareOfDesktop = 0.8f;

    private readonly GlWindow m_Window;

    /// <summary>Opens in the middle of the screen; without a size, at 16:9 over most of it.</summary>
    /// <exception cref="DisplayException">There is no display, or no OpenGL 3.3.</exception>
    public Window(string title, Bitmap? icon, (int Width, int Height)? size)
    {
        // Fingers and the mouse are both understood, so neither need pose as the other, and a pen need not pose as both.
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0"u8);
        SDL_SetHint(SDL_HINT_MOUSE_TOUCH_EVENTS, "0"u8);
        SDL_SetHint(SDL_HINT_PEN_MOUSE_EVENTS, "0"u8);
        SDL_SetHint(SDL_HINT_VIDEO_ALLOW_SCREENSAVER, "1"u8);
        SDL_SetHint(SDL_HINT_APP_NAME, title);
        m_Window = new(title, needsDisplay: true);
        SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_GAMEPAD);

        var (width, height) = size ?? ComfortableSize();
        SDL_SetWindowMinimumSize(Handle, Math.Min(width, 640), Math.Min(height, 360));
        Resize(width, height);
        SetIcon(icon);
        SDL_ShowWindow(Handle);
        Current = this;
    }

    /// <summary>None in tests and shots.</summary>
    public static Window? Current { get; private set; }

    public (int Width, int Height) PixelSize
    {
        get
        {
            int width, height;
            SDL_GetWindowSizeInPixels(Handle, &width, &height);
            return (Math.Max(1, width), Math.Max(1, height));
        }
    }

    /// <summary>Pixels for each unit in which the system measures windows and the mouse.</summary>
    public float Density => SDL_GetWindowPixelDensity(Handle);

    public bool FullScreen
    {
        get => SDL_GetWindowFlags(Handle).HasFlag(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN);
        set => SDL_SetWindowFullscreen(Handle, value);
    }

    public DisplayMode DesktopMode => ToMode(SDL_GetDesktopDisplayMode(Display));

    private SDL_Window* Handle => m_Window.Handle;

    private SDL_DisplayID Display => SDL_GetDisplayForWindow(Handle);

    public List<DisplayMode> ListDisplayModes()
    {
        var count = 0;
        var offered = SDL_GetFullscreenDisplayModes(Display, &count);
        List<DisplayMode> modes = [];
        for (var i = 0; i < count; i++)
            modes.Add(ToMode(offered[i]));

        SDL_free(offered);
        return modes;
    }

    /// <summary>Never beyond the desktop: a size may have been stored on a larger screen.</summary>
    public void Resize(int width, int height)
    {
        var desktop = DesktopMode;
        var fit = MathF.Min(1f, MathF.Min((float)desktop.Width / width, (float)desktop.Height / height));
        SDL_SetWindowSize(Handle, (int)(width * fit / Density), (int)(height * fit / Density));
        var centred = (int)(SDL_WINDOWPOS_CENTERED_MASK | (uint)Display);
        SDL_SetWindowPosition(Handle, centred, centred);
        SDL_SyncWindow(Handle);
    }

    public void CaptureCursor(bool captured)
    {
        // A cursor beside the window would be captured too, but X11 would report nothing of it.
        if (captured && SDL_GetKeyboardFocus() == Handle && SDL_GetMouseFocus() != Handle)
        {
            int width, height;
            SDL_GetWindowSize(Handle, &width, &height);
            SDL_SetWindowRelativeMouseMode(Handle, false);
            SDL_WarpMouseInWindow(Handle, width / 2f, height / 2f);
        }
        SDL_SetWindowRelativeMouseMode(Handle, captured);
    }

    public void HideCursor(bool hidden) => _ = hidden ? SDL_HideCursor() : SDL_ShowCursor();

    public void ExpectText(bool expected) => _ = expected ? SDL_StartTextInput(Handle) : SDL_StopTextInput(Handle);

    public void Present() => SDL_GL_SwapWindow(Handle);

    public void Dispose()
    {
        Current = null;
        m_Window.Dispose();
    }

    private static DisplayMode ToMode(SDL_DisplayMode* mode) => mode is null
        ? Device.StandInMode
        : new((int)(mode->w * mode->pixel_density), (int)(mode->h * mode->pixel_density), (int)MathF.Round(mode->refresh_rate));

    private (int, int) ComfortableSize()
    {
        var desktop = DesktopMode;
        var unit = (int)(k_ShareOfDesktop * MathF.Min(desktop.Width / 16f, desktop.Height / 9f));
        return (16 * unit, 9 * unit);
    }

    private void SetIcon(Bitmap? icon)
    {
        if (icon is null)
            return;

        fixed (byte* pixels = icon.Bytes)
        {
            var format = SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888; // red is the lowest byte
            var surface = SDL_CreateSurfaceFrom(icon.Width, icon.Height, format, (nint)pixels, icon.Width * 4);
            SDL_SetWindowIcon(Handle, surface);
            SDL_DestroySurface(surface);
        }
    }
}
