namespace Vantrel.Engine;

/// <summary>
/// The second stage of baking: the cells that a walker's middle can be on, and which lead to which. Floors lie above one
/// another, so a cell's neighbours are known by its links, never by its place.
/// </summary>
internal sealed class FloorCells
{
    public const int None = -1;

    private const int k_Straight = 2, k_Diagonal = 3; // distances between cells, in half cells

    private readonly List<(float Floor, float Ceiling)> m_Cells = [];
    private readonly List<int> m_Columns = [];
    private readonly int[] m_Links;
    private readonly int[] m_Clearance;
    private readonly SolidField m_Field;

    public FloorCells(SolidField field)
    {
        m_Field = field;
        var firstOfColumn = new int[field.Width * field.Depth + 1];
        for (var column = 0; column < field.Width * field.Depth; column++)
        {
            field.FindFloors(column, m_Cells);
            firstOfColumn[column + 1] = m_Cells.Count;
            while (m_Columns.Count < m_Cells.Count)
                m_Columns.Add(column);
        }

        m_Links = new int[Count * 4];
        m_Clearance = new int[Count];
        Link(firstOfColumn);
        MeasureClearance();
    }

    /// <summary>Cells are numbered row by row, from west to east and south to north.</summary>
    public int Count => m_Cells.Count;

    /// <summary>Whether the cell is at least the walker's radius from every wall and ledge.</summary>
    public bool IsFree(int cell) =>
        cell != None && m_Clearance[cell] >= (int)(WalkerSize.Radius / WalkerSize.Cell * k_Straight + 0.5f);

    public int Neighbour(int cell, Side side) => cell == None ? None : m_Links[cell * 4 + (int)side];

    public float Height(int cell) => m_Cells[cell].Floor;

    /// <summary>The x and z of a cell's south-west corner, or of the corner so many cells further.</summary>
    public Vector2 Corner(int cell, int east = 0, int north = 0)
    {
        var (z, x) = Math.DivRem(m_Columns[cell], m_Field.Width);
        return m_Field.Origin + new Vector2(x + east, z + north) * WalkerSize.Cell;
    }

    private void Link(int[] firstOfColumn)
    {
        ReadOnlySpan<int> towards = [-1, m_Field.Width, 1, -m_Field.Width];
        Array.Fill(m_Links, None);
        for (var link = 0; link < m_Links.Length; link++)
        {
            var (floor, ceiling) = m_Cells[link / 4];
            var column = m_Columns[link / 4] + towards[link % 4];
            for (var other = firstOfColumn[column]; other < firstOfColumn[column + 1]; other++)
            {
                var (otherFloor, otherCeiling) = m_Cells[other];
                var opening = MathF.Min(ceiling, otherCeiling) - MathF.Max(floor, otherFloor);
                if (MathF.Abs(otherFloor - floor) <= WalkerSize.StepHeight && opening >= WalkerSize.Height)
                    m_Links[link] = other;
            }
        }
    }

    /// <summary>Each cell's distance from the nearest cell at an edge, carried once forwards and once backwards.</summary>
    private void MeasureClearance()
    {
        for (var cell = 0; cell < Count; cell++)
            m_Clearance[cell] = m_Links.AsSpan(cell * 4, 4).Contains(None) ? 0 : short.MaxValue;
        for (var cell = 0; cell < Count; cell++)
            Carry(cell, Side.West, Side.South, Side.East);
        for (var cell = Count - 1; cell >= 0; cell--)
            Carry(cell, Side.East, Side.North, Side.West);
    }

    private void Carry(int cell, Side behind, Side lastRow, Side ahead)
    {
        var inLastRow = Neighbour(cell, lastRow);
        var straight = Math.Min(ClearanceOf(Neighbour(cell, behind)), ClearanceOf(inLastRow));
        var diagonal = Math.Min(ClearanceOf(Neighbour(inLastRow, behind)), ClearanceOf(Neighbour(inLastRow, ahead)));
        m_Clearance[cell] = Math.Clamp(Math.Min(straight + k_Straight, diagonal + k_Diagonal), 0, m_Clearance[cell]);
    }

    private int ClearanceOf(int cell) => cell == None ? -k_Diagonal : m_Clearance[cell];
}
