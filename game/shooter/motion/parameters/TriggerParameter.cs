namespace Vantrel.Shooter;

/// <summary>A one-off request to the motion graph, such as "jump".</summary>
public sealed class TriggerParameter : MotionGraphParameter, IBlockableParameter
{
    private bool m_Triggered;
    private int m_Blockers;

    /// <summary>Once it has been checked, the trigger is cleared at the end of every graph step from then on.</summary>
    public bool wasChecked { get; set; }

    public void Trigger() => m_Triggered |= m_Blockers == 0;

    public bool PeekTrigger() => m_Triggered;

    public bool CheckTrigger()
    {
        wasChecked = true;
        return m_Triggered;
    }

    public void AddBlocker()
    {
        m_Triggered = false;
        m_Blockers++;
    }

    public void RemoveBlocker()
    {
        if (m_Blockers == 0)
        {
            Log.Error($"Negative number of blockers on motion graph trigger: {Name}");
            return;
        }

        m_Blockers--;
    }

    public override void ResetValue() => m_Triggered = false;

    internal override void Write(ITolvSerializer writer, int key, TolvSerializedGameObject? origin) =>
        writer.WriteValue(key, m_Triggered);

    internal override void Read(ITolvDeserializer reader, int key, TolvSerializedGameObject? origin) =>
        m_Triggered = reader.ValueOr(key, m_Triggered) && m_Blockers == 0;
}
