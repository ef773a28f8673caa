/*
 * Builds the option rows, the side band's buttons and the buttons of popups. Option rows go
 * through OptionRow, which puts the words on the left and a block of controls of fixed width on
 * the right, and then through Tinted, which makes the box and attaches the widget. SideButton uses
 * Tinted directly, while StyledButton makes its own face. Widgets are created before their parts,
 * whose references Into stores in the widget's fields during layout. Handlers are wired in the
 * order in which they must run.
 */
using static Vantrel.Kit.Widgets;

namespace Vantrel.Shooter;

// Each row is as wide as the list that it is put into, and is named after its label.
public static partial class MenuWidgets
{
    /// <summary>
    /// The controls of a row are laid out from 0 to this width, so changing it means changing the
    /// fixed offsets in SliderRow and BindingRow too.
    /// </summary>
    private const float k_ControlsWidth = 446f;
    private const float k_PartSize = 44f;

    /// <summary>
    /// Style gives all styles the same icons, so those of Row serve for every kind of row.
    /// </summary>
    private static UiStyle.Icons Icons => MenuStyles.Row.icons;

    /// <summary>A row that is pressed as a whole, with an icon at its end.</summary>
    public static SceneObject ButtonRow(string label, string icon, Action? onClick = null, string description = "")
    {
        var button = new MultiInputButton();
        // Without a handler the button is left unwired, and the caller can still wire it through
        // the row.
        if (onClick != null)
            button.onClick.Wire(onClick);
        return OptionRow(button, label, description, [Icon(icon, From(Anchor.Right, -22f, 0f, 30f, 30f))]);
    }

    public static SceneObject ChoiceRow(string label, params string[] options) =>
        ChoiceRow(new MultiInputMultiChoice { m_Options = options }, label);

    public static SceneObject ToggleRow(string label, MultiInputToggle.ToggleType words = MultiInputToggle.ToggleType.OnOff) =>
        ChoiceRow(new MultiInputToggle { m_ToggleType = words }, label);

    public static SceneObject SliderRow(string label, int min = 0, int max = 100, string description = "")
    {
        var slider = new MultiInputSlider { m_MinValue = min, m_MaxValue = max, m_SelectionColor = Color.Hex(0xB8892B, 0.75f) };
        // Anchored and pivoted at the left, so that a change of width moves just the right edge.
        // The fill, the selection, the number and the caret all start from it.
        var atLeft = new Place(Anchor.Left, Anchor.Left, Anchor.Left, Vector2.Zero, new Vector2(3f, 32f));
        // From left to right: minus 0 to 44, track 44 to 310, plus 310 to 354, a gap of 12, and
        // the field 366 to 446. The track is as high as the buttons, which gives a larger area
        // than the bar of 14 inside it. In the window the selection lies behind the number and the
        // caret before it, and the clip cuts off what does not fit.
        var row = OptionRow(slider, label, description,
        [
            Part("Minus", 0f, Icons.minus).Into(out slider.m_DecrementButton),
            Group("Track", At(44f, 0f, 266f, k_PartSize),
            [
                Box("Bar", Centered(238f, 14f), Surfaces.BarGround,
                [
                    Box("Fill", atLeft with { Size = new(0f, 12f) }, Surfaces.GoldFill).Into(out slider.m_SliderFillRect),
                ]).Into(out slider.m_SliderBarRect),
            ]).Into(out slider.m_SliderRect),
            Part("Plus", 310f, Icons.plus).Into(out slider.m_IncrementButton),
            Box("Field", At(366f, 0f, 80f, k_PartSize), BoxLook.Flat(10f, Color.Hex(0x0F0D18), Palette.Divider),
            [
                Group("Window", Inset(6f, 0f, 3f, 0f),
                [
                    Plate("Selection", atLeft, Color.White).Into(out UiImage selection),
                    Label("Value", "", atLeft, Lettering.Number(28f), fit: TextFit.GrowWide).Into(out UiText number),
                    Plate("Caret", atLeft, Palette.Ivory).Into(out UiImage caret),
                ]).With(new UiClip()),
            ]).Into(out slider.m_ReadoutRect),
        ]);
        (slider.m_Readout, slider.m_ControlsText) = (new(number, caret, selection) { Align = 0.5f }, [number]);
        return row;
    }

    /// <summary>A title for the rows that follow.</summary>
    public static SceneObject HeadingRow(string label, string description = "") =>
        OptionRow(new MultiInputLabel(), label, description, [], isHeading: true);

    /// <summary>A title that folds its rows away, at a click anywhere on it.</summary>
    public static SceneObject GroupRow(string label)
    {
        var sign = Part("Fold", k_ControlsWidth - k_PartSize, Icons.collapse);
        // The image is on a child of the sign, whose own component is the box, hence the search in
        // children. The whole row becomes the expand button below, so the sign only shows the
        // state.
        var group = new MultiInputGroup { m_IconImage = sign.RequireInChildren<UiImage>() };
        return OptionRow(group, label, "", [sign], isHeading: true).Into(out group.m_ExpandButton);
    }

    /// <summary>Moves a row's left edge in, for one that belongs under a title.</summary>
    public static SceneObject Indented(this SceneObject row)
    {
        // A row stretches across its list, so a negative width makes it 32 narrower than the list.
        // ListPanel aligns its rows to the right, which is why the left edge is the one that
        // moves. The value is set and not added, so a second call changes nothing.
        row.UiRect.Place = row.UiRect.Place with { Size = row.UiRect.Place.Size with { X = -32f } };
        return row;
    }

    /// <summary>A button of the side band. When the player comes back from where it leads, it is selected.</summary>
    public static SceneObject SideButton(string label, string icon, Action? onClick = null)
    {
        var button = new MultiInputButton();
        // This must be wired before onClick, which may move the selection to another column or
        // panel; by then this button has to be remembered.
        button.onClick.Wire(button.KeepSelection);
        if (onClick != null)
            button.onClick.Wire(onClick);
        // Icons under "gold/" already have their colour and are drawn as they are; others, such as
        // a white one, are coloured gold here.
        return Tinted(button, label, MenuStyles.Side, MenuStyles.Side.heightSmall,
        [
            Icon(icon, From(Anchor.Left, 45f, 0f, 34f, 34f),
                icon.StartsWith("gold/", StringComparison.Ordinal) ? null : Palette.Gold),
            Label("Label", label, Inset(82f, 0f, 20f, 0f), Lettering.Caps()).Into(out button.m_LabelText),
        ]);
    }

    /// <summary>A button of a popup, in the tinted box.</summary>
    public static SceneObject StyledButton(string name, string text, Place at, Action? onClick = null,
        TextStyle? lettering = null)
    {
        var face = Box("Face", Fill, MenuStyles.Box,
            [Label("Text", text, Inset(8f), lettering ?? Lettering.Caps(), align: Anchor.Center)]);
        var button = new UiStyledButton
        {
            Face = face.UiRect,
            m_Style = MenuStyles.Row,
            m_TargetGraphic = face.Require<UiBox>(),
            m_SelectedColour = MenuStyles.Tints.highlighted,
        };
        if (onClick != null)
            button.Clicked.Wire(onClick);
        // The control sits on the outer object and not on the face, because Answers and TextEntry
        // look for it on the object returned.
        return Group(name, at, [face]).With(button);
    }

    /// <summary>
    /// Serves choices and toggles alike, through their common base. The value is inset by 52 on
    /// both sides, a button of 44 and a gap of 8, which leaves 342 for the text.
    /// </summary>
    private static SceneObject ChoiceRow(MultiInputMultiChoiceBase choice, string label)
    {
        var row = OptionRow(choice, label, "",
        [
            Part("Previous", 0f, Icons.left).Into(out choice.m_PrevButton),
            Label("Value", "", Inset(52f, 0f, 52f, 0f), Lettering.Number(28f), align: Anchor.Center).Into(out choice.m_Readout),
            Part("Next", k_ControlsWidth - k_PartSize, Icons.right).Into(out choice.m_NextButton),
        ]);
        choice.m_ControlsText = [choice.m_Readout];
        return row;
    }

    private static SceneObject OptionRow(MultiInputWidget widget, string label, string description,
        IEnumerable<SceneObject> controls, bool isHeading = false)
    {
        var (style, lettering) = isHeading ? (MenuStyles.Heading, Lettering.Title(26f)) : (MenuStyles.Row, Lettering.Strong());
        // The words stop 474 from the right edge. The controls are placed by their centre, 14 +
        // 223 = 237 from that edge, so they reach to 460 and leave 14 between the two.
        var row = Tinted(widget, label, style, style.heightSmall,
        [
            Column("Words", Inset(28f, 0f, k_ControlsWidth + 28f, 0f),
            [
                Label("Label", label, Across(0f, 36f), lettering).Into(out widget.m_LabelText),
                Label("Description", "", Across(0f, 28f), Lettering.Plain(20f)).Into(out widget.m_DescriptionText),
            ]),
            Group("Controls", From(Anchor.Right, -14f - k_ControlsWidth / 2f, 0f, k_ControlsWidth, k_PartSize), controls),
        ]);
        // Set through the widget once the tree exists, because the label that shows it reaches
        // m_DescriptionText during the layout above.
        widget.description = description;
        return row;
    }

    /// <summary>
    /// The caller's parts are built before this runs, so the fields they fill are set when the
    /// widget joins the row. The label also becomes the object's name.
    /// </summary>
    private static SceneObject Tinted(MultiInputWidget widget, string label, UiStyle style, float height,
        IEnumerable<SceneObject> face)
    {
        // The content has a group of its own inside the box, so the widget can treat the face
        // apart from the background that it tints.
        var row = Box(label, Across(0f, height), MenuStyles.Box,
            [Group("Face", Fill, face).With(new UiGroup()).Into(out widget.m_Face)]);
        (widget.m_Style, widget.m_Label, widget.m_Backgrounds) = (style, label, [row.Require<UiBox>()]);
        return row.With(widget);
    }

    /// <summary>A small button among a row's controls.</summary>
    private static SceneObject Part(string name, float left, Texture? icon) =>
        Part(name, At(left, 0f, k_PartSize, k_PartSize), Group("Icon", Centered(22f, 22f)).With(new UiImage { Texture = icon }));

    /// <summary>
    /// Starts in the normal tint, with corners of 10 where the row around it has 14.
    /// </summary>
    private static SceneObject Part(string name, Place at, SceneObject content) =>
        Group(name, at, [content])
            .With(new UiBox { Look = MenuStyles.Box with { Radius = 10f }, Color = MenuStyles.Tints.normal });
}
