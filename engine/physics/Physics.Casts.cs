namespace Vantrel.Engine;

// What holds for all casts:
// - A direction need not be of unit length. Without direction or length nothing is hit.
// - A ray never hits a collider that it starts inside, and a mesh is only hit from the front.
// - A shape leaves out what it touches at the start. With reportTouching (and in all lists of hits) it meets that at distance 0,
//   with the shortest way out as normal, if it moves into it: so a character who is wedged in can always leave.
// - "ignore" hides a transform and all below it. Nothing is allocated.
public static partial class Physics
{
    private const float k_Endless = float.PositiveInfinity;

    /// <summary>The nearest hit of a ray.</summary>
    public static bool CastRay(
        Vector3 origin, Vector3 direction, out Hit hit, float maxDistance = k_Endless,
        int layers = DefaultLayers, TriggerMode triggers = TriggerMode.Global, Transform? ignore = null) =>
        CastSphere(origin, 0f, direction, out hit, maxDistance, layers, triggers, ignore);

    /// <summary>The nearest hit of a moving sphere.</summary>
    public static bool CastSphere(
        Vector3 origin, float radius, Vector3 direction, out Hit hit, float maxDistance = k_Endless,
        int layers = DefaultLayers, TriggerMode triggers = TriggerMode.Global,
        Transform? ignore = null, bool reportTouching = false) =>
        new Cast(Convex.Sphere(origin, radius), direction, maxDistance, new(layers, triggers, ignore), reportTouching)
            .Nearest(out hit);

    /// <summary>The nearest hit of a moving capsule, given by the centres of its end spheres.</summary>
    public static bool CastCapsule(
        Vector3 end1, Vector3 end2, float radius, Vector3 direction, out Hit hit, float maxDistance = k_Endless,
        int layers = DefaultLayers, TriggerMode triggers = TriggerMode.Global,
        Transform? ignore = null, bool reportTouching = false) =>
        new Cast(Capsule(end1, end2, radius), direction, maxDistance, new(layers, triggers, ignore), reportTouching)
            .Nearest(out hit);

    /// <summary>The nearest hit of a moving box.</summary>
    public static bool CastBox(
        Vector3 center, Vector3 halfSize, Quaternion rotation, Vector3 direction, out Hit hit, float maxDistance = k_Endless,
        int layers = DefaultLayers, TriggerMode triggers = TriggerMode.Global,
        Transform? ignore = null, bool reportTouching = false) =>
        new Cast(Convex.RoundedBox(center, halfSize, rotation), direction, maxDistance,
            new(layers, triggers, ignore), reportTouching).Nearest(out hit);

    /// <summary>Fills in one hit for each collider along a ray, the nearest first, and returns their number.</summary>
    public static int CastRayAll(
        Vector3 origin, Vector3 direction, Span<Hit> hits, float maxDistance = k_Endless,
        int layers = DefaultLayers, TriggerMode triggers = TriggerMode.Global, Transform? ignore = null) =>
        CastSphereAll(origin, 0f, direction, hits, maxDistance, layers, triggers, ignore);

    /// <summary>As <see cref="CastRayAll"/>, for a sphere.</summary>
    public static int CastSphereAll(
        Vector3 origin, float radius, Vector3 direction, Span<Hit> hits, float maxDistance = k_Endless,
        int layers = DefaultLayers, TriggerMode triggers = TriggerMode.Global, Transform? ignore = null) =>
        new Cast(Convex.Sphere(origin, radius), direction, maxDistance, new(layers, triggers, ignore), true).All(hits);

    private static Convex Capsule(Vector3 end1, Vector3 end2, float radius) =>
        Convex.Capsule(end1, end2, MathF.Max(radius, Convex.Hair));
}
