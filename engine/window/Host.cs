using System.Diagnostics;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL_EventType;
using static SDL.SDL3;

namespace Vantrel.Engine;

/// <summary>Runs a world in real time, with a window, the player's input and a sound device.</summary>
public sealed class Host : IDisposable
{
    private const float k_StartFrameTime = 1f / 60f;
    private const int k_PausedWaitMilliseconds = 250;

    private static readonly TimeSpan s_TimeToQuit = TimeSpan.FromSeconds(2);

    private readonly World m_World;
    private readonly Window m_Window;
    private readonly WindowInput m_Input;
    private readonly Speaker m_Speaker;
    private readonly FramePacer m_Pacer = new();
    private readonly Stopwatch m_SinceSignal = new();
    private bool m_Paused;

    /// <exception cref="DisplayException">There is no display, or no OpenGL 3.3.</exception>
    public Host(World world, string title, string icon, (int Width, int Height)? size)
    {
        m_World = world;
        m_Window = new(title, Bitmap.Decode(File.ReadAllBytes(Asset.Locate(icon, ".png"))), size);
        m_Input = new(m_Window);
        ClickEchoes.Filter();
        m_Speaker = new(Audio.Mixer);
        Device.VSyncInterval = 1;
        Quality.Reset(); // only now is it known whether there is a graphics card
    }

    /// <summary>
    /// Runs frames until the game or the player quits, then ends the world. While minimised, the world stands still.
    /// </summary>
    public void Run()
    {
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, QuitInOrder);
        using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, QuitInOrder);
        Action draw = Draw;

        // The first scene comes in at the end of a frame, and the time until it is first seen is no game time.
        m_World.RunFrame(k_StartFrameTime);
        m_World.RunFrame(k_StartFrameTime, draw);
        m_Window.Present();
        Log.Info($"First picture after {SecondsSinceStart():F2} s");
        m_Pacer.SkipPause();
        while (!Device.QuitRequested)
        {
            var seconds = m_Pacer.NextFrame(Clock.TargetFrameRate);
            HandleEvents();
            if (!m_Paused)
            {
                m_Input.Swallowed.Watch();
                m_World.RunFrame(seconds, draw);
                m_Window.Present();
            }
        }

        m_World.Dispose();
    }

    public void Dispose()
    {
        m_Speaker.Dispose();
        m_Window.Dispose();
    }

    // Process managers may send their signal twice in a row. Only a later one ends a game that hangs.
    private void QuitInOrder(PosixSignalContext signal)
    {
        signal.Cancel = m_SinceSignal.Elapsed < s_TimeToQuit;
        m_SinceSignal.Start();
        Device.Quit();
    }

    private static double SecondsSinceStart()
    {
        using var process = Process.GetCurrentProcess();
        return (DateTime.UtcNow - process.StartTime.ToUniversalTime()).TotalSeconds;
    }

    private static void Draw() => Renderer.Draw(Device.Width, Device.Height);

    private unsafe void HandleEvents()
    {
        SDL_Event e;
        while (!Device.QuitRequested && (m_Paused ? SDL_WaitEventTimeout(&e, k_PausedWaitMilliseconds) : SDL_PollEvent(&e)))
        {
            switch (e.Type)
            {
                case SDL_EVENT_QUIT:
                    Device.Quit();
                    break;
                case SDL_EVENT_WINDOW_MINIMIZED or SDL_EVENT_WINDOW_HIDDEN:
                    SetPaused(true);
                    break;
                case SDL_EVENT_WINDOW_RESTORED or SDL_EVENT_WINDOW_MAXIMIZED or SDL_EVENT_WINDOW_SHOWN:
                    SetPaused(false);
                    break;
                case SDL_EVENT_WINDOW_FOCUS_GAINED or SDL_EVENT_WINDOW_FOCUS_LOST:
                    SetFocused(e.Type == SDL_EVENT_WINDOW_FOCUS_GAINED);
                    break;
                case SDL_EVENT_KEY_DOWN when e.key.scancode == SDL_Scancode.SDL_SCANCODE_F11 && !e.key.repeat:
                    Device.FullScreen = !Device.FullScreen;
                    break;
                default:
                    m_Input.Pass(e);
                    break;
            }
        }
    }

    private void SetPaused(bool paused)
    {
        if (paused != m_Paused)
        {
            m_Paused = paused;
            if (paused)
                m_Input.Swallowed.NoteMinimised();
            m_Speaker.SetPaused(paused);
            m_World.SetPaused(paused);
            m_Pacer.SkipPause();
        }
    }

    private void SetFocused(bool focused)
    {
        if (focused != Device.HasFocus)
            m_World.SetFocused(focused);
        m_Window.CaptureCursor(Input.CursorCaptured); // it may be beside the window by now
    }
}
