using static Vantrel.Kit.Widgets;

namespace Vantrel.Shooter;

/// <summary>What the menus are built from. This file has the root, the side band and the panels.</summary>
public static partial class MenuWidgets
{
    public const int k_CanvasOrder = 100;

    private const float k_RowsTop = 132f;
    private const float k_Margin = 48f;
    private const float k_RowGap = 10f;

    /// <summary>A menu's canvas: its pages from back to front, and before them every kind of popup.</summary>
    public static SceneObject Root(BaseMenu menu, IEnumerable<SceneObject> pages, params SceneObject[] ownPopups)
    {
        var surround = new UiButton();
        surround.Clicked.Wire(menu.OnPopupSurroundPressed);
        return Canvas("Menu", order: k_CanvasOrder, children:
        [
            .. pages,
            Plate("PopupSurround", Fill, Palette.Shade).With(surround, new UiFade()).Hidden().Into(out menu.m_PopupSurround),
            .. Popups().Concat(ownPopups).Select(popup => popup.Hidden()),
        ]).With(Speaker(), Speaker(), Speaker(), new MenuAudioPlayer(), menu);

        static SoundSource Speaker() => new() { Group = SoundGroup.Effects, IgnoresPause = true };
    }

    /// <summary>Fills the screen behind the pages: what is given, and on it the side band with the logo.</summary>
    public static SceneObject Backdrop(SceneObject behind) =>
        Group("Backdrop", Fill,
        [
            behind,
            Box("Band", new Place(Anchor.BottomLeft, Anchor.TopLeft, Anchor.Left, new Vector2(-4f, 0f), new Vector2(564f, 8f)),
                new(0f, Color.Hex(0x211D32), Color.Hex(0x100E1A), Palette.GoldLine, Shadow: new(0f, 64f, Color.Hex(0, 0.6f)))),
            Layer(Anchor.Left, [Picture("Logo", "pictures/logo-wide", At(60f, 104f, 440f, 154f))]),
        ]).With(new InGameMenuBackground(), new InputMenu());

    /// <summary>A title and <see cref="SideButton"/>s on the band, of which the first is selected.</summary>
    public static SceneObject SideColumn(MenuNavControls controls, string title, IEnumerable<SceneObject> buttons)
    {
        var column = Layer(Anchor.Left,
        [
            Label("Title", title, At(64f, 316f, 432f, 40f), Lettering.Title(30f), Palette.PaleGold, Anchor.Center),
            Picture("Rule", "ui/rule", At(110f, 367f, 340f, 10f)),
            Column("Buttons", At(64f, 412f, 432f), buttons, gap: 12f, Anchor.Top),
        ]);
        column.Name = $"{title} buttons";
        controls.startingSelection = column.RequireInChildren<MultiInputWidget>();
        return column.With(new MultiInputWidgetList(), new UiFade { OutTime = 0f }, controls).Hidden();
    }

    /// <summary>A panel beside the band, as high as its rows until it must scroll. Its cross goes back.</summary>
    public static SceneObject Page(MenuPanel panel, string title, IEnumerable<SceneObject> rows, float gap = k_RowGap)
    {
        panel.m_OnBackButtonPressed.Wire(() => panel.menu.HidePanel());
        return ListPanel(panel, title, Centered(1232f, 952f, x: 280f), k_Margin, gap, rows, CloseButton("Close", panel.Back));
    }

    /// <summary>A popup of rows in the middle of the screen, with a button below them.</summary>
    public static SceneObject ListPopup(BasePopup popup, string title, IEnumerable<SceneObject> rows, SceneObject button) =>
        ListPanel(popup, title, Centered(960f, 952f), below: 164f, k_RowGap, rows, button);

    private static SceneObject ListPanel(MenuElement element, string title, Place at, float below, float gap,
        IEnumerable<SceneObject> rows, SceneObject wayOut)
    {
        var stack = new UiStack { IsVertical = true, Gap = gap, Align = Anchor.TopRight, HugsChildren = true };
        var list = ScrollList("Rows", Inset(k_Margin, k_RowsTop, k_Margin, below), rows, wheelStep: 148f, layout: stack)
            .Into(out UiScroll scroll);
        scroll.Object.Add(new MultiInputWidgetScrollViewLayout());
        element.startingSelection = list.RequireInChildren<MultiInputWidget>();
        var height = new PanelHeight { m_Content = scroll.Content, m_Frame = k_RowsTop + below, m_Highest = at.Size.Y };
        return Panel($"{title} panel", at, [Heading(title), list, wayOut])
            .With(height, new MultiInputWidgetList(), element).Hidden();
    }
}
