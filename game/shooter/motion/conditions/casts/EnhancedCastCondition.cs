/*
 * Chooses the vector and the space of a cast from m_CastType. A fixed vector is used as it stands,
 * so its own length is the reach and m_Distance plays no part. A parameter gives only the
 * direction, and m_Distance the reach.
 */
namespace Vantrel.Shooter;

/// <summary>A cast along a fixed vector, or along a parameter such as a wall's normal, that reports its hit.</summary>
public abstract class EnhancedCastCondition(CastCondition.Shape shape) : ReportingCastCondition(shape)
{
    internal CastType m_CastType;
    internal Vector3 m_CastVector = Vector3.Forward;
    internal VectorParameter? m_CastVectorParameter;
    internal float m_Distance = 1f; // along the parameter, from the capsule's skin

    public enum CastType
    {
        LocalVector,
        WorldVector,
        LocalParameter,
        LocalParameterInverse,
        WorldParameter,
        WorldParameterInverse,
    }

    /// <summary>
    /// The fixed vectors match whether or not there is a parameter; the other types fall through to
    /// null without a usable one.
    /// </summary>
    protected override (Vector3 Vector, CastSpace Space)? Way() => (m_CastType, ScaledParameter()) switch
    {
        (CastType.LocalVector, _) => (m_CastVector, CastSpace.Self),
        (CastType.WorldVector, _) => (m_CastVector, CastSpace.World),
        (CastType.LocalParameter, { } way) => (way, CastSpace.Self),
        (CastType.LocalParameterInverse, { } way) => (-way, CastSpace.Self),
        (CastType.WorldParameter, { } way) => (way, CastSpace.World),
        (CastType.WorldParameterInverse, { } way) => (-way, CastSpace.World),
        _ => null,
    };

    /// <summary>
    /// A ray gets the radius on top to reach as far past the skin: with distance 1 and radius 0.5
    /// it is 1.5 long, the other shapes' casts 1.
    /// </summary>
    private Vector3? ScaledParameter() => m_CastVectorParameter?.value is { } direction && direction.Length() >= 0.5f
        ? direction.Normalized * (m_Distance + (castShape == Shape.Ray ? characterController.radius : 0f))
        : null;
}

public sealed class EnhancedRayCastCondition() : EnhancedCastCondition(Shape.Ray);

public sealed class EnhancedSphereCastCondition() : EnhancedCastCondition(Shape.Sphere);

public sealed class EnhancedCapsuleCastCondition() : EnhancedCastCondition(Shape.Capsule);
