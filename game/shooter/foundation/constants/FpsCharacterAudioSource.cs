/*
 * Wraps the id of a sound's origin in a struct that converts to and from int. The value setter
 * checks ids for the conversion, and ToString looks them up in names.
 */
namespace Vantrel.Shooter;

/// <summary>The part of a character that a sound comes from.</summary>
public struct FpsCharacterAudioSource(int id) : IEquatable<FpsCharacterAudioSource>
{
    public const int Head = 0;
    public const int Body = 1;
    public const int Feet = 2;

    public const int count = 3;

    public static readonly string[] names = ConstantTable.NamesOf<FpsCharacterAudioSource>();

    private int m_Value = id;

    public int value
    {
        readonly get => m_Value;
        // There is no undefined member, so 3 or -1 becomes Head and cannot be told from a real
        // Head afterwards.
        set => m_Value = IsWithinBounds(value) ? value : Head;
    }

    public static bool IsWithinBounds(int id) => id is >= 0 and < count;

    public static implicit operator FpsCharacterAudioSource(int id) => new() { value = id };
    public static implicit operator int(FpsCharacterAudioSource constant) => constant.m_Value;

    readonly bool IEquatable<FpsCharacterAudioSource>.Equals(FpsCharacterAudioSource other) => other.m_Value == m_Value;
    /// <summary>
    /// A boxed plain int with the same number also counts as equal.
    /// </summary>
    public override readonly bool Equals(object? other) =>
        m_Value.Equals(other is FpsCharacterAudioSource same ? same.m_Value : other);
    public override readonly int GetHashCode() => m_Value;
    public override readonly string ToString() => ConstantTable.NameOf(names, m_Value);
}
