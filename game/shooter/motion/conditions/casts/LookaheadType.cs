/*
 * Turns a look-ahead type into a cast vector in the character's own axes. Velocity is rotated out
 * of world space first, while the move input is taken as already local.
 */
namespace Vantrel.Shooter;

/// <summary>What a look-ahead follows: the character's velocity, only its direction, or the move input.</summary>
public enum LookaheadType
{
    VelocityAllAxes,
    VelocityHorizontalPlane,
    VelocityVertical,
    /// <summary>
    /// Here the multiplier is the reach at any speed: at speed 4 with multiplier 0.5 this gives
    /// 0.5, where VelocityAllAxes gives 2.
    /// </summary>
    DirectionAllAxes,
    DirectionHorizontalPlane,
    DirectionVertical,
    InputDirection,
}

internal static class LookaheadTypeExtensions
{
    /// <summary>The cast's vector; none when it would be shorter than a centimetre.</summary>
    public static (Vector3, CastSpace)? Ahead(this LookaheadType type, IMotionController controller, float multiplier)
    {
        var own = controller.localTransform.Rotation.Inverted * controller.characterController.velocity;
        var input = controller.inputMoveScale > 0.05f ? controller.inputMoveDirection : Vector2.Zero;
        var vector = multiplier * type switch
        {
            LookaheadType.VelocityAllAxes => own,
            LookaheadType.VelocityHorizontalPlane => own with { Y = 0f },
            LookaheadType.VelocityVertical => Vector3.Up * own.Y,
            LookaheadType.DirectionAllAxes => own.Normalized,
            LookaheadType.DirectionHorizontalPlane => (own with { Y = 0f }).Normalized,
            LookaheadType.DirectionVertical => (Vector3.Up * own.Y).Normalized,
            _ => new Vector3(input.X, 0f, input.Y),
        };
        // The limit is 0.01 squared. With multiplier 0.5, a velocity type gives nothing below a
        // speed of 0.02.
        return vector.LengthSquared() < 0.0001f ? null : (vector, CastSpace.Self);
    }
}
