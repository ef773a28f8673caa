/*
 * Wraps the number of an input context in a struct that converts to and from int. The number is
 * also the rank by which contexts compete, so the order of the constants matters and not just
 * their being distinct.
 */
namespace Vantrel.Shooter;

/// <summary>What the player is doing. Of the contexts in use, the highest gets the input.</summary>
public struct FpsInputContext(int id) : IEquatable<FpsInputContext>
{
    public const int None = 0;
    public const int Character = 1;
    /// <summary>
    /// Above Character, so that a shown InputMenu takes the input from the handlers of held items.
    /// </summary>
    public const int Menu = 2;
    public const int Cutscene = 3;

    public const int count = 4;

    public static readonly string[] names = ConstantTable.NamesOf<FpsInputContext>();

    private int m_Value = id;

    public int value
    {
        readonly get => m_Value;
        // A number outside 0 to 3 becomes None, the lowest rank.
        set => m_Value = IsWithinBounds(value) ? value : None;
    }

    public static bool IsWithinBounds(int id) => id is >= 0 and < count;

    public static implicit operator FpsInputContext(int id) => new() { value = id };
    public static implicit operator int(FpsInputContext constant) => constant.m_Value;

    readonly bool IEquatable<FpsInputContext>.Equals(FpsInputContext other) => other.m_Value == m_Value;
    public override readonly bool Equals(object? other) => m_Value.Equals(other is FpsInputContext same ? same.m_Value : other);
    public override readonly int GetHashCode() => m_Value;
    public override readonly string ToString() => ConstantTable.NameOf(names, m_Value);
}
