namespace Vantrel.Shooter;

/// <summary>Tells an author in the log when its owner is entered and left.</summary>
public sealed class DebugBehaviour : MotionGraphBehaviour
{
    internal string m_OnEnterMessage = "";
    internal string m_OnExitMessage = "";
    internal bool m_LogElapsedTime = true;

    public override void OnEnter()
    {
        if (m_OnEnterMessage != "")
            Log.Info(m_OnEnterMessage);
    }

    public override void OnExit()
    {
        if (m_OnExitMessage != "")
            Log.Info(m_OnExitMessage);
        if (m_LogElapsedTime)
            Log.Info($"Time in {(owner is MotionGraphState ? "state" : "sub-graph")}: {owner.elapsedTime:F5}");
    }
}
