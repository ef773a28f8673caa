using System.Diagnostics.CodeAnalysis;

namespace Vantrel.Shooter;

/// <summary>Knows which element of a graph's copy stands for which element of the original.</summary>
public interface IMotionGraphMap
{
    /// <summary>The element's copy, or the element itself when it was not copied.</summary>
    [return: NotNullIfNotNull(nameof(element))]
    T? Swap<T>(T? element) where T : class;
}
