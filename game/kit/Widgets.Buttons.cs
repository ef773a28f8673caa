namespace Vantrel.Kit;

public static partial class Widgets
{
    /// <summary>
    /// A lettered button, secondary unless a look is given. The note is a second line, such as the cost, named "Note".
    /// </summary>
    public static SceneObject Button(string name, string text, Place at, ButtonLook? look = null, Action? onClick = null,
        float size = 28f, string? icon = null, string? note = null)
    {
        var (lettering, room) = (Lettering.Caps(size), at.Size.X > 0f ? at.Size.X - 24f : 1000f);
        var caption = icon == null
            ? Label("Text", text, Centered(room, size), lettering, align: Anchor.Center)
            : Row("Caption", Centered(0f, size), [Icon(icon, Centered(30f, 30f)), Word("Text", text, lettering)], gap: 12f);
        var lines = Column("Lines", Fill, [caption], gap: 7f);
        if (note != null)
            lines.AddChild(Word("Note", note, Lettering.Number(22f), Color.White.WithAlpha(0.75f)));
        return Inked(Clickable(name, at, [lines], look ?? ButtonLooks.Secondary, onClick), lines);
    }

    /// <summary>A round button that shows an icon, and its name as a tooltip.</summary>
    public static SceneObject RoundButton(string name, string icon, Place at, string? tooltip, Action? onClick = null,
        ButtonLook? look = null)
    {
        var picture = Icon(icon, Centered(MathF.Round(at.Size.X * 0.54f), MathF.Round(at.Size.X * 0.54f)));
        var round = (look ?? ButtonLooks.Secondary).WithRadius(BoxLook.Round);
        var button = Inked(Clickable(name, at, [picture], round, onClick), picture);
        return tooltip == null ? button : button.WithTooltip(tooltip);
    }

    /// <summary>The cross in a panel's upper right corner.</summary>
    public static SceneObject CloseButton(string name, Action? onClick = null) =>
        RoundButton(name, "white/close", From(Anchor.TopRight, -56f, 52f, 56f, 56f), "Close", onClick);

    /// <summary>Makes anything a button. With a look it has a surface; without, it grows a little under the pointer.</summary>
    public static SceneObject Clickable(string name, Place at, IEnumerable<SceneObject> children, ButtonLook? look = null,
        Action? onClick = null)
    {
        var face = look is { } surface ? Box("Face", Fill, surface.Normal, children) : Group("Face", Fill, children);
        var button = new UiButton { Face = face.UiRect, Look = look, HoverScale = look == null ? 1.04f : 1f };
        if (onClick != null)
            button.Clicked.Wire(onClick);
        return Widget(name, at, button, [face]);
    }

    /// <summary>
    /// Wires every button in the tree that has no listener yet to a screen's switch, which gets the button's name.
    /// </summary>
    public static SceneObject WireButtons(this SceneObject root, Action<string> onClick)
    {
        var buttons = root.GetAllInChildren<UiButton>([], includeInactive: true);
        foreach (var button in buttons.Where(button => !button.Clicked.HasListeners))
            button.Clicked.Wire(() => onClick(button.Object.Name));
        return root;
    }

    public static SceneObject WithTooltip(this SceneObject control, string text)
    {
        var words = Word("Words", text, Lettering.Plain(20f));
        var plate = Box("Tooltip", From(Anchor.Bottom, 0f, 30f, 0f, 40f), Surfaces.Tag, [words]).With(
            new UiStack { HugsChildren = true, Padding = new Vector2(16f, 0f) },
            new UiCanvas { Order = Tooltip.k_Order },
            new UiFade());
        return control.With(new Tooltip { m_Plate = control.AddChild(plate.Hidden()).UiRect });
    }

    // Gold icons keep their own colour.
    private static SceneObject Inked(SceneObject button, SceneObject caption)
    {
        button.Require<UiButton>().Inked =
        [
            .. caption.GetAllInChildren<UiGraphic>([])
                .Where(graphic => (graphic as UiImage)?.Texture?.Name.Contains("/gold/") != true),
        ];
        return button;
    }
}
