/*
 * Casts rays, spheres and the capsule from the character into the world and gives back the nearest
 * thing found as a Hit. The public casts take direction and reach from one vector and their layers
 * from the caller; the private probes use collisionMask and leave triggers out. Sphere and capsule
 * sweeps that give a hit run m_SkinWidth further than asked, and MeasureFromFullSize takes that
 * width off again. ProbeSphere leaves it in, so its callers subtract it themselves.
 */
namespace Vantrel.Shooter;

// Asking the world questions from the capsule.
public sealed partial class TolvCharacterController
{
    public bool RayCast(float normalisedHeight, Vector3 castVector, CastSpace space, int layerMask) =>
        RayCast(normalisedHeight, castVector, space, out _, layerMask, TriggerMode.Global);

    /// <summary>
    /// Height 0 is at the feet and 1 at the top: with a height of 2, a value of 0.5 starts the ray
    /// 1 above m_TargetPosition along m_CurrentUp.
    /// </summary>
    public bool RayCast(
        float normalisedHeight, Vector3 castVector, CastSpace space, out Hit hit, int layerMask, TriggerMode triggers)
    {
        var ray = new Ray(m_TargetPosition + m_CurrentUp * (height * normalisedHeight), Direction(castVector, space));
        return PhysicsExtensions.RaycastNonAllocSingle(ray, out hit, castVector.Length(), layerMask, Transform, triggers);
    }

    /// <summary>Reaches a skin's width less far than the form that gives the hit.</summary>
    public bool SphereCast(float normalisedHeight, Vector3 castVector, CastSpace space, int layerMask) =>
        PhysicsExtensions.SphereCastFiltered(
            SphereRay(normalisedHeight, castVector, space), CastRadius, castVector.Length(), layerMask, Transform);

    /// <summary>
    /// With a skin of 0.05, a vector of length 1 is swept over 1.05, and a hit at 0.3 is given as
    /// 0.25. A hit within the first 0.05 gives a negative distance.
    /// </summary>
    public bool SphereCast(
        float normalisedHeight, Vector3 castVector, CastSpace space, out Hit hit, int layerMask, TriggerMode triggers) =>
        PhysicsExtensions.SphereCastNonAllocSingle(SphereRay(normalisedHeight, castVector, space), CastRadius,
            out hit, castVector.Length() + m_SkinWidth, layerMask, Transform, triggers)
        && MeasureFromFullSize(ref hit);

    public bool CapsuleCast(Vector3 castVector, CastSpace space, int layerMask) =>
        CapsuleCast(castVector, space, out _, layerMask, TriggerMode.Global);

    /// <summary>Starts where the object is, while rays and spheres start where the step has got to.</summary>
    public bool CapsuleCast(Vector3 castVector, CastSpace space, out Hit hit, int layerMask, TriggerMode triggers) =>
        PhysicsExtensions.CapsuleCastNonAllocSingle(
            Transform.Position + m_CurrentUp * radius, Transform.Position + m_CurrentUp * (height - radius), CastRadius,
            Direction(castVector, space), out hit, castVector.Length() + m_SkinWidth, layerMask, Transform, triggers)
        && MeasureFromFullSize(ref hit);

    /// <summary>
    /// Here 0 and 1 are the centres of the end spheres, not the feet and the top as for rays.
    /// </summary>
    private Ray SphereRay(float normalisedHeight, Vector3 castVector, CastSpace space) =>
        new(Vector3.Lerp(LowerCenter, UpperCenter, normalisedHeight), Direction(castVector, space));

    /// <summary>
    /// Only the heading is turned to world space; callers take the reach from castVector itself.
    /// </summary>
    private Vector3 Direction(Vector3 castVector, CastSpace space) =>
        (space == CastSpace.Self ? Transform.DirectionToWorld(castVector) : castVector).Normalized;

    /// <summary>
    /// Returns true so that it can follow a cast after &amp;&amp;, which also keeps it from running
    /// on a miss.
    /// </summary>
    private bool MeasureFromFullSize(ref Hit hit)
    {
        hit = hit with { Distance = hit.Distance - m_SkinWidth };
        return true;
    }

    // The controller's own probes see what it collides with, and no triggers.
    private bool ProbeRay(Vector3 from, Vector3 direction, float length, out Hit hit) =>
        PhysicsExtensions.RaycastNonAllocSingle(new Ray(from, direction), out hit, length, collisionMask,
            Transform, TriggerMode.Never);

    private bool ProbeSphere(Vector3 from, Vector3 direction, float length, out Hit hit) =>
        PhysicsExtensions.SphereCastNonAllocSingle(
            new Ray(from, direction), CastRadius, out hit, length + m_SkinWidth, collisionMask, Transform, TriggerMode.Never);
}
