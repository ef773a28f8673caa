namespace Vantrel.Shooter;

/// <summary>Pins the character to the thing in a transform parameter, such as a seat, until that is emptied.</summary>
public sealed class MatchTransformState : CarriedState
{
    internal TransformParameter? m_TargetTransform;
    internal MatchingMode m_MatchingMode;
    internal float m_BlendInTime = 0.5f;

    private float m_BlendIn; // only counted and saved: the character is there in the first step
    private float m_PendingYaw; // asked for in the last step; the transform shows it only after this one

    public enum MatchingMode { Position, PositionAndUp, PositionAndDirection, All }

    public override bool completed => m_TargetTransform?.value == null;

    public override void Validate()
    {
        base.Validate();
        m_BlendInTime = Math.Clamp(m_BlendInTime, 0f, 10f);
    }

    public override void OnEnter()
    {
        base.OnEnter();
        m_BlendIn = m_PendingYaw = 0f;
    }

    public override void WriteProperties(ITolvSerializer writer)
    {
        base.WriteProperties(writer);
        if (m_BlendIn < 1f)
            writer.WriteValue(k_LerpKey, m_BlendIn);
    }

    public override void ReadProperties(ITolvDeserializer reader)
    {
        base.ReadProperties(reader);
        reader.Read(k_LerpKey, ref m_BlendIn);
    }

    protected override Vector3? NextPosition()
    {
        m_BlendIn = MathF.Min(m_BlendIn + Maths.Share(Clock.StepTime, m_BlendInTime), 1f);
        if (m_TargetTransform?.value is not { } target)
            return null;
        if (m_MatchingMode is MatchingMode.PositionAndDirection or MatchingMode.All)
            Face(target.Forward);
        if (m_MatchingMode is MatchingMode.PositionAndUp or MatchingMode.All)
            characterController.characterGravity.up = target.Up;
        return target.Position;
    }

    private void Face(Vector3 direction)
    {
        var facing = Quaternion.AroundAxis(characterController.up, m_PendingYaw) * characterController.forward;
        m_PendingYaw = Vector3.SignedAngle(
            characterController.Flatten(facing), characterController.Flatten(direction), characterController.up);
        characterController.AddYawOffset(m_PendingYaw);
    }
}
