/*
 * Wraps a sound id in a struct that converts to and from int. Conversion from int goes through the
 * value setter, which replaces an unknown id with Undefined, while the constructor stores its
 * argument as given.
 */
namespace Vantrel.Shooter;

/// <summary>A kind of sound that a character makes.</summary>
public struct FpsCharacterAudio(int id) : IEquatable<FpsCharacterAudio>
{
    public const int Undefined = 0;
    public const int Oof = 1;
    public const int Pain = 2;
    public const int Collapse = 3;
    public const int BoneBreak = 4;
    public const int Negative = 5;

    /// <summary>
    /// One more than the last id. Raise it with each new constant, or the setter turns the new id
    /// into Undefined.
    /// </summary>
    public const int count = 6;

    /// <summary>
    /// Indexed by id, so the constants must run from 0 without gaps.
    /// </summary>
    public static readonly string[] names = ConstantTable.NamesOf<FpsCharacterAudio>();

    private int m_Value = id;

    public int value
    {
        readonly get => m_Value;
        set => m_Value = IsWithinBounds(value) ? value : Undefined;
    }

    public static bool IsWithinBounds(int id) => id is >= 0 and < count;

    public static implicit operator FpsCharacterAudio(int id) => new() { value = id };
    public static implicit operator int(FpsCharacterAudio constant) => constant.m_Value;

    readonly bool IEquatable<FpsCharacterAudio>.Equals(FpsCharacterAudio other) => other.m_Value == m_Value;
    public override readonly bool Equals(object? other) => m_Value.Equals(other is FpsCharacterAudio same ? same.m_Value : other);
    public override readonly int GetHashCode() => m_Value;
    public override readonly string ToString() => ConstantTable.NameOf(names, m_Value);
}
