namespace Vantrel.Engine;

/// <summary>Where a cast meets one convex shape.</summary>
/// <param name="Distance">How far the cast had travelled.</param>
/// <param name="Point">The place on the shape's surface.</param>
/// <param name="Normal">Of unit length, away from the shape.</param>
/// <param name="Doubt">By how much the distance may be short; 0 where it is exact, as on a flat face.</param>
internal readonly record struct Impact(double Distance, Double3 Point, Double3 Normal, double Doubt = 0)
{
    /// <summary>Orders impacts so that, at a seam of a flat floor, the face wins over the edge of its neighbour.</summary>
    public double Rank => Distance + Doubt;
}
