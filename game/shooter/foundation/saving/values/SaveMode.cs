namespace Vantrel.Shooter;

/// <summary>What a save is for. Most components write only in <see cref="Default"/>.</summary>
public readonly record struct SaveMode(int value)
{
    /// <summary>A full save into a file.</summary>
    public const int Default = 0;

    /// <summary>Chosen objects on their way into the next scene.</summary>
    public const int Persistence = 1;

    public const int count = 2;

    public static readonly string[] names = ConstantTable.NamesOf<SaveMode>();

    public int value { get; } = IsWithinBounds(value) ? value : Default;

    public static bool IsWithinBounds(int value) => value is >= 0 and < count;

    public static implicit operator SaveMode(int value) => new(value);
    public static implicit operator int(SaveMode mode) => mode.value;

    public static bool operator ==(SaveMode mode, int value) => mode.value == value;
    public static bool operator !=(SaveMode mode, int value) => mode.value != value;

    public override string ToString() => names[value];
}
