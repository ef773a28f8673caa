namespace Vantrel.Shooter;

/// <summary>A jump made of an upward speed and a horizontal speed along the move input.</summary>
public sealed class JumpDirectionV2State : DirectedJumpState
{
    internal FloatDataReference m_HorizontalSpeed = 1f;
    internal FloatDataReference m_VerticalSpeed = 1f;

    protected override Vector3 Jump()
    {
        var jump = Vector3.UnitY * m_VerticalSpeed.value
            + characterController.ToWorld(controller.inputMoveDirection) * m_HorizontalSpeed.value;
        return Quaternion.Lerp(Quaternion.Identity, GroundTilt, Maths.Clamp01(m_GroundInfluence.value)) * jump;
    }

    /// <summary>The upward part is always added; only the horizontal part is a minimum.</summary>
    protected override Vector3 RaiseTo(Vector3 jump, Vector3 velocity)
    {
        var horizontal = Vector3.ProjectOnPlane(jump, characterController.up);
        var direction = horizontal.Normalized;
        var shortfall = MathF.Max(0f, horizontal.Length() - Vector3.Dot(direction, velocity));
        return velocity + (jump - horizontal) + direction * shortfall;
    }
}
