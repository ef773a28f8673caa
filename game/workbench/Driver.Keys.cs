namespace Vantrel.Workbench;

// Keys, mouse buttons and gamepad buttons, through all of the input layer.
public partial class Driver
{
    /// <summary>Holds keys or mouse buttons down for some seconds. The next frame sees them released.</summary>
    public void Hold(float seconds, params Key[] keys)
    {
        Array.ForEach(keys, InputFeed.KeyDown);
        RunFrames();
        Run(seconds - FrameTime);
        Array.ForEach(keys, InputFeed.KeyUp);
    }

    /// <summary>The shortest press there is, and the frames it takes to act and to end.</summary>
    public void Tap(Key key)
    {
        InputFeed.Tap(key);
        InputFeed.Type(new Keystroke(key));
        RunFrames(4);
    }

    public void Tap(params ReadOnlySpan<Key> keys)
    {
        foreach (var key in keys)
            Tap(key);
    }

    /// <summary>Presses buttons of a gamepad one after another, each for three frames as a thumb does.</summary>
    public void Tap(Gamepad pad, params ReadOnlySpan<PadButton> buttons)
    {
        foreach (var button in buttons)
        {
            InputFeed.Set(pad, button, pressed: true);
            RunFrames(3);
            InputFeed.Set(pad, button, pressed: false);
            RunFrames();
        }
    }
}
