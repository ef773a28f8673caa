namespace Vantrel.Engine;

/// <summary>A point on the navigation mesh, with the patch that it lies in. The flat point holds x and z.</summary>
internal readonly record struct Place(Patch Patch, Vector2 Flat, float Height)
{
    public Vector3 Position => new(Flat.X, Height, Flat.Y);

    public static Vector2 Flatten(Vector3 point) => new(point.X, point.Z);

    /// <summary>Walks straight towards a point, until it or the edge of the mesh is reached.</summary>
    public Place WalkedTowards(Vector2 goal)
    {
        var (patch, way) = (Patch, goal - Flat);
        while (true)
        {
            // The shares of the way at which the line leaves the patch's range in x and in z.
            var x = way.X == 0f ? 2f : ((way.X > 0f ? patch.Max.X : patch.Min.X) - Flat.X) / way.X;
            var z = way.Y == 0f ? 2f : ((way.Y > 0f ? patch.Max.Y : patch.Min.Y) - Flat.Y) / way.Y;
            if (MathF.Min(x, z) is not < 1f)
                return patch.PlaceAt(goal);

            var exit = Flat + way * MathF.Min(x, z);
            var gate = x <= z ? patch.GateAt(way.X > 0f ? Side.East : Side.West, exit) : null;
            gate ??= z <= x ? patch.GateAt(way.Y > 0f ? Side.North : Side.South, exit) : null;
            if (gate is null)
                return patch.PlaceAt(exit);
            patch = gate.To;
        }
    }

    public bool HasStraightWayTo(Place other)
    {
        var reached = WalkedTowards(other.Flat);
        return Vector2.DistanceSquared(reached.Flat, other.Flat) < 1e-6f && MathF.Abs(reached.Height - other.Height) <= WalkerSize.StepHeight;
    }

    /// <summary>Moves by a step, sliding along the edge of the mesh where that is in the way.</summary>
    public Place Moved(Vector2 step)
    {
        var goal = Flat + step;
        var place = WalkedTowards(goal);
        place = place.WalkedTowards(goal with { Y = place.Flat.Y });
        return place.WalkedTowards(goal with { X = place.Flat.X });
    }
}
