namespace Vantrel.Engine;

/// <summary>A collider that is one convex shape with an inside: a box, sphere, capsule or hull.</summary>
public abstract class SolidCollider : Collider
{
    private protected SolidCollider()
    {
    }

    /// <summary>The middle of the shape in the object's own frame.</summary>
    public Vector3 Center { get; set => SetShape(ref field, value); }

    public override Bounds Bounds
    {
        get
        {
            var (min, max) = ShapeAt(Transform.Position, Transform.Rotation).Corners();
            return new Bounds(min, max);
        }
    }

    /// <summary>The shape in the frame of its body's object.</summary>
    internal Convex ShapeOnBody => Shape(Placement.Scale).Placed(Placement.Position, Placement.Rotation);

    /// <summary>The shape in the world if its object stood at a pose.</summary>
    internal Convex ShapeAt(Vector3 position, Quaternion rotation) => Shape(Transform.Scale).Placed(position, rotation);

    internal override Gap DeepestGap(in Convex shape, Vector3 position, Quaternion rotation)
    {
        Double3 guess = default;
        return Gap.Between(shape, ShapeAt(position, rotation), ref guess);
    }

    /// <summary>The shape in the object's frame with a scale worked in.</summary>
    private protected abstract Convex Shape(Vector3 scale);

    private protected override void BuildPieces(Vector3 origin)
    {
        var shape = ShapeOnBody.Placed(-origin, Quaternion.Identity);
        if (Pieces is not [ConvexPiece piece])
        {
            AddPiece(new ConvexPiece(this) { Shape = shape });
            return;
        }

        piece.Shape = shape;
        piece.UpdateWorldBoundingBox();
        Physics.Simulation.Solver.DynamicTree.Update(piece);
        if (!IsTrigger)
            piece.RigidBody.WakeWithNeighbours();
    }
}
