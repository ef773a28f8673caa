/*
 * Each frame OnFrame first settles whether the field has the caret, then hands that frame's
 * keystrokes to the line's TextEditor and raises the events. Presses and drags go to the
 * EditedLine, which turns the pointer's position into a caret index. Arrange only shows the
 * resulting state in the box, the placeholder and the line.
 */
namespace Vantrel.Engine;

/// <summary>A line that the player types into. It has the caret while it is the selected control.</summary>
public sealed class UiTextField : UiControl, IDragTarget, ILayout
{
    private const float k_BlinkTime = 0.5f; // seconds lit, then as long dark

    /// <summary>
    /// The blink counts from the last press or keystroke, so the caret is lit right after either:
    /// at 0.3 s it is lit, at 0.7 s dark, at 1.1 s lit again.
    /// </summary>
    private float m_TouchedAt;

    /// <summary>Setting it raises no event.</summary>
    public string Text
    {
        get => Line.Editor.Text;
        set => Line.Editor.SetText(value);
    }

    public int MaxLength
    {
        get => Line.Editor.MaxLength;
        set => Line.Editor.MaxLength = value;
    }

    public bool HasCaret { get; private set; }

    public WiredEvent<string> Changed { get; } = new();

    /// <summary>The player has pressed Return.</summary>
    public WiredEvent<string> Submitted { get; } = new();

    public required EditedLine Line { get; init; }

    /// <summary>Shown while the text is empty.</summary>
    public required UiText Placeholder { get; init; }

    public BoxLook Look { get; init; }

    public BoxLook LookWithCaret { get; init; }

    public void Arrange()
    {
        Require<UiBox>().Look = HasCaret ? LookWithCaret : Look;
        Placeholder.Enabled = Text.Length == 0;
        Line.Arrange(HasCaret, showsCaret: (Clock.UnscaledTime - m_TouchedAt) % (2f * k_BlinkTime) < k_BlinkTime);
    }

    void IDragTarget.OnDrag(UiPointer pointer) => Line.MoveCaretTo(pointer, select: true);

    protected override void OnPressed(UiPointer pointer)
    {
        Line.MoveCaretTo(pointer, select: false);
        m_TouchedAt = Clock.UnscaledTime;
    }

    protected override void OnFrame(float dt)
    {
        SetHasCaret(IsSelected && IsUsable);
        // HasCaret is asked again for each keystroke, because an event's handler may disable the
        // field, and the rest must then not reach it.
        for (var i = 0; HasCaret && i < Input.Keystrokes.Count; i++)
            Take(Input.Keystrokes[i]);
    }

    protected override void OnDisabled()
    {
        // Deselecting comes first, since SetHasCaret looks at Ui.Selected to decide whether text
        // is still expected.
        if (IsSelected)
            Ui.Selected = null;
        SetHasCaret(false);
    }

    private void Take(Keystroke stroke)
    {
        m_TouchedAt = Clock.UnscaledTime;
        var before = Text;
        Line.Editor.Apply(stroke);
        // Keystrokes that only move the caret or select leave the text equal and raise nothing.
        if (Text != before)
            Changed.Raise(Text);
        if (stroke.Key is Key.Return or Key.KeypadEnter)
            Submitted.Raise(Text);
    }

    private void SetHasCaret(bool hasCaret)
    {
        if (hasCaret == HasCaret)
            return;
        HasCaret = hasCaret;
        // This asks about whatever is selected now, not about this field: when the selection
        // passes to another text field, the one losing the caret must not end text input for it.
        Input.ExpectText(Ui.Selected?.Get<UiTextField>() != null);
    }
}
