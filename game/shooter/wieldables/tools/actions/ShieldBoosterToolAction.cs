namespace Vantrel.Shooter;

/// <summary>Fills steps of the wielder's shield, also at the end of an action that failed.</summary>
public class ShieldBoosterToolAction : TimedToolAction
{
    internal int m_StepCount = 1;

    private IShieldManager? m_ShieldManager;

    public override void Initialise(IWieldableTool tool)
    {
        base.Initialise(tool);
        m_ShieldManager = tool.wielder?.Get<IShieldManager>();
        Enabled &= m_ShieldManager != null;
    }

    public override void FireStart() => m_ShieldManager?.FillShieldSteps(m_StepCount);

    public override void FireEnd(bool success) => FireStart();

    protected override void Validate() => m_StepCount = Maths.Clamp(m_StepCount, 1, 100);
}
