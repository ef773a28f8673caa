namespace Vantrel.Engine;

/// <summary>The first stage of baking: for each column of a grid, the heights between which it is solid.</summary>
internal sealed class SolidField
{
    private const float k_Inset = 1e-3f; // a shape that ends on a grid line stays out of the next column
    private const int k_End = -1;

    private readonly int[] m_Lowest;
    private readonly List<Solid> m_Solids = [];

    public SolidField(Bounds bounds)
    {
        Origin = Vector2.Round(new Vector2(bounds.Min.X, bounds.Min.Z)) - Vector2.One;
        Width = (int)((bounds.Max.X - Origin.X) / WalkerSize.Cell) + 2;
        Depth = (int)((bounds.Max.Z - Origin.Y) / WalkerSize.Cell) + 2;
        m_Lowest = new int[Width * Depth];
        Array.Fill(m_Lowest, k_End);
    }

    /// <summary>The x and z of the first column's corner. The outermost columns are always empty.</summary>
    public Vector2 Origin { get; }

    public int Width { get; }

    public int Depth { get; }

    public void Add(in Convex shape, bool isWalkable)
    {
        var (min, max) = shape.Corners();
        var isUprightBox = shape.Kind == CoreKind.Box && Math.Abs(shape.V.Y) > shape.V.Length * (1 - 1e-9);
        for (var z = Column(min.Z + k_Inset, Origin.Y); z <= Column(max.Z - k_Inset, Origin.Y); z++)
        {
            for (var x = Column(min.X + k_Inset, Origin.X); x <= Column(max.X - k_Inset, Origin.X); x++)
            {
                var middle = new Vector3(Origin.X + (x + 0.5f) * WalkerSize.Cell, 0f, Origin.Y + (z + 0.5f) * WalkerSize.Cell);
                var solid = isUprightBox ? InUprightBox(shape, middle, min.Y, max.Y) : Probe(shape, middle, min.Y, max.Y);
                if (solid is { } found)
                    Insert(z * Width + x, found with { IsWalkable = found.IsWalkable && isWalkable });
            }
        }
    }

    /// <summary>Adds the places in a column where a walker has ground under his feet and room for his head, from below.</summary>
    public void FindFloors(int column, List<(float Floor, float Ceiling)> floors)
    {
        for (var index = m_Lowest[column]; index != k_End; index = m_Solids[index].Next)
        {
            var solid = m_Solids[index];
            var ceiling = solid.Next == k_End ? float.MaxValue : m_Solids[solid.Next].Bottom;
            if (solid.IsWalkable && ceiling - solid.Top >= WalkerSize.Height)
                floors.Add((solid.Top, ceiling));
        }
    }

    private static int Column(float place, float origin) => (int)((place - origin) / WalkerSize.Cell);

    /// <summary>Nearly all of a building is such boxes, and they need no more than a look from above.</summary>
    private static Solid? InUprightBox(in Convex box, Vector3 middle, float bottom, float top)
    {
        var offset = middle - box.Center;
        return Reaches(box.U) && Reaches(box.W) ? new Solid(bottom, top, true) : null;

        bool Reaches(Double3 axis) => Math.Abs(offset.X * axis.X + offset.Z * axis.Z)
            < axis.LengthSquared + (Math.Abs(axis.X) + Math.Abs(axis.Z)) * (WalkerSize.Cell / 2 - k_Inset);
    }

    /// <summary>Any other shape is felt from above and from below with a plate the size of the column.</summary>
    private static Solid? Probe(in Convex shape, Vector3 middle, float lowest, float highest)
    {
        var plate = Convex.RoundedBox(middle, new Vector3(WalkerSize.Cell / 2, 0f, WalkerSize.Cell / 2), Quaternion.Identity);
        var reach = highest - lowest + 2f;
        plate.Center = middle with { Y = highest + 1f };
        if (!Sweep.Against(plate, Vector3.Down, reach, shape, out var top))
            return null;

        plate.Center = middle with { Y = lowest - 1f };
        var bottom = Sweep.Against(plate, Vector3.Up, reach, shape, out var underside) ? underside.Point.Y : top.Point.Y;
        return new Solid((float)bottom, (float)top.Point.Y, top.Normal.Y >= WalkerSize.LeastUprightness);
    }

    /// <summary>Keeps a column's list sorted, melting together what overlaps.</summary>
    private void Insert(int column, Solid solid)
    {
        int below = k_End, next = m_Lowest[column];
        for (; next != k_End && m_Solids[next].Bottom <= solid.Top; next = m_Solids[next].Next)
        {
            if (m_Solids[next].Top < solid.Bottom)
                below = next;
            else
                solid = solid.MeltedWith(m_Solids[next]);
        }

        if (below == k_End)
            m_Lowest[column] = m_Solids.Count;
        else
            m_Solids[below] = m_Solids[below] with { Next = m_Solids.Count };
        m_Solids.Add(solid with { Next = next });
    }

    private readonly record struct Solid(float Bottom, float Top, bool IsWalkable, int Next = k_End)
    {
        public Solid MeltedWith(Solid other) => new(
            MathF.Min(Bottom, other.Bottom),
            MathF.Max(Top, other.Top),
            (IsWalkable && Top > other.Top - k_Inset) || (other.IsWalkable && other.Top > Top - k_Inset));
    }
}
