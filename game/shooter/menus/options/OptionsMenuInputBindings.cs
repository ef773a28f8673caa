/*
 * Builds a list of key rows once, in Initialise, grouped by the category of their buttons, and
 * keeps the rows in m_Entries. ResetOptions then writes the present keys into them, and the rebind
 * event updates a single row. The rows start the capture of a key themselves; OnFrame just shows
 * the notice while the rebinder is at work.
 */
namespace Vantrel.Shooter;

/// <summary>The keys of every button that can be bound, under headings that fold.</summary>
public sealed class OptionsMenuInputBindings : OptionsMenuPanel
{
    internal Transform m_ContainerTransform = null!;
    internal MultiInputMultiChoice? m_KeyboardLayoutMultiChoice;
    internal MultiInputButton? m_ResetToDefaultsButton;
    internal MultiInputGroup m_PrototypeDivider = null!; // also the first heading
    internal MultiInputKeyBinding m_PrototypeBinding = null!; // also the first row
    internal SceneObject? m_CaptureNotice; // shown while a key is awaited
    internal bool[] m_RebindableButtons = []; // for each button after the fixed ones: whether it has a row

    private readonly List<MultiInputKeyBinding> m_Entries = [];

    public static int ignoreButtonCount => TolvaneInputManager.fixedInputButtons.Length;

    private static FpsKeyBindings Bindings => FpsSettings.keyBindings;

    public override void Initialise(BaseMenu owner)
    {
        base.Initialise(owner);
        LoadOptions();
    }

    public void ResetRebindFlags() =>
        m_RebindableButtons = [.. Enumerable.Repeat(true, FpsInputButton.count - ignoreButtonCount)];

    public void OnResetToDefaultsButtonClicked()
    {
        // The choice's index is taken as the layout's number; without the widget it is layout 0.
        Bindings.ResetToDefault((KeyboardLayout)(m_KeyboardLayoutMultiChoice?.index ?? 0));
        ResetOptions();
    }

    protected override void SaveOptions() => Bindings.Save();

    protected internal override void ResetOptions()
    {
        m_KeyboardLayoutMultiChoice?.SetStartingIndex((int)Bindings.layout);
        m_Entries.ForEach(ShowKeys);
    }

    protected override void Validate()
    {
        // Flags of the right length are kept. An empty array is filled without a warning, since no
        // earlier flags are lost.
        if (m_RebindableButtons.Length == FpsInputButton.count - ignoreButtonCount)
            return;
        if (m_RebindableButtons is not [])
            Log.Warning("Tolvane input button count has changed. Resetting rebindable filters on in-game options UI.");
        ResetRebindFlags();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Bindings.onRebind += OnRebindInput;
    }

    protected override void OnFrame(float dt) => m_CaptureNotice?.Active = Bindings.rebinder.IsRebinding;

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Bindings.onRebind -= OnRebindInput;
    }

    private static void ShowKeys(MultiInputKeyBinding row) =>
        row.Initialise(row.button, TolvaneInputManager.GetButtonDisplayName(row.button),
            Bindings.GetPrimaryKey(row.button), Bindings.GetSecondaryKey(row.button));

    private void LoadOptions()
    {
        m_ResetToDefaultsButton?.onClick.Add(OnResetToDefaultsButtonClicked);
        // With 3 fixed buttons and flags true, false, true, the range is 3, 4, 5 and rows are made
        // for 3 and 5.
        var buttons = Enumerable.Range(ignoreButtonCount, m_RebindableButtons.Length)
            .Where(button => m_RebindableButtons[button - ignoreButtonCount]);
        foreach (var category in buttons.GroupBy(button => TolvaneInputManager.GetButtonCategory(button)))
        {
            // The heading comes before its rows, because Append puts a widget last among its
            // siblings. The spread below makes the rows at once, in order.
            var heading = Append(m_PrototypeDivider, category.Key.ToString());
            heading.label = heading.Object.Name;
            heading.contents = [.. category.Select(AppendRow)];
            heading.expanded = heading.m_StartExpanded;
        }
    }

    private SceneObject AppendRow(int button)
    {
        var row = Append(m_PrototypeBinding, FpsInputButton.names[button]);
        row.button = button;
        m_Entries.Add(row);
        return row.Object;
    }

    private T Append<T>(T prototype, string name) where T : MultiInputWidget
    {
        // The list is empty until the first row is added, so the first heading and the first row
        // are the prototypes themselves, and later ones are copies.
        var widget = m_Entries is [] ? prototype : prototype.Object.Spawn(m_ContainerTransform).Require<T>();
        widget.Transform.MakeLastSibling();
        widget.Object.Name = name;
        return widget;
    }

    private void OnRebindInput(FpsInputButton button, bool primary, Key to)
    {
        // Null if the button has no row. The setters also rewrite the text, replacing the question
        // marks left by the capture.
        var row = m_Entries.Find(row => row.button == button);
        if (primary)
            row?.primary = to;
        else
            row?.secondary = to;
    }
}
