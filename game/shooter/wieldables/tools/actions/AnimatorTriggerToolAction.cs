namespace Vantrel.Shooter;

/// <summary>Sets a trigger of the tool's animator at the start or the end of an action.</summary>
public class AnimatorTriggerToolAction : TimedToolAction
{
    internal string m_ParameterKey = "";

    private Animator? m_Animator;

    public override bool isValid => base.isValid && !string.IsNullOrWhiteSpace(m_ParameterKey);

    public override void Initialise(IWieldableTool tool)
    {
        base.Initialise(tool);
        m_Animator = GetInChildren<Animator>();
        Enabled &= isValid && m_Animator != null;
    }

    public override void FireStart() => m_Animator?.SetTrigger(m_ParameterKey);

    public override void FireEnd(bool success) => FireStart();
}
