namespace Vantrel.Engine;

/// <summary>Moves one convex shape along a line until it meets another.</summary>
internal static class Sweep
{
    private const double k_TouchingGap = 1e-6;
    private const double k_LeastApproach = 1e-6; // a smaller cosine between motion and normal is a motion along the surface
    private const int k_MaxRounds = 64;

    /// <summary>
    /// Advances to the plane that separates the two, again and again: that never overshoots, and takes two rounds on a face.
    /// Shapes that touch at the start meet at distance 0, but only if the motion goes into the target.
    /// </summary>
    public static bool Against(Convex moving, Double3 direction, double maxDistance, in Convex target, out Impact impact)
    {
        impact = default;
        if (target.Kind == CoreKind.Triangle && Double3.Dot(target.TriangleNormal, direction) >= 0)
            return false;

        var start = moving.Center;
        Double3 separation = default;
        double travelled = 0;
        for (var round = 0; round < k_MaxRounds; round++)
        {
            moving.Center = start + direction * travelled;
            var gap = Gap.Between(moving, target, ref separation);
            var approach = -Double3.Dot(gap.Normal, direction);
            if (approach <= k_LeastApproach)
                return false;

            if (gap.Width <= k_TouchingGap)
            {
                var doubt = target.IsFaceNormal(gap.Normal) ? 0 : 2 * k_TouchingGap / approach;
                impact = new Impact(travelled, gap.Point, gap.Normal, doubt);
                return travelled > 0 || !gap.IsBehind(target);
            }

            travelled += gap.Width / approach;
            if (travelled > maxDistance + k_TouchingGap)
                return false;
        }

        return false;
    }
}
