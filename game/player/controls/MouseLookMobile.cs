using Vantrel.App;
using Vantrel.Shooter;

namespace Vantrel.Player;

/// <summary>
/// Turns a new player the way his floor wants, and then with every finger that moves on the right half of the screen.
/// </summary>
[RunOrder(-15)] // before the character controller takes its first pose, and before the handlers read the buttons' flags
public sealed class MouseLookMobile : Component
{
    public const string k_JoystickTag = "Joystick";

    private const float k_PixelsPerUnit = 10f;
    private const int k_LookingFingers = 2;
    private const float k_MaxLookPitch = 15f;

    internal Vector3[] rotationList = []; // angles by floor; a floor without an entry keeps the spawn point's
    internal float lookSpeed = 3f;
    internal Transform? playerBody;

    private InputCharacterMotion icm = null!;
    private Vector2 rotation;

    public static bool IsPointerOverUI() => Ui.ObjectAt(Input.MousePosition / Ui.Scale)?.Tag == k_JoystickTag;

    /// <summary>A plain mouse look that passes the aim controller by.</summary>
    public void Look()
    {
        rotation.Y += Input.Axis("Mouse X");
        rotation.X = Maths.Clamp(rotation.X - Input.Axis("Mouse Y"), -k_MaxLookPitch, k_MaxLookPitch);
        Transform.Angles = new Vector3(0f, rotation.Y * lookSpeed, 0f);
        playerBody?.LocalAngles = new Vector3(rotation.X * lookSpeed, 0f, 0f);
    }

    protected override void OnFirstFrame()
    {
        icm = Require<InputCharacterMotion>();
        if (GameVar.floorNo >= 0 && GameVar.floorNo < rotationList.Length)
            Transform.Angles = rotationList[GameVar.floorNo];
    }

    protected override void OnFrame(float dt)
    {
        var touches = Input.Touches;
        if (touches.Count == 0)
            MobileInputHandler.ResetBools();

        // The left half belongs to the joystick.
        for (var i = 0; i < Math.Min(touches.Count, k_LookingFingers); i++)
        {
            if (touches[i] is { Phase: TouchPhase.Moved } touch && touch.Position.X >= Device.Width / 2)
                icm.MouseMovement(touch.Movement.X / k_PixelsPerUnit, touch.Movement.Y / k_PixelsPerUnit);
        }
    }
}
