using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Vantrel.Engine;

/// <summary>
/// Sees every contact just before the solver records it. The solver knows friction and bounce only by body, so both bodies
/// are given those of the two colliders for that moment.
/// </summary>
internal sealed class SurfaceFilter : INarrowPhaseFilter
{
    private readonly TriangleEdgeCollisionFilter m_Seams = new(); // without it, things trip over the inner edges of a mesh

    public bool Filter(RigidBodyShape a, RigidBodyShape b, ref JVector onA, ref JVector onB, ref JVector normal, ref float depth)
    {
        Collider first = ((IColliderPiece)a).Collider, second = ((IColliderPiece)b).Collider;
        a.RigidBody.Friction = b.RigidBody.Friction = MathF.Sqrt(first.Friction * second.Friction);
        a.RigidBody.Restitution = b.RigidBody.Restitution = Maths.Clamp01(MathF.Max(first.Bounce, second.Bounce));
        return m_Seams.Filter(a, b, ref onA, ref onB, ref normal, ref depth);
    }
}
