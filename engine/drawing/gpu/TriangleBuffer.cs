/*
 * Keeps a vertex buffer, an index buffer and the vertex array that ties them to the shader's
 * inputs. The constructor records the field layout once; SetVertices and SetIndices then replace
 * the whole content of their buffer, and Draw needs both filled first. Dispose gives all three
 * names back.
 */
namespace Vantrel.Engine;

/// <summary>Vertices and the triangles between them, in the graphics card's memory.</summary>
internal sealed unsafe class TriangleBuffer : IDisposable
{
    private readonly uint m_Layout;
    private readonly uint m_Vertices;
    private readonly uint m_Indices;

    public TriangleBuffer()
    {
        (m_Layout, m_Vertices, m_Indices) = (Gl.Make(Gl.GenVertexArrays), Gl.Make(Gl.GenBuffers), Gl.Make(Gl.GenBuffers));
        Gl.BindVertexArray(m_Layout);
        Gl.BindBuffer(Gl.ArrayBuffer, m_Vertices);
        Gl.BindBuffer(Gl.ElementBuffer, m_Indices);

        ReadOnlySpan<int> floatsOfEachField = [3, 3, 4, 2];
        // The fields take attribute slots 0 to 3 and start at bytes 0, 12, 24 and 40, which must
        // match the order of fields in Vertex.
        for (int field = 0, offset = 0; field < floatsOfEachField.Length; offset += floatsOfEachField[field++] * sizeof(float))
        {
            Gl.EnableVertexAttribArray((uint)field);
            Gl.VertexAttribPointer((uint)field, floatsOfEachField[field], Gl.Float, 0, sizeof(Vertex), offset);
        }
    }

    public void SetVertices(ReadOnlySpan<Vertex> vertices, uint usage)
    {
        Gl.BindBuffer(Gl.ArrayBuffer, m_Vertices);
        fixed (Vertex* first = vertices)
            Gl.BufferData(Gl.ArrayBuffer, vertices.Length * sizeof(Vertex), first, usage);
    }

    public void SetIndices(ReadOnlySpan<int> indices, uint usage)
    {
        // The index buffer's binding belongs to the vertex array, so binding the array selects the
        // right buffer and leaves other arrays' bindings alone.
        Gl.BindVertexArray(m_Layout);
        fixed (int* first = indices)
            Gl.BufferData(Gl.ElementBuffer, indices.Length * sizeof(int), first, usage);
    }

    public void Draw(int firstIndex, int indexCount)
    {
        Gl.BindVertexArray(m_Layout);
        // The driver wants the start in bytes: index 6 is byte 24.
        Gl.DrawElements(Gl.Triangles, indexCount, Gl.UnsignedInt, firstIndex * sizeof(int));
        SoftwareDriver.NoteDrawn(triangles: indexCount / 3);
    }

    public void Dispose()
    {
        Gl.Free(Gl.DeleteVertexArrays, m_Layout);
        Gl.Free(Gl.DeleteBuffers, m_Vertices);
        Gl.Free(Gl.DeleteBuffers, m_Indices);
    }
}
