namespace Vantrel.Shooter;

/// <summary>A tool is in use from the start of either of its actions to the end.</summary>
internal sealed class ToolPoseRule : PoseRule
{
    private bool m_Primary;
    private bool m_Secondary;

    protected override bool IsInUse => m_Primary || m_Secondary;

    protected override void Listen(SceneObject wieldable)
    {
        if (wieldable.Get<IWieldableTool>() is not { } tool)
            return;

        tool.onPrimaryActionStart += () => Set(ref m_Primary, true);
        tool.onPrimaryActionEnd += () => Set(ref m_Primary, false);
        tool.onSecondaryActionStart += () => Set(ref m_Secondary, true);
        tool.onSecondaryActionEnd += () => Set(ref m_Secondary, false);
    }

    protected override void Clear() => m_Primary = m_Secondary = false;

    private void Set(ref bool action, bool runs)
    {
        action = runs;
        Follow();
    }
}
