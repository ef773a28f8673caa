using System.Buffers.Binary;

namespace Vantrel.Shooter;

/// <summary>
/// One record of a save stream. A stream is its length and then records back to back, all little-endian:
/// <code>
/// value  length:4  type:1  flags:1  key:4  payload   (a collection's payload starts with its count)
/// push   length:4  type:1  kind:1   id:4
/// pop    length:4  type:1  kind:1
/// </code>
/// </summary>
internal readonly ref struct SaveRecord(ReadOnlySpan<byte> start)
{
    public const int k_HeaderSize = 10;
    public const int k_HeaderSizeUnnamed = 6;
    public const int k_FlagsOffset = 5;

    public const string k_WrongContextPopped = "Popped serialization context does not match active context.";
    public const string k_MismatchedPop = k_WrongContextPopped + " Your save game might be messed up.";

    private readonly ReadOnlySpan<byte> m_Bytes = start;

    public int Length => BinaryPrimitives.ReadInt32LittleEndian(m_Bytes);
    public PropertyType Type => (PropertyType)m_Bytes[4];
    public PropertyFlags Flags => (PropertyFlags)m_Bytes[k_FlagsOffset];
    public SerializationContext Kind => (SerializationContext)m_Bytes[k_FlagsOffset];
    public int Key => BinaryPrimitives.ReadInt32LittleEndian(m_Bytes[6..]);
    public ReadOnlySpan<byte> Payload => m_Bytes[k_HeaderSize..Length];

    public bool IsArray => (Flags & PropertyFlags.IsArray) != 0;

    public bool HasKey => IsKeyed(Type, Flags);

    /// <summary>Why the record cannot be read; null when its header and its length fit the bytes that are left.</summary>
    public string? Damage
    {
        get
        {
            if (m_Bytes.Length >= sizeof(int) && Length <= 0)
                return "Read save game property length cannot be negative";

            var fits = m_Bytes.Length >= k_HeaderSizeUnnamed && Length <= m_Bytes.Length
                && Length >= (HasKey ? k_HeaderSize : k_HeaderSizeUnnamed);
            return fits ? null : "Read save game property length that does not match file length";
        }
    }

    public static bool IsKeyed(PropertyType type, PropertyFlags flags) =>
        type == PropertyType.PushContext || (type > PropertyType.PopContext && (flags & PropertyFlags.Unnammed) == 0);
}
