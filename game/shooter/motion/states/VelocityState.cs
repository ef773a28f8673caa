namespace Vantrel.Shooter;

/// <summary>A state that moves the character by a velocity, which it works out in its update.</summary>
public abstract class VelocityState : MotionGraphState
{
    protected const float k_TinyValue = 0.001f;
    protected static readonly TolvSerializationKey k_VelocityKey = new("velocity");
    protected static readonly TolvSerializationKey k_AccelerationKey = new("acceleration");

    protected Vector3 m_OutVelocity;

    public override Vector3 moveVector => m_OutVelocity * Clock.StepTime;

    public override void OnExit()
    {
        base.OnExit();
        m_OutVelocity = Vector3.Zero;
    }
}
