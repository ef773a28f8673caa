namespace Vantrel.Shooter;

/// <summary>Keys that lie about. They go onto the taker's ring, and bring one along if he has none.</summary>
public sealed class KeyRingPickup : Pickup
{
    internal Transform? m_Root; // what is destroyed; none: its own object
    internal PickUpAction m_PickUpAction;
    internal KeyRing? m_KeyRingPrefab;
    internal string[] m_KeyCodes = ["demo_key"];

    public enum PickUpAction
    {
        Destroy,
        DeactivateObject,
        DisableComponent,
    }

    public override void Trigger(ICharacter character)
    {
        base.Trigger(character);
        if (m_KeyRingPrefab == null || character.inventory is not { } inventory)
            return;

        // The template's own keys are no reason to take the pickup.
        var held = inventory.GetKeyRing();
        if (held == null)
            inventory.AddItemFromPrefab(m_KeyRingPrefab.Object);
        else
            held.Merge(m_KeyRingPrefab);

        if (inventory.GetKeyRing() is not { } ring)
        {
            Log.Error("Failed to get keyring in inventory");
        }
        else if (held == null || !Array.TrueForAll(m_KeyCodes, ring.ContainsKey))
        {
            Array.ForEach(m_KeyCodes, ring.AddKey);
            Leave();
        }
    }

    protected override void OnFirstFrame()
    {
        if (m_KeyRingPrefab == null)
            Log.Error("Key ring pickup requires a keyring prefab");
    }

    private void Leave()
    {
        this.PlayPartingSound();
        if (m_PickUpAction == PickUpAction.Destroy)
            (m_Root.OrNone() ?? Transform).Object.Destroy();
        else if (m_PickUpAction == PickUpAction.DeactivateObject)
            Object.Active = false;
        else
            Enabled = false;
    }
}
