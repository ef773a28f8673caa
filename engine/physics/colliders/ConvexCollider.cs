namespace Vantrel.Engine;

/// <summary>The smallest convex shape around some points, such as a ramp or a wedge.</summary>
public sealed class ConvexCollider : SolidCollider
{
    private Vector3[] m_AroundMean = [];
    private Vector3 m_Mean;

    /// <summary>From the centre, in the object's own frame. Points inside the hull do no harm.</summary>
    public IReadOnlyList<Vector3> Points
    {
        get => [.. m_AroundMean.Select(point => point + m_Mean)];
        set
        {
            m_Mean = value.Aggregate(Vector3.Add) / value.Count;
            m_AroundMean = [.. value.Select(point => point - m_Mean)];
            Reshape();
        }
    }

    private protected override Convex Shape(Vector3 scale) => m_AroundMean.Length == 0
        ? Convex.Sphere(Center * scale, Convex.Hair)
        : Convex.Hull((Center + m_Mean) * scale, m_AroundMean, scale);
}
