namespace Vantrel.Shooter;

/// <summary>Hands the pickup beside it to every character that walks into its collider.</summary>
public class PickupTriggerZone : Component
{
    private IPickup? m_Pickup;

    protected override void OnCreated()
    {
        m_Pickup = Get<IPickup>();
        if (m_Pickup == null)
            Log.Error("ZonePickupTrigger requires IPickup inherited behaviour attached to game object");
        Require<Collider>().IsTrigger = true;
        Object.Layer = PhysicsFilter.LayerIndex.TriggerZones;
    }

    protected override void OnTriggerEntered(Collider other)
    {
        if (other.Get<ICharacter>() is { } character)
            m_Pickup?.Trigger(character);
    }
}
