namespace Vantrel.Shooter;

/// <summary>A weapon or tool as it tumbles through the world after it was dropped, usually to be picked up again.</summary>
public class FpsInventoryWieldableDrop : Component
{
    internal Body m_RigidBody = null!; // the object's own when not set
    internal InteractivePickup? m_Pickup;

    public InteractivePickup? pickup => m_Pickup;

    public virtual void Drop(IInventoryItem item, Vector3 position, Vector3 forward, Vector3 velocity)
    {
        m_RigidBody.Position = position;
        m_RigidBody.Rotation = Quaternion.Looking(forward);
        m_RigidBody.Velocity = velocity;
        m_Pickup?.item?.quantity = item.quantity;
    }

    protected override void Validate() => m_RigidBody ??= Require<Body>();
}
