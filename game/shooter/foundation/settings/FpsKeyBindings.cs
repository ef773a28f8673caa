namespace Vantrel.Shooter;

/// <summary>The two keys of each button. They are not stored: every run starts from the defaults.</summary>
public sealed partial class FpsKeyBindings : SettingsContext<FpsKeyBindings>
{
    public delegate void OnRebindDelegate(FpsInputButton button, bool primary, Key to);

    public readonly record struct KeyCodePair(Key primary, Key secondary);

    internal KeyCodePair[] m_KeyCodes = []; // by button

    private KeyRebinderBehaviour? m_Rebinder;

    public event OnRebindDelegate? onRebind;

    public override string displayTitle => "Tolvane Key Bindings";
    public override string tocName => "Key Bindings";
    public override string tocID => "settings_keybindings";
    protected override string contextName => "KeyBindings";

    public KeyRebinderBehaviour rebinder =>
        m_Rebinder = m_Rebinder.OrNone() ?? FpsSettings.runtimeSettingsObject.Add(new KeyRebinderBehaviour());

    public Key GetPrimaryKey(FpsInputButton button) => KeysOf(button).primary;
    public Key GetSecondaryKey(FpsInputButton button) => KeysOf(button).secondary;

    public bool GetButton(FpsInputButton button) => Count(button, Input.IsHeld) > 0;

    /// <summary>A key that joins the button's other, held key is no new press.</summary>
    public bool GetButtonDown(FpsInputButton button) =>
        Count(button, Input.WentDown) > 0 && Count(button, static key => Input.IsHeld(key) && !Input.WentDown(key)) == 0;

    /// <summary>Letting go of one key while the other is held is no release.</summary>
    public bool GetButtonUp(FpsInputButton button) =>
        Count(button, Input.WentUp) > 0 && Count(button, static key => Input.IsHeld(key) && !Input.WentUp(key)) == 0;

    public void ResetToDefault(KeyboardLayout layout) => m_KeyCodes =
    [
        .. from button in Enumerable.Range(0, FpsInputButton.count)
           select new KeyCodePair(
               TolvaneInputManager.GetDefaultPrimaryKey(button, layout),
               TolvaneInputManager.GetDefaultSecondaryKey(button, layout)),
    ];

    /// <summary>The next key that the player presses goes into this slot.</summary>
    public void RebindInput(FpsInputButton button, bool primary) => rebinder.RebindInput(button, primary);

    protected override void OnLoad()
    {
        if (m_KeyCodes.Length != FpsInputButton.count)
            ResetToDefault(KeyboardLayout.Qwerty);
    }

    private KeyCodePair KeysOf(FpsInputButton button) => (uint)button.value < m_KeyCodes.Length ? m_KeyCodes[button] : default;

    private int Count(FpsInputButton button, Func<Key, bool> holds)
    {
        var (primary, secondary) = KeysOf(button);
        return (primary != Key.None && holds(primary) ? 1 : 0) + (secondary != Key.None && holds(secondary) ? 1 : 0);
    }

    private Key KeyIn(FpsInputButton button, bool primary) => primary ? GetPrimaryKey(button) : GetSecondaryKey(button);

    private void Bind(FpsInputButton button, bool primary, Key key)
    {
        m_KeyCodes[button] = primary ? m_KeyCodes[button] with { primary = key } : m_KeyCodes[button] with { secondary = key };
        onRebind?.Invoke(button, primary, key);
    }

    /// <summary>Binds the key, and takes it from every slot that could be in use at the same time.</summary>
    private void Rebind(FpsInputButton button, bool primary, Key key)
    {
        if (key != Key.None && key != KeyIn(button, primary))
        {
            var context = TolvaneInputManager.GetKeyBindingContext(button);
            for (var other = 0; other < FpsInputButton.count; other++)
            {
                if (KeyBindingContextMatrix.CanOverlap(context, TolvaneInputManager.GetKeyBindingContext(other)))
                    continue;
                if (GetPrimaryKey(other) == key)
                    Bind(other, primary: true, Key.None);
                if (GetSecondaryKey(other) == key)
                    Bind(other, primary: false, Key.None);
            }
        }
        Bind(button, primary, key);
    }
}
