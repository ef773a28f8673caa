using Vantrel.Shooter;

namespace Vantrel.Workbench;

public partial class Driver
{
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
