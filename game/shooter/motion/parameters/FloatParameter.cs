namespace Vantrel.Shooter;

/// <summary>A motion graph parameter such as the charge of a jump.</summary>
public sealed class FloatParameter : ValueParameter<float>
{
    internal override void Write(ITolvSerializer writer, int key, TolvSerializedGameObject? origin) =>
        writer.WriteValue(key, value);

    internal override void Read(ITolvDeserializer reader, int key, TolvSerializedGameObject? origin) =>
        value = reader.ValueOr(key, value);

    protected override bool Same(float a, float b) => Maths.Approximately(a, b);
}
