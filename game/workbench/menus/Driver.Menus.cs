using Vantrel.Shooter;

namespace Vantrel.Workbench;

public partial class Driver
{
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

    /// <summary>Gives a button another first key, without the menu.</summary>
    public void Bind(FpsInputButton button, Key key)
    {
        FpsSettings.keyBindings.RebindInput(button, primary: true);
        Tap(key);
    }

    /// <summary>Clicks a part of a menu's row, such as "Quality/Next", scrolling to it if need be.</summary>
    public void ClickPart(string name)
    {
        var part = Widget(name);
        part.GetInParents<UiScroll>()?.Reveal(part.RequireInParents<UiControl>().UiRect);
        ClickOn(name);
    }
}
