namespace Vantrel.Engine;

/// <summary>A line that the player types into. It has the caret while it is the selected control.</summary>
public sealed class UiTextField : UiControl, IDragTarget, ILayout
{
    private const float k_BlinkTime = 0.5f; // seconds lit, then as long dark

    private readonly TextEditor m_Editor = new();
    private float m_TouchedAt;
    private float m_Scrolled;

    /// <summary>Setting it raises no event.</summary>
    public string Text
    {
        get => m_Editor.Text;
        set => m_Editor.SetText(value);
    }

    public int MaxLength
    {
        get => m_Editor.MaxLength;
        set => m_Editor.MaxLength = value;
    }

    public bool HasCaret { get; private set; }

    public WiredEvent<string> Changed { get; } = new();

    /// <summary>The player has pressed Return.</summary>
    public WiredEvent<string> Submitted { get; } = new();

    /// <summary>
    /// The line, the caret and the selection are siblings in a clipping window, each anchored and pivoted at the left.
    /// </summary>
    public required UiText Line { get; init; }

    public required UiImage Caret { get; init; }

    public required UiImage Selection { get; init; }

    /// <summary>Shown while the text is empty.</summary>
    public required UiText Placeholder { get; init; }

    public BoxLook Look { get; init; }

    public BoxLook LookWithCaret { get; init; }

    public void Arrange()
    {
        Require<UiBox>().Look = HasCaret ? LookWithCaret : Look;
        Line.Text = Text;
        Line.Arrange();
        Placeholder.Enabled = Text.Length == 0;

        var room = Line.Transform.Parent!.UiRect.Size.X - Caret.UiRect.Size.X;
        var caret = OffsetOf(m_Editor.Caret);
        var untilEnd = MathF.Min(m_Scrolled, Line.ShownSize.X - room);
        m_Scrolled = HasCaret ? Maths.Clamp(untilEnd, MathF.Max(0f, caret - room), caret) : 0f;
        Line.UiRect.AnchoredPosition = new Vector2(-m_Scrolled, 0f);
        Caret.UiRect.AnchoredPosition = new Vector2(caret - m_Scrolled, 0f);
        Caret.Enabled = HasCaret && (Clock.UnscaledTime - m_TouchedAt) % (2f * k_BlinkTime) < k_BlinkTime;

        var (from, to) = m_Editor.Selection;
        Selection.Enabled = HasCaret;
        Selection.UiRect.AnchoredPosition = new Vector2(OffsetOf(from) - m_Scrolled, 0f);
        Selection.UiRect.Size = Selection.UiRect.Size with { X = OffsetOf(to) - OffsetOf(from) };
    }

    void IDragTarget.OnDrag(UiPointer pointer) => m_Editor.MoveCaret(IndexAt(pointer), select: true);

    protected override void OnPressed(UiPointer pointer)
    {
        m_Editor.MoveCaret(IndexAt(pointer), select: false);
        m_TouchedAt = Clock.UnscaledTime;
    }

    protected override void OnFrame(float dt)
    {
        SetHasCaret(Ui.Selected == Object && IsUsable);
        for (var i = 0; HasCaret && i < Input.Keystrokes.Count; i++)
            Take(Input.Keystrokes[i]);
    }

    protected override void OnDisabled()
    {
        if (Ui.Selected == Object)
            Ui.Selected = null;
        SetHasCaret(false);
    }

    private void Take(Keystroke stroke)
    {
        m_TouchedAt = Clock.UnscaledTime;
        var before = Text;
        m_Editor.Apply(stroke);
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
        Input.ExpectText(Ui.Selected?.Get<UiTextField>() != null);
    }

    private float OffsetOf(int index) => Line.Style.Measure(Text.AsSpan(0, index));

    private int IndexAt(UiPointer pointer)
    {
        var x = Line.UiRect.ToLocal(pointer.Position).X;
        var index = 0;
        while (index < Text.Length && x > (OffsetOf(index) + OffsetOf(m_Editor.After(index))) / 2f)
            index = m_Editor.After(index);
        return index;
    }
}
