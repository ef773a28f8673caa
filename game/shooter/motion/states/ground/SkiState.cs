namespace Vantrel.Shooter;

/// <summary>Glides on at the speed that the character has, until that has run out. Strafing bends the way.</summary>
public sealed class SkiState : CompletingState
{
    private const float k_LeastSpeed = 0.05f;

    private static readonly TolvSerializationKey k_StepHeightKey = new("stepHeight");
    private static readonly TolvSerializationKey k_SnapHeightKey = new("snapHeight");

    internal FloatDataReference m_MaxTurnRate = 10f; // degrees in each step, not a second; divided by speeds above 1
    internal FloatDataReference m_Deceleration = 0.5f;

    private float m_StepHeight; // before the entry
    private float m_SnapHeight;

    public override bool applyGroundingForce => false;

    public override void OnEnter()
    {
        base.OnEnter();
        (m_StepHeight, m_SnapHeight) = (characterController.stepHeight, characterController.groundSnapHeight);
        SetFooting(step: 0.025f, snap: 0.1f, friction: 0f);
    }

    public override void Update()
    {
        base.Update();
        if (m_Completed)
            return;

        // The raw velocity has a platform's carry in it, which would be added anew in every step.
        var whole = characterController.platform == null ? characterController.rawVelocity : characterController.velocity;
        var velocity = Vector3.ProjectOnPlane(whole, characterController.groundSurfaceNormal);
        var speed = velocity.Length() - m_Deceleration.value * Clock.StepTime;
        m_OutVelocity = velocity.Normalized * speed;
        m_Completed = speed < k_LeastSpeed;

        var strafe = controller.inputMoveDirection.X;
        if (m_Completed || MathF.Abs(strafe) <= 0.01f)
            return;
        var turn = m_MaxTurnRate.value * MathF.Min(1f / speed, 1f) * strafe;
        m_OutVelocity = Quaternion.AroundAxis(characterController.groundSurfaceNormal, turn) * m_OutVelocity;
    }

    // The friction returns to 1, whatever it was.
    public override void OnExit()
    {
        base.OnExit();
        SetFooting(m_StepHeight, m_SnapHeight, friction: 1f);
    }

    public override void WriteProperties(ITolvSerializer writer)
    {
        base.WriteProperties(writer);
        writer.WriteValue(k_VelocityKey, m_OutVelocity);
        writer.WriteValue(k_CompletedKey, m_Completed);
        writer.WriteValue(k_StepHeightKey, m_StepHeight);
        writer.WriteValue(k_SnapHeightKey, m_SnapHeight);
    }

    public override void ReadProperties(ITolvDeserializer reader)
    {
        base.ReadProperties(reader);
        reader.Read(k_VelocityKey, ref m_OutVelocity);
        reader.Read(k_CompletedKey, ref m_Completed);
        reader.Read(k_StepHeightKey, ref m_StepHeight);
        reader.Read(k_SnapHeightKey, ref m_SnapHeight);
    }

    private void SetFooting(float step, float snap, float friction) =>
        (characterController.stepHeight, characterController.groundSnapHeight, characterController.slopeFriction) =
            (step, snap, friction);
}
