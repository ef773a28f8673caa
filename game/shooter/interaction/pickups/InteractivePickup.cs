using Vantrel.Player;

namespace Vantrel.Shooter;

/// <summary>One item that lies in the world until a character takes it with the use button.</summary>
public class InteractivePickup : InteractiveObject
{
    private static readonly TolvSerializationKey k_ItemKey = new("item");

    internal Transform? m_Root; // what goes away when the item is taken; the pickup's own object when not set
    internal FpsInventoryItemBase? m_Item; // a template, or an item that stands in the scene

    private FpsInventoryItemBase? m_Offered;
    private bool m_IsTaken;

    /// <summary>What is on offer. It is made when first asked for, so that a load comes first.</summary>
    public FpsInventoryItemBase? item
    {
        get => m_IsTaken ? null : m_Offered = m_Offered.OrNone() ?? MakeItem();
        set => m_Offered = value;
    }

    private SceneObject Root => m_Root?.Object ?? Object;

    public override void Interact(ICharacter character)
    {
        base.Interact(character);
        if (item is not { } offered)
            return;

        var result = character.inventory?.AddItem(offered);
        if (result == InventoryAddResult.Full)
            m_Offered = null;
        if (result is InventoryAddResult.Full or InventoryAddResult.AppendedFull)
            OnPickedUp();
        else if (result == InventoryAddResult.Partial)
            OnPickedUpPartial();
    }

    public override void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        base.WriteProperties(writer, tsgo, saveMode);
        writer.WriteComponentReference(k_ItemKey, m_Offered, tsgo);
    }

    public override void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        base.ReadProperties(reader, tsgo);
        if (reader.TryReadComponentReference(k_ItemKey, out FpsInventoryItemBase? saved, tsgo))
            item = saved;
    }

    protected virtual void OnPickedUp()
    {
        // A use button that is still held must not use whatever lies behind.
        MobileInputHandler.use = MobileInputHandler.releaseUse = false;
        m_IsTaken = true;
        this.PlayPartingSound();
        Root.PoolOrDestroy();
    }

    protected virtual void OnPickedUpPartial() => Get<SoundSource>()?.Play();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        m_IsTaken = false;
        if (m_Item != null)
            m_Offered?.quantity = m_Item.quantity;
    }

    private FpsInventoryItemBase? MakeItem()
    {
        if (m_Item is not { Object.Scene: not null } placed)
            return m_Item?.SpawnHiddenUnder(Transform);

        // The placed item will be carried off, and a pooled pickup needs something to make the next one from.
        if (Root.Get<PooledObject>() != null)
            m_Item = placed.Object.Copy().Require<FpsInventoryItemBase>();
        return placed;
    }
}
