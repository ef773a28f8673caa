namespace Vantrel.Shooter;

/// <summary>A junction for transitions, in which a character should never come to rest.</summary>
public sealed class NullState : MotionGraphState
{
    public override bool completed => true;

    public override void OnEnter()
    {
        base.OnEnter();
        Log.Error("Entering null motion state. There should always be a valid transition out of this state");
    }
}
