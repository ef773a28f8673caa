/*
 * Moves the character along a LadderPath in one of three phases. Attach picks mounting from above
 * or plain climbing, and sets the delay before stepping off. Climb asks the phase's method for a
 * target distance on the path and turns the way there into an eased velocity. Mounting passes into
 * climbing just below the top edge, and climbing into dismounting above it. Detach empties the
 * ladder parameter, which completes the state.
 */
namespace Vantrel.Shooter;

/// <summary>On a ladder that has been used: the character keeps to its middle, and is carried on and off at the top.</summary>
public sealed class InteractiveLadderState : LadderState
{
    /// <summary>
    /// Metres along the path: 5 cm below the top edge the mount is over and input takes control.
    /// </summary>
    private const float k_Mounted = -0.05f; // on the path

    private static readonly TolvSerializationKey k_DismountTimerKey = new("dismountTimer");
    private static readonly TolvSerializationKey k_CharacterStateKey = new("charState");

    internal VerticalMode m_UseAimerV = VerticalMode.AimerUpDown;
    internal float m_DismountDelay = 1f; // seconds of climbing before the character can step off
    internal bool m_ConstrainCamera = true;
    internal float m_LookRange = 180f;

    private float m_DismountTimer;
    private CharacterState m_CharacterState;

    public InteractiveLadderState() => m_Acceleration = 100f;

    /// <summary>What the aim decides: nothing, the direction, or the speed too.</summary>
    public enum VerticalMode { IgnoreAimer, AimerUpDown, AimerSmooth }

    public enum CharacterState { Climbing, MountingTop, Dismounting }

    public override void OnExit()
    {
        base.OnExit();
        if (m_ConstrainCamera)
            controller.aimController?.ResetYawConstraints();
    }

    public override void WriteProperties(ITolvSerializer writer)
    {
        base.WriteProperties(writer);
        writer.WriteValue(k_DismountTimerKey, m_DismountTimer);
        writer.WriteValue(k_CharacterStateKey, (int)m_CharacterState);
    }

    public override void ReadProperties(ITolvDeserializer reader)
    {
        base.ReadProperties(reader);
        reader.Read(k_DismountTimerKey, ref m_DismountTimer);
        m_CharacterState = (CharacterState)reader.ValueOr(k_CharacterStateKey, (int)m_CharacterState);
    }

    private protected override void Attach(LadderPath path)
    {
        m_CharacterState = path.IsAboveTop ? CharacterState.MountingTop : CharacterState.Climbing;
        // Whoever catches the ladder in mid-air has no delay to wait out. From above or from the
        // ground, FollowInput first has to run it down.
        m_DismountTimer = path.IsAboveTop || IsCharacterGrounded() ? m_DismountDelay : 0f;
        if (m_ConstrainCamera)
            controller.aimController?.SetYawConstraints(-path.Ladder.forward, m_LookRange);
    }

    private protected override void Climb(LadderPath path)
    {
        var reach = m_ClimbSpeed.value * Clock.StepTime;
        var distance = m_CharacterState switch
        {
            CharacterState.MountingTop => Mount(path.Distance - reach),
            CharacterState.Dismounting => Dismount(path, path.Distance + reach),
            _ => FollowInput(path, reach),
        };
        // Centring and climbing share the climb speed. At 2 m/s and steps of 0.02 s, a climber 0.3
        // m aside has a way of about 0.303 m, or 15 m/s, which is cut to 2 and goes mostly
        // sideways.
        m_OutVelocity = Ease(characterController.velocity, VelocityFor(path.WayTo(distance, aside: 0f)));
    }

    private float Mount(float distance)
    {
        if (distance < k_Mounted)
            m_CharacterState = CharacterState.Climbing;
        return distance;
    }

    private float Dismount(LadderPath path, float distance)
    {
        // path.Distance stops at the quarter circle, so from there any positive reach passes it.
        if (distance > path.QuarterCircle)
            Detach();
        return distance;
    }

    private float FollowInput(LadderPath path, float reach)
    {
        var along = Vector3.Dot(Aim, path.ClimbDirection);
        // With AimerUpDown, forward input while looking down the ladder climbs down: 1 * -1 gives
        // -1.
        var rise = controller.inputMoveDirection.Y * m_UseAimerV switch
        {
            VerticalMode.AimerUpDown => AimSign(along),
            VerticalMode.AimerSmooth => AimFactor(along),
            _ => 1f,
        };
        var mayLeave = m_DismountTimer <= 0f;

        // The timer waits, so whoever has taken hold at the foot and does nothing stays attached.
        if (rise <= 0f && IsCharacterGrounded())
        {
            if (mayLeave)
                Detach();
            return path.Distance;
        }

        var distance = path.Distance + rise * reach;
        if (distance > 0f && mayLeave)
        {
            m_CharacterState = CharacterState.Dismounting;
            return distance;
        }

        if (distance < -path.Ladder.length)
            Detach();
        else if (!mayLeave)
            m_DismountTimer -= Clock.StepTime;
        // While the delay runs, the climber can get no higher than the top edge at 0.
        return MathF.Min(distance, 0f);
    }
}
