/*
 * Turns a floor plan into view blockers: flat ones for the slab overhead and upright ones for the
 * walls. Of gathers both, and calls Walls once for each of the two directions in which walls are
 * looked for. Walls hands the pieces that share a line to Joined, which merges them into runs, and
 * Blocker wraps each result in a scene object.
 */
namespace Vantrel.Mission;

/// <summary>Finds the slabs and the long walls of a floor, behind which nothing needs to be drawn.</summary>
internal static class SightBlockers
{
    private const float k_ShortestWall = 3f, k_Gap = 0.05f;

    private static readonly Rect s_Footprint = Rect.Around(Vector2.Zero, new(37f, 25f));
    private static readonly string[] s_ClosedWalls = ["wall-1", "wall-2", "wall-4", "stair-wall-8"];

    public static IEnumerable<SceneObject> Of(FloorPlan plan) =>
        [.. Slab(plan), .. Walls(plan, yaw: 0f), .. Walls(plan, yaw: 90f)];

    // The slab above the floor, as the four largest rectangles around the opening for its stairs.
    private static IEnumerable<SceneObject> Slab(FloorPlan plan)
    {
        var (min, max) = s_Footprint;
        Rect[] parts = [s_Footprint];
        if (plan.Stairs is { Ramp: [var foot, var top], Width: var width })
        {
            // The opening is the stairs' width along x and the ramp's length along z, so this
            // relies on a ramp that rises along z.
            var hole = Rect.Around(new Vector2(foot.X + top.X, foot.Z + top.Z) / 2f, new(width, MathF.Abs(top.Z - foot.Z)));
            parts = [new(min, max with { X = hole.Min.X }), new(min with { X = hole.Max.X }, max),
                new(min, max with { Y = hole.Min.Y }), new(min with { Y = hole.Max.Y }, max)];
        }

        var height = plan.Height + FloorPlan.StoreyHeight - 0.3f;
        return parts.Select(part => Blocker(new(part.Center.X, height, part.Center.Y), new(90f, 0f, 0f), part.Size));
    }

    // Pieces of wall that stand end to end become one blocker, which also reaches into the slabs below and above.
    private static IEnumerable<SceneObject> Walls(FloorPlan plan, float yaw)
    {
        var turn = Quaternion.FromAngles(0f, yaw, 0f);
        // Turning the centre back by the yaw lays each wall along x: At.X then runs along the
        // wall, and At.Z tells which line it stands on. A yaw of 270 counts as 90.
        var pieces = plan.Colliders
            .Where(solid => s_ClosedWalls.Contains(solid.Piece) && solid.Size.Y >= FloorPlan.RoomHeight
                && Maths.Repeat(solid.Yaw, 180f) == yaw)
            .Select(solid => (At: turn.Inverted * solid.Centre, Half: solid.Size.X / 2f));
        foreach (var line in pieces.GroupBy(piece => MathF.Round(piece.At.Z, 2)))
        {
            foreach (var (start, end) in Joined(line.Select(piece => (piece.At.X - piece.Half, piece.At.X + piece.Half))))
            {
                var middle = turn * new Vector3((start + end) / 2f, plan.Height + FloorPlan.RoomHeight / 2f, line.Key);
                // Length is tested after joining, so two touching pieces of 2 m pass as one run of
                // 4 m.
                if (end - start >= k_ShortestWall)
                    yield return Blocker(middle, new(0f, yaw, 0f), new(end - start, FloorPlan.RoomHeight + 0.2f));
            }
        }
    }

    /// <summary>
    /// Sorting by start lets each span be compared with the last run alone. (0, 2) and (2.04, 4)
    /// become (0, 4), since 2.04 is within 2 + k_Gap. The larger end is kept because a span can lie
    /// wholly inside the run.
    /// </summary>
    private static List<(float Start, float End)> Joined(IEnumerable<(float Start, float End)> spans)
    {
        var runs = new List<(float Start, float End)>();
        foreach (var span in spans.Order())
        {
            if (runs.Count > 0 && span.Start <= runs[^1].End + k_Gap)
                runs[^1] = (runs[^1].Start, MathF.Max(runs[^1].End, span.End));
            else
                runs.Add(span);
        }
        return runs;
    }

    private static SceneObject Blocker(Vector3 at, Vector3 angles, Vector2 size) =>
        new("Blocker", at, angles, components: [new ViewBlocker { Size = size }]);
}
