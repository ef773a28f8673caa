using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Vantrel.Engine;

/// <summary>A system window, still hidden, with an OpenGL 3.3 context in which the drawing library is ready.</summary>
internal sealed unsafe class GlWindow : IDisposable
{
    private const int k_Side = 64;

    private readonly SDL_GLContextState* m_Context;

    /// <param name="title">What the title bar shows.</param>
    /// <param name="needsDisplay">When false, a machine without a display will do.</param>
    /// <exception cref="DisplayException">There is no display, or no OpenGL 3.3.</exception>
    public GlWindow(string title, bool needsDisplay)
    {
        ProcessMemory.LimitPools(); // before the driver starts its threads
        StartVideo(needsDisplay);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_FLAGS, (int)SDL_GLContextFlag.SDL_GL_CONTEXT_FORWARD_COMPATIBLE_FLAG);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 24);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_ALPHA_SIZE, 0);

        Handle = SDL_CreateWindow(title, k_Side, k_Side, SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_HIDDEN
            | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY);
        m_Context = Handle is null ? null : SDL_GL_CreateContext(Handle);
        if (m_Context is null)
            throw Failure("the graphics driver has no OpenGL 3.3", SDL_GetError());

        Gpu.Start(k_Side, k_Side);
    }

    public SDL_Window* Handle { get; }

    public void Dispose()
    {
        Gpu.Stop();
        SDL_GL_DestroyContext(m_Context);
        IgnoreX11Errors();
        SDL_DestroyWindow(Handle);
        SDL_Quit();
    }

    private static void StartVideo(bool needsDisplay)
    {
        // Wayland cannot be reached without this folder, and its library would print complaints of its own.
        if (OperatingSystem.IsLinux() && Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR") is null)
            SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "x11"u8);

        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
        {
            SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "offscreen"u8);
            if (needsDisplay || !SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
                throw Failure("there is no display", SDL_GetError());
        }

        // Left to choose, the library falls back on a driver that shows nothing: the game would run unseen for ever.
        if (needsDisplay && SDL_GetCurrentVideoDriver() is "offscreen" or "dummy" && SDL_GetHint(SDL_HINT_VIDEO_DRIVER) is null)
            throw Failure("there is no display", "no video driver found a screen");
    }

    // While it hides the window, the library may ask about the frame that the window manager has just destroyed.
    // By default X11 answers that by ending the program with a complaint and exit code 1.
    private static void IgnoreX11Errors()
    {
        if (SDL_GetCurrentVideoDriver() != "x11" || !NativeLibrary.TryLoad("libX11.so.6", out var x11))
            return;
        var setHandler = (delegate* unmanaged<void*, void*>)NativeLibrary.GetExport(x11, "XSetErrorHandler");
        setHandler((delegate* unmanaged<nint, nint, int>)&Ignore);

        [UnmanagedCallersOnly]
        static int Ignore(nint display, nint error) => 0;
    }

    private static DisplayException Failure(string reason, string? detail)
    {
        SDL_Quit();
        return new(reason, detail);
    }
}
