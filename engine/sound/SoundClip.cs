using System.Buffers.Binary;
using System.Collections.Concurrent;

namespace Vantrel.Engine;

/// <summary>
/// A sound or a piece of music. Long ones are OGG, which is decoded on a worker thread and never holds up a frame.
/// </summary>
public sealed class SoundClip : Asset
{
    private static readonly ConcurrentDictionary<string, SoundClip> s_Loaded = [];

    private readonly Lazy<Task<Samples?>> m_Decoding;

    private SoundClip(string name, float length, Func<Task<Samples?>> decode)
    {
        Name = name;
        Length = length;
        m_Decoding = new(decode);
    }

    /// <summary>In seconds.</summary>
    public float Length { get; }

    /// <summary>Starts at the first call. The result is null for a damaged file, which plays as silence.</summary>
    internal Task<Samples?> Decoding => m_Decoding.Value;

    /// <summary>The clip of this name in the assets folder, such as "sounds/popup", whose own name is "popup".</summary>
    public static SoundClip Load(string name)
    {
        var clip = s_Loaded.GetOrAdd(name, Open);
        if (Speaker.IsOn)
            _ = clip.Decoding; // ready by the time it is first played

        return clip;
    }

    /// <summary>Decodes a downloaded WAV, OGG or MP3 at once, on any thread; null when the bytes are none of these.</summary>
    public static SoundClip? FromBytes(ReadOnlySpan<byte> bytes, string name = "") =>
        Samples.Decode(bytes) is { } samples
            ? new(name, (float)samples.FrameCount / samples.Rate, () => Task.FromResult<Samples?>(samples))
            : null;

    private static SoundClip Open(string name)
    {
        var path = Locate(name, ".ogg", ".wav", ".mp3");
        var shortName = Path.GetFileNameWithoutExtension(path);
        return path.EndsWith(".ogg", StringComparison.Ordinal)
            ? new(shortName, OggLength(path), () => Task.Run(() => Samples.Decode(File.ReadAllBytes(path))))
            : FromBytes(File.ReadAllBytes(path), shortName) ?? throw new InvalidDataException($"{path} is no sound.");
    }

    // The first page holds the rate, and the last one says how many samples have passed at its end.
    private static float OggLength(string path)
    {
        const int rateOffset = 40, countOffset = 6, largestPage = 65_307;
        using var file = File.OpenHandle(path);
        var size = RandomAccess.GetLength(file);
        Span<byte> head = stackalloc byte[rateOffset + sizeof(int)];
        Span<byte> tail = new byte[Math.Min(size, largestPage)];
        RandomAccess.Read(file, head, 0);
        RandomAccess.Read(file, tail, size - tail.Length);

        var rate = BinaryPrimitives.ReadInt32LittleEndian(head[rateOffset..]);
        var lastPage = tail.LastIndexOf("OggS\0"u8);
        return lastPage >= 0 && rate > 0
            ? (float)BinaryPrimitives.ReadInt64LittleEndian(tail[(lastPage + countOffset)..]) / rate
            : throw new InvalidDataException($"{path} is no sound.");
    }
}
