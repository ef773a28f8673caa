using static SDL.SDL3;

namespace Vantrel.Engine;

/// <summary>The machine that the game runs on. In a world without a window everything is only remembered.</summary>
public static class Device
{
    internal static readonly DisplayMode StandInMode = new(1920, 1080, 60);

    private const string k_UsLetters = "qwyz";

    private static readonly int[] s_UsualHeights = [540, 720, 900, 1080, 1440, 1800, 2160]; // of 16:9 pictures

    private static (int Width, int Height) s_Size = (StandInMode.Width, StandInMode.Height);
    private static bool s_FullScreen;
    private static string s_Clipboard = "";

    /// <summary>Raised for every address that is opened. Without a window this is all that happens.</summary>
    internal static event Action<string>? AddressOpened;

    /// <summary>Of the window, in pixels.</summary>
    public static int Width => (Window.Current?.PixelSize ?? s_Size).Width;

    /// <summary>Of the window, in pixels.</summary>
    public static int Height => (Window.Current?.PixelSize ?? s_Size).Height;

    /// <summary>Full screen always has the desktop's size.</summary>
    public static bool FullScreen
    {
        get => Window.Current?.FullScreen ?? s_FullScreen;
        set
        {
            s_FullScreen = value;
            Window.Current?.FullScreen = value;
        }
    }

    /// <summary>The size of the 3D picture in full screen, where it is stretched to the desktop's; without one, that.</summary>
    public static (int Width, int Height)? FullScreenResolution { get; set; }

    /// <summary>The size at which the 3D picture is drawn. The UI always has the window's.</summary>
    public static (int Width, int Height) Resolution => FullScreen && FullScreenResolution is var (width, height)
        ? (Math.Clamp(width, 1, Width), Math.Clamp(height, 1, Height))
        : (Width, Height);

    /// <summary>How many of the screen's pictures each frame waits for; 0 does not wait.</summary>
    public static int VSyncInterval
    {
        get;
        set
        {
            field = Math.Max(0, value);
            _ = Window.Current is not null && SDL_GL_SetSwapInterval(field);
        }
    }

    /// <summary>Keeps the screen from going dark.</summary>
    public static bool KeepAwake
    {
        get;
        set
        {
            field = value;
            _ = Window.Current is not null && (value ? SDL_DisableScreenSaver() : SDL_EnableScreenSaver());
        }
    }

    public static DisplayMode DesktopMode => Window.Current?.DesktopMode ?? StandInMode;

    /// <summary>The screen's own modes, the size in force and the usual ones that fit; the smallest first.</summary>
    public static IReadOnlyList<DisplayMode> DisplayModes
    {
        get
        {
            var desktop = DesktopMode;
            var usual = s_UsualHeights.Select(height => desktop with { Width = height * 16 / 9, Height = height })
                .Where(mode => mode.Width <= desktop.Width && mode.Height <= desktop.Height);
            DisplayMode[] own = [desktop, desktop with { Width = Resolution.Width, Height = Resolution.Height }];
            var modes = own.Union(usual).Union(Window.Current?.ListDisplayModes() ?? []);
            return [.. modes.OrderBy(mode => (mode.Width, mode.Height, mode.RefreshRate))];
        }
    }

    public static string Clipboard
    {
        get => Window.Current is null ? s_Clipboard : SDL_GetClipboardText() ?? "";
        set
        {
            s_Clipboard = value;
            _ = Window.Current is not null && SDL_SetClipboardText(value);
        }
    }

    /// <summary>The letters on the keys that a US keyboard has for Q, W, Y and Z, by which most layouts can be told.</summary>
    public static string KeyboardLetters
    {
        get => Window.Current is null ? field : SystemKeys.LettersOn(k_UsLetters);
        internal set;
    } = k_UsLetters;

    public static bool HasFocus { get; internal set; } = true;

    public static bool QuitRequested { get; private set; }

    public static void SetWindowSize(int width, int height)
    {
        s_Size = (Math.Max(1, width), Math.Max(1, height));
        Window.Current?.Resize(s_Size.Width, s_Size.Height);
    }

    /// <summary>Opens a web address in the browser, or a "mailto:" in the mail program; false when that fails.</summary>
    public static bool OpenAddress(string address)
    {
        // The system would as readily start a program.
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || uri.Scheme is not ("http" or "https" or "mailto"))
        {
            Log.Warning("Only web and mail addresses are opened.");
            return false;
        }

        AddressOpened?.Invoke(address);
        return Window.Current is null || SDL_OpenURL(uri.AbsoluteUri);
    }

    /// <summary>Ends the game after this frame.</summary>
    public static void Quit() => QuitRequested = true;

    internal static void Reset()
    {
        s_Size = (StandInMode.Width, StandInMode.Height);
        s_FullScreen = KeepAwake = QuitRequested = false;
        FullScreenResolution = null;
        s_Clipboard = "";
        KeyboardLetters = k_UsLetters;
        VSyncInterval = 1;
        HasFocus = true;
        AddressOpened = null;
    }
}
