/*
 * Wraps a crosshair id in one byte, with a checked conversion from byte and a name lookup for
 * ToString.
 */
namespace Vantrel.Shooter;

/// <summary>The kind of crosshair that the item in hand asks for.</summary>
public struct FpsCrosshair(byte id) : IEquatable<FpsCrosshair>
{
    public const byte Default = 0;
    public const byte None = 1;

    /// <summary>
    /// An int, unlike the ids. NamesOf drops it by its name before sorting, which matters because a
    /// boxed byte cannot be compared with a boxed int.
    /// </summary>
    public const int count = 2;

    public static readonly string[] names = ConstantTable.NamesOf<FpsCrosshair>();

    private byte m_Value = id;

    public byte value
    {
        readonly get => m_Value;
        // An id of 2 or more becomes Default, not None.
        set => m_Value = IsWithinBounds(value) ? value : Default;
    }

    public static bool IsWithinBounds(int id) => id is >= 0 and < count;

    public static implicit operator FpsCrosshair(byte id) => new() { value = id };
    public static implicit operator byte(FpsCrosshair constant) => constant.m_Value;

    readonly bool IEquatable<FpsCrosshair>.Equals(FpsCrosshair other) => other.m_Value == m_Value;
    public override readonly bool Equals(object? other) => m_Value.Equals(other is FpsCrosshair same ? same.m_Value : other);
    public override readonly int GetHashCode() => m_Value;
    public override readonly string ToString() => ConstantTable.NameOf(names, m_Value);
}
