/*
 * Holds the OpenGL constants and entry points that drawing code calls, with a few helpers over
 * them. Each function pointer is a static field filled by Find, so the first use of one looks up
 * the whole set, once for the process, and needs a current OpenGL context at that moment. If a
 * name is missing, that use fails and so does each later one. The calls act on OpenGL's own bound
 * state, so order matters: bind an object first, then fill or change it.
 */
using SDL;

namespace Vantrel.Engine;

/// <summary>The part of OpenGL 3.3 that the 3D passes use. Only to be touched while a window is open.</summary>
internal static unsafe class Gl
{
    public const uint Triangles = 0x0004, UnsignedByte = 0x1401, UnsignedInt = 0x1405, Float = 0x1406;
    /// <summary>
    /// Bits for Clear and BlitFramebuffer, which can be joined: colour and depth together are
    /// 0x4100.
    /// </summary>
    public const uint ColorBit = 0x4000, DepthBit = 0x0100;
    /// <summary>
    /// The first three are features for Switch, the last two are windings for FrontFace.
    /// </summary>
    public const uint DepthTest = 0x0B71, CullFace = 0x0B44, Blend = 0x0BE2, Clockwise = 0x0900, CounterClockwise = 0x0901;
    /// <summary>
    /// Blend factors. OneMinusSourceAlpha keeps 0.75 of what is already there under a source alpha
    /// of 0.25.
    /// </summary>
    public const uint One = 1, OneMinusSourceAlpha = 0x0303;
    /// <summary>
    /// The Draw values are only hints to the driver on how often a buffer's data will change.
    /// </summary>
    public const uint ArrayBuffer = 0x8892, ElementBuffer = 0x8893, StreamDraw = 0x88E0, StaticDraw = 0x88E4;
    public const uint VertexShader = 0x8B31, FragmentShader = 0x8B30, CompileStatus = 0x8B81, LinkStatus = 0x8B82;
    /// <summary>
    /// Units count up from Texture0, so unit 3 is 0x84C3.
    /// </summary>
    public const uint Texture2D = 0x0DE1, Texture0 = 0x84C0, MagFilter = 0x2800, MinFilter = 0x2801;
    public const uint WrapS = 0x2802, WrapT = 0x2803;
    /// <summary>
    /// With CompareMode set to CompareToReference, a shadow sampler yields the result of a depth
    /// comparison and not the depth itself.
    /// </summary>
    public const uint Nearest = 0x2600, Linear = 0x2601, ClampToEdge = 0x812F, CompareMode = 0x884C, CompareToReference = 0x884E;
    /// <summary>
    /// Rgba8, Depth16 and Depth24 say how the driver stores pixels; Rgba and Depth say which
    /// channels the caller's data has.
    /// </summary>
    public const uint Rgba = 0x1908, Rgba8 = 0x8058, Depth = 0x1902, Depth16 = 0x81A5, Depth24 = 0x81A6;
    /// <summary>
    /// Framebuffer binds for reading and drawing at once. The other two bind one side each, as a
    /// blit from one surface to another needs.
    /// </summary>
    public const uint Framebuffer = 0x8D40, ReadFramebuffer = 0x8CA8, DrawFramebuffer = 0x8CA9;
    public const uint Renderbuffer = 0x8D41, ColorAttachment = 0x8CE0, DepthAttachment = 0x8D00, FramebufferComplete = 0x8CD5;
    public const uint RendererName = 0x1F01;

    /// <summary>
    /// Nothing checks these signatures against the driver. A wrong type or count of parameters
    /// corrupts the call instead of failing to compile, so each must match the C declaration in
    /// size and order.
    /// </summary>
    public static readonly delegate* unmanaged<uint, void> Enable =
        (delegate* unmanaged<uint, void>)Find("glEnable");
    public static readonly delegate* unmanaged<uint, void> Disable =
        (delegate* unmanaged<uint, void>)Find("glDisable");
    /// <summary>
    /// Takes 0 or 1, as a C boolean is one byte here. While it is 0, Clear leaves the depth buffer
    /// alone too.
    /// </summary>
    public static readonly delegate* unmanaged<byte, void> DepthMask =
        (delegate* unmanaged<byte, void>)Find("glDepthMask");
    public static readonly delegate* unmanaged<double, double, void> DepthRange =
        (delegate* unmanaged<double, double, void>)Find("glDepthRange");
    public static readonly delegate* unmanaged<uint, void> FrontFace =
        (delegate* unmanaged<uint, void>)Find("glFrontFace");
    /// <summary>
    /// Source and destination factors for colour come first, then the pair for alpha.
    /// </summary>
    public static readonly delegate* unmanaged<uint, uint, uint, uint, void> BlendFuncSeparate =
        (delegate* unmanaged<uint, uint, uint, uint, void>)Find("glBlendFuncSeparate");
    /// <summary>
    /// Waits until the driver has carried out all earlier commands, whereas Flush only sends them
    /// on their way.
    /// </summary>
    public static readonly delegate* unmanaged<void> Finish = (delegate* unmanaged<void>)Find("glFinish");
    public static readonly delegate* unmanaged<int, int, int, int, void> Viewport =
        (delegate* unmanaged<int, int, int, int, void>)Find("glViewport");
    /// <summary>
    /// Only stores the colour; a later Clear with ColorBit uses it.
    /// </summary>
    public static readonly delegate* unmanaged<float, float, float, float, void> ClearColor =
        (delegate* unmanaged<float, float, float, float, void>)Find("glClearColor");
    public static readonly delegate* unmanaged<uint, void> Clear =
        (delegate* unmanaged<uint, void>)Find("glClear");
    public static readonly delegate* unmanaged<void> Flush =
        (delegate* unmanaged<void>)Find("glFlush");
    /// <summary>
    /// The text ends in a zero byte and belongs to the driver, so it must not be freed.
    /// </summary>
    public static readonly delegate* unmanaged<uint, sbyte*> GetString =
        (delegate* unmanaged<uint, sbyte*>)Find("glGetString");

    public static readonly delegate* unmanaged<int, uint*, void> GenVertexArrays =
        (delegate* unmanaged<int, uint*, void>)Find("glGenVertexArrays");
    public static readonly delegate* unmanaged<int, uint*, void> DeleteVertexArrays =
        (delegate* unmanaged<int, uint*, void>)Find("glDeleteVertexArrays");
    /// <summary>
    /// A vertex array remembers its attribute set-up and its element buffer. The core profile draws
    /// nothing without one bound.
    /// </summary>
    public static readonly delegate* unmanaged<uint, void> BindVertexArray =
        (delegate* unmanaged<uint, void>)Find("glBindVertexArray");
    public static readonly delegate* unmanaged<int, uint*, void> GenBuffers =
        (delegate* unmanaged<int, uint*, void>)Find("glGenBuffers");
    public static readonly delegate* unmanaged<int, uint*, void> DeleteBuffers =
        (delegate* unmanaged<int, uint*, void>)Find("glDeleteBuffers");
    public static readonly delegate* unmanaged<uint, uint, void> BindBuffer =
        (delegate* unmanaged<uint, uint, void>)Find("glBindBuffer");
    /// <summary>
    /// The size is in bytes. Each call replaces the buffer's whole storage, and null data reserves
    /// it unfilled.
    /// </summary>
    public static readonly delegate* unmanaged<uint, nint, void*, uint, void> BufferData =
        (delegate* unmanaged<uint, nint, void*, uint, void>)Find("glBufferData");
    public static readonly delegate* unmanaged<uint, void> EnableVertexAttribArray =
        (delegate* unmanaged<uint, void>)Find("glEnableVertexAttribArray");
    /// <summary>
    /// The byte says whether integers are scaled to fractions, and the last value is a byte offset.
    /// The attribute keeps the buffer that is bound to ArrayBuffer at the time of this call.
    /// </summary>
    public static readonly delegate* unmanaged<uint, int, uint, byte, int, nint, void> VertexAttribPointer =
        (delegate* unmanaged<uint, int, uint, byte, int, nint, void>)Find("glVertexAttribPointer");
    /// <summary>
    /// The last value is a byte offset into the bound element buffer, not an index: to start at the
    /// seventh UnsignedInt, pass 24.
    /// </summary>
    public static readonly delegate* unmanaged<uint, int, uint, nint, void> DrawElements =
        (delegate* unmanaged<uint, int, uint, nint, void>)Find("glDrawElements");
    public static readonly delegate* unmanaged<uint, int, int, void> DrawArrays =
        (delegate* unmanaged<uint, int, int, void>)Find("glDrawArrays");

    public static readonly delegate* unmanaged<uint, uint> CreateShader =
        (delegate* unmanaged<uint, uint>)Find("glCreateShader");
    /// <summary>
    /// The last pointer gives the length of each string; null means that they end in a zero byte.
    /// </summary>
    public static readonly delegate* unmanaged<uint, int, byte**, int*, void> ShaderSource =
        (delegate* unmanaged<uint, int, byte**, int*, void>)Find("glShaderSource");
    public static readonly delegate* unmanaged<uint, void> CompileShader =
        (delegate* unmanaged<uint, void>)Find("glCompileShader");
    /// <summary>
    /// A failed compilation raises no error by itself. It shows only as 0 for CompileStatus, and a
    /// failed link likewise in GetProgramiv.
    /// </summary>
    public static readonly delegate* unmanaged<uint, uint, int*, void> GetShaderiv =
        (delegate* unmanaged<uint, uint, int*, void>)Find("glGetShaderiv");
    public static readonly delegate* unmanaged<uint, int, int*, sbyte*, void> GetShaderInfoLog =
        (delegate* unmanaged<uint, int, int*, sbyte*, void>)Find("glGetShaderInfoLog");
    /// <summary>
    /// A shader that is still attached to a program lives until that program lets go of it.
    /// </summary>
    public static readonly delegate* unmanaged<uint, void> DeleteShader =
        (delegate* unmanaged<uint, void>)Find("glDeleteShader");
    public static readonly delegate* unmanaged<uint> CreateProgram =
        (delegate* unmanaged<uint>)Find("glCreateProgram");
    public static readonly delegate* unmanaged<uint, uint, void> AttachShader =
        (delegate* unmanaged<uint, uint, void>)Find("glAttachShader");
    public static readonly delegate* unmanaged<uint, void> LinkProgram =
        (delegate* unmanaged<uint, void>)Find("glLinkProgram");
    public static readonly delegate* unmanaged<uint, uint, int*, void> GetProgramiv =
        (delegate* unmanaged<uint, uint, int*, void>)Find("glGetProgramiv");
    public static readonly delegate* unmanaged<uint, int, int*, sbyte*, void> GetProgramInfoLog =
        (delegate* unmanaged<uint, int, int*, sbyte*, void>)Find("glGetProgramInfoLog");
    public static readonly delegate* unmanaged<uint, void> UseProgram =
        (delegate* unmanaged<uint, void>)Find("glUseProgram");
    /// <summary>
    /// Gives -1 for a name that the linked program does not use, and the Uniform calls ignore that
    /// location. The name must end in a zero byte.
    /// </summary>
    public static readonly delegate* unmanaged<uint, byte*, int> GetUniformLocation =
        (delegate* unmanaged<uint, byte*, int>)Find("glGetUniformLocation");
    /// <summary>
    /// This and the other Uniform calls set values in the program that UseProgram chose last, which
    /// keeps them until they are set again.
    /// </summary>
    public static readonly delegate* unmanaged<int, int, void> Uniform1i =
        (delegate* unmanaged<int, int, void>)Find("glUniform1i");
    public static readonly delegate* unmanaged<int, float, void> Uniform1f =
        (delegate* unmanaged<int, float, void>)Find("glUniform1f");
    public static readonly delegate* unmanaged<int, int, Vector3*, void> Uniform3fv =
        (delegate* unmanaged<int, int, Vector3*, void>)Find("glUniform3fv");
    public static readonly delegate* unmanaged<int, int, Vector4*, void> Uniform4fv =
        (delegate* unmanaged<int, int, Vector4*, void>)Find("glUniform4fv");
    /// <summary>
    /// The byte asks for a transpose. Matrix4x4 lays out its row-vector form in the same order in
    /// which OpenGL reads a column-vector matrix, so 0 suits it.
    /// </summary>
    public static readonly delegate* unmanaged<int, int, byte, Matrix4x4*, void> UniformMatrix4fv =
        (delegate* unmanaged<int, int, byte, Matrix4x4*, void>)Find("glUniformMatrix4fv");

    public static readonly delegate* unmanaged<int, uint*, void> GenTextures =
        (delegate* unmanaged<int, uint*, void>)Find("glGenTextures");
    public static readonly delegate* unmanaged<int, uint*, void> DeleteTextures =
        (delegate* unmanaged<int, uint*, void>)Find("glDeleteTextures");
    public static readonly delegate* unmanaged<uint, void> ActiveTexture =
        (delegate* unmanaged<uint, void>)Find("glActiveTexture");
    public static readonly delegate* unmanaged<uint, uint, void> BindTexture =
        (delegate* unmanaged<uint, uint, void>)Find("glBindTexture");
    /// <summary>
    /// The C declaration takes a signed value; uint has the same size and lets the constants above
    /// pass without a cast.
    /// </summary>
    public static readonly delegate* unmanaged<uint, uint, uint, void> TexParameteri =
        (delegate* unmanaged<uint, uint, uint, void>)Find("glTexParameteri");
    public static readonly delegate* unmanaged<uint, int, uint, int, int, int, uint, uint, void*, void> TexImage2D =
        (delegate* unmanaged<uint, int, uint, int, int, int, uint, uint, void*, void>)Find("glTexImage2D");

    public static readonly delegate* unmanaged<int, uint*, void> GenFramebuffers =
        (delegate* unmanaged<int, uint*, void>)Find("glGenFramebuffers");
    public static readonly delegate* unmanaged<int, uint*, void> DeleteFramebuffers =
        (delegate* unmanaged<int, uint*, void>)Find("glDeleteFramebuffers");
    public static readonly delegate* unmanaged<uint, uint, void> BindFramebuffer =
        (delegate* unmanaged<uint, uint, void>)Find("glBindFramebuffer");
    public static readonly delegate* unmanaged<uint, uint, uint, uint, int, void> FramebufferTexture2D =
        (delegate* unmanaged<uint, uint, uint, uint, int, void>)Find("glFramebufferTexture2D");
    public static readonly delegate* unmanaged<uint, uint, uint, uint, void> FramebufferRenderbuffer =
        (delegate* unmanaged<uint, uint, uint, uint, void>)Find("glFramebufferRenderbuffer");
    public static readonly delegate* unmanaged<uint, uint> CheckFramebufferStatus =
        (delegate* unmanaged<uint, uint>)Find("glCheckFramebufferStatus");
    public static readonly delegate* unmanaged<uint, void> DrawBuffer =
        (delegate* unmanaged<uint, void>)Find("glDrawBuffer");
    public static readonly delegate* unmanaged<uint, void> ReadBuffer =
        (delegate* unmanaged<uint, void>)Find("glReadBuffer");
    /// <summary>
    /// Source corners come first, then target corners, mask and filter. A source with several
    /// samples is resolved on the way, and a mask with DepthBit allows only Nearest.
    /// </summary>
    public static readonly delegate* unmanaged<int, int, int, int, int, int, int, int, uint, uint, void> BlitFramebuffer =
        (delegate* unmanaged<int, int, int, int, int, int, int, int, uint, uint, void>)Find("glBlitFramebuffer");
    public static readonly delegate* unmanaged<int, uint*, void> GenRenderbuffers =
        (delegate* unmanaged<int, uint*, void>)Find("glGenRenderbuffers");
    public static readonly delegate* unmanaged<int, uint*, void> DeleteRenderbuffers =
        (delegate* unmanaged<int, uint*, void>)Find("glDeleteRenderbuffers");
    public static readonly delegate* unmanaged<uint, uint, void> BindRenderbuffer =
        (delegate* unmanaged<uint, uint, void>)Find("glBindRenderbuffer");
    /// <summary>
    /// With 0 samples this makes a plain renderbuffer, which lets DrawSurface use one path for both
    /// kinds.
    /// </summary>
    public static readonly delegate* unmanaged<uint, int, uint, int, int, void> RenderbufferStorageMultisample =
        (delegate* unmanaged<uint, int, uint, int, int, void>)Find("glRenderbufferStorageMultisample");

    /// <summary>Makes one object with one of the Gen functions.</summary>
    public static uint Make(delegate* unmanaged<int, uint*, void> generate)
    {
        // A local lies on the stack, so its address can go to the driver without pinning.
        uint id;
        generate(1, &id);
        return id;
    }

    /// <summary>Ends one object with one of the Delete functions.</summary>
    public static void Free(delegate* unmanaged<int, uint*, void> delete, uint id) => delete(1, &id);

    public static void Switch(uint feature, bool on) => (on ? Enable : Disable)(feature);

    /// <summary>
    /// Leaves unit 0 active whatever unit was asked for. Calls such as TexImage2D that follow
    /// therefore reach this texture only if it was bound to unit 0, as DrawSurface does.
    /// </summary>
    public static void BindTextureTo(uint unit, uint texture)
    {
        ActiveTexture(Texture0 + unit);
        BindTexture(Texture2D, texture);
        ActiveTexture(Texture0);
    }

    /// <summary>
    /// Runs inside the static field initializers, so its exception reaches the caller wrapped in a
    /// TypeInitializationException, with the missing name in the inner one.
    /// </summary>
    private static nint Find(string name) =>
        SDL3.SDL_GL_GetProcAddress(name) is not 0 and var address
            ? address
            : throw new NotSupportedException($"OpenGL lacks {name}.");
}
