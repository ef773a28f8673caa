namespace Vantrel.Shooter;

/// <summary>A jump of a fixed speed, tipped from the vertical towards the move input.</summary>
public sealed class JumpDirectionState : DirectedJumpState
{
    internal FloatDataReference m_JumpSpeed = 1f;
    internal FloatDataReference m_MaxJumpAngle = 60f; // degrees at full input

    protected override Vector3 Jump()
    {
        var direction = InfluencedUp;
        if (controller.inputMoveScale > k_TinyValue)
        {
            var input = controller.inputMoveDirection;
            var axis = characterController.ToWorld(new Vector2(input.Y, -input.X));
            direction = Quaternion.AroundAxis(axis, m_MaxJumpAngle.value * controller.inputMoveScale) * direction;
        }

        return direction * m_JumpSpeed.value;
    }

    /// <summary>Each world axis by itself.</summary>
    protected override Vector3 RaiseTo(Vector3 jump, Vector3 velocity)
    {
        var direction = jump.Normalized;
        for (var axis = 0; axis < 3; axis++)
        {
            if (MathF.Abs(direction[axis]) > k_TinyValue && (jump[axis] - velocity[axis]) * direction[axis] > 0f)
                velocity[axis] = jump[axis];
        }

        return velocity;
    }
}
