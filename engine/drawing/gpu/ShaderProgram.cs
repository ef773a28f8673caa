/*
 * Builds a GPU program from two shader texts embedded in the assembly, then feeds it values. The
 * constructor compiles and attaches both stages before it links them, and throws with the driver's
 * log if a compile or the link fails. Call Use before Set, because a uniform call writes to
 * whichever program is current.
 */
using System.Text;

namespace Vantrel.Engine;

/// <summary>The two shaders "name.vert" and "name.frag", compiled with some switches defined.</summary>
internal sealed unsafe class ShaderProgram
{
    private const int k_LogSize = 2048;

    private readonly uint m_Id = Gl.CreateProgram();
    private readonly Dictionary<string, int> m_Locations = [];

    public ShaderProgram(string name, params IEnumerable<string> switches)
    {
        // GLSL wants the version ahead of all other code, so the defines follow it; a switch A
        // puts "#define A" on the second line.
        var head = "#version 330\n" + string.Concat(switches.Select(word => $"#define {word}\n"));
        Attach(Gl.VertexShader, head, name + ".vert");
        Attach(Gl.FragmentShader, head, name + ".frag");
        Gl.LinkProgram(m_Id);

        int linked;
        Gl.GetProgramiv(m_Id, Gl.LinkStatus, &linked);
        if (linked == 0)
            throw Failure(name, m_Id, Gl.GetProgramInfoLog);
    }

    public void Use() => Gl.UseProgram(m_Id);

    public void Set(string name, int value) => Gl.Uniform1i(LocationOf(name), value);

    public void Set(string name, float value) => Gl.Uniform1f(LocationOf(name), value);

    public void Set(string name, Vector3 value) => Gl.Uniform3fv(LocationOf(name), 1, &value);

    public void Set(string name, Vector4 value) => Gl.Uniform4fv(LocationOf(name), 1, &value);

    /// <summary>
    /// The 0 asks for no transposing: the rows in memory become the shader's columns, so row-vector
    /// matrices work there as matrix times column vector.
    /// </summary>
    public void Set(string name, Matrix4x4 value) => Gl.UniformMatrix4fv(LocationOf(name), 1, 0, &value);

    public void Set(string name, ReadOnlySpan<Vector4> values)
    {
        fixed (Vector4* first = values)
            Gl.Uniform4fv(LocationOf(name), values.Length, first);
    }

    private int LocationOf(string name)
    {
        // A name that the linked program lacks gives -1, which is kept too; the driver ignores
        // values sent to it.
        if (m_Locations.TryGetValue(name, out var location))
            return location;
        fixed (byte* text = Encoding.UTF8.GetBytes(name + '\0'))
            return m_Locations[name] = Gl.GetUniformLocation(m_Id, text);
    }

    private void Attach(uint stage, string head, string file)
    {
        using var reader = new StreamReader(typeof(ShaderProgram).Assembly.GetManifestResourceStream(file)!);
        var shader = Gl.CreateShader(stage);
        fixed (byte* source = Encoding.UTF8.GetBytes(head + reader.ReadToEnd() + '\0'))
        {
            var text = source;
            // With null for the lengths the driver reads up to a zero byte, hence the '\0' added
            // to the source.
            Gl.ShaderSource(shader, 1, &text, null);
        }
        Gl.CompileShader(shader);

        int compiled;
        Gl.GetShaderiv(shader, Gl.CompileStatus, &compiled);
        if (compiled == 0)
            throw Failure(file, shader, Gl.GetShaderInfoLog);
        Gl.AttachShader(m_Id, shader);
        // While attached, the shader is only marked for deletion, so the program can still link
        // it.
        Gl.DeleteShader(shader);
    }

    private static DisplayException Failure(
        string name, uint id, delegate* unmanaged<uint, int, int*, sbyte*, void> readLog)
    {
        var log = stackalloc sbyte[k_LogSize];
        readLog(id, k_LogSize, null, log);
        return new($"the graphics driver refuses the shader {name}", new string(log));
    }
}
