namespace Vantrel.Mission;

/// <summary>Sends a soldier's agent where he wants to be, and tells him how it would have him walk.</summary>
[RunOrder(1)]
public sealed class AIControl : Component
{
    /// <summary>Zero for none.</summary>
    public Vector3 target;

    public NavigationAgent agent = null!;
    public NPC character = null!;

    protected override void OnCreated() => (agent, character) = (RequireInChildren<NavigationAgent>(), Require<NPC>());

    protected override void OnFrame(float dt)
    {
        if (!Vector3.Approximately(target, Vector3.Zero))
            agent.Destination = target;
        var isUnderWay = agent.RemainingDistance > agent.StoppingDistance;
        character.Move(isUnderWay ? agent.DesiredVelocity : Vector3.Zero, crouch: false, jump: false);
    }
}
