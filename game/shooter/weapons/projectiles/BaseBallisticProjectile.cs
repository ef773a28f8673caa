namespace Vantrel.Shooter;

/// <summary>A projectile that falls. In each step it moves first, and is pulled down after.</summary>
public abstract class BaseBallisticProjectile : SteppedProjectile
{
    private static readonly TolvSerializationKey k_VelocityKey = new("velocity");
    private static readonly TolvSerializationKey k_GravityKey = new("gravity");

    internal float m_MinDistance; // that it flies unseen
    internal bool m_FollowCurve; // it faces its way from the start, and not only from its first step on

    private Vector3 m_Velocity;

    public float gravity { get; set; }

    protected override float HiddenDistance => m_MinDistance;

    public override void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        base.WriteProperties(writer, tsgo, saveMode);
        writer.WriteValue(k_VelocityKey, m_Velocity);
        writer.WriteValue(k_GravityKey, gravity);
    }

    public override void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        base.ReadProperties(reader, tsgo);
        reader.Read(k_VelocityKey, ref m_Velocity);
        gravity = reader.ValueOr(k_GravityKey, gravity);
    }

    /// <summary>The velocity for the next step.</summary>
    protected virtual Vector3 ApplyForces(Vector3 velocity) => velocity + Vector3.Down * gravity * Clock.StepTime;

    protected override void Launch(Vector3 velocity, float gravity)
    {
        (m_Velocity, this.gravity) = (velocity, gravity);
        if (m_FollowCurve)
            FaceCourse();
    }

    protected override void Step(float dt)
    {
        FaceCourse();
        if (Advance(m_Velocity, dt))
            m_Velocity = ApplyForces(m_Velocity);
    }

    protected override void TurnCourse(Vector3 position, Quaternion rotation, bool relativeRotation) =>
        m_Velocity = (relativeRotation ? rotation : Transform.Rotation.Inverted * rotation) * m_Velocity;

    private void FaceCourse()
    {
        if (m_Velocity.Normalized != Vector3.Zero)
            Transform.Rotation = Quaternion.Looking(m_Velocity);
    }
}
