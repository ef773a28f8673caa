namespace Vantrel.Shooter;

/// <summary>A motion graph parameter such as "crouch": on while it is toggled or held, unless something blocks it.</summary>
public sealed class SwitchParameter : MotionGraphParameter, IBlockableParameter
{
    internal bool m_StartingValue;

    private bool m_Reset = true;
    private int m_Blockers;
    private bool m_Hold;
    private bool m_On;

    public event Action<bool>? onValueChanged;

    /// <summary>Reads the outcome; writes the toggled flag.</summary>
    public bool on
    {
        get
        {
            if (m_Reset)
            {
                m_Reset = false;
                var before = IsOn;
                m_On = m_StartingValue;
                NotifyUnless(before);
            }

            return IsOn;
        }
        set
        {
            var before = on;
            m_On = value;
            NotifyUnless(before);
        }
    }

    private bool IsOn => m_Blockers <= 0 && (m_On || m_Hold);

    public void Toggle() => SetInput(toggle: true, m_Hold);

    public void Hold(bool hold) => SetInput(toggle: false, hold);

    /// <summary>Listeners hear a toggle twice: once for the toggle itself, once for the call as a whole.</summary>
    public void SetInput(bool toggle, bool hold)
    {
        var before = on;
        if (toggle)
            on = !before;

        m_Hold = hold;
        NotifyUnless(before);
    }

    public void AddBlocker()
    {
        var before = on;
        m_Blockers++;
        NotifyUnless(before);
    }

    public void RemoveBlocker()
    {
        if (m_Blockers == 0)
        {
            Log.Error($"Negative number of blockers on motion graph switch property: {Name}");
            return;
        }

        var before = on;
        m_Blockers--;
        NotifyUnless(before);
    }

    /// <summary>Takes effect, and is announced, at the next read.</summary>
    public override void ResetValue() => m_Reset = true;

    // Only the toggled flag is saved: a key that was down at the time must not stay down for ever after loading.
    internal override void Write(ITolvSerializer writer, int key, TolvSerializedGameObject? origin) =>
        writer.WriteValue(key, m_Reset ? m_StartingValue : m_On);

    internal override void Read(ITolvDeserializer reader, int key, TolvSerializedGameObject? origin)
    {
        if (reader.TryReadValue(key, out bool toggled, false))
            on = toggled;
    }

    private void NotifyUnless(bool before)
    {
        if (IsOn != before)
            onValueChanged?.Invoke(IsOn);
    }
}
