/*
 * Finds the scene's MotionController on each late update, condenses it into a Reading and writes
 * that to the label when it differs from the one last shown. Create builds the label and hands it
 * to the component, which has no line to write to otherwise.
 */
using Vantrel.Shooter;
using static Vantrel.Kit.Widgets;

namespace Vantrel.Levels;

/// <summary>A line on the screen that tells what the scene's character is doing.</summary>
internal sealed class MotionReadout : Component
{
    internal UiText m_Line = null!;

    private Reading m_Shown;

    public static SceneObject Create()
    {
        var readout = new MotionReadout();
        return Box("Readout", From(Anchor.Top, 0f, 52f, 720f, 56f), Surfaces.HudPlate,
            [Label("Motion", "", Fill, Lettering.Number(28f), align: Anchor.Center).Into(out readout.m_Line)]).With(readout);
    }

    protected override void OnLate(float dt)
    {
        // With no controller, or with a character controller of another type, the last text stays
        // up.
        if (Scenes.FindFirst<MotionController>() is not { characterController: TolvCharacterController capsule } motion)
            return;
        var now = new Reading(motion.currentState?.Name, MathF.Round(capsule.velocity.Length(), 1),
            capsule.isGrounded ? MathF.Round(Vector3.Angle(capsule.groundSurfaceNormal, capsule.up)) : null,
            capsule.debugMoveIterations);
        // The values are rounded before they are compared, so a speed that goes from 4.01 to 4.04
        // is no change and the label is left alone.
        if (now != m_Shown)
            (m_Shown, m_Line.Text) = (now, now.ToString());
    }

    /// <summary>Rounded as it is shown. Off the ground there is no slope.</summary>
    private readonly record struct Reading(string? State, float Speed, float? Slope, int Sweeps)
    {
        public override string ToString() =>
            $"{State}  ·  {Speed:F1} m/s  ·  {(Slope == null ? "off the ground" : $"grounded, {Slope}°")}  ·  sweeps: {Sweeps}";
    }
}
