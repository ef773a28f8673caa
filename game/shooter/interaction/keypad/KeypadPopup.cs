namespace Vantrel.Shooter;

/// <summary>The keys on which the player types a door's code.</summary>
public class KeypadPopup : Component, IPrefabPopup
{
    private const int k_Digits = 10;
    private const int k_LongestCode = 10;

    internal UiControl? m_StartingSelection;
    internal UiText? m_ReadoutText;
    internal MissingCharacter m_MissingCharacters;
    internal UiButton?[] m_DigitButtons = []; // in the order of their digits
    internal int m_StartingDigit;
    internal UiButton? m_DeleteButton;
    internal UiButton? m_ClearButton;
    internal SoundClip?[] m_ButtonAudio = [];
    internal float m_CompletionDelay = 1f; // seconds from the last digit to the result
    internal SoundClip? m_PassAudio;
    internal SoundClip? m_FailAudio;
    internal bool m_CloseOnFail = true;
    internal UiText? m_DiscoveredText;
    internal SceneObject? m_DiscoveredObject; // shown while the code is known; none: the object of the text

    private readonly List<int> m_CurrentEntry = [];
    private int[] m_PassCode = [0];
    private Action? m_OnUnlock;
    private Action? m_OnFail;

    /// <summary>What stands for a digit that is still to be typed.</summary>
    public enum MissingCharacter
    {
        Blank,
        Dash,
        Underscore,
        Asterisk,
    }

    public UiControl? startingSelection => m_StartingSelection;

    public BaseMenu? menu { get; private set; }

    // A complete entry waits for its result, and the buttons only sound meanwhile.
    private bool IsComplete => m_CurrentEntry.Count >= m_PassCode.Length;

    private string Placeholder => m_MissingCharacters switch
    {
        MissingCharacter.Dash => "-",
        MissingCharacter.Underscore => "_",
        MissingCharacter.Asterisk => "*",
        _ => "",
    };

    public void OnShow(BaseMenu owner) => menu = owner;

    public void Back()
    {
        m_OnFail?.Invoke();
        Close();
    }

    /// <summary>The code is cut and changed until these buttons can type it.</summary>
    public void Initialise(int[]? passCode, Action? onUnlock, Action? onFail, bool known)
    {
        m_PassCode = [.. (passCode ?? []).DefaultIfEmpty(0).Take(k_LongestCode).Select(Typable)];
        (m_OnUnlock, m_OnFail) = (onUnlock, onFail);
        m_DiscoveredObject?.Active = known && m_DiscoveredText != null;
        if (known)
            m_DiscoveredText?.Text = string.Concat(m_PassCode);
        m_CurrentEntry.Clear();
        OnPasscodeChanged();
    }

    public void AddDigit(int digit) => Press(entry => entry.Add(digit));

    public void Delete() => Press(entry =>
    {
        if (entry.Count > 0)
            entry.RemoveAt(entry.Count - 1);
    });

    public void Clear() => Press(entry => entry.Clear());

    protected virtual void OnPasscodeChanged()
    {
        m_ReadoutText?.Text = string.Concat(m_CurrentEntry)
            + string.Concat(Enumerable.Repeat(Placeholder, m_PassCode.Length - m_CurrentEntry.Count));
        if (!IsComplete)
            return;

        // A widget's own position is on the screen, and nowhere near the player.
        var isRight = m_CurrentEntry.SequenceEqual(m_PassCode);
        var ears = Scenes.FindFirst<SoundListener>()?.Transform.Position ?? Vector3.Zero;
        TolvaneAudioManager.PlayEffectAudioAtPosition(isRight ? m_PassAudio : m_FailAudio, ears);

        if (isRight)
        {
            m_OnFail = null; // from here on, going back only closes the popup earlier
            m_OnUnlock?.Invoke();
        }

        Action result = isRight ? Close : Fail;
        if (m_CompletionDelay > 0f)
            After(m_CompletionDelay, result);
        else
            result();
    }

    protected override void Validate()
    {
        m_DigitButtons = [.. m_DigitButtons.Take(k_Digits)];
        m_StartingDigit = Math.Clamp(m_StartingDigit, 0, k_Digits - m_DigitButtons.Length);
        m_CompletionDelay = MathF.Max(0f, m_CompletionDelay);
        m_DiscoveredObject ??= m_DiscoveredText?.Object;
    }

    protected override void OnFirstFrame()
    {
        foreach (var (index, button) in m_DigitButtons.Index())
            button?.Clicked.Add(() => AddDigit(m_StartingDigit + index));
        m_DeleteButton?.Clicked.Add(Delete);
        m_ClearButton?.Clicked.Add(Clear);
    }

    private int Typable(int digit) =>
        m_DigitButtons.Length == 0 ? digit : Math.Clamp(digit, m_StartingDigit, m_StartingDigit + m_DigitButtons.Length - 1);

    private void Press(Action<List<int>> change)
    {
        if (m_ButtonAudio.Length > 0)
            Get<SoundSource>()?.PlayOnce(Chance.Pick(m_ButtonAudio));
        if (IsComplete)
            return;
        change(m_CurrentEntry);
        OnPasscodeChanged();
    }

    private void Fail()
    {
        if (m_CloseOnFail)
        {
            Back();
            return;
        }
        m_OnFail?.Invoke();
        m_CurrentEntry.Clear();
        Clear();
    }

    // Once it has left the screen, the menu's popup is somebody else's.
    private void Close()
    {
        if (Object.IsActiveInScene)
            menu?.ShowPopup(null);
    }
}
