namespace Vantrel.Shooter;

/// <summary>Hands the pickup beside it to the character that uses it.</summary>
public class InteractivePickupTrigger : InteractiveObject
{
    private IPickup? m_Pickup;

    public override void Interact(ICharacter character)
    {
        m_Pickup?.Trigger(character);
        base.Interact(character);
    }

    protected override void OnFirstFrame()
    {
        base.OnFirstFrame();
        m_Pickup = Get<IPickup>();
        if (m_Pickup == null)
            Log.Error("InteractivePickupTrigger requires IPickup inherited behaviour attached to game object");

        // The two share their collider, and a pickup that is gone must not be offered.
        if (m_Pickup is ConsumablePickup { IsAvailable: false })
            UseCollider?.Enabled = false;
    }
}
