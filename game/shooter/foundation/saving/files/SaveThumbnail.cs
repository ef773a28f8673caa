/*
 * Stores a picture under three keys in the serializer's current group and builds it again from
 * them. The pixels decide whether there is a thumbnail at all: without them Read gives null, while
 * a bad size or a wrong number of bytes throws.
 */
using System.IO.Compression;

namespace Vantrel.Shooter;

/// <summary>The picture in a save file: its size, a format code, and its pixels, plain or deflated.</summary>
internal sealed class SaveThumbnail(Bitmap picture, bool compress)
{
    /// <summary>
    /// Both codes are written into saves, so changing one makes existing thumbnails unreadable or
    /// misread.
    /// </summary>
    private const int k_PlainFormat = 5;
    private const int k_DeflatedFormat = 6;
    private const int k_BytesPerPixel = 4;

    private static readonly TolvSerializationKey k_SizeKey = new("thumbnailSize");
    private static readonly TolvSerializationKey k_FormatKey = new("thumbnailFormat");
    private static readonly TolvSerializationKey k_DataKey = new("thumbnailData");

    public void Write(ITolvSerializer writer)
    {
        writer.WriteValue(k_SizeKey, new Int2(picture.Width, picture.Height));
        writer.WriteValue(k_FormatKey, compress ? k_DeflatedFormat : k_PlainFormat);
        writer.WriteValues(k_DataKey, compress ? Deflate(picture.Bytes) : picture.Bytes);
    }

    /// <exception cref="InvalidDataException">The pixels are damaged, or do not fit the size.</exception>
    public static Bitmap? Read(ITolvDeserializer reader)
    {
        if (!reader.TryReadValues(k_DataKey, out byte[]? data) || data == null)
            return null;

        reader.TryReadValue(k_SizeKey, out Int2 size);
        // Without a stored format the data counts as plain.
        reader.TryReadValue(k_FormatKey, out var format, k_PlainFormat);
        if (size is not { X: > 0 and <= Bitmap.LargestSide, Y: > 0 and <= Bitmap.LargestSide })
            throw new InvalidDataException($"No thumbnail is {size.X} by {size.Y}.");

        // A picture of 256 by 256 must come to exactly 262,144 bytes, whether it was stored plain
        // or deflated.
        var length = size.X * size.Y * k_BytesPerPixel;
        var pixels = format == k_DeflatedFormat ? Inflate(data, length) : data;
        return pixels.Length == length
            ? new Bitmap(size.X, size.Y, pixels)
            : throw new InvalidDataException("The thumbnail does not fit its size.");
    }

    private static byte[] Deflate(byte[] pixels)
    {
        using var packed = new MemoryStream();
        // The packer has to be disposed before ToArray, because it writes its last block then.
        // That also closes the memory stream, but ToArray still works on a closed one.
        using (var packer = new DeflateStream(packed, CompressionLevel.Fastest))
            packer.Write(pixels);
        return packed.ToArray();
    }

    // Piece by piece, because neither the stated size nor the data can be trusted with memory.
    private static byte[] Inflate(byte[] data, int length)
    {
        using var unpacker = new DeflateStream(new MemoryStream(data), CompressionMode.Decompress);
        using var pixels = new MemoryStream();
        Span<byte> piece = stackalloc byte[4096];
        // Stops as soon as there is more than the expected length, so at most one piece too much
        // is held: 266,240 bytes where 262,144 are due. The surplus is kept, so that the length
        // check in Read refuses the picture.
        while (pixels.Length <= length && unpacker.Read(piece) is > 0 and var read)
            pixels.Write(piece[..read]);
        return pixels.ToArray();
    }
}
