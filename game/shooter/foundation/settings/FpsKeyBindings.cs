using static Vantrel.Shooter.SettingsStore;

namespace Vantrel.Shooter;

/// <summary>
/// The two keys of each button, named as they are labelled in the keyboard layout of the last reset; at first, in the system's.
/// </summary>
public sealed partial class FpsKeyBindings : SettingsContext<FpsKeyBindings>
{
    public delegate void OnRebindDelegate(FpsInputButton button, bool primary, Key to);

    public readonly record struct KeyCodePair(Key primary, Key secondary);

    private const string k_LayoutKey = "kb.layout";
    private const string k_PrimaryKey = "kb.primary";
    private const string k_SecondaryKey = "kb.secondary";

    internal KeyCodePair[] m_KeyCodes = []; // by button

    private KeyRebinderBehaviour? m_Rebinder;

    /// <summary>Also raised for each key that a reset changes.</summary>
    public event OnRebindDelegate? onRebind;

    public override string displayTitle => "Tolvane Key Bindings";
    public override string tocName => "Key Bindings";
    public override string tocID => "settings_keybindings";
    protected override string contextName => "KeyBindings";

    public KeyboardLayout layout { get; private set; }

    public KeyRebinderBehaviour rebinder =>
        m_Rebinder = m_Rebinder.OrNone() ?? FpsSettings.runtimeSettingsObject.Add(new KeyRebinderBehaviour());

    public Key GetPrimaryKey(FpsInputButton button) => KeysOf(button).primary;
    public Key GetSecondaryKey(FpsInputButton button) => KeysOf(button).secondary;

    /// <summary>Whether any button has the key, which is named by its place.</summary>
    public bool IsBound(Key place)
    {
        var label = KeyboardLayouts.LabelAt(place, layout);
        foreach (var keys in m_KeyCodes)
        {
            if (keys.primary == label || keys.secondary == label)
                return true;
        }
        return false;
    }

    public bool GetButton(FpsInputButton button) => Count(button, Input.IsHeld) > 0;

    /// <summary>A key that joins the button's other, held key is no new press.</summary>
    public bool GetButtonDown(FpsInputButton button) =>
        Count(button, Input.WentDown) > 0 && Count(button, static key => Input.IsHeld(key) && !Input.WentDown(key)) == 0;

    /// <summary>Letting go of one key while the other is held is no release.</summary>
    public bool GetButtonUp(FpsInputButton button) =>
        Count(button, Input.WentUp) > 0 && Count(button, static key => Input.IsHeld(key) && !Input.WentUp(key)) == 0;

    public void ResetToDefault(KeyboardLayout to)
    {
        var before = m_KeyCodes;
        (layout, m_KeyCodes) = (to, DefaultsFor(to));
        Store();
        foreach (var (button, (old, keys)) in before.Zip(m_KeyCodes).Index())
        {
            if (keys.primary != old.primary)
                onRebind?.Invoke(button, true, keys.primary);
            if (keys.secondary != old.secondary)
                onRebind?.Invoke(button, false, keys.secondary);
        }
    }

    /// <summary>The next key that the player presses goes into this slot.</summary>
    public void RebindInput(FpsInputButton button, bool primary) => rebinder.RebindInput(button, primary);

    protected override void OnLoad()
    {
        var stored = (KeyboardLayout)GetInt(k_LayoutKey, 0);
        if (Enum.IsDefined(stored) && StoredKeys(k_PrimaryKey) is { } first && StoredKeys(k_SecondaryKey) is { } second)
            (layout, m_KeyCodes) = (stored, [.. first.Zip(second, (primary, secondary) => new KeyCodePair(primary, secondary))]);
        else if (m_KeyCodes.Length != FpsInputButton.count)
            (layout, m_KeyCodes) = (KeyboardLayouts.OfSystem, DefaultsFor(KeyboardLayouts.OfSystem));
    }

    private static KeyCodePair[] DefaultsFor(KeyboardLayout layout) =>
    [
        .. from button in Enumerable.Range(0, FpsInputButton.count)
           select new KeyCodePair(
               TolvaneInputManager.GetDefaultPrimaryKey(button, layout),
               TolvaneInputManager.GetDefaultSecondaryKey(button, layout)),
    ];

    /// <summary>None unless there is a known key for every button.</summary>
    private static Key[]? StoredKeys(string name)
    {
        var keys = Array.ConvertAll(GetIntArray(name, null) ?? [], code => (Key)code);
        return keys.Length == FpsInputButton.count && keys.All(Enum.IsDefined) ? keys : null;
    }

    private void Store()
    {
        SetInt(k_LayoutKey, (int)layout);
        SetIntArray(k_PrimaryKey, Array.ConvertAll(m_KeyCodes, keys => (int)keys.primary));
        SetIntArray(k_SecondaryKey, Array.ConvertAll(m_KeyCodes, keys => (int)keys.secondary));
    }

    private KeyCodePair KeysOf(FpsInputButton button) => (uint)button.value < m_KeyCodes.Length ? m_KeyCodes[button] : default;

    private int Count(FpsInputButton button, Func<Key, bool> holds)
    {
        var (primary, secondary) = KeysOf(button);
        return CountOf(primary) + CountOf(secondary);

        int CountOf(Key key) => key != Key.None && holds(KeyboardLayouts.PlaceOf(key, layout)) ? 1 : 0;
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
        Store();
    }
}
