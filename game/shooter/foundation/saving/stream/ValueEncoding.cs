using System.Reflection;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Vantrel.Shooter;

/// <summary>Values of a fixed size as bytes: as they lie in memory, but for truth values and dates.</summary>
internal static class ValueEncoding
{
    private const float k_LongestVector = 1e6f; // far beyond any place or speed in the game

    private static readonly Dictionary<Type, PropertyType> s_Types = new()
    {
        [typeof(bool)] = PropertyType.Bool,
        [typeof(byte)] = PropertyType.Byte,
        [typeof(sbyte)] = PropertyType.SignedByte,
        [typeof(char)] = PropertyType.Char,
        [typeof(short)] = PropertyType.Short,
        [typeof(ushort)] = PropertyType.UnsignedShort,
        [typeof(int)] = PropertyType.Int,
        [typeof(uint)] = PropertyType.UnsignedInt,
        [typeof(long)] = PropertyType.Long,
        [typeof(ulong)] = PropertyType.UnsignedLong,
        [typeof(float)] = PropertyType.Float,
        [typeof(double)] = PropertyType.Double,
        [typeof(Vector2)] = PropertyType.Vector2,
        [typeof(Vector3)] = PropertyType.Vector3,
        [typeof(Vector4)] = PropertyType.Vector4,
        [typeof(Int2)] = PropertyType.Vector2Int,
        [typeof(Int3)] = PropertyType.Vector3Int,
        [typeof(Quaternion)] = PropertyType.Quaternion,
        [typeof(Color)] = PropertyType.Color,
        [typeof(ByteColor)] = PropertyType.Color32,
        [typeof(Guid)] = PropertyType.Guid,
        [typeof(DateTime)] = PropertyType.DateTime,
    };

    public static PropertyType TypeOf<T>() where T : unmanaged =>
        Known<T>.Type ?? throw new NotSupportedException($"A {typeof(T).Name} cannot be saved as one value. Save its fields.");

    public static void Write<T>(Span<byte> target, T value) where T : unmanaged
    {
        if (value is DateTime time)
            MemoryMarshal.Write(target, time.ToBinary());
        else
            MemoryMarshal.Write(target, value);
    }

    /// <summary>False when the bytes are not such a value, or one that only damage can have made.</summary>
    public static bool TryRead<T>(ReadOnlySpan<byte> bytes, out T value) where T : unmanaged
    {
        value = default;
        if (bytes.Length != Unsafe.SizeOf<T>())
            return false;

        if (typeof(T) == typeof(DateTime))
            return TryReadTime(bytes, out Unsafe.As<T, DateTime>(ref value));

        value = typeof(T) == typeof(bool) ? Unsafe.BitCast<bool, T>(bytes[0] != 0) : MemoryMarshal.Read<T>(bytes);
        return IsPlausible(value);
    }

    // A save has no checksum, and one such value in a pose or a velocity would break the physics for good.
    private static bool IsPlausible<T>(T value) where T : unmanaged => value switch
    {
        float number => !float.IsNaN(number),
        Vector2 vector => vector.Length() <= k_LongestVector,
        Vector3 vector => vector.Length() <= k_LongestVector,
        Quaternion rotation => rotation.Length() <= k_LongestVector,
        _ => true,
    };

    private static bool TryReadTime(ReadOnlySpan<byte> bytes, out DateTime time)
    {
        try
        {
            time = DateTime.FromBinary(MemoryMarshal.Read<long>(bytes));
            return true;
        }
        catch (ArgumentException)
        {
            time = default;
            return false;
        }
    }

    // An enum has a single field too: its number.
    private static PropertyType? Find(Type type)
    {
        if (s_Types.TryGetValue(type, out var known))
            return known;

        var fields = type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic);
        return !type.IsPrimitive && fields is [var only] ? Find(only.FieldType) : null;
    }

    private static class Known<T>
    {
        public static readonly PropertyType? Type = Find(typeof(T));
    }
}
