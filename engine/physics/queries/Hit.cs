namespace Vantrel.Engine;

/// <summary>Where a cast met a collider. After a miss every member is zero or null.</summary>
/// <param name="Collider">What was hit.</param>
/// <param name="Point">The place on its surface.</param>
/// <param name="Normal">Of unit length, away from the surface.</param>
/// <param name="Distance">How far the ray or shape had travelled.</param>
/// <param name="Triangle">The triangle's number in a mesh collider, else -1.</param>
public readonly record struct Hit(Collider Collider, Vector3 Point, Vector3 Normal, float Distance, int Triangle = -1)
{
    public Body? Body => Collider?.Body;

    /// <summary>The body's transform, or without a body the collider's.</summary>
    public Transform Transform => (Body?.Transform ?? Collider?.Transform)!;
}
