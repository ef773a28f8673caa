/*
 * Fills the choice with one text for each screen size, and later parses the chosen text back into
 * numbers. Entry and ChangeResolution therefore have to agree on the format, digits around a
 * single x.
 */
using System.Globalization;
using Vantrel.Shooter;

namespace Vantrel.Survival;

/// <summary>Offers the screen's sizes in the choice on its object, and gives the window the one that is chosen.</summary>
public sealed class ResolutionChanger : Component
{
    public bool fullscreen = true;

    private MultiInputMultiChoice Dropdown => Require<MultiInputMultiChoice>();

    public void ChangeResolution()
    {
        // "1920x1080" splits into "1920" and "1080", width first.
        var sides = Dropdown.options[Dropdown.index].Split('x');
        var size = Array.ConvertAll(sides, side => int.Parse(side, CultureInfo.InvariantCulture));
        FpsSettings.graphics.fullscreen = fullscreen;
        FpsSettings.graphics.resolution = new(size[0], size[1], RefreshRate: 0);
    }

    protected override void OnFirstFrame()
    {
        // Modes that share a width and height give equal texts, so Distinct leaves one entry for
        // them.
        Dropdown.options = [.. Device.DisplayModes.Select(mode => Entry(mode.Width, mode.Height)).Distinct()];
        Dropdown.SetStartingIndex(Array.LastIndexOf(Dropdown.options, Entry(Device.Resolution.Width, Device.Resolution.Height)));
    }

    private static string Entry(int width, int height) => FormattableString.Invariant($"{width}x{height}");
}
