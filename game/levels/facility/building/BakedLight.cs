namespace Vantrel.Levels;

/// <summary>
/// Paints a storey's light into its vertex colours, as the tower has it in its files: every lamp lights its own room,
/// and corners and the ground around furniture lie in shade.
/// </summary>
internal sealed class BakedLight(Furnishing[] pieces, List<BoxCollider> solids, bool isCool)
{
    private const float k_Brightest = 1.12f;
    private const float k_ShadeReach = 0.5f; // metres
    private const float k_DeepestShade = 0.55f;

    private static readonly Vector3 s_Ambient = new(0.52f, 0.515f, 0.54f);
    private static readonly Vector3 s_Warm = new(1f, 0.84f, 0.59f), s_Cool = new(0.74f, 0.86f, 1f);

    private static readonly (string Piece, float Height, float Power, float Range, bool IsAlwaysWarm)[] s_Lamps =
    [
        ("ceiling-6",     3.45f, 0.74f, 7.5f, false),
        ("wall-lamp",     2.1f,  0.55f, 3.4f, false),
        ("floor-lamp",    1.9f,  0.6f,  3.5f, true),
        ("light-pendant", 2.3f,  0.7f,  4f,   true),
        ("light-ring",    2.7f,  0.7f,  6f,   true),
        ("gold-pallet",   2.4f,  1f,    4.5f, true),
    ];

    private readonly ILookup<Room.Places, Lamp> m_Lamps = (
        from piece in pieces
        join kind in s_Lamps on piece.Piece equals kind.Piece
        let color = isCool && !kind.IsAlwaysWarm ? s_Cool : s_Warm
        select new Lamp(piece.Position with { Y = kind.Height }, color * kind.Power, kind.Range))
        .ToLookup(lamp => Room.PlaceOf(lamp.At));

    private readonly Bounds[] m_Solids =
        [.. solids.Select(box => Bounds.Around(box.Center, box.Size).Transformed(box.Transform.LocalToWorld))];

    /// <summary>A lit copy. Furniture takes no shade: it lies within its own solids, and brings its shade along.</summary>
    public Mesh Onto(Mesh mesh, bool withShade)
    {
        Vertex[] lit = [.. mesh.Vertices];
        foreach (var index in mesh.Parts.Where(part => part.Material.Shading == Shading.Lit)
            .SelectMany(part => part.Indices).Distinct())
        {
            ref var vertex = ref lit[index];
            var before = vertex.Position + vertex.Normal * k_ShadeReach;
            var light = Vector3.Min(s_Ambient + LampsOn(vertex, Room.PlaceOf(before)), new(k_Brightest));
            vertex.Color *= new Vector4(withShade ? light * Openness(before) : light, 1f);
        }
        return new(lit, mesh.Parts);
    }

    private Vector3 LampsOn(Vertex vertex, Room.Places room)
    {
        var sum = Vector3.Zero;
        foreach (var lamp in m_Lamps[room])
        {
            var way = lamp.At - vertex.Position;
            var reach = MathF.Max(0f, 1f - way.LengthSquared() / (lamp.Range * lamp.Range));
            var facing = MathF.Max(0f, Vector3.Dot(way.Normalized, vertex.Normal));
            // What looks down is lit by the floor.
            sum += lamp.Color * reach * reach * (vertex.Normal.Y < -0.5f ? 0.6f + 0.1f * facing : 0.28f + 0.72f * facing);
        }
        return sum;
    }

    // A point before an open face is no nearer to anything than to that face.
    private float Openness(Vector3 before)
    {
        var nearest = k_ShadeReach * k_ShadeReach;
        foreach (var solid in m_Solids)
            nearest = MathF.Min(nearest, Vector3.DistanceSquared(before, Vector3.Clamp(before, solid.Min, solid.Max)));
        return float.Lerp(k_DeepestShade, 1f, MathF.Sqrt(nearest) / k_ShadeReach);
    }

    private readonly record struct Lamp(Vector3 At, Vector3 Color, float Range);
}
