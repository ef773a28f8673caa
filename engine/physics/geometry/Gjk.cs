namespace Vantrel.Engine;

/// <summary>The distance between two convex cores, after Gilbert, Johnson and Keerthi.</summary>
internal static class Gjk
{
    private const int k_MaxRounds = 40;

    /// <summary>Finds the shortest vector from core b to core a. False when the cores touch or cross.</summary>
    /// <param name="a">The first shape.</param>
    /// <param name="b">The second shape.</param>
    /// <param name="separation">Going in, a guess (an earlier result saves rounds) or zero; coming out, the vector.</param>
    /// <param name="onB">Where on core b it starts.</param>
    public static bool Separate(in Convex a, in Convex b, ref Double3 separation, out Double3 onB)
    {
        onB = default;
        var nearest = separation == default ? a.Center - b.Center : separation;
        var simplex = new Simplex();
        var best = double.PositiveInfinity;
        for (var round = 0; round < k_MaxRounds; round++)
        {
            var supportOfB = b.Support(nearest);
            var difference = a.Support(-nearest) - supportOfB;
            if (round > 0 && best - Double3.Dot(nearest, difference) <= 1e-12 * best)
                break;

            if (!simplex.Add(difference, supportOfB, out var nearer) || nearer.LengthSquared < 1e-18)
                return false;

            // Rounding has taken over: what was found before is the better answer.
            if (nearer.LengthSquared >= best)
                break;

            nearest = nearer;
            best = nearer.LengthSquared;
            onB = simplex.NearestOnSecond;
        }

        separation = nearest;
        return true;
    }

    /// <summary>Whether two whole shapes, radii included, overlap.</summary>
    public static bool Overlap(in Convex a, in Convex b)
    {
        Double3 separation = default;
        return !Separate(a, b, ref separation, out _) || separation.Length < a.Radius + b.Radius;
    }
}
