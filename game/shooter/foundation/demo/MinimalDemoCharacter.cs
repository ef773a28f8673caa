/*
 * Reads the mouse and fixed keys each frame and hands them to the aim controller, the motion
 * controller and three motion graph parameters. OnCreated fetches the two controllers, and
 * OnFirstFrame then looks up the parameters by their keys.
 */
namespace Vantrel.Shooter;

/// <summary>The least that drives a character: fixed keys and the mouse, without the input layer.</summary>
public sealed class MinimalDemoCharacter : Component
{
    internal float m_MouseAimMultiplier = 5f;
    internal bool m_MouseInvertY;
    internal string m_JumpKey = "jump";
    internal string m_CrouchKey = "crouch";
    internal string m_SprintKey = "sprint";

    private IMotionController m_MotionController = null!;
    private MouseAndGamepadAimController m_Aimer = null!;
    /// <summary>
    /// Parameters may be null, and OnFrame then skips that action.
    /// </summary>
    private TriggerParameter? m_JumpTrigger;
    private SwitchParameter? m_CrouchProperty;
    private SwitchParameter? m_SprintProperty;

    protected override void OnCreated() =>
        (m_MotionController, m_Aimer) = (Require<IMotionController>(), Require<MouseAndGamepadAimController>());

    protected override void OnFirstFrame()
    {
        var graph = m_MotionController.motionGraph;
        m_JumpTrigger = graph.GetTriggerProperty(m_JumpKey);
        m_CrouchProperty = graph.GetSwitchProperty(m_CrouchKey);
        m_SprintProperty = graph.GetSwitchProperty(m_SprintKey);
    }

    protected override void OnFrame(float dt)
    {
        // Only looking depends on the cursor; movement, sprint, crouch and jump are read either
        // way.
        if (Input.CursorCaptured) // a free one works the menu
        {
            var look = new Vector2(Input.Axis("Mouse X"), Input.Axis("Mouse Y")) * m_MouseAimMultiplier;
            m_Aimer.HandleMouseInput(look.X, m_MouseInvertY ? -look.Y : look.Y);
        }

        // Opposite keys cancel out. W with D gives (1, 1), whose length of about 1.41 is capped at
        // a scale of 1, so diagonals are no faster.
        var move = new Vector2(Held(Key.D) - Held(Key.A), Held(Key.W) - Held(Key.S));
        m_MotionController.inputMoveDirection = move.Normalized;
        m_MotionController.inputMoveScale = MathF.Min(move.Length(), 1f);

        m_SprintProperty?.SetInput(toggle: false, hold: Input.IsHeld(Key.LeftShift));
        m_CrouchProperty?.SetInput(toggle: false, hold: Input.IsHeld(Key.LeftControl));
        // Fires on the press alone, so holding the key does not repeat the trigger.
        if (Input.WentDown(Key.Space))
            m_JumpTrigger?.Trigger();
    }

    private static float Held(Key key) => Input.IsHeld(key) ? 1f : 0f;
}
