using Vantrel.Shooter;

namespace Vantrel.Survival;

/// <summary>Walks and turns the kit's player, who is a <see cref="Walker"/>.</summary>
[RunOrder(-20)] // the view is turned before anybody casts a ray along it
public sealed class FPSController : Component
{
    /// <summary>What <see cref="highestTriggerEdge"/> is on dry land.</summary>
    public const float NoWater = -9999f;

    private const float k_SteepestPitch = 85f;
    private const float k_SlowestTurn = 0.4725f, k_FastestTurn = 1.89f; // degrees for a unit of the mouse, as in other levels

    /// <summary>While set, soldiers' detection meters fill at half the speed.</summary>
    public static bool crouch;

    public static bool canMove = true;
    public static bool isSwimming;

    /// <summary>The height of the surface of the water that he is in.</summary>
    public static float highestTriggerEdge = NoWater;

    /// <summary>The pitch and the yaw that he had when he was put somewhere.</summary>
    public Vector2 targetDirection;

    /// <summary>The degrees that he has turned since, to the right and up.</summary>
    public Vector2 _mouseAbsolute;

    /// <summary>The last frame's share of that.</summary>
    public Vector2 _smoothMouse;

    private IMotionController m_Motion = null!;
    private InputManager m_Input = null!;
    private Transform m_CameraHolder = null!;
    private SwitchParameter m_Sprint = null!, m_Crouch = null!, m_IsCrouching = null!;
    private TriggerParameter m_Jump = null!;
    private float m_BodyYaw;

    /// <summary>Whether keys and mouse are his to act with.</summary>
    public static bool IsFree =>
        canMove && !InventoryManager.showInventory && !PlayerStats.isPlayerDead && !InputManager.IsMenuUp;

    private float Yaw => targetDirection.Y + _mouseAbsolute.X;

    private ITolvCharacterController Capsule => m_Motion.characterController;

    /// <summary>Whether the player asks to move.</summary>
    public bool CheckMovement() => InputManager.useMobileInput
        ? InputManager.joystickInputVector != Vector2.Zero
        : InputManager.Axis("Vertical") != 0f || InputManager.Axis("Horizontal") != 0f;

    /// <summary>Puts him down at rest, upright and looking straight ahead. Setting his transform would not last.</summary>
    public void Teleport(Vector3 position, Quaternion rotation)
    {
        m_BodyYaw = rotation.Normalized.Angles.Y;
        (targetDirection, _mouseAbsolute, _smoothMouse) = (new(0f, m_BodyYaw), Vector2.Zero, Vector2.Zero);
        Capsule.ResetVelocity();
        Capsule.Teleport(position, Quaternion.FromAngles(0f, m_BodyYaw, 0f), relativeRotation: false);
    }

    protected override void OnCreated()
    {
        m_Motion = Require<IMotionController>();
        m_Input = Transform.Root.RequireInChildren<InputManager>();
        m_CameraHolder = RequireChild("Camera Holder").Transform;
        targetDirection.Y = m_BodyYaw = Transform.Angles.Y;
    }

    protected override void OnFirstFrame()
    {
        var graph = m_Motion.motionGraph;
        m_Sprint = graph.Named<SwitchParameter>("sprint");
        m_Crouch = graph.Named<SwitchParameter>("crouch");
        m_IsCrouching = graph.Named<SwitchParameter>("isCrouching");
        m_Jump = graph.Named<TriggerParameter>("jump");
        SetFieldOfView(FpsSettings.graphics.verticalFoV);
        FpsSettings.graphics.onVerticalFoVChanged += SetFieldOfView;
    }

    protected override void OnFrame(float dt)
    {
        var isFree = IsFree;
        Look(isFree ? Turn() : Vector2.Zero);
        Walk(isFree && CheckMovement() ? Wish() : Vector2.Zero);

        m_Sprint.Hold(isFree && m_Input.IsRunning());
        if (isFree || PlayerStats.isPlayerDead) // whoever looks into a box from behind cover stays down
            m_Crouch.Hold(PlayerStats.isPlayerDead || InputManager.IsHeld(m_Input.Crouch));
        if (isFree && InputManager.WentDown(m_Input.Jump))
            m_Jump.Trigger();
        crouch = m_IsCrouching.on;
    }

    // The view turns in every frame, and the body follows it in the steps.
    protected override void OnStep(float dt)
    {
        Capsule.AddYawOffset(Maths.DeltaAngle(m_BodyYaw, Yaw));
        m_BodyYaw = Yaw;
    }

    protected override void OnDestroyed()
    {
        FpsSettings.graphics.onVerticalFoVChanged -= SetFieldOfView;
        (crouch, canMove, isSwimming, highestTriggerEdge) = (false, true, false, NoWater);
    }

    private static Vector2 Turn()
    {
        var moved = InputManager.useMobileInput ? InputManager.touchPanelLook : new(Input.Axis("Mouse X"), Input.Axis("Mouse Y"));
        if (moved == Vector2.Zero)
            return moved;

        var settings = FpsSettings.input;
        return moved * new Vector2(1f, settings.invertMouse ? -1f : 1f) * new Vector2(
            Maths.LerpClamped(k_SlowestTurn, k_FastestTurn, settings.horizontalMouseSensitivity),
            Maths.LerpClamped(k_SlowestTurn, k_FastestTurn, settings.verticalMouseSensitivity));
    }

    private static Vector2 Wish()
    {
        if (InputManager.useMobileInput)
            return InputManager.joystickInputVector;

        // The factors ebb for a third of a second after the keys are let go, and he would slide on as on ice.
        var isHeld = Input.RawAxis("Horizontal") != 0f || Input.RawAxis("Vertical") != 0f;
        return isHeld ? new(InputManager.horizontalFactor, InputManager.verticalFactor) : Vector2.Zero;
    }

    private void Look(Vector2 turn)
    {
        var smooths = turn != Vector2.Zero && FpsSettings.input.enableMouseSmoothing;
        _smoothMouse = smooths ? (_smoothMouse + turn) / 2f : turn;
        _mouseAbsolute.X = (_mouseAbsolute.X + _smoothMouse.X) % 360f;
        var pitch = Maths.Clamp(targetDirection.X - _mouseAbsolute.Y - _smoothMouse.Y, -k_SteepestPitch, k_SteepestPitch);
        _mouseAbsolute.Y = targetDirection.X - pitch;
        m_CameraHolder.Rotation = Quaternion.FromAngles(pitch, Yaw, 0f);
    }

    private void Walk(Vector2 wish)
    {
        m_Motion.inputMoveDirection = wish.Normalized;
        m_Motion.inputMoveScale = MathF.Min(wish.Length(), 1f) * (isSwimming ? 0.5f : 1f);
    }

    private void SetFieldOfView(float degrees) => RequireInChildren<Camera>().FieldOfView = degrees;
}
