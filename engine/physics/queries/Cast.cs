/*
 * Both queries walk the tree for pieces whose bounds the moving shape reaches; Meets then filters
 * each piece and tests it exactly. Nearest shortens its reach with each better hit, while All
 * keeps the full distance and leaves the sorted list to Insert. Walks share one stack, so one
 * query must end before the next begins.
 */
namespace Vantrel.Engine;

/// <summary>A ray or a shape that is sent through the world.</summary>
internal readonly struct Cast(Convex shape, Vector3 direction, float maxDistance, QueryFilter filter, bool reportTouching)
{
    private const float k_ShortestDirection = 1e-5f;
    private const double k_Tie = 2e-6;

    private readonly Convex m_Shape = shape;
    private readonly Double3 m_Direction = ((Double3)direction).Normalized;
    /// <summary>
    /// A zero, infinite or NaN direction, or a distance that isn't positive, makes both queries
    /// find nothing.
    /// </summary>
    private readonly bool m_GoesAnywhere = maxDistance > 0f
        && direction.Length() is > k_ShortestDirection and < float.PositiveInfinity;

    public bool Nearest(out Hit hit)
    {
        hit = default;
        if (!m_GoesAnywhere)
            return false;

        var walk = Walk();
        var bestRank = double.PositiveInfinity;
        var reach = maxDistance;
        while (walk.Next(reach, out var piece))
        {
            if (Meets(piece, reach, out var impact) && impact.Rank < bestRank)
            {
                bestRank = impact.Rank;
                // Rounding the rank to a float can land below it, which would cut off pieces that
                // still beat it, so the reach goes one float higher.
                reach = MathF.Min(reach, MathF.BitIncrement((float)bestRank));
                hit = HitOn(piece, impact);
            }
        }

        return hit.Collider is not null;
    }

    /// <summary>One hit for each collider, the nearest first; when there are more than fit, the nearest are kept.</summary>
    public int All(Span<Hit> hits)
    {
        if (!m_GoesAnywhere)
            return 0;

        var walk = Walk();
        var count = 0;
        while (walk.Next(maxDistance, out var piece))
        {
            if (Meets(piece, maxDistance, out var impact))
                Insert(hits, ref count, HitOn(piece, impact), impact.Doubt);
        }

        return count;
    }

    private static void Insert(Span<Hit> hits, ref int count, in Hit hit, double doubt)
    {
        var slot = 0;
        while (slot < count && hits[slot].Collider != hit.Collider)
            slot++;

        if (slot == count && count < hits.Length)
        {
            count++;
        }
        else
        {
            // It takes the place of its collider's earlier hit, or of the furthest, if it is nearer. A face wins a tie.
            slot = Math.Min(slot, count - 1);
            // Without doubt, a hit at 1.000001 replaces one at 1, since 1 > 0.999999; with doubt
            // it must be nearer by more than the doubt. An empty span gives slot -1.
            if (slot < 0 || hits[slot].Distance <= hit.Distance + (doubt > 0 ? doubt : -k_Tie))
                return;
        }

        for (; slot > 0 && hits[slot - 1].Distance > hit.Distance; slot--)
            hits[slot] = hits[slot - 1];

        hits[slot] = hit;
    }

    /// <summary>
    /// A sweep may end up to 1e-6 past its limit, hence the cap on the distance.
    /// </summary>
    private Hit HitOn(IColliderPiece piece, in Impact impact) =>
        new(piece.Collider, (Vector3)impact.Point, (Vector3)impact.Normal,
            MathF.Min((float)impact.Distance, maxDistance), piece.Triangle);

    private TreeWalk Walk() => new(Physics.FreshTree, m_Shape, (Vector3)m_Direction);

    private bool Meets(IColliderPiece piece, float reach, out Impact impact)
    {
        impact = default;
        if (!filter.Sees(piece.Collider))
            return false;

        var target = piece.InWorld();
        // Only sweeps heed reportTouching; a ray's hit at distance 0 counts regardless.
        return m_Shape is { Kind: CoreKind.Point, Radius: <= 0 }
            ? RayTest.Against(m_Shape.Center, m_Direction, reach, target, out impact)
            : Sweep.Against(m_Shape, m_Direction, reach, target, out impact) && (reportTouching || impact.Distance > 0);
    }
}
