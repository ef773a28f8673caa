/*
 * Lays out the grounds from the stations' bays: x = 0 is the middle of the walkway, z = 0 its
 * start, and the forecourt lies at negative z. The furthest row that a station takes sets
 * WalkwayEnd, from which follow Plan, the outer wall and the lanes. Build merges scenery and signs
 * into fixed geometry, lays lawn in side bays that no station takes, and adds the stations' own
 * things outside the merge, moved into place by their bays.
 */
using static Vantrel.Levels.Blocks;

namespace Vantrel.Levels;

/// <summary>
/// A walled garden for stations: a forecourt, a walkway along z with bays left and right, and at its end the firing lanes,
/// if a station wants one. It is as long as its stations need.
/// </summary>
internal sealed class Grounds<TLevel>(Station<TLevel>[] stations) where TLevel : Level
{
    private const float k_HalfWidth = Bay.WalkwayWidth / 2f + Bay.Depth;
    private const float k_Forecourt = 12f;
    private const float k_Paving = 6f; // the side of one piece

    public IReadOnlyList<Station<TLevel>> Stations => stations;

    /// <summary>Just beyond the outer wall, whose top can be stood on. There is no room to fall down its outside.</summary>
    public Rect Limits => Plan.Grown(0.5f);

    /// <summary>
    /// Needs at least one station, since Max throws on an empty array. A bay at row 2 that spans 2
    /// makes 4 rows.
    /// </summary>
    private int Rows => stations.Max(station => station.Bay.Row + station.Bay.Span);

    private float WalkwayEnd => Rows * Bay.Width;

    private bool HasLanes => stations.Any(station => station.Bay.IsLane);

    private Rect Plan =>
        new(new(-k_HalfWidth, -k_Forecourt), new(k_HalfWidth, WalkwayEnd + (HasLanes ? Bay.Apron + Bay.LaneLength : 0f)));

    /// <summary>
    /// For a row before the station's, the cast turns the negative difference into a huge number,
    /// so one comparison checks both ends. With Row 2 and Span 2, rows 2 and 3 give 0 and 1 and are
    /// taken, while row 1 gives 4294967295 and stays free.
    /// </summary>
    private IEnumerable<Bay> VacantBays =>
        from row in Enumerable.Range(0, Rows)
        from bay in new[] { Bay.Left(row), Bay.Right(row) }
        where !stations.Any(station => station.Bay.Kind == bay.Kind && (uint)(row - station.Bay.Row) < station.Bay.Span)
        select bay;

    /// <summary>
    /// Throws unless exactly one station has the name.
    /// </summary>
    public Bay BayOf(string name) => stations.Single(station => station.Name == name).Bay;

    public SceneObject[] Build(TLevel level) =>
    [
        Outskirts.Around(Plan),
        FixedGeometry.Merge(new("Grounds", children:
        [
            .. OuterWall(),
            .. Forecourt(),
            Paving(new(new(-Bay.WalkwayWidth / 2f, 0f), new(Bay.WalkwayWidth / 2f, WalkwayEnd))),
            .. stations.Where(station => station.Bay.IsBeside)
                .Select(station => Walled(station.Bay, Floor(station.Bay.Area, Paint.Stone, Paint.Sand, station.Pit))),
            .. VacantBays.Select(bay => Walled(bay, Floor(bay.Area, Paint.Lawn, Paint.MownLawn))),
            .. HasLanes ? Lanes() : [],
            .. stations.Select(station => station.Bay.Place(Sign(station))),
        ])),
        .. stations.SelectMany(station => station.Build(level).Select(station.Bay.Place)),
    ];

    // A side bay's sign stands at the end of its first row, turned to whoever comes from the spawn point. The others are gates.
    private static SceneObject Sign(Station<TLevel> station)
    {
        var (name, help, bay, side) = (station.Name, station.Help, station.Bay, MathF.Sign(station.Bay.Yaw));
        // Area.Max.X is the distance to the edge towards the spawn point, so one Bay.Width less is
        // the end of the first row, however many rows the bay spans.
        if (bay.IsBeside)
            return Signs.Board(name, help, new(side * (bay.Area.Max.X - Bay.Width + 1.9f), 0f, 1.5f), yaw: -side * 55f);
        return bay.IsLane
            ? Signs.Board(name, help, Vector3.Back * 0.6f, clearance: 2.9f, size: 0.22f, span: Bay.Width - 0.1f)
            : Signs.Board(name, help, Vector3.Forward * 8.5f, clearance: 3f, size: 0.26f, span: Bay.WalkwayWidth);
    }

    // Each bay has the low wall on its side towards the spawn point.
    private static SceneObject Walled(Bay bay, SceneObject floor)
    {
        // Bays left and right are turned opposite ways, so the sign of the yaw picks the edge
        // towards the spawn point. The wall starts 1 m in, which leaves room for the planter at
        // its front end.
        var near = Vector3.Right * MathF.Sign(bay.Yaw) * bay.Area.Max.X;
        return bay.Place(new("Bay", children:
            [floor, LowWall(near + Vector3.Forward, near + Vector3.Forward * Bay.Depth), Palm(near + Vector3.Forward * 0.5f)]));
    }

    private static SceneObject Palm(Vector3 at) => Piece("props/planter-tall", at, solid: new(0.6f, 0.7f, 0.6f));

    /// <summary>
    /// Only whole pieces of 6 m are laid, each in the middle of its square. The slab covers the
    /// whole area and shows where a remainder is left over.
    /// </summary>
    private static SceneObject Paving(Rect area) =>
        new("Paving", children:
        [
            Slab(area),
            .. from x in Enumerable.Range(0, (int)(area.Width / k_Paving))
               from z in Enumerable.Range(0, (int)(area.Height / k_Paving))
               let middle = area.Min + new Vector2(x + 0.5f, z + 0.5f) * k_Paving
               select new SceneObject("Marble", new Vector3(middle.X, 0f, middle.Y), components: [Marble()]),
        ]);

    // Not fixed, so that it is not merged: from afar its pattern is one colour.
    private static MeshView Marble()
    {
        var marble = ModelFile.Load("mission/building/floor-6").Mesh;
        var plain = new MeshBuilder();
        plain.AddFace(Material.Painted, Flat(Rect.Around(Vector2.Zero, new(k_Paving)), Paint.Marble));
        return new() { Mesh = marble, FarMesh = plain.Build(), FarDistance = 36f, CastsShadow = false };
    }

    private static IEnumerable<SceneObject> Forecourt() =>
    [
        Paving(new(new(-k_HalfWidth, -k_Forecourt), new(k_HalfWidth, 0f))),
        .. from side in new[] { -1f, 1f }
           from thing in new[]
           {
               Piece("props/statue-spade", new(side * 11f, 0f, -5f), yaw: 180f + side * 60f, solid: new(2.2f, 0.5f, 2.2f)),
               Piece("props/planter-box", new(side * 17f, 0f, -9f), yaw: 90f, solid: new(1.6f, 1.1f, 0.6f)),
               Piece("props/bench", new(side * 17f, 0f, -6f), yaw: 90f, solid: new(1.6f, 0.46f, 0.5f)),
               Piece("props/planter-box", new(side * 17f, 0f, -3f), yaw: 90f, solid: new(1.6f, 1.1f, 0.6f)),
           }
           select thing,
    ];

    private IEnumerable<SceneObject> OuterWall()
    {
        // Only the positions are used, so the colour doesn't matter. The corners must run around
        // the plan: each wall goes to the next one, and the modulo leads the last back to the
        // first.
        Vector3[] corners = [.. Flat(Plan, Color.White).Select(corner => corner.Position)];
        return corners.Select((corner, i) => Wall(corner, corners[(i + 1) % corners.Length]));
    }

    private IEnumerable<SceneObject> Lanes()
    {
        // Despite its name, lawn is where stone and sand begin; the grass starts 3 m past the red
        // line. Bay.Apron must be over 3, or the stone floor, from WalkwayEnd + 6 to WalkwayEnd +
        // Apron + 3, has no depth.
        var (lawn, line, end) = (WalkwayEnd + k_Paving, WalkwayEnd + Bay.Apron, Plan.Max.Y);
        // The dividers stop at end - 1.8, the front of the backstop: its middle is at end - 1 and
        // it is 1.6 thick.
        return
        [
            Paving(new(new(-k_HalfWidth, WalkwayEnd), new(k_HalfWidth, lawn))),
            Floor(new(new(-k_HalfWidth, lawn), new(k_HalfWidth, line + 3f)), Paint.Stone, Paint.Sand),
            Floor(new(new(-k_HalfWidth, line + 3f), Plan.Max), Paint.Lawn, Paint.MownLawn),
            Trim(new(0f, 0.005f, line), new(2f * k_HalfWidth, 0.01f, 0.12f), Paint.Red),
            Block(new(0f, 0f, end - 1f), new(2f * k_HalfWidth - 0.4f, 6f, 1.6f), Paint.Wood), // the backstop
            .. from side in new[] { -1f, 1f }
               let front = new Vector3(side * (Bay.WalkwayWidth / 2f + 0.5f), 0f, WalkwayEnd)
               from thing in new[]
               {
                   Palm(front),
                   LowWall(front + Vector3.Right * side * 0.5f, front with { X = side * k_HalfWidth }),
                   LowWall(new(side * Bay.Width / 2f, 0f, line - 1f), new(side * Bay.Width / 2f, 0f, end - 1.8f)),
               }
               select thing,
        ];
    }
}
