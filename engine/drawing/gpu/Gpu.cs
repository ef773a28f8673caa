using System.Collections.Concurrent;
using System.Runtime.InteropServices;
using Raylib_cs;
using SDL;

namespace Vantrel.Engine;

/// <summary>The graphics card: starts the drawing library in the window's context, and carries pictures there and back.</summary>
internal static unsafe class Gpu
{
    private static readonly ConcurrentQueue<uint> s_Unused = [];

    /// <summary>Whether there is a context to draw in. A program has one at most, for its whole run.</summary>
    public static bool IsReady { get; private set; }

    /// <summary>
    /// The library would print a line for all that it loads or decodes. Its warnings, such as a shader's errors, stay.
    /// </summary>
    public static void QuietenLibrary() => Raylib.SetTraceLogLevel(TraceLogLevel.Warning);

    public static void Start(int width, int height)
    {
        QuietenLibrary();
        var library = NativeLibrary.Load("SDL3", typeof(SDL3).Assembly, null);
        Rlgl.LoadExtensions((void*)NativeLibrary.GetExport(library, "SDL_GL_GetProcAddress"));
        Rlgl.GlInit(width, height);
        SoftwareDriver.Detect();
        IsReady = true;
    }

    public static void Stop()
    {
        IsReady = false;
        Rlgl.GlClose();
    }

    /// <summary>Returns when the graphics card has done all that it was told.</summary>
    public static void Finish() => Gl.Finish();

    /// <summary>Makes a texture with mip-maps. No texture is bound to the active slot afterwards.</summary>
    public static uint Upload(Bitmap bitmap, bool repeats, bool hasMipMaps)
    {
        const PixelFormat format = PixelFormat.UncompressedR8G8B8A8;
        uint id;
        fixed (byte* pixels = bitmap.Bytes)
            id = Rlgl.LoadTexture(pixels, bitmap.Width, bitmap.Height, format, 1);

        int levels;
        if (hasMipMaps)
            Rlgl.GenTextureMipmaps(id, bitmap.Width, bitmap.Height, format, &levels);
        var wrap = repeats ? Rlgl.TEXTURE_WRAP_REPEAT : Rlgl.TEXTURE_WRAP_CLAMP;
        Rlgl.TextureParameters(
            id, Rlgl.TEXTURE_MIN_FILTER, hasMipMaps ? Rlgl.TEXTURE_FILTER_MIP_LINEAR : Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_WRAP_S, wrap);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_WRAP_T, wrap);
        return id;
    }

    /// <summary>May be called from any thread.</summary>
    public static void DeleteTextureLater(uint id)
    {
        if (id != 0)
            s_Unused.Enqueue(id);
    }

    public static void DeleteUnusedTextures()
    {
        while (s_Unused.TryDequeue(out var id))
            Rlgl.UnloadTexture(id);
    }

    /// <summary>What has been drawn into the bound surface, as an opaque picture.</summary>
    public static Bitmap ReadPicture(int width, int height)
    {
        var pixels = Rlgl.ReadScreenPixels(width, height);
        var bitmap = new Bitmap(width, height, new Span<byte>(pixels, width * height * 4).ToArray());
        Raylib.MemFree(pixels);
        return bitmap;
    }
}
