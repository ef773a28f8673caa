/*
 * Works out the take-off speed that carries the character to a wanted height, from the rule that
 * the speed squared is twice gravity times height. OnEnter takes the charge and empties its
 * parameter, so that the next jump has to be charged anew; TakeOff uses it to blend the speeds for
 * the lowest and the highest jump. Gravity is read at Initialise, and again at each jump unless
 * m_UseInitialGravity is set.
 */
namespace Vantrel.Shooter;

/// <summary>A jump to a given height, which a charge can pick between a lowest and a highest.</summary>
public sealed class JumpState : TakeOffState
{
    private static readonly TolvSerializationKey k_JumpPhysicsKey = new("jumpPhysics");

    internal FloatParameter? m_ChargeParameter;
    internal FloatDataReference m_MaximumHeight = 1f;
    internal FloatDataReference m_MinimumHeight = 0.25f;
    internal bool m_IgnoreFallSpeed = true;
    internal bool m_UseInitialGravity = true;

    /// <summary>
    /// Stays at 1, the highest jump, as long as there is no charge parameter.
    /// </summary>
    private float m_Charge = 1f;
    private float m_JumpPhysics;

    // The height is worked out with the world's gravity, though the flight follows the character's own.
    private static float TwiceGravity => -2f * Physics.Gravity.Y;

    public override void Initialise(IMotionController c)
    {
        base.Initialise(c);
        m_JumpPhysics = TwiceGravity;
    }

    public override void OnEnter()
    {
        if (m_ChargeParameter != null)
        {
            m_Charge = m_ChargeParameter.value;
            m_ChargeParameter.value = 0f;
        }

        base.OnEnter();
    }

    public override void WriteProperties(ITolvSerializer writer)
    {
        base.WriteProperties(writer);
        writer.WriteValue(k_CompletedKey, m_Completed);
        writer.WriteValue(k_JumpPhysicsKey, m_JumpPhysics);
    }

    public override void ReadProperties(ITolvDeserializer reader)
    {
        base.ReadProperties(reader);
        reader.Read(k_CompletedKey, ref m_Completed);
        reader.Read(k_JumpPhysicsKey, ref m_JumpPhysics);
    }

    protected override Vector3 TakeOff(Vector3 velocity)
    {
        if (!m_UseInitialGravity)
            m_JumpPhysics = TwiceGravity;

        // The speeds are blended, not the heights: half a charge between 0.25 and 1 reaches
        // 0.5625, not 0.625.
        var speed = float.Lerp(SpeedToReach(m_MinimumHeight.value), SpeedToReach(m_MaximumHeight.value), Maths.Clamp01(m_Charge));
        var direction = characterController.isGrounded ? InfluencedUp : Vector3.UnitY;
        return direction * speed + (m_IgnoreFallSpeed ? Vector3.ProjectOnPlane(velocity, characterController.up) : velocity);
    }

    /// <summary>
    /// A negative height gives a speed of 0, where the root alone would be NaN.
    /// </summary>
    private float SpeedToReach(float height) => MathF.Sqrt(MathF.Max(0f, height * m_JumpPhysics));
}
