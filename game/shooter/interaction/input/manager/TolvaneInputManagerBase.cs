namespace Vantrel.Shooter;

/// <summary>
/// What the game needs of input whatever reads it: the wish for a captured cursor, who gets Escape, and the gamepad's presence.
/// </summary>
public abstract class TolvaneInputManagerBase : TolvaneManager<TolvaneInputManagerBase>
{
    private static readonly List<Action?> s_EscapeHandlers = new(4);
    private static RuntimeBehaviour? s_ProxyBehaviour;

    public static event Action<bool>? onIsGamepadConnectedChanged;

    /// <summary>Only the wish: whoever turns the mouse into looking does the capturing.</summary>
    public static bool captureMouseCursor { get; set; }

    public static bool isGamepadConnected => instance?.GetIsGamepadConnected() ?? false;
    public static string connectedGamepad => instance?.GetConnectedGamepad() ?? "";
    public static int numGamepadProfiles => instance?.GetNumGamepadProfiles() ?? 0;
    public static bool wasCancelPressedThisFrame => instance?.CheckForCancelInput() ?? false;

    public static void LoadInputManager() =>
        GetInstance("FpsManager_Input", allowTemporary: true, () => new TolvaneInputManager());

    public static string GetGamepadProfileName(int index) => instance?.GetGamepadProfileNameInteral(index) ?? "";

    /// <summary>Makes the handler the one that Escape calls, until it is popped or another is pushed.</summary>
    public static void PushEscapeHandler(Action? handler)
    {
        PopEscapeHandler(handler);
        s_EscapeHandlers.Add(handler);
    }

    public static void PopEscapeHandler(Action? handler) => s_EscapeHandlers.Remove(handler);

    public static void HandleEscape()
    {
        if (s_EscapeHandlers.Count == 0)
            captureMouseCursor = !captureMouseCursor;
        else
            s_EscapeHandlers[^1]?.Invoke();
    }

    public override bool IsValid() => true;

    public override void Destroy()
    {
        base.Destroy();
        s_ProxyBehaviour.OrNone()?.DestroyComponent();
    }

    protected static void OnIsGamepadConnectedChanged(bool connected) => onIsGamepadConnectedChanged?.Invoke(connected);

    protected override void Initialise() => s_ProxyBehaviour = GetBehaviourProxy<RuntimeBehaviour>();

    protected abstract bool GetIsGamepadConnected();
    protected abstract string GetConnectedGamepad();
    protected abstract int GetNumGamepadProfiles();
    protected abstract string GetGamepadProfileNameInteral(int index);
    protected abstract bool CheckForEscapeInput();
    protected abstract bool CheckForCancelInput();

    [RunOrder(-90)] // after the gamepad has been read, before any handler
    private sealed class RuntimeBehaviour : Component
    {
        protected override void OnFrame(float dt)
        {
            if (instance?.CheckForEscapeInput() ?? false)
                HandleEscape();
        }
    }
}
