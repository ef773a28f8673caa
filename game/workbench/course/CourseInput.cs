/*
 * Reads mouse and keyboard each frame and passes them to the character's MotionController and its
 * motion graph. Walker builds the whole character: eyes with the main camera, the body from the
 * shared Walker, and this component, whose m_Eyes is filled in on the way. Yaw turns the
 * character, while pitch tilts the eyes alone.
 */
using Vantrel.Shooter;

namespace Vantrel.Workbench;

/// <summary>The plainest way to steer a character: the mouse looks, W A S D walk, Shift sprints, C crouches, Space jumps.</summary>
internal sealed class CourseInput : Component
{
    internal Transform m_Eyes = null!;

    private MotionController m_Motion = null!;
    private float m_Pitch;

    public static SceneObject Walker(Vector3 at, Color sky)
    {
        var input = new CourseInput();
        var eyes = new SceneObject("Eyes", new Vector3(0f, 1.6f, 0f), components: [new Camera { Background = sky }]) { Tag = Camera.MainTag };
        return Shooter.Walker.Add(new("Walker", at, children: [eyes.Into(out input.m_Eyes)]), eyes.Transform).With(input);
    }

    protected override void OnCreated() => m_Motion = Require<MotionController>();

    protected override void OnFrame(float dt)
    {
        // Escape wins over a click in the same frame. Otherwise a captured cursor stays so, and a
        // free one is captured by the left button.
        Input.CursorCaptured = !Input.WentDown(Key.Escape) && (Input.CursorCaptured || Input.WentDown(Key.MouseLeft));
        if (Input.CursorCaptured)
        {
            m_Motion.characterController.AddYawOffset(Input.Axis("Mouse X"));
            // The limit of 85 degrees keeps the view from tipping over at the top or bottom.
            m_Pitch = Maths.Clamp(m_Pitch - Input.Axis("Mouse Y"), -85f, 85f);
            m_Eyes.LocalAngles = new(m_Pitch, 0f, 0f);
        }

        // Two axes at 1 have a length of 1.41; normalizing makes them 0.71 each, so walking
        // diagonally is no faster.
        m_Motion.inputMoveDirection = new Vector2(Input.RawAxis("Horizontal"), Input.RawAxis("Vertical")).Normalized;
        m_Motion.inputMoveScale = m_Motion.inputMoveDirection.Length();
        m_Motion.motionGraph.GetSwitchProperty("sprint")?.Hold(Input.IsHeld(Key.LeftShift));
        m_Motion.motionGraph.GetSwitchProperty("crouch")?.Hold(Input.IsHeld(Key.C));
        if (Input.WentDown(Key.Space))
            m_Motion.motionGraph.SetTrigger("jump");
    }

    protected override void OnFirstFrame() => Input.CursorCaptured = true;
}
