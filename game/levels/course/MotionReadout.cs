using Vantrel.Shooter;
using static Vantrel.Kit.Widgets;

namespace Vantrel.Levels;

/// <summary>A line on the screen that tells what the scene's character is doing.</summary>
internal sealed class MotionReadout : Component
{
    internal UiText m_Line = null!;

    public static SceneObject Create()
    {
        var readout = new MotionReadout();
        return Box("Readout", From(Anchor.Top, 0f, 52f, 720f, 56f), Surfaces.HudPlate,
            [Label("Motion", "", Fill, Lettering.Number(28f), align: Anchor.Center).Into(out readout.m_Line)]).With(readout);
    }

    protected override void OnLate(float dt)
    {
        if (dt == 0f) // under the menu
            return;
        if (Scenes.FindFirst<MotionController>() is not { characterController: TolvCharacterController capsule } motion)
            return;
        var slope = Vector3.Angle(capsule.groundSurfaceNormal, capsule.up);
        var ground = capsule.isGrounded ? $"grounded, {slope:F0}°" : "in the air";
        m_Line.Text = $"{motion.currentState?.Name}  ·  {capsule.velocity.Length():F1} m/s  ·  {ground}"
            + $"  ·  sweeps: {capsule.debugMoveIterations}";
    }
}
