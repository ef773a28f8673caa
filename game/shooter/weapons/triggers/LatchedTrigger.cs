namespace Vantrel.Shooter;

/// <summary>A trigger that remembers a press for its next step. A load never leaves it pressed.</summary>
public abstract class LatchedTrigger : BaseTriggerBehaviour
{
    private protected static readonly TolvSerializationKey k_WaitKey = new("wait");
    private protected static readonly TolvSerializationKey k_RepeatKey = new("repeat");
    private static readonly TolvSerializationKey k_TriggeredKey = new("triggered");

    private protected bool m_Triggered;

    public override bool pressed => m_Triggered;

    public sealed override void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        base.WriteProperties(writer, tsgo, saveMode);
        if (saveMode != SaveMode.Default)
            return;

        writer.WriteValue(k_TriggeredKey, m_Triggered);
        WriteCounters(writer);
    }

    public sealed override void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        base.ReadProperties(reader, tsgo);
        ReadCounters(reader);
        if (reader.Read(k_TriggeredKey, ref m_Triggered) && m_Triggered)
            Release();
    }

    /// <summary>Takes a step off the counter, and tells whether it has run out.</summary>
    protected static bool CountDown(ref int steps) => (steps = Math.Max(0, steps - 1)) == 0;

    protected virtual void WriteCounters(ITolvSerializer writer) { }
    protected virtual void ReadCounters(ITolvDeserializer reader) { }
}
