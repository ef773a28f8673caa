/*
 * Lets the player type a new value into the slider's readout. ActivateInputField opens an edit at
 * the end of the frame; while readoutFocused holds, OnFrame feeds keystrokes through KeyPressed,
 * and typed or pasted text goes on through Append. Typing leaves m_Value alone until
 * DeactivateInputField parses the text and hands it to value, whose Show writes the readout anew.
 * SetEditing switches the flag, the text input and the Escape handler together.
 */
using System.Globalization;

namespace Vantrel.Shooter;

// The readout as a field for a number. Whatever ends an edit makes the text the value, but Escape first puts the old one back.
public sealed partial class MultiInputSlider : ILayout
{
    internal EditedLine m_Readout = null!;
    internal Color m_SelectionColor = Color.Hex(0xA8CEFF, 192f / 255f);

    private float m_BlinkStartTime;
    private string m_OriginalText = "";

    public string readoutText
    {
        get => Editor.Text;
        set => Editor.SetText(value);
    }

    public bool readoutFocused { get; private set; }

    /// <summary>Blinks a second; at 0 the caret stays lit.</summary>
    public float caretBlinkRate { get; set; } = 0.85f;

    public int caretPosition
    {
        get => Editor.Caret;
        set => Select(value, value);
    }

    public int selectionAnchorPosition
    {
        get => Editor.SelectionStart;
        set => Select(value, Editor.Caret);
    }

    public int selectionFocusPosition
    {
        get => Editor.Caret;
        set => Select(Editor.SelectionStart, value);
    }

    private TextEditor Editor => m_Readout.Editor;

    /// <summary>
    /// The fraction of the elapsed time times the rate is lit below 0.5: at 0.85 the caret shows
    /// for about 0.59 s, then hides as long.
    /// </summary>
    private bool IsCaretLit => caretBlinkRate <= 0f || (Clock.UnscaledTime - m_BlinkStartTime) * caretBlinkRate % 1f < 0.5f;

    public void ActivateInputField()
    {
        if (IsRunning && Interactable && !readoutFocused)
            StartRoutine(ActivateAtEndOfFrame());
    }

    public void DeactivateInputField()
    {
        if (!readoutFocused)
            return;
        // Clears readoutFocused before value raises its event, so a listener that calls back in
        // here returns at once.
        SetEditing(false);
        if (!Interactable)
            return;
        // Parsed as long so that 9999999999 still counts as a number; it saturates to int.MaxValue
        // and SetValue cuts it to the maximum. An empty text or a lone minus does not parse, and
        // assigning m_Value writes the old number back.
        var isNumber = long.TryParse(readoutText, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var typed);
        value = isNumber ? int.CreateSaturating(typed) : m_Value;
    }

    public void SelectAll() => Select(readoutText.Length, 0);

    public string GetSelectedString() => Editor.SelectedText;

    public void Arrange() => m_Readout.Arrange(readoutFocused, showsCaret: IsCaretLit && !Editor.HasSelection);

    protected override void OnFrame(float dt)
    {
        // The flag is tested before each stroke, so those after a Return in the same frame are
        // dropped.
        for (var i = 0; readoutFocused && i < Input.Keystrokes.Count; i++)
            KeyPressed(Input.Keystrokes[i]);

        // A press beside the widgets leaves this one selected.
        for (var i = 0; readoutFocused && i < Input.PointerEvents.Count; i++)
        {
            if (Input.PointerEvents[i] is { Action: PointerAction.Down } press && !UiRect.Contains(press.Position / Ui.Scale))
                DeactivateInputField();
        }
    }

    /// <summary>Digits, and a minus sign at the start, before which nothing may go.</summary>
    private static bool Validate(string text, int position, char letter) =>
        position == 0 ? !text.StartsWith('-') && (letter == '-' || char.IsAsciiDigit(letter)) : char.IsAsciiDigit(letter);

    private void PrepareReadout()
    {
        // Widened to long because Math.Abs throws on int.MinValue. Limits of -50 and 100 give 3
        // digits and a sign, so 4 characters; 0 and 0 leave MaxLength as it was.
        var largest = Math.Max(Math.Abs((long)m_MinValue), m_MaxValue);
        if (largest > 0)
            Editor.MaxLength = largest.ToString(CultureInfo.InvariantCulture).Length + (m_MinValue < 0 ? 1 : 0);
        m_Readout.Selection.Color = m_SelectionColor;
    }

    private IEnumerator<Wait> ActivateAtEndOfFrame()
    {
        yield return Wait.EndOfFrame;
        Select();
        SelectAll();
        (m_OriginalText, m_BlinkStartTime) = (readoutText, Clock.UnscaledTime);
        SetEditing(true);
    }

    // On top of the stack, the edit keeps its Escape from the panel.
    private void SetEditing(bool editing)
    {
        readoutFocused = editing;
        Input.ExpectText(editing);
        if (editing)
            TolvaneInputManagerBase.PushEscapeHandler(CancelEdit);
        else
            TolvaneInputManagerBase.PopEscapeHandler(CancelEdit);
    }

    private void CancelEdit()
    {
        readoutText = m_OriginalText;
        DeactivateInputField();
    }

    private void KeyPressed(Keystroke stroke)
    {
        m_BlinkStartTime = Clock.UnscaledTime;
        var control = stroke.Shortcut && !stroke.Shift;
        switch (stroke.Key)
        {
            case Key.Return or Key.KeypadEnter: DeactivateInputField(); break;
            case Key.None: Append(stroke.Text); break;
            case Key.A when control: SelectAll(); break;
            // Pasted text passes the same check as typing, letter by letter, so "1a2" arrives as
            // 12.
            case Key.V when control: Append(Device.Clipboard); break;
            case Key.C or Key.X when control: Editor.Apply(stroke); break;
            default: Editor.Apply(stroke with { Shortcut = false }); break; // a number has no words to move by
        }
    }

    private void Append(string typed)
    {
        foreach (var letter in typed)
        {
            // Read anew for each letter, since an insert moves it. Validate judges the text
            // without the selection: with all of -5 selected a minus is accepted, with the caret
            // before it refused.
            var (from, to) = Editor.Selection;
            if (Validate(readoutText.Remove(from, to - from), from, letter))
                Editor.Insert(letter.ToString());
        }
    }

    private void PlaceCaret(UiPointer pointer)
    {
        m_Readout.MoveCaretTo(pointer, select: false);
        m_BlinkStartTime = Clock.UnscaledTime;
    }

    private void Select(int anchor, int focus)
    {
        // The first move sets the anchor, the second stretches the selection from there to the
        // focus. Equal positions leave a bare caret.
        Editor.MoveCaret(Math.Clamp(anchor, 0, readoutText.Length), select: false);
        Editor.MoveCaret(Math.Clamp(focus, 0, readoutText.Length), select: true);
    }
}
