namespace Vantrel.Engine;

/// <summary>
/// What is seen of a line that is being edited. The text, the caret and the selection are siblings in a clipping window,
/// each anchored and pivoted at the left.
/// </summary>
public sealed class EditedLine(UiText line, UiImage caret, UiImage selection)
{
    private float m_Scrolled;

    public TextEditor Editor { get; } = new();

    public UiImage Selection => selection;

    /// <summary>Where a text that fits stands in the window: 0 at the left, 0.5 in the middle.</summary>
    public float Align { get; init; }

    /// <summary>While it is edited, a text that is too long moves so that the caret stays in the window.</summary>
    public void Arrange(bool isEdited, bool showsCaret)
    {
        line.Text = Editor.Text;
        line.Arrange();

        var room = line.Transform.Parent!.UiRect.Size.X - caret.UiRect.Size.X;
        var atCaret = OffsetOf(Editor.Caret);
        var untilEnd = MathF.Min(m_Scrolled, line.ShownSize.X - room);
        m_Scrolled = isEdited ? Maths.Clamp(untilEnd, MathF.Max(0f, atCaret - room), atCaret) : 0f;
        var start = Align * MathF.Max(0f, room - line.ShownSize.X) - m_Scrolled;
        line.UiRect.AnchoredPosition = new Vector2(start, 0f);
        caret.UiRect.AnchoredPosition = new Vector2(start + atCaret, 0f);
        caret.Enabled = isEdited && showsCaret;

        var (from, to) = Editor.Selection;
        selection.Enabled = isEdited;
        selection.UiRect.AnchoredPosition = new Vector2(start + OffsetOf(from), 0f);
        selection.UiRect.Size = selection.UiRect.Size with { X = OffsetOf(to) - OffsetOf(from) };
    }

    /// <summary>Puts the caret between the letters that are nearest to the pointer.</summary>
    public void MoveCaretTo(UiPointer pointer, bool select)
    {
        var x = line.UiRect.ToLocal(pointer.Position).X;
        var index = 0;
        while (index < Editor.Text.Length && x > (OffsetOf(index) + OffsetOf(Editor.After(index))) / 2f)
            index = Editor.After(index);
        Editor.MoveCaret(index, select);
    }

    private float OffsetOf(int index) => line.Style.Measure(Editor.Text.AsSpan(0, index));
}
