namespace Vantrel.Shooter;

/// <summary>The name under which a value is saved, hashed once. A plain string or hash converts to it.</summary>
public readonly record struct TolvSerializationKey(int value)
{
    public TolvSerializationKey(string? name) : this(string.IsNullOrEmpty(name) ? 0 : NameHash.Of(name))
    {
    }

    public bool isValid => value != 0;

    public static implicit operator int(TolvSerializationKey key) => key.value;
    public static implicit operator TolvSerializationKey(int hash) => new(hash);
    public static implicit operator TolvSerializationKey(string name) => new(name);
}
