using static Vantrel.Kit.Lettering;
using static Vantrel.Kit.Widgets;

namespace Vantrel.Home;

/// <summary>The pieces that several home panels share.</summary>
internal static class HomeWidgets
{
    /// <summary>Looks disabled but takes the click, so that it can say why nothing happens.</summary>
    public static readonly ButtonLook NotYet = ButtonLooks.Of(ButtonLooks.Secondary.Disabled) with
    {
        Hover = ButtonLooks.Secondary.Disabled with { Border = Palette.Dim },
        Ink = Palette.Dim,
    };

    /// <summary>A closed panel with its title and its cross, on the dimmed window.</summary>
    public static SceneObject Sheet(HomePanel panel, string name, string title, Place at, Action close,
        IEnumerable<SceneObject> children) =>
        Stage(panel, name, [Panel("Panel", at, [Heading(title), CloseButton("Close", close), .. children])]);

    /// <summary>Whatever a closed panel shows in the middle of the dimmed window.</summary>
    public static SceneObject Stage(HomePanel panel, string name, IEnumerable<SceneObject> children) =>
        Dimmer(name, [Layer(Anchor.Center, children)]).With(panel).Hidden();

    /// <summary>A player's picture. While it is empty, a faint figure keeps its place.</summary>
    public static SceneObject Portrait(Place at, out UiImage picture) =>
        Picture("Portrait", "pictures/avatars/avatar-none", at, [Plate("Picture", Fill, Color.Clear).Into(out picture)]);

    /// <summary>What an empty list says.</summary>
    public static SceneObject Note(string text, Place at) => Label("Note", text, at, Plain(24), Palette.Dim, Anchor.Center);

    /// <summary>A row with a name at its left and a figure at its right.</summary>
    public static SceneObject Figure(string name, string icon, Place at, out UiText figure) =>
        Box(name, at, Surfaces.Row,
        [
            Label("Figure", "", Inset(250, 0, 24, 0), Number(44), align: Anchor.Right).Into(out figure),
            Icon($"gold/{icon}", From(Anchor.Left, 48, 0, 48, 48)),
            Label("Name", name, Inset(96, 0, 170, 0), Plain(24)),
        ]);
}
