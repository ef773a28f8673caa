namespace Vantrel.Engine;

/// <summary>One convex piece of a collider in the simulation: all of a simple collider, or one triangle of a mesh.</summary>
internal interface IColliderPiece
{
    Collider Collider { get; }

    /// <summary>The triangle's number in its mesh, or -1.</summary>
    int Triangle { get; }

    Convex InWorld();
}
