namespace Vantrel.Shooter;

/// <summary>A motion graph parameter such as the side to dodge to.</summary>
public sealed class IntParameter : ValueParameter<int>
{
    internal override void Write(ITolvSerializer writer, int key, TolvSerializedGameObject? origin) =>
        writer.WriteValue(key, value);

    internal override void Read(ITolvDeserializer reader, int key, TolvSerializedGameObject? origin) =>
        value = reader.ValueOr(key, value);

    protected override bool Same(int a, int b) => a == b;
}
