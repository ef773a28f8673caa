/*
 * Keeps the working set of the GJK distance search in Gjk.Separate. Each Add stores a point,
 * weighs the segment, triangle or tetrahedron that results, and drops the points whose weight is
 * 0. The remaining weights add up to 1 within rounding, and NearestOnSecond applies them to the
 * matching points of the second core. After Add returns false all four slots stay taken, so the
 * simplex must not be added to again.
 */
using System.Runtime.CompilerServices;

namespace Vantrel.Engine;

/// <summary>
/// Up to four points of the difference of two cores, kept down to those that carry the point nearest the origin.
/// </summary>
internal struct Simplex
{
    private Vertices m_Vertices;
    private int m_Count;

    /// <summary>The nearest point as a point of the second core.</summary>
    public readonly Double3 NearestOnSecond
    {
        get
        {
            Double3 sum = default;
            for (var i = 0; i < m_Count; i++)
                sum += m_Vertices[i].OnSecond * m_Vertices[i].Weight;

            return sum;
        }
    }

    /// <summary>Adds a point and finds the new point nearest the origin. False when the origin is enclosed.</summary>
    public bool Add(Double3 difference, Double3 onSecond, out Double3 nearest)
    {
        // There is room because a successful Add leaves at most three points. The weight of 1
        // stands only for a lone first point; larger sets are weighed anew below.
        m_Vertices[m_Count++] = new Vertex { Point = difference, OnSecond = onSecond, Weight = 1 };
        nearest = default;
        switch (m_Count)
        {
            case 2:
                WeighSegment();
                break;
            case 3:
                SetWeights(0, TriangleWeights(m_Vertices[0].Point, m_Vertices[1].Point, m_Vertices[2].Point));
                break;
            // The guard does the weighing too: when it finds a face, the case is skipped and
            // control goes on to the clean-up.
            case 4 when !WeighTetrahedron():
                return false;
        }

        var kept = 0;
        for (var i = 0; i < m_Count; i++)
        {
            if (m_Vertices[i].Weight > 0)
            {
                nearest += m_Vertices[i].Point * m_Vertices[i].Weight;
                // Packing in place works because kept never runs ahead of i.
                m_Vertices[kept++] = m_Vertices[i];
            }
        }

        m_Count = kept;
        return true;
    }

    /// <summary>The weights of a triangle's corners for its point nearest the origin, region by region.</summary>
    private static Double3 TriangleWeights(Double3 a, Double3 b, Double3 c)
    {
        Double3 ab = b - a, ac = c - a;
        // Each value is the reach of the origin along an edge, seen from one corner. Their signs
        // tell which corner, edge or face region the origin lies in.
        double abFromA = -Double3.Dot(ab, a), acFromA = -Double3.Dot(ac, a);
        double abFromB = -Double3.Dot(ab, b), acFromB = -Double3.Dot(ac, b);
        double abFromC = -Double3.Dot(ab, c), acFromC = -Double3.Dot(ac, c);
        if (abFromA <= 0 && acFromA <= 0)
            return Double3.UnitX;

        if (abFromB >= 0 && acFromB <= abFromB)
            return Double3.UnitY;

        if (acFromC >= 0 && abFromC <= acFromC)
            return Double3.UnitZ;

        // Proportional to the areas that the origin, projected onto the plane, spans with the
        // opposite edges. One at or below 0 points to an edge region.
        var areaA = abFromB * acFromC - abFromC * acFromB;
        var areaB = abFromC * acFromA - abFromA * acFromC;
        var areaC = abFromA * acFromB - abFromB * acFromA;
        var weights = new Double3(areaA, areaB, areaC);
        if (areaC <= 0 && abFromA >= 0 && abFromB <= 0)
            weights = new Double3(-abFromB, abFromA, 0);
        else if (areaB <= 0 && acFromA >= 0 && acFromC <= 0)
            weights = new Double3(-acFromC, 0, acFromA);
        else if (areaA <= 0 && acFromB >= abFromB && abFromC >= acFromC)
            weights = new Double3(0, abFromC - acFromC, acFromB - abFromB);

        var sum = weights.X + weights.Y + weights.Z;
        return sum > 0 ? weights * (1 / sum) : Double3.UnitX;
    }

    private void WeighSegment()
    {
        var edge = m_Vertices[1].Point - m_Vertices[0].Point;
        // Clamping gives an end the full weight when the origin lies past it. The tiny floor
        // avoids 0 / 0 for two equal points, where the first one then wins.
        var along = Math.Clamp(-Double3.Dot(m_Vertices[0].Point, edge) / Math.Max(edge.LengthSquared, 1e-300), 0, 1);
        m_Vertices[0].Weight = 1 - along;
        m_Vertices[1].Weight = along;
    }

    /// <summary>Weighs the nearest of the faces that the origin lies outside of. False when there is none.</summary>
    private bool WeighTetrahedron()
    {
        var nearest = double.MaxValue;
        for (var face = 0; face < 4; face++)
        {
            Double3 a = m_Vertices[face].Point, b = m_Vertices[(face + 1) & 3].Point, c = m_Vertices[(face + 2) & 3].Point;
            var toFourth = m_Vertices[(face + 3) & 3].Point - a;
            var normal = Double3.Cross(b - a, c - a);
            var fourthSide = Double3.Dot(normal, toFourth);
            // In a flat tetrahedron the side of the fourth point is mere rounding, so such a face
            // is weighed whatever the signs say.
            var isFlat = fourthSide * fourthSide <= 1e-24 * normal.LengthSquared * toFourth.LengthSquared;
            // Skips a face when the origin is on its plane or on the same side as the fourth
            // point.
            if (!isFlat && fourthSide * Double3.Dot(normal, a) <= 0)
                continue;

            var weights = TriangleWeights(a, b, c);
            var distance = (a * weights.X + b * weights.Y + c * weights.Z).LengthSquared;
            if (distance < nearest)
            {
                nearest = distance;
                // Only weights change here, so later faces still read the same points, and a
                // nearer face overwrites the choice.
                SetWeights(face, weights);
            }
        }

        return nearest < double.MaxValue;
    }

    /// <summary>
    /// Indices wrap at four, so a face may start at any slot; the slot left over gets 0 and is
    /// dropped by Add.
    /// </summary>
    private void SetWeights(int first, Double3 weights)
    {
        m_Vertices[first].Weight = weights.X;
        m_Vertices[(first + 1) & 3].Weight = weights.Y;
        m_Vertices[(first + 2) & 3].Weight = weights.Z;
        m_Vertices[(first + 3) & 3].Weight = 0;
    }

    private struct Vertex
    {
        public Double3 Point;
        public Double3 OnSecond;
        public double Weight;
    }

    [InlineArray(4)]
    private struct Vertices
    {
        private Vertex m_First;
    }
}
