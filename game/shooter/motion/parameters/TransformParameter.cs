namespace Vantrel.Shooter;

/// <summary>A motion graph parameter that points at a thing in the scene, such as the ladder the character is on.</summary>
public sealed class TransformParameter : MotionGraphParameter
{
    private Transform? m_Value;

    public event Action<Transform?>? onValueChanged;

    /// <summary>A destroyed transform reads as none.</summary>
    public Transform? value
    {
        get => m_Value.Exists() ? m_Value : null;
        set
        {
            var changed = value != this.value;
            m_Value = value;
            if (changed)
                onValueChanged?.Invoke(value);
        }
    }

    /// <summary>Listeners are not told.</summary>
    public override void ResetValue() => m_Value = null;

    internal override void Write(ITolvSerializer writer, int key, TolvSerializedGameObject? origin)
    {
        if (origin != null)
            writer.WriteTransformReference(key, value, origin);
    }

    internal override void Read(ITolvDeserializer reader, int key, TolvSerializedGameObject? origin)
    {
        if (origin != null && reader.TryReadTransformReference(key, out var saved, origin))
            value = saved;
    }
}
