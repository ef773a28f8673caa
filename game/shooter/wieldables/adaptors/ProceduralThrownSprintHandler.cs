namespace Vantrel.Shooter;

/// <summary>A thrown weapon's sprint, in a lowered, swinging pose, except while it is thrown.</summary>
public class ProceduralThrownSprintHandler : ProceduralSprintAnimationHandler
{
    private protected override PoseRule Rules { get; } = new ThrownPoseRule();
}
