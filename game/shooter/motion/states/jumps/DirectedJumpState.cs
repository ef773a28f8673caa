namespace Vantrel.Shooter;

/// <summary>A jump that leans the way of the move input.</summary>
public abstract class DirectedJumpState : TakeOffState
{
    internal VelocityMode m_VelocityMode = VelocityMode.Minimum;

    /// <summary>The jump is added to the velocity, replaces it, or raises it where it falls short.</summary>
    public enum VelocityMode { Additive, Absolute, Minimum }

    protected override Vector3 TakeOff(Vector3 velocity) => m_VelocityMode switch
    {
        VelocityMode.Additive => velocity + Jump(),
        VelocityMode.Absolute => Jump(),
        _ => RaiseTo(Jump(), velocity),
    };

    protected abstract Vector3 Jump();

    protected abstract Vector3 RaiseTo(Vector3 jump, Vector3 velocity);
}
