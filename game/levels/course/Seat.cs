using Vantrel.Player;
using Vantrel.Shooter;

namespace Vantrel.Levels;

/// <summary>A seat on a platform, which goes round while the player is in it, and then comes home to wait.</summary>
internal sealed class Seat : InteractiveObject
{
    internal WaypointMovingPlatform m_Platform = null!; // needs a delay, or it cannot stop at a waypoint
    internal Transform m_Place = null!;

    private bool IsTaken =>
        FpsSoloCharacter.localPlayerCharacter?.motionController?.motionGraph.GetTransform(LevelMotionGraph.Ride) == m_Place;

    public override void Interact(ICharacter character)
    {
        base.Interact(character);
        character.motionController?.motionGraph.SetTransform(LevelMotionGraph.Ride, m_Place);
        m_Platform.LoopWaypoints(forward: true);
    }

    protected override void OnStep(float dt) => interactable = !IsTaken;

    protected override void OnCreated()
    {
        base.OnCreated();
        m_Platform.onReachedWaypoint += index =>
        {
            if (index == 0 && !IsTaken)
                m_Platform.Stop();
        };
    }
}
