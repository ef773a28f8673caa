namespace Vantrel.Shooter;

/// <summary>Holds while a transform parameter points at something, or while it does not.</summary>
public sealed class TransformCondition : MotionGraphCondition
{
    internal TransformParameter? m_Property;
    internal bool m_IsNull;

    public override bool CheckCondition(MotionGraphConnectable connectable) =>
        m_Property != null && (m_Property.value == null) == m_IsNull;
}
