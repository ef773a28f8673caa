using Vantrel.Shooter;

namespace Vantrel.Levels;

/// <summary>What stays where it is put: plain solids, the tower's pieces, walls and floors.</summary>
internal static class Blocks
{
    /// <summary>Of every floor, and so the most that a pit in one can have.</summary>
    public const float FloorDepth = 4f;

    private const float k_Tile = 3f;

    /// <summary>Stands on the given point.</summary>
    public static SceneObject Block(Vector3 at, Vector3 size, Color color) =>
        Solid("Block", at + Vector3.Up * size.Y / 2f, Shapes.Box(size, color), new BoxCollider { Size = size });

    /// <summary>A box around the given point that is only seen.</summary>
    public static SceneObject Trim(Vector3 at, Vector3 size, Color color) =>
        new("Trim", at, components: [new MeshView { Mesh = Shapes.Box(size, color), IsFixed = true }]);

    /// <summary>Lines across a face, from one edge of it to the other: a plain one would show nobody that he moves.</summary>
    public static IEnumerable<SceneObject> Joints(Vector3 edge, Vector3 across, Vector3 size, Color face)
    {
        const float spacing = 0.5f;
        var shade = Color.Lerp(face, Paint.Ink, 0.3f);
        return Enumerable.Range(1, (int)((across.Length() - 0.1f) / spacing))
            .Select(joint => Trim(edge + across.Normalized * joint * spacing, size, shade));
    }

    /// <summary>A wedge of triangles that rises along z to its full height above the given point.</summary>
    public static SceneObject Ramp(Vector3 at, float degrees, float height, float width, Color color)
    {
        var foot = -height * Maths.Cos(degrees) / Maths.Sin(degrees);
        Vector3[] corners = [.. from x in new[] { -width / 2f, width / 2f }
                                from corner in new Vector3[] { new(x, 0f, foot), new(x, height, 0f), new(x, 0f, 0f) }
                                select corner];
        int[] triangles = [0, 1, 3, 3, 1, 4, 0, 2, 1, 3, 4, 5];

        var mesh = new MeshBuilder();
        foreach (var face in triangles.Select(index => corners[index]).Chunk(3))
        {
            var normal = Vector3.Cross(face[1] - face[0], face[2] - face[1]).Normalized;
            mesh.AddFace(Material.Painted, [.. face.Select(corner => new Vertex(corner, normal, color.ToLinear()))]);
        }
        return Solid($"Ramp {degrees}", at, mesh.Build(), new MeshCollider { Mesh = new CollisionMesh(corners, triangles) });
    }

    /// <summary>A model of the tower's kit, such as "props/bench", with a solid box that stands on its pivot.</summary>
    public static SceneObject Piece(string model, Vector3 at, float yaw = 0f, Vector3? solid = null)
    {
        var look = new MeshView { Mesh = ModelFile.Load("mission/" + model).Mesh, IsFixed = true };
        var piece = new SceneObject(model, at, Vector3.Up * yaw, components: [look]);
        return solid is { } size ? Rough(piece.With(new BoxCollider { Size = size, Center = Vector3.Up * size.Y / 2f })) : piece;
    }

    /// <summary>3.6 m high, between two posts.</summary>
    public static SceneObject Wall(Vector3 from, Vector3 to)
    {
        var wall = Run("building/wall-4", new(4f, 3.6f, 0.32f), from, to);
        var half = Vector3.Distance(from, to) / 2f;
        wall.AddChild(Piece("building/wall-post", Vector3.Left * half));
        wall.AddChild(Piece("building/wall-post", Vector3.Right * half));
        return wall;
    }

    /// <summary>1.1 m high.</summary>
    public static SceneObject LowWall(Vector3 from, Vector3 to) => Run("building/wall-low-2", new(2f, 1.1f, 0.34f), from, to);

    /// <summary>Chequered tiles at height 0, with room for a pit. The pit has walls, but no bottom.</summary>
    public static SceneObject Floor(Rect area, Color one, Color other, Rect? pit = null)
    {
        Rect[] slabs = pit is { } hole ? Frame(area, hole) : [area];
        var tiles = new MeshBuilder();
        for (var (row, z) = (0, area.Min.Y); z < area.Max.Y; row++, z += k_Tile)
        {
            for (var (column, x) = (0, area.Min.X); x < area.Max.X; column++, x += k_Tile)
            {
                var tile = new Rect(new(x, z), new(x + k_Tile, z + k_Tile));
                foreach (var part in slabs.Select(tile.Intersection).Where(part => !part.IsEmpty))
                    tiles.AddFace(Material.Painted, Flat(part, (row + column) % 2 == 0 ? one : other));
            }
        }
        return new("Floor", components: [new MeshView { Mesh = tiles.Build(), IsFixed = true, CastsShadow = false }], children:
        [
            .. slabs.Select(Slab),
            .. pit is { } lined ? Frame(lined.Grown(0.25f), lined).Select(Lining) : [],
        ]);
    }

    /// <summary>What carries a floor that is drawn by something else.</summary>
    public static SceneObject Slab(Rect area) =>
        Rough(new("Slab", new Vector3(area.Center.X, -FloorDepth / 2f, area.Center.Y),
            components: [new BoxCollider { Size = new(area.Width, FloorDepth, area.Height) }]));

    /// <summary>The up to four rectangles that are left of an area around a hole.</summary>
    public static Rect[] Frame(Rect area, Rect hole) => Array.FindAll<Rect>(
    [
        area with { Max = area.Max with { Y = hole.Min.Y } },
        area with { Min = area.Min with { Y = hole.Max.Y } },
        new(hole.Min with { X = area.Min.X }, hole.Max with { X = hole.Min.X }),
        new(hole.Min with { X = hole.Max.X }, hole.Max with { X = area.Max.X }),
    ], side => !side.IsEmpty);

    /// <summary>The corners of a face at height 0 that looks up.</summary>
    public static Vertex[] Flat(Rect area, Color color) => Array.ConvertAll<Vector2, Vertex>(
        [area.Min, area.At(Vector2.UnitY), area.Max, area.At(Vector2.UnitX)],
        corner => new(new(corner.X, 0f, corner.Y), Vector3.Up, color.ToLinear()));

    // It stands a centimetre proud, as the pit's rim.
    private static SceneObject Lining(Rect side) =>
        Trim(new(side.Center.X, 0.01f - FloorDepth / 2f, side.Center.Y), new(side.Width, FloorDepth, side.Height), Paint.Ivory);

    // As many pieces as come nearest to the length, stretched to fit it.
    private static SceneObject Run(string model, Vector3 size, Vector3 from, Vector3 to)
    {
        var length = Vector3.Distance(from, to);
        var count = Math.Max(1, (int)MathF.Round(length / size.X));
        var run = new SceneObject("Wall", (from + to) / 2f, Vector3.Up * (Quaternion.Looking(to - from).Angles.Y - 90f),
            components: [new BoxCollider { Size = size with { X = length }, Center = Vector3.Up * size.Y / 2f }]);
        for (var i = 0; i < count; i++)
        {
            var piece = run.AddChild(Piece(model, Vector3.Right * length * ((i + 0.5f) / count - 0.5f)));
            piece.Transform.LocalScale = new(length / count / size.X, 1f, 1f);
        }
        return Rough(run);
    }

    private static SceneObject Solid(string name, Vector3 at, Mesh look, Collider shape) =>
        Rough(new(name, at, components: [new MeshView { Mesh = look, IsFixed = true }, shape]));

    private static SceneObject Rough(SceneObject solid)
    {
        solid.Layer = PhysicsFilter.LayerIndex.EnvironmentRough;
        return solid;
    }
}
