namespace Vantrel.Shooter;

/// <summary>A tool says itself whether it is in use, since a loaded action raises no event.</summary>
internal sealed class ToolPoseRule : PoseRule
{
    private IWieldableTool? m_WieldableTool;

    protected override bool IsInUse => m_WieldableTool is { isInUse: true };

    protected override void Listen(SceneObject wieldable)
    {
        m_WieldableTool = wieldable.Get<IWieldableTool>();
        m_WieldableTool?.onPrimaryActionStart += Follow;
        m_WieldableTool?.onPrimaryActionEnd += Follow;
        m_WieldableTool?.onSecondaryActionStart += Follow;
        m_WieldableTool?.onSecondaryActionEnd += Follow;
    }
}
