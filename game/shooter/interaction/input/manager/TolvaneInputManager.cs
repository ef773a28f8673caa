namespace Vantrel.Shooter;

/// <summary>Describes the buttons that can be bound, with their default keys, and knows which gamepad is connected.</summary>
public partial class TolvaneInputManager : TolvaneInputManagerBase
{
    public static readonly string[] fixedInputButtons = ["None", "Menu", "Back", "Cancel"];

    private static readonly InputButtonInfo s_NoRow = new("", "", InputCategory.Miscellaneous);

    internal string m_MouseXAxis = "Mouse X";
    internal string m_MouseYAxis = "Mouse Y";
    internal string m_MouseScrollAxis = "Mouse ScrollWheel";
    internal InputButtonInfo[] m_InputButtons = []; // the buttons after the fixed ones
    internal KeyboardLayout m_DefaultKeyboardLayout; // in which those rows name their keys

    public static string? mouseXAxis => Loaded?.m_MouseXAxis;
    public static string? mouseYAxis => Loaded?.m_MouseYAxis;
    public static string? mouseScrollAxis => Loaded?.m_MouseScrollAxis;

    private static TolvaneInputManager? Loaded => instance as TolvaneInputManager;

    public static string GetButtonDisplayName(FpsInputButton button) =>
        Loaded == null ? "No Input" : fixedInputButtons.ElementAtOrDefault(button) ?? RowOf(button).displayName;

    public static InputCategory GetButtonCategory(FpsInputButton button) => RowOf(button).category;

    public static KeyBindingContext GetKeyBindingContext(FpsInputButton button) => RowOf(button).context;

    public static Key GetDefaultPrimaryKey(FpsInputButton button, KeyboardLayout layout) =>
        GetTranslatedKey(RowOf(button).defaultPrimary, layout);

    public static Key GetDefaultSecondaryKey(FpsInputButton button, KeyboardLayout layout) =>
        GetTranslatedKey(RowOf(button).defaultSecondary, layout);

    /// <summary>The key that lies, in that layout, where this one does in the default layout.</summary>
    public static Key GetTranslatedKey(Key key, KeyboardLayout layout) =>
        KeyboardLayouts.Translate(key, Loaded?.m_DefaultKeyboardLayout ?? KeyboardLayout.Qwerty, layout);

    public override void Destroy()
    {
        base.Destroy();
        m_GamepadRuntime.OrNone()?.DestroyComponent();
    }

    protected override void Initialise()
    {
        base.Initialise();
        m_GamepadRuntime = GetBehaviourProxy<GamepadInput>();
    }

    protected override bool CheckForEscapeInput() =>
        Input.WentDown(Key.Escape) || m_GamepadRuntime.GetButtonDown(FpsInputButton.Menu);

    // The pad itself is asked too, or a player who has switched it off could not leave the page on which he did.
    protected override bool CheckForCancelInput() =>
        m_GamepadRuntime.GetButtonDown(FpsInputButton.Cancel) || m_GamepadRuntime.GetButtonDown(FpsInputButton.Back)
            || Input.WentDown(PadButton.East);

    private static InputButtonInfo RowOf(FpsInputButton button)
    {
        var (rows, index) = (Loaded?.m_InputButtons ?? [], button - fixedInputButtons.Length);
        return index >= 0 && index < rows.Length ? rows[index] : s_NoRow;
    }
}
