namespace Vantrel.Shooter;

/// <summary>Holds a flag of the tool's animator for as long as an action lasts.</summary>
public class AnimatorBoolToolAction : BaseWieldableToolModule
{
    internal string m_ParameterKey = "";
    internal bool m_HoldValue = true;
    internal bool m_Interruptable = true;

    private Animator? m_Animator;

    public override bool isValid => !string.IsNullOrWhiteSpace(m_ParameterKey);
    public override WieldableToolActionTiming timing => k_TimingsStartAndEnd;

    public override void Initialise(IWieldableTool tool)
    {
        base.Initialise(tool);
        m_Animator = GetInChildren<Animator>();
        Enabled &= isValid && m_Animator != null;
        Hold(false);
    }

    public override void FireStart() => Hold(true);

    public override bool TickContinuous() => true;

    public override void FireEnd(bool success) => Hold(false);

    public override void Interrupt()
    {
        if (m_Interruptable)
            Hold(false);
    }

    private void Hold(bool held) => m_Animator?.SetBool(m_ParameterKey, held == m_HoldValue);
}
