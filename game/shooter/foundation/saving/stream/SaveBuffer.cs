using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Vantrel.Shooter;

/// <summary>
/// The bytes of a save while it is collected. It grows to fit any record and keeps its memory for the next save.
/// </summary>
internal sealed class SaveBuffer
{
    private byte[] m_Bytes = new byte[64 * 1024];

    public int Length { get; set; }

    public ReadOnlySpan<byte> Written => m_Bytes.AsSpan(0, Length);

    public void Add<T>(T value) where T : unmanaged => ValueEncoding.Write(Extend(Unsafe.SizeOf<T>()), value);

    public void AddText(ReadOnlySpan<char> text)
    {
        Add(text.Length);
        MemoryMarshal.AsBytes(text).CopyTo(Extend(text.Length * sizeof(char)));
    }

    /// <summary>Adds the header of a <see cref="SaveRecord"/>, and gives its start for <see cref="EndRecord"/>.</summary>
    public int BeginRecord(PropertyType type, byte flagsOrKind, int? key)
    {
        var start = Length;
        Add(0);
        Add(type);
        Add(flagsOrKind);
        if (key != null)
            Add(key.Value);
        return start;
    }

    /// <summary>Fills in the record's length, and gives it.</summary>
    public int EndRecord(int start)
    {
        Replace(start, Length - start);
        return Length - start;
    }

    /// <summary>Fills in a number that was not known yet when its place was written.</summary>
    public void Replace<T>(int offset, T value) where T : unmanaged => ValueEncoding.Write(m_Bytes.AsSpan(offset), value);

    private Span<byte> Extend(int size)
    {
        if (Length + size > m_Bytes.Length)
            Array.Resize(ref m_Bytes, Math.Max(Length + size, 2 * m_Bytes.Length));

        Length += size;
        return m_Bytes.AsSpan(Length - size, size);
    }
}
