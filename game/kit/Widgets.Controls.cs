/*
 * Builds the switch, slider, text field and tabs out of plain boxes, labels and bars. Each method
 * catches the parts it needs with Into and hands them to one component, which holds the control's
 * state. The callers get the root object and hear of changes through the callback, or, for tabs,
 * through the buttons.
 */
namespace Vantrel.Kit;

public static partial class Widgets
{
    private static readonly Color s_FieldBorder = Color.Hex(0x4A4560);

    /// <summary>A switch, 92 by 46.</summary>
    public static SceneObject Toggle(string name, Place at, bool isOn = false, Action<bool>? onChange = null)
    {
        // Both boxes start with an empty look; the toggle below holds the pairs of looks for off
        // and on.
        var root = Box(name, at, default, [Box("Knob", Centered(36f, 36f), default).Into(out UiBox knob)]);
        var toggle = root.Add(new UiToggle
        {
            IsOn = isOn,
            Track = root.Require<UiBox>(),
            Knob = knob,
            Off = new(BoxLook.Flat(BoxLook.Round, Palette.Night, s_FieldBorder),
                new(BoxLook.Round, Color.Hex(0x9A95AB), Color.Hex(0x6C677E))),
            On = new(new(BoxLook.Round, Color.Hex(0x23794A), Palette.Good, Color.Hex(0x5CCB8A)), Surfaces.Knob),
        });
        // Wired after IsOn has its first value, so that setting it cannot call onChange.
        if (onChange != null)
            toggle.Changed.Wire(onChange);
        return root;
    }

    /// <summary>A bar with a knob, in the middle of a rectangle all of which takes the drag.</summary>
    public static SceneObject Slider(string name, Place at, float min, float max, float value, Action<float>? onChange = null,
        float step = 0f)
    {
        // Stretched from side to side but 32 narrower, which leaves 16 at each end: half the knob,
        // so it stays inside the control at both limits. A slider 300 wide has a track of 268.
        var across = new Place(Anchor.Left, Anchor.Right, Anchor.Center, Vector2.Zero, new Vector2(-32f, 12f));
        var track = Bar("Track", across).Into(out UiBar bar);
        track.AddChild(Box("Knob", From(Anchor.Left, 0f, 0f, 32f, 32f), Surfaces.Knob)).Into(out UiBox knob);
        // Without a glide, so the fill keeps up with the knob during a drag.
        bar.GlideTime = 0f;
        var slider = new UiSlider { Min = min, Max = max, Step = step, Value = value, Bar = bar, Knob = knob };
        if (onChange != null)
            slider.Changed.Wire(onChange);
        return Widget(name, at, slider, [track]);
    }

    public static SceneObject TextField(string name, Place at, string placeholder = "", int maxLength = 200)
    {
        var look = BoxLook.Flat(12f, Color.Hex(0x0F0D18), s_FieldBorder);
        // Shared by line, selection and caret, so that all three measure from the same left edge.
        // The size is the caret's, 2 by 28; the line grows with its text, and the selection starts
        // with no width.
        var atLeft = new Place(Anchor.Left, Anchor.Left, Anchor.Left, Vector2.Zero, new Vector2(2f, 28f));
        return Box(name, at, look,
        [
            Widget("Window", Inset(22f, 0f, 22f, 0f), new UiClip(),
            [
                Plate("Selection", atLeft with { Size = new Vector2(0f, 34f) }, Palette.Gold.WithAlpha(0.3f))
                    .Into(out UiImage selection),
                Label("Line", "", atLeft, Lettering.Plain(24f), fit: TextFit.GrowWide).Into(out UiText line),
                Label("Placeholder", placeholder, Fill, Lettering.Plain(24f), Palette.Dim).Into(out UiText hint),
                Plate("Caret", atLeft, Palette.Gold).Into(out UiImage caret),
            ]),
        ]).With(new UiTextField
        {
            Line = new(line, caret, selection),
            MaxLength = maxLength,
            Placeholder = hint,
            Look = look,
            LookWithCaret = look with { Border = Palette.Gold, Shadow = new(0f, 0f, Palette.Gold.WithAlpha(0.18f), Spread: 3f) },
        });
    }

    /// <summary>
    /// Equal tabs in a well. Each is a button of the given name; whoever handles it sets <see cref="TabStrip.Chosen"/>.
    /// </summary>
    public static SceneObject Tabs(string name, Place at, params (string Name, string Text)[] tabs)
    {
        // Leaves a margin of 5 on each side: three tabs in a width of 610 get 200 each, at 5, 205
        // and 405.
        var width = (at.Size.X - 10f) / tabs.Length;
        var strip = new TabStrip { m_Labels = new UiText[tabs.Length] };
        Place Slot(int index) => At(5f + index * width, 5f, width, at.Size.Y - 10f);
        // The marker must stay the first child, since TabStrip takes the child after it as the
        // first tab. The tabs get no listener here, so WireButtons can still wire them by name.
        return Box(name, at, Surfaces.Well with { Border = Palette.HairLine },
        [
            Box("Marker", Slot(0), Surfaces.GoldFill with { Radius = 10f }).Into(out strip.m_Marker),
            .. tabs.Select((tab, index) => Clickable(tab.Name, Slot(index),
                [Label("Text", tab.Text, Inset(8f), Lettering.Caps(26f), align: Anchor.Center).Into(out strip.m_Labels[index])])),
        ]).With(strip);
    }
}
