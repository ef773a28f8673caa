/*
 * Sorts a part's triangles once, in the constructor, by halving them along the longest axis until
 * each chunk is small; a chunk is only a range of the one reordered array. Select then drops the
 * chunks that the given Sight, already aimed, cannot see, orders the others by distance and tests
 * their triangles one by one. Its two scratch arrays are overwritten by each call, so calls on one
 * instance must not overlap.
 */
namespace Vantrel.Engine;

/// <summary>
/// The triangles of a large part, sorted into small neighbourhoods. Software rendering pays for every triangle that it is handed,
/// so each frame it gets only those of visible chunks that face the eye, the nearest first.
/// </summary>
internal sealed class TriangleChunks
{
    private const int k_ChunkSize = 64;

    private readonly Triangle[] m_Triangles;
    private readonly List<(Bounds Bounds, Range Triangles)> m_Chunks = [];
    private readonly int[] m_Visible;
    private readonly float[] m_Distances;

    public TriangleChunks(Vertex[] vertices, int[] indices)
    {
        m_Triangles = new Triangle[indices.Length / 3];
        for (var i = 0; i < m_Triangles.Length; i++)
        {
            var (a, b, c) = (indices[3 * i], indices[3 * i + 1], indices[3 * i + 2]);
            var (p, q, r) = (vertices[a].Position, vertices[b].Position, vertices[c].Position);
            // The order of the corners decides which way the plane faces, and with it from which
            // side the triangle is drawn.
            m_Triangles[i] = new(a, b, c, Plane.CreateFromVertices(p, q, r),
                Vector3.Min(p, Vector3.Min(q, r)), Vector3.Max(p, Vector3.Max(q, r)));
        }
        // Has to come before the scratch arrays, whose length is the number of chunks it makes.
        Split(0, m_Triangles.Length, new float[m_Triangles.Length]);
        (m_Visible, m_Distances) = (new int[m_Chunks.Count], new float[m_Chunks.Count]);
    }

    /// <summary>Fills the choice anew. With a zero <paramref name="towardsKey"/>, all count as turned away.</summary>
    public void Select(Sight sight, Matrix4x4 localToWorld, Vector3 towardsKey, TriangleChoice choice)
    {
        var visible = 0;
        for (var i = 0; i < m_Chunks.Count; i++)
        {
            var bounds = m_Chunks[i].Bounds.Transformed(localToWorld);
            if (sight.Sees(bounds))
                (m_Visible[visible], m_Distances[visible++]) = (i, Vector3.DistanceSquared(bounds.Center, sight.Eye));
        }
        m_Distances.AsSpan(0, visible).Sort(m_Visible.AsSpan(0, visible));

        Matrix4x4.Invert(localToWorld, out var worldToLocal);
        // Taking the eye and the light into the part's own space lets the stored planes serve as
        // they are, even under uneven scale.
        var (eye, key) = (Vector3.Transform(sight.Eye, worldToLocal), Vector3.TransformNormal(towardsKey, worldToLocal));
        choice.FacingKey.Clear();
        choice.TurnedAway.Clear();
        foreach (var chunk in m_Visible.AsSpan(0, visible))
        {
            foreach (ref readonly var triangle in m_Triangles.AsSpan(m_Chunks[chunk].Triangles))
            {
                var indices = Plane.DotNormal(triangle.Plane, key) > 0f ? choice.FacingKey : choice.TurnedAway;
                // An eye exactly in the triangle's plane gives 0, and the triangle is left out.
                if (Plane.DotCoordinate(triangle.Plane, eye) > 0f)
                    indices.AddRange(triangle.A, triangle.B, triangle.C);
            }
        }
    }

    /// <summary>
    /// Reorders only its own range, so chunks already added stay valid. 200 triangles become 100
    /// and 100, then four chunks of 50.
    /// </summary>
    private void Split(int start, int end, float[] keys)
    {
        var triangles = m_Triangles.AsSpan(start..end);
        var (min, max) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (ref readonly var triangle in triangles)
            (min, max) = (Vector3.Min(min, triangle.Min), Vector3.Max(max, triangle.Max));

        if (triangles.Length <= k_ChunkSize)
        {
            // In the file's order neighbours share vertices, which are then shaded only once.
            triangles.Sort((one, other) => one.A.CompareTo(other.A));
            m_Chunks.Add((new(min, max), start..end));
            return;
        }

        var size = max - min;
        var axis = size.X >= size.Y && size.X >= size.Z ? 0 : size.Y >= size.Z ? 1 : 2;
        // Twice the middle of each triangle, which sorts like the middle itself. Both halves may
        // reuse the buffer, as it is finished with before they start.
        for (var i = 0; i < triangles.Length; i++)
            keys[i] = triangles[i].Min[axis] + triangles[i].Max[axis];
        keys.AsSpan(0, triangles.Length).Sort(triangles);
        Split(start, (start + end) / 2, keys);
        Split((start + end) / 2, end, keys);
    }

    private readonly record struct Triangle(int A, int B, int C, Plane Plane, Vector3 Min, Vector3 Max);
}
