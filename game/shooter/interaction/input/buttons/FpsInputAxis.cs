/*
 * Wraps an axis number in a struct, so that axes and plain ints convert into each other without a
 * cast. A converted or assigned number passes through the value setter, which turns one outside 0
 * to 8 into MouseX.
 */
namespace Vantrel.Shooter;

/// <summary>A stepless input of the mouse or the gamepad.</summary>
public struct FpsInputAxis(int id) : IEquatable<FpsInputAxis>
{
    public const int MouseX = 0;
    public const int MouseY = 1;
    public const int MouseScroll = 2;
    public const int MoveX = 3;
    public const int MoveY = 4;
    public const int LookX = 5;
    public const int LookY = 6;
    public const int GyroX = 7;
    public const int GyroY = 8;

    /// <summary>
    /// One more than the highest number. A new axis takes 9 and this becomes 10, or its number
    /// would convert to MouseX.
    /// </summary>
    public const int count = 9;

    public static readonly string[] names = ConstantTable.NamesOf<FpsInputAxis>();

    private int m_Value = id;

    public int value
    {
        readonly get => m_Value;
        set => m_Value = IsWithinBounds(value) ? value : MouseX;
    }

    public static bool IsWithinBounds(int id) => id is >= 0 and < count;

    public static implicit operator FpsInputAxis(int id) => new() { value = id };
    public static implicit operator int(FpsInputAxis constant) => constant.m_Value;

    readonly bool IEquatable<FpsInputAxis>.Equals(FpsInputAxis other) => other.m_Value == m_Value;
    /// <summary>
    /// A boxed int with the same number is equal too, because anything but an axis goes on to
    /// int.Equals as it is.
    /// </summary>
    public override readonly bool Equals(object? other) => m_Value.Equals(other is FpsInputAxis same ? same.m_Value : other);
    public override readonly int GetHashCode() => m_Value;
    public override readonly string ToString() => ConstantTable.NameOf(names, m_Value);
}
