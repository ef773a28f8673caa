namespace Vantrel.Shooter;

/// <summary>A thrown weapon's sprint, as its animator shows it, except while it is thrown.</summary>
public class AnimatedThrownSprintHandler : AnimatedSprintAnimationHandler
{
    private protected override PoseRule Rules { get; } = new ThrownPoseRule();
}
