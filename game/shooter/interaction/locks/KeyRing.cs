namespace Vantrel.Shooter;

/// <summary>The one inventory item that holds all of a character's keys.</summary>
public sealed class KeyRing : FpsInventoryItemBase, IKeyRing
{
    private static readonly TolvSerializationKey k_KeysKey = new("keys");

    internal string[] m_StartingKeys = [];

    [Transient] private HashSet<string>? m_Keys;

    public override int itemIdentifier => FpsInventoryKey.KeyRing;

    // Filled at the first use: a template has no first frame, and neither has an item that an inventory keeps inactive.
    private HashSet<string> Keys => m_Keys ??= [.. m_StartingKeys];

    public void AddKey(string id) => Keys.Add(id);

    public void RemoveKey(string id) => Keys.Remove(id);

    public bool ContainsKey(string id) => Keys.Contains(id);

    public string[] GetKeys() => [.. Keys];

    public void Merge(IKeyRing other) => Keys.UnionWith(other.GetKeys());

    public override void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        base.WriteProperties(writer, tsgo, saveMode);
        writer.WriteValues(k_KeysKey, GetKeys());
    }

    public override void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        base.ReadProperties(reader, tsgo);
        if (reader.TryReadValues(k_KeysKey, out var saved))
            m_Keys = [.. saved ?? []];
    }
}
