/*
 * Wraps a category id in a struct that converts to and from int, with the range check in the value
 * setter and the names taken from the constants.
 */
namespace Vantrel.Shooter;

/// <summary>The group of slots that an item takes in a swappable inventory.</summary>
public struct FpsSwappableCategory(int id) : IEquatable<FpsSwappableCategory>
{
    /// <summary>
    /// Being 0, this is also what a default struct holds, so an unset category reads as Firearm.
    /// </summary>
    public const int Firearm = 0;
    public const int Melee = 1;
    public const int Thrown = 2;

    public const int count = 3;

    public static readonly string[] names = ConstantTable.NamesOf<FpsSwappableCategory>();

    private int m_Value = id;

    public int value
    {
        readonly get => m_Value;
        // An id such as 3 or -1 falls back to Firearm, so callers that must notice a bad id should
        // ask IsWithinBounds first.
        set => m_Value = IsWithinBounds(value) ? value : Firearm;
    }

    public static bool IsWithinBounds(int id) => id is >= 0 and < count;

    public static implicit operator FpsSwappableCategory(int id) => new() { value = id };
    public static implicit operator int(FpsSwappableCategory constant) => constant.m_Value;

    readonly bool IEquatable<FpsSwappableCategory>.Equals(FpsSwappableCategory other) => other.m_Value == m_Value;
    public override readonly bool Equals(object? other) =>
        m_Value.Equals(other is FpsSwappableCategory same ? same.m_Value : other);
    public override readonly int GetHashCode() => m_Value;
    public override readonly string ToString() => ConstantTable.NameOf(names, m_Value);
}
