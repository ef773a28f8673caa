/*
 * Splits the wielder's velocity into a part along his facing and a part across it, looks up a sway
 * for each, and smooths their sum into position and roll. Connect finds the controller and resets
 * the motion at each enabling; Advance then relies on that controller. The roll is kept as an
 * angle in m_CurrentRoll, from which rotation is rebuilt. The springs' multiplier scales the shift
 * but not the roll.
 */
namespace Vantrel.Shooter;

/// <summary>Shifts a weapon while its wielder runs and rolls it while he strafes; less so while it is aimed.</summary>
public class CharacterMovementSway() : AdditiveEffect(bypassRotation: true), ITolvSerializableComponent
{
    private static readonly TolvSerializationKey k_PositionKey = new("position");
    private static readonly TolvSerializationKey k_RotationKey = new("rotation");

    internal SwayLimit m_ForwardsSway = new(new(0f, -0.05f, 0.05f), roll: 0f, speed: 10f);
    internal SwayLimit m_ReverseSway = new(new(0f, -0.05f, -0.05f), roll: 0f, speed: 5f);
    internal SwayLimit m_LeftSway = new(new(0.1f, -0.05f, 0f), roll: 15f, speed: 7.5f);
    internal SwayLimit m_RightSway = new(new(-0.1f, -0.05f, 0f), roll: -15f, speed: 7.5f);
    internal float m_DampingTime = 0.25f;
    internal float m_AimingMultiplier = 0.25f;

    private ITolvCharacterController m_Controller = null!;
    private IModularFirearm? m_Firearm;
    private Vector3 m_OffsetVelocity;
    private float m_RollVelocity;
    private float m_CurrentRoll;

    /// <summary>
    /// An inactive object writes nothing, and ReadProperties then leaves the state alone when it
    /// finds no position.
    /// </summary>
    public void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        if (!Object.Active)
            return;
        writer.WriteValue(k_PositionKey, position);
        writer.WriteValue(k_RotationKey, m_CurrentRoll);
    }

    /// <summary>
    /// Has to run after enabling to have an effect, since Connect sets shift and roll back to 0.
    /// The smoothing velocities are not saved, so the motion resumes from a standstill.
    /// </summary>
    public void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        if (!reader.TryReadValue(k_PositionKey, out Vector3 saved))
            return;
        reader.Read(k_RotationKey, ref m_CurrentRoll);
        HoldStill(saved, m_CurrentRoll);
    }

    /// <summary>
    /// Without a controller the effect stays off the stack, so Advance needs no null check. The
    /// firearm may be missing.
    /// </summary>
    protected override bool Connect()
    {
        HoldStill(Vector3.Zero, roll: 0f);
        m_Firearm = GetInParents<IModularFirearm>();
        m_Controller = GetInParents<ITolvCharacterController>()!;
        return m_Controller != null;
    }

    protected override void Advance(float dt)
    {
        var along = Vector3.Dot(m_Controller.velocity, m_Controller.forward);
        var across = Vector3.Dot(m_Controller.velocity, m_Controller.right);
        // At exactly 0 the choice of side does not matter, as a speed of 0 gives no sway.
        var run = (along > 0f ? m_ForwardsSway : m_ReverseSway).At(MathF.Abs(along));
        var strafe = (across > 0f ? m_RightSway : m_LeftSway).At(MathF.Abs(across));
        // Aiming shrinks the goal and not the current sway, so the weapon eases into the smaller
        // motion. At full forward speed the shift goes from (0, -0.05, 0.05) to (0, -0.0125,
        // 0.0125).
        var size = m_Firearm is { aimer.isAiming: true } ? m_AimingMultiplier : 1f;

        var (offset, roll) = ((run.Offset + strafe.Offset) * size, (run.Roll + strafe.Roll) * size);
        position = Vector3.SmoothDamp(position, offset, ref m_OffsetVelocity, m_DampingTime, float.PositiveInfinity, dt);
        m_CurrentRoll = Maths.SmoothDamp(m_CurrentRoll, roll, ref m_RollVelocity, m_DampingTime, float.PositiveInfinity, dt);
        rotation = Roll(m_CurrentRoll);
    }

    private void HoldStill(Vector3 offset, float roll)
    {
        (position, m_CurrentRoll, rotation) = (offset, roll, Roll(roll));
        (m_OffsetVelocity, m_RollVelocity) = (Vector3.Zero, 0f);
    }

    /// <summary>The full sway in one direction, and the speed at which it is reached.</summary>
    public readonly record struct SwayLimit(Vector3 offset, float roll, float speed)
    {
        internal (Vector3 Offset, float Roll) At(float actualSpeed)
        {
            // Half the limit gives half the sway, but a quarter gives only 2 * 0.25 * 0.25 =
            // 0.125, so slow steps hardly show. Beyond the limit it grows no further.
            var share = EasingFunctions.EaseInOutQuadratic(Maths.Share(actualSpeed, speed));
            return (offset * share, roll * share);
        }
    }
}
