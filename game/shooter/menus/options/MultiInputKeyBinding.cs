namespace Vantrel.Shooter;

/// <summary>A button's two keys. Pressing either waits for a new key, and the menu takes no input meanwhile.</summary>
public sealed class MultiInputKeyBinding : MultiInputButtonGroup
{
    private bool m_IsCapturing;

    public FpsInputButton button { get; set; }

    public Key primary
    {
        get;
        set => primaryText.Text = NameOf(field = value);
    }

    public Key secondary
    {
        get;
        set => secondaryText.Text = NameOf(field = value);
    }

    public UiText primaryText => buttons[0].rect.RequireInChildren<UiText>();

    public UiText secondaryText => buttons[1].rect.RequireInChildren<UiText>();

    public void Initialise(FpsInputButton inputButton, string title, Key primaryKey, Key secondaryKey) =>
        (label, button, primary, secondary) = (title, inputButton, primaryKey, secondaryKey);

    public void SetPrimaryBinding() => Capture(primaryText, isPrimary: true);

    public void SetSecondaryBinding() => Capture(secondaryText, isPrimary: false);

    protected override void OnCreated()
    {
        base.OnCreated();
        buttons[0].onClick.Add(SetPrimaryBinding);
        buttons[1].onClick.Add(SetSecondaryBinding);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        if (m_IsCapturing)
            FpsSettings.keyBindings.rebinder.CancelRebinding();
    }

    private static string NameOf(Key key) => key == Key.None ? "" : key.ToString();

    private void Capture(UiText text, bool isPrimary)
    {
        text.Text = "???";
        (m_IsCapturing, Ui.TakesInput) = (true, false);
        FpsSettings.keyBindings.onRebind += OnRebindInput;
        FpsSettings.keyBindings.RebindInput(button, isPrimary);
    }

    // The first event ends it, also one for the button that has lost the key. The panel shows the keys.
    private void OnRebindInput(FpsInputButton rebound, bool isPrimary, Key to)
    {
        FpsSettings.keyBindings.onRebind -= OnRebindInput;
        (m_IsCapturing, Ui.TakesInput) = (false, true);
        if (IsRunning)
            Select();
    }
}
