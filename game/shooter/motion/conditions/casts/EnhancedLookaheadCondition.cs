namespace Vantrel.Shooter;

/// <summary>A <see cref="LookaheadCondition"/> that reports its hit.</summary>
public abstract class EnhancedLookaheadCondition(CastCondition.Shape shape) : ReportingCastCondition(shape)
{
    internal LookaheadType m_Lookahead;
    internal float m_MultiplyValue = 1f; // seconds of a velocity, metres of a direction

    protected override (Vector3 Vector, CastSpace Space)? Way() => m_Lookahead.Ahead(controller, m_MultiplyValue);
}

public sealed class EnhancedRayLookaheadCondition() : EnhancedLookaheadCondition(Shape.Ray);

public sealed class EnhancedSphereLookaheadCondition() : EnhancedLookaheadCondition(Shape.Sphere);

public sealed class EnhancedCapsuleLookaheadCondition() : EnhancedLookaheadCondition(Shape.Capsule);
