/*
 * Passes one configured vector to CastCondition unchanged, so its length is the cast's reach: a
 * vector of length 2 looks twice as far as the default.
 */
namespace Vantrel.Shooter;

/// <summary>A cast along a fixed vector in the character's axes.</summary>
public abstract class PlainCastCondition(CastCondition.Shape shape) : CastCondition(shape)
{
    internal Vector3 m_CastVector = Vector3.Forward;

    protected override (Vector3 Vector, CastSpace Space)? Way() => (m_CastVector, CastSpace.Self);
}

public sealed class RayCastCondition() : PlainCastCondition(Shape.Ray);

public sealed class SphereCastCondition() : PlainCastCondition(Shape.Sphere);

public sealed class CapsuleCastCondition() : PlainCastCondition(Shape.Capsule);
