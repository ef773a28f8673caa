namespace Vantrel.Shooter;

/// <summary>A cast along where the character is heading. False while it is heading nowhere.</summary>
public abstract class LookaheadCondition(CastCondition.Shape shape) : CastCondition(shape)
{
    internal LookaheadType m_Lookahead;
    internal float m_MultiplyValue = 1f; // seconds of a velocity, metres of a direction

    protected override (Vector3 Vector, CastSpace Space)? Way() => m_Lookahead.Ahead(controller, m_MultiplyValue);
}

public sealed class RayLookaheadCondition() : LookaheadCondition(Shape.Ray);

public sealed class SphereLookaheadCondition() : LookaheadCondition(Shape.Sphere);

public sealed class CapsuleLookaheadCondition() : LookaheadCondition(Shape.Capsule);
