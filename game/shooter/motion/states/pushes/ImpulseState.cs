namespace Vantrel.Shooter;

/// <summary>Changes the velocity by a vector parameter, which it leaves as it is.</summary>
public sealed class ImpulseState : OneShotState
{
    internal VectorParameter? m_Impulse;
    internal CastSpace m_FrameOfReference = CastSpace.Self;
    internal ImpulseMode m_ImpulseMode;
    internal bool m_GroundConstrained; // what points into the ground is laid onto it, and gains no speed by that

    public enum ImpulseMode { Additive, ReplaceVelocity }

    public override bool applyGroundingForce => m_GroundConstrained;

    protected override Vector3 TakeOff(Vector3 velocity)
    {
        if (m_Impulse is not { value: var impulse })
            return velocity;
        if (m_FrameOfReference == CastSpace.Self)
            impulse = controller.localTransform.DirectionToWorld(impulse);
        if (m_GroundConstrained && characterController.LiftedOntoGround(impulse) is { } lifted)
            impulse = Vector3.ClampLength(lifted, impulse.Length());
        return m_ImpulseMode == ImpulseMode.Additive ? velocity + impulse : impulse;
    }
}
