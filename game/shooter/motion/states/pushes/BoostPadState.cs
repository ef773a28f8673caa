namespace Vantrel.Shooter;

/// <summary>Throws the character by a vector that a pad has left in a parameter, and uses that up.</summary>
public sealed class BoostPadState : OneShotState
{
    internal VectorParameter? m_BoostVector;
    internal FloatDataReference m_Multiplier = 1f;
    internal BoostMode m_BoostMode;

    /// <summary>The boost replaces the velocity, is added to it, or replaces only what goes along it.</summary>
    public enum BoostMode { Absolute, Additive, MaintainPerpendicular }

    public override void Update()
    {
        if (m_Completed)
            m_OutVelocity = characterController.velocity;
        base.Update();
    }

    protected override Vector3 TakeOff(Vector3 velocity)
    {
        if (m_BoostVector is not { value: var boost })
            return Vector3.Zero;
        m_BoostVector.value = Vector3.Zero;
        return boost * m_Multiplier.value + m_BoostMode switch
        {
            BoostMode.Additive => velocity,
            BoostMode.MaintainPerpendicular => Vector3.ProjectOnPlane(velocity, boost.Normalized),
            _ => Vector3.Zero,
        };
    }
}
