using System.Collections.Concurrent;

namespace Vantrel.Engine;

/// <summary>
/// A picture to draw with. Its size is known at once, but it takes no memory until it is first drawn or preloaded: only then is
/// it decoded. It goes to the graphics card with mip-maps and premultiplied alpha.
/// </summary>
public sealed class Texture : Asset
{
    private static readonly string[] s_Endings = [".png", ".jpg"];
    private static readonly ConcurrentDictionary<(string Name, bool Repeats), Texture> s_Loaded = [];

    private Lazy<Bitmap>? m_Pixels; // none once they are on the graphics card
    private uint m_Id;

    private Texture(string name, int width, int height, bool repeats, Func<Bitmap> decode)
    {
        (Name, Width, Height, Repeats) = (name, width, height, repeats);
        m_Pixels = new(() =>
        {
            var bitmap = decode();
            bitmap.Premultiply();
            Rim = IsFile ? ClearMiddle.Around(bitmap) : null;
            return bitmap;
        });
    }

    ~Texture() => Gpu.DeleteTextureLater(m_Id);

    public int Width { get; }

    public int Height { get; }

    public Vector2 Size => new(Width, Height);

    /// <summary>Whether it tiles beyond its edges; otherwise the edge pixels go on.</summary>
    public bool Repeats { get; }

    /// <summary>Known to have no see-through pixel, as a JPEG of the assets.</summary>
    internal bool IsOpaque { get; private init; }

    /// <summary>Once it is decoded, and if its middle is empty: the shares of it that are not.</summary>
    internal Rect[]? Rim { get; private set; }

    internal bool IsDecoded => m_Pixels is not { IsValueCreated: false };

    private bool IsFile { get; init; } // any other may still be drawn into
    private bool HasMipMaps { get; init; } = true;

    /// <summary>Its name on the graphics card, where v = 0 is the picture's top. Only while drawing.</summary>
    internal uint Id
    {
        get
        {
            if (m_Pixels is not null)
            {
                m_Id = Gpu.Upload(m_Pixels.Value, Repeats, HasMipMaps);
                m_Pixels = null;
            }

            return m_Id;
        }
    }

    /// <summary>The PNG or JPEG of this name in the assets folder, such as "cards/1S". An unknown name throws.</summary>
    public static Texture Load(string name, bool repeats = false) => s_Loaded.GetOrAdd((name, repeats), Open);

    /// <summary>Decodes a downloaded PNG or JPEG at once, on any thread; null when the bytes are neither.</summary>
    public static Texture? FromBytes(byte[] file, string name = "", bool repeats = false) =>
        Bitmap.Decode(file) is { } bitmap ? FromBitmap(bitmap, name, repeats) : null;

    /// <summary>An empty one, for a camera to draw into. It has no mip-maps: in software each would wait for the last.</summary>
    public static Texture Blank(int width, int height) =>
        new("", width, height, repeats: false, () => new(width, height, new byte[width * height * 4])) { HasMipMaps = false };

    /// <summary>Takes the bitmap over; its alpha must not be premultiplied yet.</summary>
    public static Texture FromBitmap(Bitmap bitmap, string name = "", bool repeats = false) =>
        new(name, bitmap.Width, bitmap.Height, repeats, () => bitmap);

    /// <summary>Returns when it is decoded, where there is something to draw on. For the jobs of a scene's preload.</summary>
    public void Decode() => _ = Gpu.IsReady ? m_Pixels?.Value : null;

    /// <summary>The jobs of a scene's preload that read the pictures of these names.</summary>
    public static IEnumerable<Action> DecodeJobs(IEnumerable<string> names) =>
        names.Select(name => (Action)(() => Load(name).Decode()));

    private static Texture Open((string Name, bool Repeats) key)
    {
        var path = Locate(key.Name, s_Endings);
        using var file = File.OpenRead(path);
        var (width, height) = Bitmap.ReadSize(file) ?? throw Damaged();
        return new(key.Name, width, height, key.Repeats, () => Bitmap.Decode(File.ReadAllBytes(path)) ?? throw Damaged())
        {
            IsOpaque = path.EndsWith(".jpg", StringComparison.Ordinal),
            IsFile = true,
        };

        InvalidDataException Damaged() => new($"{path} is no picture.");
    }
}
