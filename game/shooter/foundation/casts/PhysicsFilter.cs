namespace Vantrel.Shooter;

/// <summary>A set of layers, one bit each. It converts to and from the plain mask that the engine's queries take.</summary>
public readonly partial struct PhysicsFilter(int filter)
{
    private readonly int m_Value = filter;

    public static PhysicsFilter Of(params ReadOnlySpan<int> layers)
    {
        PhysicsFilter all = 0;
        foreach (var layer in layers)
            all = all.AddLayer(layer);
        return all;
    }

    /// <summary>Every layer that collides with this one.</summary>
    public static PhysicsFilter GetMatrixMaskFromLayerIndex(int index) => Physics.LayersMetBy(index);

    public PhysicsFilter AddLayer(int layerIndex) => AddFilter(1 << layerIndex);
    public PhysicsFilter RemoveLayer(int layerIndex) => RemoveFilter(1 << layerIndex);
    public PhysicsFilter AddFilter(PhysicsFilter filter) => m_Value | filter.m_Value;
    public PhysicsFilter RemoveFilter(PhysicsFilter filter) => m_Value & ~filter.m_Value;
    public bool ContainsLayer(int layer) => (m_Value & (1 << layer)) != 0;

    public static implicit operator PhysicsFilter(int mask) => new(mask);
    public static implicit operator int(PhysicsFilter filter) => filter.m_Value;

    public override bool Equals(object? other) => m_Value.Equals(other is PhysicsFilter same ? same.m_Value : other);
    public override int GetHashCode() => m_Value;
}
