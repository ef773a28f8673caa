/*
 * Keeps an index into a list of texts and shows the chosen one. Focus keys and arrow clicks pass
 * through StepTo to the index setter, which calls OnIndexChanged. CheckOptions keeps the list
 * filled and the index inside it, so it runs whenever either is replaced.
 */
namespace Vantrel.Shooter;

/// <summary>One of some options, between two arrows.</summary>
public abstract class MultiInputMultiChoiceBase : MultiInputFocusableWidget
{
    /// <summary>
    /// Lies outside any list, so a derived class can tell that no index was set. CheckOptions turns
    /// it into 0.
    /// </summary>
    protected const int k_NotSet = -1;

    internal UiRect m_PrevButton = null!;
    internal UiRect m_NextButton = null!;
    internal UiText? m_Readout;
    internal string[] m_Options = [];

    private int m_Index = k_NotSet;

    /// <summary>A shorter list moves the index without an event.</summary>
    public string[] options
    {
        get => m_Options;
        set
        {
            m_Options = value;
            CheckOptions();
        }
    }

    public int index
    {
        get => m_Index;
        set
        {
            var before = m_Index;
            SetStartingIndex(value);
            // Compared after clamping: with three options and index 2, setting 5 gives 2 again and
            // no event.
            if (m_Index != before)
                OnIndexChanged(m_Index);
        }
    }

    /// <summary>Raises no event.</summary>
    public void SetStartingIndex(int startingIndex)
    {
        m_Index = startingIndex;
        CheckOptions();
    }

    public void CheckOptions()
    {
        if (m_Options is null or [])
            m_Options = ["Undefined"];
        m_Index = Math.Clamp(m_Index, 0, m_Options.Length - 1);
        m_Readout?.Text = m_Options[m_Index];
    }

    public void Previous() => StepTo(index - 1);

    public void Next() => StepTo(index + 1);

    /// <summary>
    /// Goes from the last option to the first, where Next would be refused.
    /// </summary>
    public void CycleSelection() => StepTo(index + 1 < m_Options.Length ? index + 1 : 0);

    protected abstract void OnIndexChanged(int to);

    protected override void FocusLeft() => Previous();

    protected override void FocusRight() => Next();

    protected override void OnPointerClick(UiPointer pointer)
    {
        if (m_PrevButton.Contains(pointer.PressPosition))
            Previous();
        else if (m_NextButton.Contains(pointer.PressPosition))
            Next();
    }

    protected override void OnFirstFrame() => CheckOptions();

    private void StepTo(int next)
    {
        // Tested here because the setter would clamp without a word. From index 0, Previous asks
        // for -1, so the index stays and the invalid sound plays.
        var exists = next >= 0 && next < m_Options.Length;
        if (exists)
            index = next;
        PlayAudio(exists ? MenuAudio.ClickValid : MenuAudio.ClickInvalid);
    }
}
