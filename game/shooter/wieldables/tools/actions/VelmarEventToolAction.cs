namespace Vantrel.Shooter;

/// <summary>Calls whatever the scene has wired to it at the start or the end of an action.</summary>
public class VelmarEventToolAction : TimedToolAction
{
    internal readonly WiredEvent m_Event = new();

    public override void Initialise(IWieldableTool tool)
    {
        base.Initialise(tool);
        Enabled &= isValid;
    }

    public override void FireStart() => m_Event.Raise();

    public override void FireEnd(bool success) => m_Event.Raise();
}
