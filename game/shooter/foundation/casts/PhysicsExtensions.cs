/*
 * Wraps the engine's ray, sphere, capsule and box casts, so that a caller can skip one hierarchy
 * and leave out the range, the layers and the trigger mode. The Filtered methods only answer
 * whether something was hit: each calls its NonAllocSingle counterpart and discards the hit. The
 * NonAllocSingle methods make the engine call and pass ignoreRoot through OrNone. No state is kept
 * between calls.
 */
namespace Vantrel.Shooter;

/// <summary>
/// Casts that give the nearest hit outside one hierarchy, so that a character's own colliders never block its queries.
/// A shape that touches something at its start hits it at distance 0 if it moves into it. Nothing is allocated.
/// </summary>
public static class PhysicsExtensions
{
    /// <summary>
    /// Both defaults must be constants, because C# accepts no computed value as the default of a
    /// parameter.
    /// </summary>
    private const float k_Endless = float.PositiveInfinity;
    private const int k_Layers = Physics.DefaultLayers;

    /// <summary>
    /// Without a trigger parameter the query runs with TriggerMode.Global; RaycastNonAllocSingle
    /// lets the caller choose.
    /// </summary>
    public static bool RaycastFiltered(
        Ray ray, float maxDistance = k_Endless, int layerMask = k_Layers, Transform? ignoreRoot = null) =>
        RaycastNonAllocSingle(ray, out _, maxDistance, layerMask, ignoreRoot);

    public static bool RaycastNonAllocSingle(
        Ray ray, out Hit hit, float maxDistance = k_Endless, int layerMask = k_Layers, Transform? ignoreRoot = null,
        TriggerMode queryTriggerInteraction = TriggerMode.Global) =>
        Physics.CastRay(ray.Origin, ray.Direction, out hit, maxDistance, layerMask, queryTriggerInteraction, ignoreRoot.OrNone());

    public static bool SphereCastFiltered(
        Ray ray, float radius, float maxDistance = k_Endless, int layerMask = k_Layers, Transform? ignoreRoot = null) =>
        SphereCastNonAllocSingle(ray, radius, out _, maxDistance, layerMask, ignoreRoot);

    /// <summary>
    /// Because of reportTouching, a distance of 0 can belong to a real hit, so callers must tell a
    /// miss by the returned bool and not by the distance.
    /// </summary>
    public static bool SphereCastNonAllocSingle(
        Ray ray, float radius, out Hit hit, float maxDistance = k_Endless, int layerMask = k_Layers, Transform? ignoreRoot = null,
        TriggerMode queryTriggerInteraction = TriggerMode.Global) =>
        Physics.CastSphere(
            ray.Origin, radius, ray.Direction, out hit, maxDistance, layerMask, queryTriggerInteraction, ignoreRoot.OrNone(),
            reportTouching: true);

    /// <summary>The two points are the centres of the capsule's ends.</summary>
    public static bool CapsuleCastFiltered(
        Vector3 point1, Vector3 point2, float radius, Vector3 direction, float maxDistance = k_Endless, int layerMask = k_Layers,
        Transform? ignoreRoot = null) =>
        CapsuleCastNonAllocSingle(point1, point2, radius, direction, out _, maxDistance, layerMask, ignoreRoot);

    /// <summary>
    /// The engine takes the ends, radius and direction in this same order. Both points and the
    /// direction are Vector3, so a swapped argument would still compile.
    /// </summary>
    public static bool CapsuleCastNonAllocSingle(
        Vector3 point1, Vector3 point2, float radius, Vector3 direction, out Hit hit, float maxDistance = k_Endless,
        int layerMask = k_Layers, Transform? ignoreRoot = null, TriggerMode queryTriggerInteraction = TriggerMode.Global) =>
        Physics.CastCapsule(
            point1, point2, radius, direction, out hit, maxDistance, layerMask, queryTriggerInteraction, ignoreRoot.OrNone(),
            reportTouching: true);

    public static bool BoxCastFiltered(
        Vector3 center, Vector3 halfExtents, Vector3 direction, Quaternion orientation, float maxDistance = k_Endless,
        int layerMask = k_Layers, Transform? ignoreRoot = null) =>
        BoxCastNonAllocSingle(center, halfExtents, direction, out _, orientation, maxDistance, layerMask, ignoreRoot);

    /// <summary>
    /// The orientation follows the hit here but comes before the direction in Physics.CastBox, so
    /// the arguments cannot be passed on in their own order.
    /// </summary>
    public static bool BoxCastNonAllocSingle(
        Vector3 center, Vector3 halfExtents, Vector3 direction, out Hit hit, Quaternion orientation,
        float maxDistance = k_Endless, int layerMask = k_Layers, Transform? ignoreRoot = null,
        TriggerMode queryTriggerInteraction = TriggerMode.Global) =>
        Physics.CastBox(
            center, halfExtents, orientation, direction, out hit, maxDistance, layerMask, queryTriggerInteraction,
            ignoreRoot.OrNone(),
            reportTouching: true);
}
