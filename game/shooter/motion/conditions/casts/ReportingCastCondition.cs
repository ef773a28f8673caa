/*
 * Asks Way for a cast direction, runs the ray, sphere or capsule cast that castShape selects, and
 * compares the outcome with m_DoesHit. The outputs are written after the comparison on every
 * check, so a false result still overwrites them.
 */
namespace Vantrel.Shooter;

/// <summary>A cast that leaves its hit in parameters, whether it holds or not. Without a hit it empties them.</summary>
public abstract class ReportingCastCondition(CastCondition.Shape shape) : CastCondition(shape)
{
    internal VectorParameter? m_OutputPoint;
    internal VectorParameter? m_OutputNormal;
    internal TransformParameter? m_OutputTransform;

    public sealed override bool CheckCondition(MotionGraphConnectable connectable)
    {
        Hit hit = default;
        // When Way gives null, no cast runs and the condition is false, even if m_DoesHit is
        // false; hit then keeps its default.
        var holds = Way() is var (vector, space) && Hits(vector, space, out hit) == m_DoesHit;
        m_OutputPoint?.value = hit.Point;
        m_OutputNormal?.value = hit.Normal;
        m_OutputTransform?.value = hit.Transform;
        return holds;
    }

    private bool Hits(Vector3 vector, CastSpace space, out Hit hit) => castShape switch
    {
        Shape.Ray => characterController.RayCast(m_NormalisedHeight, vector, space, out hit, m_LayerMask, TriggerMode.Global),
        Shape.Sphere =>
            characterController.SphereCast(m_NormalisedHeight, vector, space, out hit, m_LayerMask, TriggerMode.Global),
        _ => characterController.CapsuleCast(vector, space, out hit, m_LayerMask, TriggerMode.Global),
    };
}
