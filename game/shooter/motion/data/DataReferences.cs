namespace Vantrel.Shooter;

/// <summary>A setting of a graph element that is either linked to a shared data item or holds a constant of its own.</summary>
internal interface IMotionDataReference
{
    void CheckReference(IMotionGraphMap map);
}

/// <inheritdoc cref="IMotionDataReference"/>
public struct FloatDataReference(float constant) : IMotionDataReference
{
    private FloatData? m_Data;
    private float m_Value = constant;

    public readonly float value => m_Data?.value ?? m_Value;

    public static implicit operator FloatDataReference(float constant) => new(constant);

    public static implicit operator FloatDataReference(FloatData data) => new() { m_Data = data };

    /// <summary>Limits the constant; a linked item is left as it is.</summary>
    public void ClampValue(float min, float max) => m_Value = Math.Clamp(m_Value, min, max);

    public void CheckReference(IMotionGraphMap map) => m_Data = map.Swap(m_Data);
}

/// <inheritdoc cref="IMotionDataReference"/>
public struct IntDataReference(int constant) : IMotionDataReference
{
    private IntData? m_Data;
    private int m_Value = constant;

    public readonly int value => m_Data?.value ?? m_Value;

    public static implicit operator IntDataReference(int constant) => new(constant);

    public static implicit operator IntDataReference(IntData data) => new() { m_Data = data };

    /// <inheritdoc cref="FloatDataReference.ClampValue"/>
    public void ClampValue(int min, int max) => m_Value = Math.Clamp(m_Value, min, max);

    public void CheckReference(IMotionGraphMap map) => m_Data = map.Swap(m_Data);
}

/// <inheritdoc cref="IMotionDataReference"/>
public struct BoolDataReference(bool constant) : IMotionDataReference
{
    private BoolData? m_Data;
    private readonly bool m_Value = constant;

    public readonly bool value => m_Data?.value ?? m_Value;

    public static implicit operator BoolDataReference(bool constant) => new(constant);

    public static implicit operator BoolDataReference(BoolData data) => new() { m_Data = data };

    public void CheckReference(IMotionGraphMap map) => m_Data = map.Swap(m_Data);
}
