namespace Vantrel.Shooter;

/// <summary>Casts a shape from the character's capsule, and holds when it hits something, or when it does not.</summary>
public abstract class CastCondition(CastCondition.Shape shape) : MotionGraphCondition
{
    internal float m_NormalisedHeight; // where a ray or a sphere starts: 0 at the feet, 1 at the head
    internal PhysicsFilter m_LayerMask = PhysicsFilter.Masks.CharacterBlockers;
    internal bool m_DoesHit = true;

    public enum Shape { Ray, Sphere, Capsule }

    protected Shape castShape => shape;

    /// <summary>Without a way to cast it is false, whether a hit is wanted or not.</summary>
    public override bool CheckCondition(MotionGraphConnectable connectable) =>
        Way() is var (vector, space) && Hits(vector, space) == m_DoesHit;

    /// <summary>The cast's direction and, by its length, its reach.</summary>
    protected abstract (Vector3 Vector, CastSpace Space)? Way();

    private bool Hits(Vector3 vector, CastSpace space) => shape switch
    {
        Shape.Ray => characterController.RayCast(m_NormalisedHeight, vector, space, m_LayerMask),
        Shape.Sphere => characterController.SphereCast(m_NormalisedHeight, vector, space, m_LayerMask),
        _ => characterController.CapsuleCast(vector, space, m_LayerMask),
    };
}
