using Vantrel.App;

namespace Vantrel.Shooter;

/// <summary>A firearm's reserve, counted as the quantity of an inventory item that other firearms may share.</summary>
public class SharedPoolAmmo : BaseAmmoBehaviour
{
    private const int k_StartingGift = 100; // rounds, whenever a firearm is first taken in hand

    private static readonly TolvSerializationKey k_HasGivenKey = new("giftGiven");

    internal IAmmoEffect? m_Effect;
    internal SharedAmmoType? m_AmmoType;

    private IInventoryItem? m_FirearmItem;
    private IInventory? m_Inventory;
    private bool m_HasGiven;

    public override string printableName => m_AmmoType?.printableName ?? "";
    public override IAmmoEffect? effect => m_Effect;
    public override int maxAmmo => m_AmmoType?.maxQuantity ?? 0;
    public override int currentAmmo => inventoryAmmo?.quantity ?? 0;
    public override bool isModuleValid => m_Effect != null && m_AmmoType != null;

    /// <summary>None once the last round has been taken, until another item of the kind comes into the inventory.</summary>
    public IInventoryItem? inventoryAmmo
    {
        get;
        set
        {
            field?.onQuantityChange -= SendAmmoChangeEvent;
            field = value;
            field?.onQuantityChange += SendAmmoChangeEvent;
            SendAmmoChangeEvent();
        }
    }

    public override void DecrementAmmo(int amount) => IncrementAmmo(-amount);

    public override void IncrementAmmo(int amount)
    {
        inventoryAmmo?.quantity += amount;
        SendAmmoChangeEvent();
    }

    /// <summary>Looks the item up again in the inventory that holds the firearm.</summary>
    public void AddAgain() => BindTo(m_FirearmItem?.inventory);

    /// <summary>Counts the inventory's item of this kind from now on.</summary>
    public void BindTo(IInventory? inventory) =>
        inventoryAmmo = m_AmmoType == null ? null : inventory?.GetItem(m_AmmoType.itemIdentifier);

    // A loaded count has the gift in it. A firearm that is carried into the next scene brings it again.
    public override void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        if (saveMode == SaveMode.Default)
            writer.WriteValue(k_HasGivenKey, m_HasGiven);
    }

    public override void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo) =>
        reader.Read(k_HasGivenKey, ref m_HasGiven);

    protected override void OnFirstFrame()
    {
        if (m_AmmoType == null)
        {
            Log.Error("No ammo type set for weapon");
        }
        else
        {
            m_FirearmItem = (firearm as ISceneElement ?? this).GetInParents<IInventoryItem>();
            m_FirearmItem?.onAddToInventory += OnInventoryChanged;
            m_FirearmItem?.onRemoveFromInventory += OnInventoryChanged;
            OnInventoryChanged();
        }

        if (!m_HasGiven)
            IncrementAmmo(k_StartingGift);
        m_HasGiven = true;
        GameVar.spa = this;
    }

    protected override void OnDestroyed()
    {
        Watch(null);
        inventoryAmmo?.onQuantityChange -= SendAmmoChangeEvent;
    }

    private void OnInventoryChanged()
    {
        Watch(m_FirearmItem?.inventory);
        AddAgain();
    }

    private void Watch(IInventory? inventory)
    {
        m_Inventory?.onItemAdded -= OnItemAddedToInventory;
        m_Inventory?.onItemRemoved -= OnItemRemovedFromInventory;
        m_Inventory = inventory;
        m_Inventory?.onItemAdded += OnItemAddedToInventory;
        m_Inventory?.onItemRemoved += OnItemRemovedFromInventory;
    }

    private void OnItemAddedToInventory(IInventoryItem item)
    {
        if (item.itemIdentifier == m_AmmoType?.itemIdentifier)
            inventoryAmmo = item;
    }

    private void OnItemRemovedFromInventory(IInventoryItem item)
    {
        if (item.itemIdentifier == m_AmmoType?.itemIdentifier)
            inventoryAmmo = null;
    }
}
