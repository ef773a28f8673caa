/*
 * Polls the window and the devices once a frame and turns what it finds into log lines, while the
 * app callbacks log pauses, changes of focus and the end. OnFrame checks the size first, then
 * hands over to LogPointers and LogKeys and ends with the gamepads. The size and the mouse travel
 * are kept from frame to frame, so that a change or a sum can be told.
 */
namespace Vantrel.Workbench;

/// <summary>
/// Logs all that reaches the game from the window and the devices. Tab captures the cursor; a click makes a sound.
/// </summary>
internal sealed class InputLog : Component
{
    private static readonly Key[] s_Keys = Enum.GetValues<Key>();
    private static readonly PadButton[] s_PadButtons = Enum.GetValues<PadButton>();

    /// <summary>
    /// Starts as 0 x 0, so the first frame logs the real size without a case of its own.
    /// </summary>
    private (int Width, int Height) m_Size;
    private Vector2 m_Travel;

    public static IEnumerable<SceneObject> Scene() => [new SceneObject(nameof(InputLog), components: [new InputLog()])];

    protected override void OnEnabled() => Input.ExpectText(true);

    protected override void OnDisabled() => Input.ExpectText(false);

    protected override void OnFrame(float dt)
    {
        if (m_Size != (Device.Width, Device.Height))
        {
            m_Size = (Device.Width, Device.Height);
            Log.Info($"Size {m_Size.Width} x {m_Size.Height}");
        }

        LogPointers();
        LogKeys();
        foreach (var pad in Input.Gamepads)
        {
            // A pad button is logged again in each frame in which it is held, whereas a key is
            // logged just when it goes down.
            foreach (var button in s_PadButtons.Where(pad.IsHeld))
                Log.Info($"{pad.Name}: {button}");
        }
    }

    protected override void OnAppPaused(bool paused) => Log.Info(paused ? "Paused" : "Resumed");

    protected override void OnAppFocus(bool focused) => Log.Info(focused ? "Focus gained" : "Focus lost");

    protected override void OnAppQuit() => Log.Info("Quit");

    private static void LogKeys()
    {
        foreach (var key in s_Keys.Where(Input.WentDown))
            Log.Info($"Key {key}");

        foreach (var stroke in Input.Keystrokes.Where(stroke => stroke.Text != ""))
            Log.Info($"Typed {stroke.Text}");
    }

    private void LogPointers()
    {
        foreach (var e in Input.PointerEvents.Where(e => e.Action != PointerAction.Moved))
            Log.Info($"Pointer {e.Action} at {e.Position.X:F0} {e.Position.Y:F0}, wheel {e.Wheel.Y:F0}");

        if (Input.WentDown(Key.MouseLeft))
            Audio.Play(SoundClip.Load("sounds/buttonclick"));

        // Added before Tab is looked at, so the movement of the frame that lets go still counts.
        // Tab clears the sum both ways, which makes the logged travel that since the capture.
        m_Travel += Input.MouseMovement;
        if (Input.WentDown(Key.Tab))
        {
            Input.CursorCaptured = !Input.CursorCaptured;
            Log.Info(Input.CursorCaptured ? "Captured" : $"Let go after {m_Travel.X:F0} {m_Travel.Y:F0}");
            m_Travel = Vector2.Zero;
        }
    }
}
