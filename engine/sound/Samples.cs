using System.Text;
using Raylib_cs;

namespace Vantrel.Engine;

/// <summary>A decoded sound: 16-bit values, the channels of each moment side by side.</summary>
internal sealed record Samples(short[] Values, int Channels, int Rate)
{
    public int FrameCount => Values.Length / Channels;

    /// <summary>Decodes WAV, OGG or MP3, on any thread; null when the bytes are none of these.</summary>
    public static unsafe Samples? Decode(ReadOnlySpan<byte> bytes)
    {
        Gpu.QuietenLibrary();
        var type = bytes.StartsWith("RIFF"u8) ? ".wav\0" : bytes.StartsWith("OggS"u8) ? ".ogg\0" : ".mp3\0";
        Wave wave;
        fixed (byte* typeName = Encoding.ASCII.GetBytes(type), data = bytes)
            wave = Raylib.LoadWaveFromMemory((sbyte*)typeName, data, bytes.Length);

        try
        {
            // The library's "sample count" counts moments, not values.
            var count = (int)(wave.SampleCount * wave.Channels);
            if (wave.Data is null || count <= 0 || wave.SampleRate == 0)
                return null;

            var values = wave.SampleSize == 16 ? new Span<short>(wave.Data, count).ToArray() : Narrow(new(wave.Data, count));
            return new(values, (int)wave.Channels, (int)wave.SampleRate);
        }
        finally
        {
            Raylib.UnloadWave(wave);
        }
    }

    private static short[] Narrow(ReadOnlySpan<float> wide)
    {
        var values = new short[wide.Length];
        for (var i = 0; i < values.Length; i++)
            values[i] = (short)(Math.Clamp(wide[i], -1f, 1f) * short.MaxValue);

        return values;
    }
}
