namespace Vantrel.Shooter;

/// <summary>
/// Shifts a head or a held item with each step. What the player's setting takes from the head goes to the item.
/// </summary>
public class PositionBob() : StepBob(maxLerpSpeed: 2f, bypassRotation: true), ITolvSerializableComponent
{
    private static readonly TolvSerializationKey k_WeightKey = new("weight");

    internal PositionBobData m_BobData = new();
    internal BobType m_BobType;

    private Vector3 m_Position;
    private float m_TargetWeight;
    private float m_Weight = 1f;

    public enum BobType
    {
        Head,
        Item,
    }

    public void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode) =>
        writer.WriteValue(k_WeightKey, m_Weight);

    public void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo) => reader.Read(k_WeightKey, ref m_Weight);

    protected override void OnEnabled()
    {
        FpsSettings.gameplay.onHeadBobChanged += ApplySetting;
        ApplySetting(FpsSettings.gameplay.headBob);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        FpsSettings.gameplay.onHeadBobChanged -= ApplySetting;
    }

    protected override void OnStep(float dt) => m_Weight = float.Lerp(m_Weight, m_TargetWeight, k_FadeLerp);

    protected override void Advance(float dt)
    {
        m_TargetWeight = IsStepping ? 1f : 0f;
        if (m_Weight > k_NoWeight)
        {
            var size = m_Weight * MathF.Min(1f, Between(Controller.smoothedStepRate));
            var bob = m_BobData.GetBobPositionAtTime(Controller.stepCounter).WithZ(0f);
            m_Position = bob * (m_BobType == BobType.Item ? -size : size);
        }
        position = m_Position * m_Weight; // the weight counts twice, which softens the start
    }

    // The setting decides whether it bobs at all; the weight that it sets soon gives way to the gait.
    private void ApplySetting(float headBob)
    {
        m_Weight = m_BobType == BobType.Head ? headBob : 1f - headBob;
        if (m_Weight > 0f && Connect())
            transformHandler.ApplyAdditiveEffect(this);
        else
            transformHandler.RemoveAdditiveEffect(this);
    }
}
