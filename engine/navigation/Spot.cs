namespace Vantrel.Engine;

/// <summary>A point on the navigation mesh, with the patch that it lies in. The flat point holds x and z.</summary>
internal readonly record struct Spot(Patch Patch, Vector2 Flat, float Height)
{
    public Vector3 Position => new(Flat.X, Height, Flat.Y);

    public static Vector2 Flatten(Vector3 point) => new(point.X, point.Z);

    /// <summary>Walks straight towards a point, until it or the edge of the mesh is reached.</summary>
    public Spot WalkedTowards(Vector2 goal)
    {
        var (patch, way, walked) = (Patch, goal - Flat, 0f);
        while (patch.Exit(Flat, way) is ( < 1f and var share, var side))
        {
            walked = MathF.Max(walked, share);
            var exit = Flat + way * walked;
            if (patch.Beyond(exit, side, Vector2.Normalize(way)) is not { } next)
                return patch.SpotAt(exit);
            patch = next;
        }

        return patch.SpotAt(goal);
    }

    public bool HasStraightWayTo(Spot other)
    {
        var reached = WalkedTowards(other.Flat);
        return Vector2.DistanceSquared(reached.Flat, other.Flat) < 1e-6f
            && MathF.Abs(reached.Height - other.Height) <= WalkerSize.StepHeight;
    }

    /// <summary>Moves by a step, sliding along the edge of the mesh where that is in the way.</summary>
    public Spot Moved(Vector2 step)
    {
        var goal = Flat + step;
        var spot = WalkedTowards(goal);
        spot = spot.WalkedTowards(goal with { Y = spot.Flat.Y });
        return spot.WalkedTowards(goal with { X = spot.Flat.X });
    }
}
