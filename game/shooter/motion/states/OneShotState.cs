namespace Vantrel.Shooter;

/// <summary>Gives the character a new velocity in one step, and has completed with that.</summary>
public abstract class OneShotState : CompletingState
{
    public override bool applyGravity => false;

    public override bool applyGroundingForce => false;

    public override void Update()
    {
        base.Update();
        if (!m_Completed)
            (m_OutVelocity, m_Completed) = (TakeOff(characterController.velocity), true);
    }

    /// <summary>The new velocity, from the old one.</summary>
    protected abstract Vector3 TakeOff(Vector3 velocity);
}
