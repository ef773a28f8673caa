using System.Diagnostics.CodeAnalysis;

namespace Vantrel.Shooter;

/// <summary>Makes a character's own copy of a motion graph. What the graph refers to but does not hold stays shared.</summary>
public sealed class MotionGraphCloner : IMotionGraphMap
{
    private readonly Dictionary<object, MotionGraphElement> m_Mappings = new(512, ReferenceEqualityComparer.Instance);

    public MotionGraphContainer CloneGraph(MotionGraphContainer container)
    {
        foreach (var element in container.Elements())
            Clone(element);

        foreach (var copy in m_Mappings.Values)
            copy.CheckReferences(this);

        return (MotionGraphContainer)m_Mappings[container];
    }

    /// <summary>An element that the graph uses in two places is copied once.</summary>
    public void Clone(MotionGraphElement element) => m_Mappings.TryAdd(element, element.Copy());

    [return: NotNullIfNotNull(nameof(element))]
    public T? Swap<T>(T? element) where T : class =>
        element != null && m_Mappings.TryGetValue(element, out var copy) ? (T)(object)copy : element;

    public void Clear() => m_Mappings.Clear();
}
