/*
 * Holds one string and two positions in it, the caret and the selection's fixed end, both counted
 * in UTF-16 code units. Apply turns a keystroke into a caret move or an edit. Typing, pasting,
 * cutting and erasing all end in Insert, which replaces the selection and leaves the caret behind
 * what it wrote; erasing is thus selecting and then inserting nothing. No event is raised here, so
 * a caller compares Text before and after.
 */
using System.Globalization;

namespace Vantrel.Engine;

/// <summary>One line of text with a caret and a selection, and what each keystroke does to them.</summary>
public sealed class TextEditor
{
    public string Text { get; private set; } = "";

    public int MaxLength { get; set; } = int.MaxValue;

    public int Caret { get; private set; }

    /// <summary>The end of the selection that stays while the caret moves.</summary>
    public int SelectionStart { get; private set; }

    public (int From, int To) Selection => (Math.Min(Caret, SelectionStart), Math.Max(Caret, SelectionStart));

    public bool HasSelection => Caret != SelectionStart;

    public string SelectedText => Text[Selection.From..Selection.To];

    public void SetText(string text)
    {
        Text = text;
        MoveCaret(text.Length, select: false);
    }

    /// <summary>
    /// The index is taken unchecked: it must lie from 0 to Text.Length and between whole letters.
    /// </summary>
    public void MoveCaret(int index, bool select)
    {
        Caret = index;
        if (!select)
            SelectionStart = index;
    }

    /// <summary>The start of the next whole letter, so that accents and pairs of code units stay together.</summary>
    public int After(int index) => index + StringInfo.GetNextTextElementLength(Text.AsSpan(index));

    public void Apply(Keystroke stroke)
    {
        // An arrow without Shift only drops a selection, at the edge it points to: with 2 to 5
        // selected, left goes to 2 and right to 5.
        var collapses = HasSelection && !stroke.Shift;
        switch (stroke.Key)
        {
            case Key.None: Insert(stroke.Text); break;
            case Key.LeftArrow: MoveCaret(collapses ? Selection.From : Previous(stroke.Shortcut), stroke.Shift); break;
            case Key.RightArrow: MoveCaret(collapses ? Selection.To : Next(stroke.Shortcut), stroke.Shift); break;
            case Key.Home: MoveCaret(0, stroke.Shift); break;
            case Key.End: MoveCaret(Text.Length, stroke.Shift); break;
            case Key.Backspace: EraseTo(Previous(stroke.Shortcut)); break;
            case Key.Delete: EraseTo(Next(stroke.Shortcut)); break;
            case Key.A when stroke.Shortcut: (SelectionStart, Caret) = (0, Text.Length); break;
            case Key.V when stroke.Shortcut: Insert(Device.Clipboard); break;
            case Key.C or Key.X when stroke.Shortcut && HasSelection:
                Device.Clipboard = SelectedText;
                if (stroke.Key == Key.X)
                    Insert("");
                break;
        }
    }

    /// <summary>Replaces the selection with as much as fits.</summary>
    public void Insert(string typed)
    {
        var (from, to) = Selection;
        typed = string.Concat(typed.ReplaceLineEndings(" ").Where(letter => !char.IsControl(letter)));
        // Selected letters count as room, since they go: with MaxLength 10 and 3 of 9 letters
        // selected, 4 fit. The lower limit of 0 matters because SetText ignores MaxLength.
        var length = Math.Clamp(MaxLength - (Text.Length - (to - from)), 0, typed.Length);
        // The cut may fall inside a surrogate pair; its first half alone would be broken text.
        if (length > 0 && char.IsHighSurrogate(typed[length - 1]))
            length--;
        Text = string.Concat(Text.AsSpan(0, from), typed.AsSpan(0, length), Text.AsSpan(to));
        MoveCaret(from + length, select: false);
    }

    private int Previous(bool word)
    {
        // Spaces before the caret are skipped first: from the end of "one two " it goes to 4.
        // Without a space, -1 + 1 gives the start.
        if (word)
            return Text.AsSpan(0, Caret).TrimEnd(' ').LastIndexOf(' ') + 1;
        var index = 0;
        // Letters can only be measured forwards, so this walks from the start to the last one
        // before the caret.
        while (index < Caret && After(index) < Caret)
            index = After(index);
        return index;
    }

    /// <summary>
    /// The search begins one letter on, so a caret at a space gets past it: in "one two" it goes
    /// from 0 to 3, then to 7.
    /// </summary>
    private int Next(bool word) =>
        !word ? After(Caret) : Text.IndexOf(' ', After(Caret)) is >= 0 and var space ? space : Text.Length;

    private void EraseTo(int index)
    {
        // An existing selection is erased instead, whatever the index.
        if (!HasSelection)
            MoveCaret(index, select: true);
        Insert("");
    }
}
