namespace Vantrel.Engine;

/// <summary>The moment in which two bodies begin to touch, as one of them sees it.</summary>
/// <param name="Collider">The other one's collider.</param>
/// <param name="Point">The first contact.</param>
/// <param name="Normal">Of unit length, from the other one towards this one.</param>
/// <param name="RelativeVelocity">The other one's velocity less this one's, before the impact changed them.</param>
public readonly record struct Collision(Collider Collider, Vector3 Point, Vector3 Normal, Vector3 RelativeVelocity)
{
    public Body? Body => Collider.Body;
}
