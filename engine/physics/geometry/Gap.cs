using Jitter2.Collision;
using Jitter2.LinearMath;

namespace Vantrel.Engine;

/// <summary>The room between a shape and a target.</summary>
/// <param name="Width">The distance between their surfaces; below 0 the depth of their overlap.</param>
/// <param name="Normal">Of unit length, away from the target: the shortest way out.</param>
/// <param name="Point">The place on the target's surface.</param>
internal readonly record struct Gap(double Width, Double3 Normal, Double3 Point)
{
    /// <summary>Measures the gap; the guess is that of <see cref="Gjk.Separate"/>.</summary>
    public static Gap Between(in Convex shape, in Convex target, ref Double3 guess)
    {
        var cores = Gjk.Separate(shape, target, ref guess, out var onCore)
            ? new Gap(guess.Length, guess.Normalized, onCore)
            : BetweenCrossingCores(shape, target);
        return new Gap(cores.Width - shape.Radius - target.Radius, cores.Normal, cores.Point + cores.Normal * target.Radius);
    }

    /// <summary>Whether the target is a triangle and the shape lies at its back, where a mesh stops nothing.</summary>
    public bool IsBehind(in Convex target) => target.Kind == CoreKind.Triangle && Double3.Dot(target.TriangleNormal, Normal) < 0;

    private static Gap BetweenCrossingCores(in Convex shape, in Convex target)
    {
        if (target.Kind == CoreKind.Triangle)
        {
            var front = target.TriangleNormal.Normalized;
            var deepest = shape.Support(-front);
            var height = Double3.Dot(deepest - target.Center, front);
            return new Gap(height, front, deepest - front * height);
        }

        var hasVolume = shape.Kind is CoreKind.Box or CoreKind.Hull || target.Kind is CoreKind.Box or CoreKind.Hull;
        if (hasVolume && NarrowPhase.MprEpa(
            new CoreAtOrigin(shape), new CoreAtOrigin(target), JQuaternion.Identity,
            ((Vector3)(target.Center - shape.Center)).ToJitter(),
            out _, out var onTarget, out var inward, out var depth, 0f) && inward.LengthSquared() > 0.5f)
        {
            return new Gap(-depth, ((Double3)(-inward.ToVector())).Normalized, shape.Center + onTarget.ToVector());
        }

        return new Gap(0, hasVolume ? AwayFrom(target.Center, shape.Center) : Across(shape.U, target.U), shape.Center);
    }

    private static Double3 AwayFrom(Double3 from, Double3 to) => to == from ? Double3.UnitY : (to - from).Normalized;

    /// <summary>A unit vector at right angles to two segments, either of which may be a mere point.</summary>
    private static Double3 Across(Double3 first, Double3 second)
    {
        var longer = first.LengthSquared > second.LengthSquared ? first : second;
        foreach (var other in (ReadOnlySpan<Double3>)[longer == first ? second : first, Double3.UnitZ, Double3.UnitX])
        {
            var across = Double3.Cross(longer, other);
            if (across.LengthSquared > 1e-12)
                return across.Normalized;
        }

        return Double3.UnitY;
    }

    private readonly struct CoreAtOrigin(Convex shape) : ISupportMappable
    {
        private readonly Convex m_Core = shape with { Center = default };

        public void SupportMap(in JVector direction, out JVector result) =>
            result = ((Vector3)m_Core.Support(direction.ToVector())).ToJitter();

        public void GetCenter(out JVector point) => point = default;
    }
}
