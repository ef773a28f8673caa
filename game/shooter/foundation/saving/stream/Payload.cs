using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Vantrel.Shooter;

/// <summary>
/// Takes values off the front of a record's bytes. Every count is checked against what is left before it is used.
/// </summary>
internal ref struct Payload(ReadOnlySpan<byte> bytes)
{
    public delegate bool Taker<T>(ref Payload payload, out T value);

    private ReadOnlySpan<byte> m_Left = bytes;

    public readonly bool IsEmpty => m_Left.IsEmpty;

    public static bool TakeValue<T>(ref Payload payload, out T value) where T : unmanaged
    {
        value = default;
        return payload.Take(Unsafe.SizeOf<T>(), out var bytes) && ValueEncoding.TryRead(bytes, out value);
    }

    public static bool TakeText(ref Payload payload, out string text)
    {
        text = "";
        if (!payload.TakeCount(sizeof(char), out int length) || !payload.Take(length * sizeof(char), out var bytes))
            return false;

        text = new string(MemoryMarshal.Cast<byte, char>(bytes));
        return true;
    }

    /// <summary>A count and that many items, none of which is shorter than <paramref name="leastItemSize"/> bytes.</summary>
    public bool TakeArray<T>(Taker<T> takeItem, int leastItemSize, out T[] items)
    {
        items = [];
        if (!TakeCount(leastItemSize, out int count))
            return false;

        items = new T[count];
        for (var i = 0; i < count; i++)
        {
            if (!takeItem(ref this, out items[i]))
                return false;
        }
        return true;
    }

    /// <summary>A size and that many bytes.</summary>
    public bool TakeBlock(out Payload block)
    {
        block = default;
        return TakeCount(1, out int size) && Take(size, out block.m_Left);
    }

    private bool TakeCount(int leastItemSize, out int count) =>
        TakeValue(ref this, out count) && count >= 0 && count <= m_Left.Length / leastItemSize;

    private bool Take(int size, out ReadOnlySpan<byte> bytes)
    {
        bytes = m_Left[..Math.Min(size, m_Left.Length)];
        m_Left = m_Left[bytes.Length..];
        return bytes.Length == size;
    }
}
