namespace Vantrel.Kit;

public static partial class Widgets
{
    /// <summary>The root of a screen.</summary>
    public static SceneObject Canvas(string name, IEnumerable<SceneObject> children, int order = 0) =>
        Widget(name, Centered(0f, 0f), new UiCanvas { Order = order }, children);

    /// <summary>A rectangle of the reference size that keeps to one edge or corner of the window.</summary>
    public static SceneObject Layer(Vector2 anchor, IEnumerable<SceneObject> children) =>
        Group("Layer", new Place(anchor, anchor, anchor, Vector2.Zero, Ui.ReferenceSize), children);

    /// <summary>An unseen rectangle that holds others.</summary>
    public static SceneObject Group(string name, Place at, IEnumerable<SceneObject>? children = null) =>
        new(name, new UiRect(at), null, children);

    /// <summary>Lines its children up from left to right, by default round its middle.</summary>
    public static SceneObject Row(string name, Place at, IEnumerable<SceneObject> children, float gap = 0f,
        Vector2? align = null) =>
        Widget(name, at, new UiStack { Gap = gap, Align = align ?? Anchor.Center }, children);

    /// <summary>Lines its children up from top to bottom, by default round its middle.</summary>
    public static SceneObject Column(string name, Place at, IEnumerable<SceneObject> children, float gap = 0f,
        Vector2? align = null) =>
        Widget(name, at, new UiStack { IsVertical = true, Gap = gap, Align = align ?? Anchor.Center }, children);

    /// <summary>Darkens the whole window, keeps the pointer from it, and holds what is shown in front.</summary>
    public static SceneObject Dimmer(string name, IEnumerable<SceneObject>? children = null) =>
        Plate(name, Fill, Palette.Shade, children).With(new PointerBlocker(), new UiFade());

    /// <summary>A framed panel that opens and closes with a short movement.</summary>
    public static SceneObject Panel(string name, Place at, IEnumerable<SceneObject> children) =>
        Box(name, at, Surfaces.Panel,
        [
            Box("InnerLine", Inset(8f), BoxLook.Flat(17f, Color.Clear, Palette.Gold.WithAlpha(0.13f))),
            .. children,
        ]).With(new PointerBlocker(), new UiFade { GrowsFrom = 0.96f });

    /// <summary>A panel's title with the rule below it.</summary>
    public static SceneObject Heading(string text) =>
        Group("Heading", Across(0f, 104f),
        [
            Label("Title", text, Across(30f, margin: 96f), Lettering.Title(), Palette.PaleGold, Anchor.Center),
            Picture("Rule", "ui/rule", From(Anchor.Top, 0f, 94f, 340f, 10f)),
        ]);

    /// <summary>
    /// A scrolling list with its bar to the right of it. Rows go under <see cref="UiScroll.Content"/>;
    /// the layout, a column unless another is given, must make the content as high as they are.
    /// </summary>
    public static SceneObject ScrollList(string name, Place at, IEnumerable<SceneObject>? rows = null, float gap = 0f,
        float wheelStep = 100f, Component? layout = null)
    {
        layout ??= new UiStack { IsVertical = true, Gap = gap, Align = Anchor.Top, HugsChildren = true };
        var content = Widget("Content", Across(0f).PivotedAt(Anchor.Top), layout, rows);
        var list = new UiScroll { Content = content.UiRect, WheelStep = wheelStep };
        return Group(name, at, [Widget("Window", Fill, list, [content]).With(new UiClip()), ScrollBar(list)]);
    }

    private static SceneObject ScrollBar(UiScroll list) =>
        Group("ScrollBar", new Place(Anchor.BottomRight, Anchor.TopRight, Anchor.Left, new Vector2(4f, 0f), new Vector2(24f, 0f)),
        [
            Box("Ground", Inset(8f, 0f, 8f, 0f), BoxLook.Flat(4f, Color.White.WithAlpha(0.07f))).Into(out UiBox ground),
            Box("Thumb", Across(0f, margin: 8f).PivotedAt(Anchor.Top), BoxLook.Flat(4f, Palette.Gold.WithAlpha(0.65f)))
                .Into(out UiBox thumb),
        ]).With(new UiScrollBar { List = list, Ground = ground, Thumb = thumb });

    private static SceneObject Widget(string name, Place at, Component component, IEnumerable<SceneObject>? children = null) =>
        new(name, new UiRect(at), [component], children);
}
