/*
 * Offers one item, spawned from m_ItemPrefab as a hidden child, to whoever triggers the pickup.
 * The inventory's answer decides what follows: a full take leads to OnPickedUp, which pools,
 * destroys or switches off the pickup, while a partial one leaves the item on offer. SpawnItem
 * refills it at the first frame, on respawn and on return from the pool.
 */
namespace Vantrel.Shooter;

/// <summary>A pickup that holds one inventory item.</summary>
public class InventoryItemPickup : ConsumablePickup
{
    public enum PickupConsumeResult
    {
        PoolOrDestroy,
        Disable,
        Respawn,
    }

    internal PickupConsumeResult m_ConsumeResult = PickupConsumeResult.PoolOrDestroy;
    internal FpsInventoryItemBase? m_ItemPrefab;
    internal bool m_SpawnOnAwake = true;

    private bool m_WasLoaded;
    private bool m_IsBackInPool;

    /// <summary>What is on offer: an inactive child, or none.</summary>
    public FpsInventoryItemBase? item { get => field.OrNone(); set; }

    public override void Trigger(ICharacter character)
    {
        base.Trigger(character);
        if (item is not { } offered)
            return;

        var result = character.inventory?.AddItem(offered);
        // Here the offered object is left over and must go; after Full it is left alone, as the
        // inventory has taken it.
        if (result == InventoryAddResult.AppendedFull)
            offered.Object.Destroy();
        if (result is InventoryAddResult.Full or InventoryAddResult.AppendedFull)
            OnPickedUp();
        else if (result == InventoryAddResult.Partial)
            OnPickedUpPartial();
    }

    /// <summary>Puts a fresh item on offer, unless there is one.</summary>
    public virtual bool SpawnItem()
    {
        if (item != null || m_ItemPrefab == null)
            return false;
        item = m_ItemPrefab.SpawnHiddenUnder(Transform);
        EnablePickup(true);
        return true;
    }

    // The load has rebuilt the item, with what is left of its quantity, if it has a save object.
    public override void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        base.ReadProperties(reader, tsgo);
        item = GetInChildren<FpsInventoryItemBase>(includeInactive: true);
        m_WasLoaded = true;
    }

    protected virtual void OnPickedUp()
    {
        // Must come before SwitchOff, which respawns at once if the duration is 0, and SpawnItem
        // refuses while an item is on offer.
        item = null;
        if (m_ConsumeResult != PickupConsumeResult.PoolOrDestroy)
        {
            SwitchOff(respawns: m_ConsumeResult == PickupConsumeResult.Respawn);
            return;
        }

        this.PlayPartingSound();
        // Tells the next OnEnabled to refill the pickup; a first enabling leaves that to
        // OnFirstFrame.
        m_IsBackInPool = true;
        Object.PoolOrDestroy();
    }

    protected virtual void OnPickedUpPartial() => Get<SoundSource>()?.Play();

    protected override void Respawn() => SpawnItem();

    protected override void OnEnabled()
    {
        if (m_IsBackInPool)
            SpawnItem();
        m_IsBackInPool = false;
    }

    protected override void OnFirstFrame()
    {
        // After a load, m_SpawnOnAwake no longer counts: a pickup saved while waiting to respawn
        // stays empty until its timer ends, and an available one gets a fresh item only if none
        // was rebuilt.
        if (m_WasLoaded ? IsAvailable : m_SpawnOnAwake)
            SpawnItem();
        EnablePickup(item != null);
    }
}
