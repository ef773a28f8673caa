namespace Vantrel.Shooter;

/// <summary>A tool leaves its stance while one of its actions runs.</summary>
public class WieldableToolStanceManager : RuledStanceManager
{
    private protected override PoseRule Rules { get; } = new ToolPoseRule();
}
