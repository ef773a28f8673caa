namespace Vantrel.Shooter;

/// <summary>A state that notices by itself when its job is done.</summary>
public abstract class CompletingState : VelocityState
{
    protected static readonly TolvSerializationKey k_CompletedKey = new("completed");

    protected bool m_Completed;

    public override bool completed => m_Completed;

    public override void OnExit()
    {
        base.OnExit();
        m_Completed = false;
    }

    /// <summary>Completes, and leaves the character the motion that it has.</summary>
    protected void LetGo() => (m_Completed, m_OutVelocity) = (true, characterController.velocity);
}
