using System.Buffers.Binary;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Vantrel.Engine;

/// <summary>A picture in memory: red, green, blue and alpha bytes, rows from the top.</summary>
public sealed unsafe class Bitmap(int width, int height, byte[] bytes)
{
    public const int LargestSide = 8192;

    public int Width => width;

    public int Height => height;

    public byte[] Bytes => bytes;

    /// <summary>Whether all its pixels have one colour.</summary>
    public bool IsBlank
    {
        get
        {
            var pixels = MemoryMarshal.Cast<byte, uint>(bytes.AsSpan());
            return !pixels.ContainsAnyExcept(pixels[0]);
        }
    }

    private static ReadOnlySpan<byte> PngStart => [0x89, (byte)'P', (byte)'N', (byte)'G'];

    /// <summary>
    /// Decodes a PNG or JPEG, on any thread; null when the bytes are neither, or the picture is absurdly large.
    /// </summary>
    public static Bitmap? Decode(byte[] file)
    {
        if (ReadSize(new MemoryStream(file)) is null)
            return null;

        Gpu.QuietenLibrary();
        var image = Raylib.LoadImageFromMemory(file.StartsWith(PngStart) ? ".png" : ".jpg", file);
        if (image.Data is null)
            return null;

        try
        {
            return new(image.Width, image.Height, ToRgba(image));
        }
        finally
        {
            Raylib.UnloadImage(image);
        }
    }

    /// <summary>Stretched to another size. Each new pixel is the mean of those that it covers.</summary>
    public Bitmap Scaled(int newWidth, int newHeight)
    {
        var scaled = new byte[newWidth * newHeight * 4];
        for (var i = 0; i < newWidth * newHeight; i++)
        {
            var (left, right) = Covered(i % newWidth, newWidth, width);
            var (top, bottom) = Covered(i / newWidth, newHeight, height);
            var sum = Vector4.Zero;
            for (var y = top; y < bottom; y++)
            {
                for (var at = 4 * (y * width + left); at < 4 * (y * width + right); at += 4)
                    sum += new Vector4(bytes[at], bytes[at + 1], bytes[at + 2], bytes[at + 3]);
            }
            for (var channel = 0; channel < 4; channel++)
                scaled[4 * i + channel] = (byte)(sum[channel] / ((right - left) * (bottom - top)) + 0.5f);
        }
        return new Bitmap(newWidth, newHeight, scaled);

        static (int First, int End) Covered(int index, int count, int oldCount) =>
            (index * oldCount / count, Math.Max(index * oldCount / count + 1, (index + 1) * oldCount / count));
    }

    public byte[] ToPng()
    {
        fixed (byte* pixels = bytes, type = ".png\0"u8)
        {
            var image = new Raylib_cs.Image
            {
                Data = pixels,
                Width = width,
                Height = height,
                Mipmaps = 1,
                Format = PixelFormat.UncompressedR8G8B8A8,
            };
            int size;
            var file = Raylib.ExportImageToMemory(image, (sbyte*)type, &size);
            var copy = new Span<byte>(file, size).ToArray();
            Raylib.MemFree(file);
            return copy;
        }
    }

    /// <summary>The size that the head of a PNG or JPEG states; null when there is none, or it is absurd.</summary>
    internal static (int Width, int Height)? ReadSize(Stream file)
    {
        Span<byte> head = stackalloc byte[24];
        file.ReadAtLeast(head, head.Length, throwOnEndOfStream: false);
        var size = head.StartsWith(PngStart)
            ? (BinaryPrimitives.ReadInt32BigEndian(head[16..]), BinaryPrimitives.ReadInt32BigEndian(head[20..]))
            : head is [0xFF, 0xD8, ..] ? ReadJpegSize(file) : default;
        return size is ( > 0 and <= LargestSide, > 0 and <= LargestSide) ? size : null;
    }

    /// <summary>Scales each colour by its alpha, so that filtering never shows the colour of see-through pixels.</summary>
    internal void Premultiply()
    {
        for (var i = 0; i < bytes.Length; i += 4)
        {
            int alpha = bytes[i + 3];
            for (var channel = i; alpha < 255 && channel < i + 3; channel++)
                bytes[channel] = (byte)((bytes[channel] * alpha + 127) / 255);
        }
    }

    // A JPEG is a chain of segments, each with a marker and its length; the one that starts the frame has the size.
    private static (int, int) ReadJpegSize(Stream file)
    {
        Span<byte> segment = stackalloc byte[9];
        for (long at = 2; ; at += 2 + BinaryPrimitives.ReadUInt16BigEndian(segment[2..]))
        {
            file.Position = at;
            if (file.ReadAtLeast(segment, segment.Length, throwOnEndOfStream: false) < segment.Length || segment[0] != 0xFF)
                return default;

            if (segment[1] is 0xC0 or 0xC1 or 0xC2)
                return (BinaryPrimitives.ReadUInt16BigEndian(segment[7..]), BinaryPrimitives.ReadUInt16BigEndian(segment[5..]));
        }
    }

    // The library's conversion takes a third copy of the picture, so the two usual formats go without it.
    private static byte[] ToRgba(Raylib_cs.Image image)
    {
        var count = image.Width * image.Height;
        if (image.Format == PixelFormat.UncompressedR8G8B8A8)
            return new Span<byte>(image.Data, count * 4).ToArray();
        if (image.Format == PixelFormat.UncompressedR8G8B8)
            return WithAlpha(new Span<byte>(image.Data, count * 3));

        var colors = Raylib.LoadImageColors(image);
        var rgba = new Span<byte>(colors, count * 4).ToArray();
        Raylib.UnloadImageColors(colors);
        return rgba;
    }

    private static byte[] WithAlpha(ReadOnlySpan<byte> rgb)
    {
        var rgba = GC.AllocateUninitializedArray<byte>(rgb.Length / 3 * 4);
        for (int from = 0, to = 0; from < rgb.Length; from += 3, to += 4)
            (rgba[to], rgba[to + 1], rgba[to + 2], rgba[to + 3]) = (rgb[from], rgb[from + 1], rgb[from + 2], byte.MaxValue);
        return rgba;
    }
}
