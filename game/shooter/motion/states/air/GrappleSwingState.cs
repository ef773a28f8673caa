namespace Vantrel.Shooter;

/// <summary>Swings on an elastic line to the point in a vector parameter. The zero vector stands for no line.</summary>
public sealed class GrappleSwingState : VelocityState
{
    private const float k_Braking = 0.25f; // of the speed against the line, in each step

    private static readonly TolvSerializationKey k_TargetLengthKey = new("targetLength");

    internal VectorParameter? m_GrapplePoint;
    internal float m_TargetDistanceMultiplier = 0.75f; // the line's length, as a share of the distance on entry
    internal float m_MinDistance = 2f;
    internal float m_AccelerationPerMeter = 15f;
    internal float m_MaxAccel = 40f;

    private float m_TargetLength;

    public override bool applyGroundingForce => false;

    public override bool completed => !CheckCanEnter();

    private Vector3 Line => (m_GrapplePoint?.value ?? Vector3.Zero) - GetCenterPoint();

    public override bool CheckCanEnter() => m_GrapplePoint != null && !Vector3.Approximately(m_GrapplePoint.value, Vector3.Zero);

    public override void OnEnter()
    {
        base.OnEnter();
        m_TargetLength = MathF.Max(Line.Length() * m_TargetDistanceMultiplier, m_MinDistance);
    }

    public override void Update()
    {
        base.Update();
        m_OutVelocity = characterController.velocity;
        if (completed)
            return;

        // Too near, the line pushes. While it is slack it only keeps the character from drifting off.
        var (length, inwards) = (Line.Length(), Line.Normalized);
        var (way, excess) = length < m_MinDistance
            ? (-inwards, m_MinDistance - length)
            : (inwards, MathF.Max(length - m_TargetLength, 0f));
        m_OutVelocity -= way * (MathF.Min(Vector3.Dot(way, m_OutVelocity), 0f) * k_Braking);
        m_OutVelocity += way * (MathF.Min(m_MaxAccel, m_AccelerationPerMeter * excess) * Clock.StepTime);
    }

    public override void ChangeFrameOfReference(Vector3 deltaPos, Quaternion deltaRot) => m_GrapplePoint?.value = Vector3.Zero;

    public override void WriteProperties(ITolvSerializer writer)
    {
        base.WriteProperties(writer);
        writer.WriteValue(k_TargetLengthKey, m_TargetLength);
    }

    public override void ReadProperties(ITolvDeserializer reader)
    {
        base.ReadProperties(reader);
        reader.Read(k_TargetLengthKey, ref m_TargetLength);
    }

    /// <summary>Where the line pulls: the top of the character.</summary>
    private Vector3 GetCenterPoint() =>
        controller.localTransform.Position + controller.localTransform.Up * characterController.height;
}
