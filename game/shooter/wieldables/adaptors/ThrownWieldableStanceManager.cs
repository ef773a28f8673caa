namespace Vantrel.Shooter;

/// <summary>A thrown weapon leaves its stance while it is thrown.</summary>
public class ThrownWieldableStanceManager : RuledStanceManager
{
    private protected override PoseRule Rules { get; } = new ThrownPoseRule();
}
