namespace Vantrel.Shooter;

/// <summary>A number or vector parameter. A reset takes effect at the next read, and any write before that drops it.</summary>
public abstract class ValueParameter<T> : MotionGraphParameter where T : struct
{
    internal T m_StartingValue;

    private bool m_Reset = true;
    private T m_Value;

    public event Action<T>? onValueChanged;

    public T value
    {
        get
        {
            if (m_Reset)
            {
                m_Value = m_StartingValue;
                m_Reset = false;
            }

            return m_Value;
        }
        set
        {
            m_Reset = false;
            if (!Same(m_Value, value))
            {
                m_Value = value;
                onValueChanged?.Invoke(value);
            }
        }
    }

    public override void ResetValue()
    {
        m_Reset = true;
        if (!Same(m_Value, m_StartingValue))
            onValueChanged?.Invoke(m_StartingValue);
    }

    protected abstract bool Same(T a, T b);
}
