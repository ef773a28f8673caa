namespace Vantrel.Shooter;

/// <summary>Tells an author in the log that a transition is being checked.</summary>
public sealed class DebugCondition : MotionGraphCondition
{
    internal bool m_Result = true;
    internal string m_Message = "...";

    public override bool CheckCondition(MotionGraphConnectable connectable)
    {
        if (!string.IsNullOrEmpty(m_Message))
            Log.Info($"Checking condition on connection from {connectable.Name}: {m_Message}");

        return m_Result;
    }
}
