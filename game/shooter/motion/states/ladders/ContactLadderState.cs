/*
 * Moves a character over a ladder by picking a point on its path and taking the velocity that
 * leads there. Climb asks Rise and Sidestep for shares of the climb speed, turns them into that
 * point, and eases or jumps to the matching velocity. Below the foot, going down with ground
 * underneath, SimpleBaseWalk takes over for the step; on a clear climb past the top, Detach is
 * called.
 */
namespace Vantrel.Shooter;

/// <summary>On a ladder that is only touched: the aim steers up, down and sideways, and at its foot one walks.</summary>
public sealed class ContactLadderState : LadderState
{
    internal FloatDataReference m_GroundSpeed = 5f;
    internal FloatDataReference m_StrafeMultiplier = 0.75f;
    internal FloatDataReference m_ReverseMultiplier = 0.5f;
    internal MovementStyle m_UseAimerV = MovementStyle.AimerAbsolute;
    internal MovementStyle m_UseAimerH = MovementStyle.AimerSmooth;

    /// <summary>What the aim decides: nothing, the direction, the speed too, both by its yaw, or both by yaw and pitch.</summary>
    public enum MovementStyle { IgnoreAimer, AimerAbsolute, AimerSmooth, AimerHeading, AimerAllAxes }

    public override void ReadProperties(ITolvDeserializer reader)
    {
        Log.Info("base.ReadProperties");
        base.ReadProperties(reader);
        Log.Info("ReadProperties internal");
        Log.Info("ReadProperties done");
    }

    private protected override void Climb(LadderPath path)
    {
        var along = Vector3.Dot(Aim, path.ClimbDirection);
        var heading = path.ToLocal(controller.aimController?.heading ?? characterController.forward);
        var rise = Rise(along, heading);
        if (path.Distance < 0f && rise < 0f && IsCharacterGrounded())
        {
            SimpleBaseWalk();
            return;
        }

        var reach = m_ClimbSpeed.value * Clock.StepTime;
        var distance = path.Distance + rise * reach;
        if (rise > 0.25f && distance > path.QuarterCircle)
            Detach();
        var velocity = VelocityFor(path.WayTo(distance, path.Aside + Sidestep(along, heading) * reach));
        if (m_Acceleration.value >= k_TinyValue)
            velocity = Ease(characterController.velocity, velocity);
        // Rise and sidestep together can exceed the climb speed: full shares of both would make
        // about 1.41 times it.
        m_OutVelocity = Vector3.ClampLength(velocity, m_ClimbSpeed.value);
    }

    /// <summary>As a share of the climb speed. The heading is in the ladder's axes: z is -1 for one who faces it.</summary>
    private float Rise(float along, Vector3 heading)
    {
        var input = controller.inputMoveDirection;
        // Facing the ladder (z -1, x 0), forward input climbs. Side-on (z 0, x 1), strafing right
        // climbs instead, and forward input turns into the sidestep.
        var byHeading = MathF.Abs(heading.Z) * input.Y + heading.X * input.X;
        return m_UseAimerV switch
        {
            MovementStyle.IgnoreAimer => input.Y,
            MovementStyle.AimerAbsolute => AimSign(along) * input.Y,
            MovementStyle.AimerSmooth => AimFactor(along) * input.Y,
            MovementStyle.AimerHeading => byHeading,
            _ => AimFactor(along) * byHeading,
        };
    }

    /// <inheritdoc cref="Rise"/>
    private float Sidestep(float along, Vector3 heading)
    {
        var input = controller.inputMoveDirection;
        var byHeading = heading.X * input.Y + heading.Z * input.X;
        // Positive is to the left of one who faces the ladder, hence the minus for IgnoreAimer.
        // The other styles take the sign from the heading, so that right stays right with the back
        // to the ladder.
        return m_UseAimerH switch
        {
            MovementStyle.IgnoreAimer => -input.X * m_StrafeMultiplier.value,
            MovementStyle.AimerAbsolute => Maths.Sign(heading.Z) * input.X,
            MovementStyle.AimerSmooth => heading.Z * input.X,
            MovementStyle.AimerHeading => byHeading,
            _ => (1f - 0.75f * MathF.Abs(along)) * byHeading,
        };
    }

    private void SimpleBaseWalk()
    {
        var (input, velocity) = (controller.inputMoveDirection, characterController.Flatten(characterController.velocity));
        var factor = MotionMaths.DirectionFactor(input, m_StrafeMultiplier.value, m_ReverseMultiplier.value);
        var target = characterController.ToWorld(input) * (m_GroundSpeed.value * factor);
        // Close to the target the output of the step before is kept.
        if (!Vector3.Approximately(velocity, target))
            m_OutVelocity = Ease(velocity, target, factor);
        // Flatten took the vertical speed out, so a fall at -2 would be stopped by the eased 0;
        // the lower of the two lets it go on.
        m_OutVelocity.Y = MathF.Min(m_OutVelocity.Y, characterController.velocity.Y);
    }
}
