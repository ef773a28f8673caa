using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Vantrel.Engine;

/// <summary>A box, sphere, capsule or hull in the simulation.</summary>
internal sealed class ConvexPiece(Collider collider) : RigidBodyShape, IColliderPiece
{
    private const float k_Play = 0.15f;

    /// <summary>Relative to the body's centre of mass, with the scale worked in.</summary>
    public Convex Shape;

    public Collider Collider => collider;

    public int Triangle => -1;

    /// <summary>
    /// Whether it can be moved without telling the tree: only queries find it, and it is still inside its bounds.
    /// </summary>
    public bool IsWithinPlay
    {
        get
        {
            if (!HasPlay)
                return false;
            var (min, max) = InWorld().Corners();
            return Vector3.LessThanOrEqualAll(WorldBoundingBox.Min.ToVector(), min)
                && Vector3.LessThanOrEqualAll(max, WorldBoundingBox.Max.ToVector());
        }
    }

    // Such pieces, like those on a character's bones, move a little in every frame. Roomy bounds spare the tree most of that.
    private bool HasPlay => Physics.LayersMetBy(collider.SimulatedLayer) == 0;

    public Convex InWorld() => Shape.Placed(RigidBody.Position.ToVector(), RigidBody.Orientation.ToQuaternion());

    public override void SupportMap(in JVector direction, out JVector result)
    {
        Double3 towards = direction.ToVector();
        var point = Shape.Support(towards);
        if (Shape.Radius > 0 && towards != default)
            point += towards * (Shape.Radius / towards.Length);

        result = ((Vector3)point).ToJitter();
    }

    public override void GetCenter(out JVector point) => point = ((Vector3)Shape.Center).ToJitter();

    public override void CalculateBoundingBox(in JQuaternion orientation, in JVector position, out JBoundingBox box)
    {
        var (min, max) = Shape.Placed(position.ToVector(), orientation.ToQuaternion()).Corners();
        var play = new Vector3(HasPlay ? k_Play : 0f);
        box = new JBoundingBox((min - play).ToJitter(), (max + play).ToJitter());
    }
}
