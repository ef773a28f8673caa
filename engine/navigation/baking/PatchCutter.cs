/*
 * Turns the grid of free cells into the patches and gates that the path search runs on. Cut goes
 * over the cells once and grows a rectangle from each one that no patch has claimed yet. Only when
 * all are claimed does it look along every patch's sides for gates, and these in turn let it flood
 * from patch to patch, number the islands and drop the small ones. The stages share the map from
 * cell to patch, which is only ever filled, so one cutter serves for one cut.
 */
namespace Vantrel.Engine;

/// <summary>The last stage of baking: cuts the free cells into rectangles and finds the gates between them.</summary>
internal sealed class PatchCutter(FloorCells cells)
{
    private const int k_LongestSide = 24; // cells; larger patches mislead the search about the length of a way
    private const float k_SmallestIsland = 6f; // square metres; the top of a table is no place to go

    private readonly Patch?[] m_PatchOf = new Patch?[cells.Count];
    /// <summary>
    /// Scratch space for the patch being grown, indexed by x and then z from its south-west cell.
    /// </summary>
    private readonly int[,] m_Block = new int[k_LongestSide, k_LongestSide];

    public List<Patch> Cut()
    {
        List<(Patch Patch, int Corner)> patches = [];
        // Cells come row by row, so the neighbours to the west and south of an unclaimed cell are
        // already claimed or not free. Growing east and north is therefore enough.
        for (var cell = 0; cell < cells.Count; cell++)
        {
            if (IsUnclaimed(cell))
                patches.Add((Grow(cell), cell));
        }

        foreach (var (patch, corner) in patches)
            patch.Gates = [.. FindGates(patch, corner)];
        return KeepLargeIslands(patches.Select(entry => entry.Patch));
    }

    private static List<Patch> KeepLargeIslands(IEnumerable<Patch> patches)
    {
        List<Patch> kept = [];
        var islands = 0;
        // The filter runs lazily, so patches numbered by an earlier flood are passed over.
        foreach (var first in patches.Where(patch => patch.Island == 0))
        {
            first.Island = ++islands;
            List<Patch> island = [first];
            // The list grows while it is walked, which a foreach would not allow.
            for (var i = 0; i < island.Count; i++)
            {
                foreach (var gate in island[i].Gates.Where(gate => gate.To.Island == 0))
                {
                    gate.To.Island = islands;
                    island.Add(gate.To);
                }
            }

            // A dropped island has used up its number, so the numbers of those kept can have gaps.
            if (island.Sum(patch => patch.Width * patch.Depth) * WalkerSize.Cell * WalkerSize.Cell >= k_SmallestIsland)
                kept.AddRange(island);
        }

        return kept;
    }

    /// <summary>
    /// The order matters: IsFree turns down None, which would be no valid index into the map.
    /// </summary>
    private bool IsUnclaimed(int cell) => cells.IsFree(cell) && m_PatchOf[cell] is null;

    /// <summary>Grows east and north in turn, which keeps patches near square.</summary>
    private Patch Grow(int corner)
    {
        m_Block[0, 0] = corner;
        int width = 1, depth = 1;
        for (bool east = true, north = true; east || north;)
        {
            // A direction that fails once stays closed, since the cell that blocked it would block
            // a longer column or row too.
            east = east && width < k_LongestSide && AddColumn(width, depth);
            width += east ? 1 : 0;
            north = north && depth < k_LongestSide && AddRow(width, depth);
            depth += north ? 1 : 0;
        }

        var heights = new float[width * depth];
        // Row by row, as Patch.SpotAt reads them: with a width of 3, index 4 is x 1, z 1.
        for (var i = 0; i < heights.Length; i++)
            heights[i] = cells.Height(m_Block[i % width, i / width]);
        var patch = new Patch(cells.Corner(corner), cells.Corner(corner, width, depth), width, heights);
        for (var i = 0; i < heights.Length; i++)
            m_PatchOf[m_Block[i % width, i / width]] = patch;
        return patch;
    }

    private bool AddColumn(int x, int depth)
    {
        for (var z = 0; z < depth; z++)
        {
            var cell = m_Block[x, z] = cells.Neighbour(m_Block[x - 1, z], Side.East);
            // Floors can lie above one another, so the new cell must also link back to the one
            // just added, or the rectangle could mix two floors.
            if (!IsUnclaimed(cell) || (z > 0 && cells.Neighbour(cell, Side.South) != m_Block[x, z - 1]))
                return false;
        }

        return true;
    }

    private bool AddRow(int width, int z)
    {
        for (var x = 0; x < width; x++)
        {
            var cell = m_Block[x, z] = cells.Neighbour(m_Block[x, z - 1], Side.North);
            if (!IsUnclaimed(cell) || (x > 0 && cells.Neighbour(cell, Side.West) != m_Block[x - 1, z]))
                return false;
        }

        return true;
    }

    private IEnumerable<Gate> FindGates(Patch patch, int corner) =>
    [
        .. GatesAlong(Side.West, corner, patch.Depth),
        .. GatesAlong(Side.South, corner, patch.Width),
        .. GatesAlong(Side.East, Walk(corner, Side.East, patch.Width - 1), patch.Depth),
        .. GatesAlong(Side.North, Walk(corner, Side.North, patch.Depth - 1), patch.Width),
    ];

    private int Walk(int cell, Side side, int steps) => steps == 0 ? cell : Walk(cells.Neighbour(cell, side), side, steps - 1);

    /// <summary>One gate for each run of a side's cells that have the same patch beyond them.</summary>
    private IEnumerable<Gate> GatesAlong(Side side, int cell, int length)
    {
        // Running north or east keeps a gate's start at or below its end on both axes, as
        // Patch.Beyond needs.
        var along = side is Side.West or Side.East ? Side.North : Side.East;
        int east = side == Side.East ? 1 : 0, north = side == Side.North ? 1 : 0;
        while (length > 0)
        {
            var (first, beyond, run) = (cell, Beyond(cell), 0);
            // Sides with A, A, nothing, B, B beyond them give two gates, each two cells long.
            for (; length > 0 && Beyond(cell) == beyond; length--, run++)
                cell = cells.Neighbour(cell, along);
            if (beyond is null)
                continue;
            var end = along == Side.North ? cells.Corner(first, east, run) : cells.Corner(first, run, north);
            yield return new Gate(beyond, side, cells.Corner(first, east, north), end);
        }

        // Also null where the neighbour exists but is too near a wall or ledge to belong to a
        // patch.
        Patch? Beyond(int own) => cells.Neighbour(own, side) is not FloorCells.None and var other ? m_PatchOf[other] : null;
    }
}
