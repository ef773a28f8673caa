namespace Vantrel.Shooter;

/// <summary>Changes a switch on entry and on exit, for instance to tell others that the character is sprinting.</summary>
public sealed class ModifySwitchParameterBehaviour : MotionGraphBehaviour
{
    internal SwitchParameter? m_Parameter;
    internal ChangeValue m_OnEnter;
    internal ChangeValue m_OnExit;

    private bool m_Previous;

    /// <summary>Going back to the previous value only works on exit, and only after an entry that changes something.</summary>
    public enum ChangeValue { Unchanged, True, False, Toggle, Reset, Previous }

    public override void OnEnter()
    {
        m_Previous = m_Parameter is { on: true };
        Change(m_OnEnter);
    }

    public override void OnExit()
    {
        if (m_OnExit == ChangeValue.Previous && m_OnEnter != ChangeValue.Unchanged)
            m_Parameter?.on = m_Previous;
        else
            Change(m_OnExit);
    }

    private void Change(ChangeValue change)
    {
        switch (change)
        {
            case ChangeValue.True: m_Parameter?.on = true; break;
            case ChangeValue.False: m_Parameter?.on = false; break;
            case ChangeValue.Toggle: m_Parameter?.Toggle(); break;
            case ChangeValue.Reset: m_Parameter?.ResetValue(); break;
        }
    }
}
