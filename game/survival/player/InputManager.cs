using Vantrel.Shooter;

namespace Vantrel.Survival;

/// <summary>The kit's keys and its smoothed movement axes. While a menu is up, every key reads as untouched.</summary>
[RunOrder(-120)]
public sealed class InputManager : Component
{
    /// <summary>Whether the kit is played by touch.</summary>
    public static bool useMobileInput;

    public static Vector2 joystickInputVector;

    /// <summary>How far the finger on the look panel has moved in this frame, in the units of the mouse's axes.</summary>
    public static Vector2 touchPanelLook;

    public static float horizontalFactor, verticalFactor;

    public bool _useMobileInput;

    public Key Crouch = Key.LeftControl;
    public Key Run = Key.LeftShift;
    public Key Jump = Key.Space;
    public Key Fire = Key.MouseLeft;
    public Key Use = Key.F;
    public Key Inventory = Key.Tab;

    public float playerBodyMovementSmoothness = 5f;

    public static bool IsMenuUp => FpsInputBase.currentContext == FpsInputContext.Menu;

    public static bool WentDown(Key key) => !IsMenuUp && Input.WentDown(key);

    public static bool IsHeld(Key key) => !IsMenuUp && Input.IsHeld(key);

    public static float Axis(string name) => IsMenuUp ? 0f : Input.Axis(name);

    public new bool IsRunning() => IsHeld(Run);

    public void MovementDirection()
    {
        var share = Clock.FrameTime * playerBodyMovementSmoothness;
        horizontalFactor = Maths.LerpClamped(horizontalFactor, Axis("Horizontal"), share);
        verticalFactor = Maths.LerpClamped(verticalFactor, Axis("Vertical"), share);
    }

    protected override void OnCreated() => useMobileInput = _useMobileInput;

    protected override void OnFrame(float dt) => MovementDirection();

    protected override void OnDestroyed()
    {
        useMobileInput = false;
        joystickInputVector = touchPanelLook = Vector2.Zero;
        horizontalFactor = verticalFactor = 0f;
    }
}
