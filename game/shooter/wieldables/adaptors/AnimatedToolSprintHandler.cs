namespace Vantrel.Shooter;

/// <summary>A tool's sprint, as its animator shows it, except while one of its actions runs.</summary>
public class AnimatedToolSprintHandler : AnimatedSprintAnimationHandler
{
    private protected override PoseRule Rules { get; } = new ToolPoseRule();
}
