namespace Vantrel.Shooter;

/// <summary>A tool's sprint, in a lowered, swinging pose, except while one of its actions runs.</summary>
public class ProceduralToolSprintHandler : ProceduralSprintAnimationHandler
{
    private protected override PoseRule Rules { get; } = new ToolPoseRule();
}
