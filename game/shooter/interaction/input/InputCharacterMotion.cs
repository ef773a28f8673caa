/*
 * Turns each frame's input into movement: the move vector goes to the motion controller, the view
 * to the aimer, and jump, crouch, sprint, dodge and ability to named parameters of the motion
 * graph. UpdateInput runs the steps while the handler has the focus, and Move comes before
 * SprintAndCrouch, which reads the move scale that it sets. The parameters are looked up once, at
 * the first update, and kept in m_Graph. OnLoseFocus stops the movement and lets go of the jump.
 */
using Vantrel.App;
using Vantrel.Player;
using Button = Vantrel.Shooter.FpsInputButton;

namespace Vantrel.Shooter;

/// <summary>
/// Moves the player's character as keys, gamepad, joystick and on-screen buttons ask. What its graph lacks, it skips.
/// </summary>
public class InputCharacterMotion : CharacterInputBase
{
    internal bool m_EnableDodging = true; // by tapping left or right twice
    /// <summary>
    /// Seconds in which the second tap has to follow the first; at 0 no tap ever makes a dodge.
    /// </summary>
    internal float m_DodgeTimeout = 0.25f;
    internal bool m_EnableChargedJump; // charges while held, jumps on release
    internal float m_JumpChargeTime = 0.25f;
    internal bool m_ToggleLean = true;
    /// <summary>
    /// Works only with a graph that has the sprint property.
    /// </summary>
    internal bool m_NoInputCancelsSprint;

    /// <summary>
    /// Names of the graph's parameters. They are read when Parameters is built, so a change after
    /// the first update has no effect.
    /// </summary>
    internal string m_JumpKey = "jump";
    internal string m_JumpChargeKey = "jumpCharge";
    internal string m_JumpHoldKey = "jumpHold";
    internal string m_CrouchKey = "crouch";
    internal string m_CrouchHoldKey = "crouchHold";
    internal string m_SprintKey = "sprint";
    internal string m_SprintHoldKey = "sprintHold";
    internal string m_DodgeLeftKey = "dodgeLeft";
    internal string m_DodgeRightKey = "dodgeRight";
    internal string m_AbilityKey = "ability";

    private IMotionController m_Motion = null!;
    private CharacterInteractionHandler m_InteractionMgr = null!;
    private MouseAndGamepadAimController m_Aimer = null!;
    private BodyLean? m_BodyLean;
    private OnScreenJoystick? m_Joystick;
    private Parameters? m_Graph;
    /// <summary>
    /// Seconds left for a second tap, 0 when none is awaited.
    /// </summary>
    private float m_DodgeLeftTimer;
    private float m_DodgeRightTimer;

    /// <summary>What the keys and the gamepad ask for, without the joystick: x right, y forward.</summary>
    public Vector2 KeysAndStick => new(
        GetAxis(FpsInputAxis.MoveX) + Direction(GetButton(Button.Right), GetButton(Button.Left)),
        GetAxis(FpsInputAxis.MoveY) + Direction(GetButton(Button.Forward), GetButton(Button.Backward)));

    /// <summary>Turns the view by a pointer's movement in this frame.</summary>
    public void MouseMovement(float x, float y) => m_Aimer.HandleMouseInput(x, y);

    protected override void OnAwake()
    {
        // Comes first because it sets m_Character, which the body lean below is found through.
        base.OnAwake();
        m_Motion = Require<IMotionController>();
        m_InteractionMgr = Require<CharacterInteractionHandler>();
        m_Aimer = Require<MouseAndGamepadAimController>();
        m_BodyLean = m_Character?.bodyTransformHandler?.Get<BodyLean>();
    }

    /// <summary>
    /// A joystick that is hidden at the start is found too. Without one, Move takes it as centred.
    /// </summary>
    protected override void OnFirstFrame() => m_Joystick = Scenes.FindFirst<OnScreenJoystick>(includeInactive: true);

    protected override void OnGainFocus() => TolvaneInputManagerBase.captureMouseCursor = true;

    // Crouch and sprint stay as they are.
    protected override void OnLoseFocus()
    {
        (m_Motion.inputMoveDirection, m_Motion.inputMoveScale) = (Vector2.Zero, 0f);
        // Jump does not run without the focus, so the release of a button held now would never
        // reach the graph.
        m_Graph?.m_JumpHoldProperty?.Hold(false);
        TolvaneInputManagerBase.captureMouseCursor = false;
    }

    protected override void UpdateInput()
    {
        var graph = CheckMotionGraphConnection();
        m_Aimer.HandleAnalogInput(GetAxis(FpsInputAxis.LookX), GetAxis(FpsInputAxis.LookY));
        Move();
        SprintAndCrouch(graph);
        Jump(graph);
        // Dodging needs both triggers: a graph with only one of them gets none.
        if (m_EnableDodging && graph is { m_DodgeLeftTrigger: { } left, m_DodgeRightTrigger: { } right })
        {
            Dodge(Button.Left, left, ref m_DodgeLeftTimer);
            Dodge(Button.Right, right, ref m_DodgeRightTimer);
        }
        if (GetButtonDown(Button.Ability))
            graph.m_AbilityTrigger?.Trigger();
        if (m_BodyLean != null)
            Lean(m_BodyLean);
        Use();
    }

    private static float Direction(bool positive, bool negative) => (positive ? 1f : 0f) - (negative ? 1f : 0f);

    // Not before the first frame with the focus, so that a graph that comes late is found too.
    private Parameters CheckMotionGraphConnection() => m_Graph ??= new Parameters(m_Motion.motionGraph, this);

    // The joystick counts as four keys, however far it is pushed.
    private void Move()
    {
        var (h, v) = (m_Joystick?.Horizontal ?? 0f, m_Joystick?.Vertical ?? 0f);
        // Direction and strength go on separately, the strength capped at 1. A stick at (0, 0.5)
        // gives (0, 1) and 0.5, while the keys for forward and right give (1, 1), which becomes
        // about (0.71, 0.71) and 1, so that a diagonal is no faster.
        var move = KeysAndStick + new Vector2(Direction(h > 0.3f, h < -0.3f), Direction(v > 0.2f, v < -0.2f));
        (m_Motion.inputMoveDirection, m_Motion.inputMoveScale) = (move.Normalized, MathF.Min(move.Length(), 1f));
    }

    // Only the joystick starts a sprint and only the on-screen button a crouch; the keys of each merely end the other.
    // Both are held, never toggled, so that they end with the press however short that was.
    private void SprintAndCrouch(Parameters graph)
    {
        var (sprints, crouches) = (m_Joystick?.canSprint ?? false, MobileInputHandler.doCrouch);
        // Settled once, before the sprint is touched, because the crouch below depends on it too.
        // A scale of 0.05 still counts as no input.
        var stopped = graph.m_SprintProperty != null && m_NoInputCancelsSprint && m_Motion.inputMoveScale < 0.1f;

        if (stopped)
            graph.m_SprintProperty?.on = false;
        graph.m_SprintProperty?.Hold(sprints);
        if (sprints || crouches || GetButton(Button.Crouch) || GetButtonDown(Button.CrouchToggle))
            graph.m_SprintProperty?.on = false;
        graph.m_SprintHoldProperty?.on = sprints;

        graph.m_CrouchProperty?.Hold(crouches);
        // A sprint toggle pressed while standing still, when that cancels sprinting, does not end
        // a crouch.
        if (crouches || sprints || GetButton(Button.Sprint) || (GetButtonDown(Button.SprintToggle) && !stopped))
            graph.m_CrouchProperty?.on = false;
        graph.m_CrouchHoldProperty?.Hold(crouches || GetButton(Button.Crouch) || GetButton(Button.CrouchToggle));
    }

    // The on-screen button counts as pressed, held and released in every frame in which it is down.
    private void Jump(Parameters graph)
    {
        // Without the trigger the charge and the hold are left alone as well.
        if (graph.m_JumpTrigger == null)
            return;
        var touched = MobileInputHandler.doJump;
        var (pressed, held) = (touched || GetButtonDown(Button.Jump), touched || GetButton(Button.Jump));
        var jumps = pressed;
        if (m_EnableChargedJump && graph.m_JumpChargeProperty is { } charge)
        {
            // A press starts from 0 before this frame's share is added. On release the button is
            // no longer held, so the charge keeps what the last held frame left.
            if (pressed)
                charge.value = 0f;
            if (held)
                charge.value = Maths.Clamp01(charge.value + Maths.Share(Clock.FrameTime, m_JumpChargeTime));
            // The on-screen button reports no release here, so it jumps at once even when jumps
            // are charged.
            jumps = touched || GetButtonUp(Button.Jump);
        }

        // Comes after the charge, so that the graph has its final value when the trigger fires.
        if (jumps)
            graph.m_JumpTrigger.Trigger();
        graph.m_JumpHoldProperty?.Hold(held);
    }

    /// <summary>
    /// The first tap starts the timer, and a second one while it runs triggers the dodge. Each side
    /// has its own timer, so left and then right is no double tap. The frame of the tap counts
    /// already: with a timeout of 0.25 and frames of 0.0625 seconds it leaves 0.1875, and a second
    /// tap works in the next three frames but not in the fourth.
    /// </summary>
    private void Dodge(Button button, TriggerParameter dodge, ref float timer)
    {
        if (GetButtonDown(button) && timer > 0f)
            dodge.Trigger();
        else if (GetButtonDown(button))
            timer = m_DodgeTimeout;
        timer = MathF.Max(0f, timer - Clock.FrameTime);
    }

    private void Lean(BodyLean lean)
    {
        if (!m_ToggleLean)
        {
            // Leans only while a button is held; both together cancel out to 0.
            lean.targetLean = Direction(GetButton(Button.LeanRight), GetButton(Button.LeanLeft));
            return;
        }
        if (GetButtonDown(Button.LeanLeft))
            Toggle(-1f);
        if (GetButtonDown(Button.LeanRight))
            Toggle(1f);

        // From a full lean either button goes upright first: at -1, pressing right gives 0, and
        // pressing it again gives 1.
        void Toggle(float side) => lean.targetLean = MathF.Abs(lean.targetLean) > 0.9f ? 0f : side;
    }

    private void Use()
    {
        // Only the on-screen button is read here. If press and release are both set, the press
        // wins and the release is not passed on in that frame.
        if (MobileInputHandler.use)
        {
            m_InteractionMgr.InteractPress();
            GameVar.rewardNo = GameVar.k_RewardChips;
        }
        else if (MobileInputHandler.releaseUse)
        {
            m_InteractionMgr.InteractRelease();
        }
    }

    /// <summary>
    /// A name that the graph lacks leaves null, so test a member before using it. The set is built
    /// once and not renewed if the controller gets another graph.
    /// </summary>
    [Transient]
    private sealed class Parameters(MotionGraphContainer graph, InputCharacterMotion keys)
    {
        public readonly TriggerParameter? m_JumpTrigger = graph.GetTriggerProperty(keys.m_JumpKey);
        public readonly FloatParameter? m_JumpChargeProperty = graph.GetFloatProperty(keys.m_JumpChargeKey);
        public readonly SwitchParameter? m_JumpHoldProperty = graph.GetSwitchProperty(keys.m_JumpHoldKey);
        public readonly SwitchParameter? m_CrouchProperty = graph.GetSwitchProperty(keys.m_CrouchKey);
        public readonly SwitchParameter? m_CrouchHoldProperty = graph.GetSwitchProperty(keys.m_CrouchHoldKey);
        public readonly SwitchParameter? m_SprintProperty = graph.GetSwitchProperty(keys.m_SprintKey);
        public readonly SwitchParameter? m_SprintHoldProperty = graph.GetSwitchProperty(keys.m_SprintHoldKey);
        public readonly TriggerParameter? m_DodgeLeftTrigger = graph.GetTriggerProperty(keys.m_DodgeLeftKey);
        public readonly TriggerParameter? m_DodgeRightTrigger = graph.GetTriggerProperty(keys.m_DodgeRightKey);
        public readonly TriggerParameter? m_AbilityTrigger = graph.GetTriggerProperty(keys.m_AbilityKey);
    }
}
