namespace Vantrel.Shooter;

/// <summary>Sets a trigger when the character is teleported, so that what ties it to its old place can end.</summary>
public sealed class TriggerOnTeleportBehaviour : MotionGraphBehaviour
{
    internal TriggerParameter? m_Trigger;

    public override void Initialise(MotionGraphConnectable o)
    {
        base.Initialise(o);
        characterController.onTeleported += OnTeleported;
    }

    private void OnTeleported()
    {
        if (enabled && owner.active)
            m_Trigger?.Trigger();
    }
}
