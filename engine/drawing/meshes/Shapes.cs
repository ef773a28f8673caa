/*
 * Builds simple meshes in code, in two ways. Box and Disc hand flat faces to a MeshBuilder, while
 * Capsule and Cylinder describe a half profile that Lathe turns around the y axis; Sphere is a
 * capsule with no straight part. Faces are wound clockwise as seen from outside, which ScenePass
 * sets as the front, so a change in corner order makes them vanish. Colours are turned to linear
 * because Vertex holds them that way.
 */
namespace Vantrel.Engine;

/// <summary>Plain meshes of one colour, with their middle at the origin.</summary>
public static class Shapes
{
    private const int k_Sides = 20;
    private const int k_RingsPerCap = 6;

    public static Mesh Box(Vector3 size, Color color)
    {
        var builder = new MeshBuilder();
        foreach (var normal in new[] { Vector3.Right, Vector3.Left, Vector3.Up, Vector3.Down, Vector3.Forward, Vector3.Back })
        {
            // Up must not be parallel to the normal, or the cross product would be zero and the
            // face would shrink to a line. So the top and bottom faces take z.
            var up = normal.Y == 0f ? Vector3.UnitY : Vector3.UnitZ;
            var right = Vector3.Cross(normal, up);
            Vertex Corner(float x, float y) =>
                new((normal + right * x + up * y) * size / 2f, normal, color.ToLinear(), new Vector2(1f + x, 1f - y) / 2f);
            builder.AddFace(Material.Painted, Corner(-1, -1), Corner(-1, 1), Corner(1, 1), Corner(1, -1));
        }
        return builder.Build();
    }

    public static Mesh Sphere(float radius, Color color) => Capsule(radius, 2f * radius, color);

    /// <summary>Stands along y; the height includes the round ends.</summary>
    public static Mesh Capsule(float radius, float height, Color color)
    {
        IEnumerable<(Vector2, Vector2)> Cap(float fromAngle, float y) => Enumerable.Range(0, k_RingsPerCap + 1)
            .Select(ring => fromAngle + ring * MathF.PI / 2f / k_RingsPerCap)
            .Select(angle => new Vector2(MathF.Cos(angle), MathF.Sin(angle)))
            .Select(normal => (normal * radius + new Vector2(0f, y), normal));
        // With radius 1 and height 3 this is 0.5: the lower cap ends at y = -0.5, the upper one
        // starts at 0.5, and the band between them is the straight wall. A height below twice the
        // radius would make it negative and push the caps into each other.
        var end = height / 2f - radius;
        return Lathe(color, [.. Cap(-MathF.PI / 2f, -end), .. Cap(0f, end)]);
    }

    /// <summary>Stands along y.</summary>
    public static Mesh Cylinder(float radius, float height, Color color)
    {
        var y = height / 2f;
        // Each rim is listed twice, once with the normal of either side, so that its edge looks
        // sharp. Lathe puts no triangles between the two, which leaves three bands: bottom, wall
        // and top.
        return Lathe(color,
        [
            (new(0f, -y), -Vector2.UnitY), (new(radius, -y), -Vector2.UnitY),
            (new(radius, -y), Vector2.UnitX), (new(radius, y), Vector2.UnitX),
            (new(radius, y), Vector2.UnitY), (new(0f, y), Vector2.UnitY),
        ]);
    }

    /// <summary>Lies in x and y, and shows the round middle of a picture to one who looks along z.</summary>
    public static Mesh Disc(float radius, Color color)
    {
        const int corners = 2 * k_Sides;
        var builder = new MeshBuilder();
        // Corner 0 is at the top, and the 40 corners follow in steps of 9 degrees.
        builder.AddFace(Material.Painted,
        [
            .. from corner in Enumerable.Range(0, corners)
               let at = new Vector2(Maths.Sin(corner * 360f / corners), Maths.Cos(corner * 360f / corners))
               select new Vertex(at.WithZ(0f) * radius, Vector3.Back, color.ToLinear(), new Vector2(1f + at.X, 1f - at.Y) / 2f),
        ]);
        return builder.Build();
    }

    // Turns an outline (x from the axis, y along it, from the bottom up) once around y.
    private static Mesh Lathe(Color color, (Vector2 At, Vector2 Normal)[] outline)
    {
        var vertices = new List<Vertex>();
        var indices = new List<int>();
        for (var ring = 0; ring < outline.Length; ring++)
        {
            var (at, normal) = outline[ring];
            for (var side = 0; side < k_Sides; side++)
            {
                var (sin, cos) = MathF.SinCos(side * MathF.Tau / k_Sides);
                vertices.Add(new(new(at.X * cos, at.Y, at.X * sin), new(normal.X * cos, normal.Y, normal.X * sin),
                    color.ToLinear()));
                // The last side wraps to the ring's first vertex: in ring 1, side 19 has here = 39
                // and next = 20.
                int here = ring * k_Sides + side, next = ring * k_Sides + (side + 1) % k_Sides;
                if (ring > 0 && at != outline[ring - 1].At)
                    indices.AddRange(here - k_Sides, here, next, here - k_Sides, next, next - k_Sides);
            }
        }
        return new([.. vertices], new MeshPart(Material.Painted, [.. indices]));
    }
}
