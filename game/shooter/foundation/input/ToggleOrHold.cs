namespace Vantrel.Shooter;

/// <summary>An input that the player may toggle or hold, such as aiming, as one state that its owner can block.</summary>
public class ToggleOrHold
{
    private static readonly TolvSerializationKey k_OnKey = new("on");
    private static readonly TolvSerializationKey k_Combined = new("combined");

    private readonly Func<bool>? m_IsBlockedCallback;
    private bool m_On;
    private bool m_Hold;
    private bool m_Combined; // the state that was last reported

    protected ToggleOrHold(Func<bool>? isBlockedCallback = null) => m_IsBlockedCallback = isBlockedCallback;

    public bool isBlocked => m_IsBlockedCallback?.Invoke() == true;

    /// <summary>Reads the combined state, but sets only the toggle.</summary>
    public bool on
    {
        get => !isBlocked && (m_On || m_Hold);
        set
        {
            var before = on;
            m_On = value;
            if (on == before)
                return;

            m_Combined = !before;
            CallHook();
        }
    }

    public void Toggle()
    {
        m_On = !m_On;
        ReportUnlessBlocked();
    }

    public void Hold(bool hold)
    {
        m_Hold = hold;
        ReportUnlessBlocked();
    }

    /// <summary>One frame of input. While blocked a press is dropped, and the toggle keeps its value for afterwards.</summary>
    public void SetInput(bool toggle, bool hold)
    {
        var free = !isBlocked;
        m_On ^= toggle && free;
        m_Hold = hold && free;
        Report(free && (m_On || m_Hold));
    }

    public void WriteProperties(ITolvSerializer writer, TolvSerializationKey key)
    {
        using var nested = writer.Nested(key);
        writer.WriteValue(k_OnKey, m_On);
        writer.WriteValue(k_Combined, m_Combined);
    }

    /// <summary>Reports the loaded state even when it has not changed.</summary>
    public void ReadProperties(ITolvDeserializer reader, TolvSerializationKey key)
    {
        using (var nested = reader.Nested(key))
        {
            if (!nested.Found)
                return;

            reader.Read(k_OnKey, ref m_On);
            reader.Read(k_Combined, ref m_Combined);
        }
        CallHook();
    }

    protected virtual void OnActivate() { }

    protected virtual void OnDeactivate() { }

    private void ReportUnlessBlocked()
    {
        if (isBlocked)
            m_Combined = false;
        else
            Report(m_On || m_Hold);
    }

    private void Report(bool combined)
    {
        if (combined == m_Combined)
            return;

        m_Combined = combined;
        CallHook();
    }

    private void CallHook()
    {
        if (m_Combined)
            OnActivate();
        else
            OnDeactivate();
    }
}
