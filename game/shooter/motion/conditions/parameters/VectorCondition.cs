namespace Vantrel.Shooter;

/// <summary>Compares one measure of a vector parameter with a constant.</summary>
public sealed class VectorCondition : MotionGraphCondition
{
    internal VectorParameter? m_Property;
    internal VectorComponent m_What;
    internal ComparisonType m_ComparisonType;
    internal float m_CompareValue;

    /// <summary>The two "character" measures take the vector as stored, without turning it into the character's frame.</summary>
    public enum VectorComponent { magnitude, x, y, z, characterHorizontal, characterUp }

    public override bool CheckCondition(MotionGraphConnectable connectable) => m_Property?.value is { } vector && m_What switch
    {
        VectorComponent.magnitude => m_ComparisonType.HoldsForLength(vector, m_CompareValue),
        VectorComponent.characterHorizontal => m_ComparisonType.HoldsForLength(vector with { Y = 0f }, m_CompareValue),
        VectorComponent.x => m_ComparisonType.Holds(vector.X, m_CompareValue),
        VectorComponent.z => m_ComparisonType.Holds(vector.Z, m_CompareValue),
        _ => m_ComparisonType.Holds(vector.Y, m_CompareValue),
    };
}
