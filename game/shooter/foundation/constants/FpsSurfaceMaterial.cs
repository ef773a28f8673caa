/*
 * Wraps a surface id in one byte and converts to and from byte. Conversion from byte goes through
 * the value setter, which replaces unknown ids with Default; the constructor stores its byte
 * unchecked. ToString uses the id as an index into names.
 */
namespace Vantrel.Shooter;

/// <summary>What a surface is made of, for its impacts and footsteps.</summary>
public struct FpsSurfaceMaterial(byte id) : IEquatable<FpsSurfaceMaterial>
{
    public const byte Default = 0;
    public const byte Concrete = 1;
    public const byte Stone = 2;
    public const byte Dirt = 3;
    public const byte Grass = 4;
    public const byte Gravel = 5;
    public const byte Wood = 6;
    public const byte Plastic = 7;
    public const byte Gadget = 8;
    public const byte Flesh = 9;
    public const byte MetalSolid = 10;
    public const byte MetalHollowLight = 11;
    public const byte MetalHollowHeavy = 12;
    public const byte Treadplate = 13;
    public const byte Glass = 14;
    public const byte GlassBottle = 15;
    public const byte TinCan = 16;
    public const byte PaintTin = 17;

    /// <summary>
    /// PaintTin is 17, so 18 is the first id out of range: converted it becomes Default, but passed
    /// to the constructor it stays and prints as "18".
    /// </summary>
    public const int count = 18;

    public static readonly string[] names = ConstantTable.NamesOf<FpsSurfaceMaterial>();

    private byte m_Value = id;

    public byte value
    {
        readonly get => m_Value;
        set => m_Value = IsWithinBounds(value) ? value : Default;
    }

    public static bool IsWithinBounds(int id) => id is >= 0 and < count;

    public static implicit operator FpsSurfaceMaterial(byte id) => new() { value = id };
    public static implicit operator byte(FpsSurfaceMaterial constant) => constant.m_Value;

    readonly bool IEquatable<FpsSurfaceMaterial>.Equals(FpsSurfaceMaterial other) => other.m_Value == m_Value;
    /// <summary>
    /// A boxed byte with the same number is equal too, but a boxed int is not, because byte.Equals
    /// demands a byte.
    /// </summary>
    public override readonly bool Equals(object? other) =>
        m_Value.Equals(other is FpsSurfaceMaterial same ? same.m_Value : other);
    public override readonly int GetHashCode() => m_Value;
    public override readonly string ToString() => ConstantTable.NameOf(names, m_Value);
}
