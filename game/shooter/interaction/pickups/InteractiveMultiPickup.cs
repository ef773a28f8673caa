using Vantrel.App;

namespace Vantrel.Shooter;

/// <summary>A usable store of several items that stays where it is, such as the mission's ammunition crate.</summary>
public class InteractiveMultiPickup : InteractiveObject
{
    private static readonly TolvSerializationKey k_QuantitiesKey = new("quantities");

    internal FpsInventoryItemBase?[] m_Items = []; // templates
    internal bool m_Replenish = true;

    /// <summary>One place for each template; null where the item is gone.</summary>
    public FpsInventoryItemBase?[] items { get; set; } = [];

    /// <summary>Whether the last character to use it had no room for anything.</summary>
    public bool wasUsedInVain { get; private set; }

    public override void Interact(ICharacter character)
    {
        base.Interact(character);
        if (character.inventory is not { } inventory)
            return;

        wasUsedInVain = HasNothingFor(character);
        GameVar.spa.OrNone()?.BindTo(inventory);
        var (full, partial) = (0, 0);
        for (var place = 0; place < items.Length; place++)
        {
            var result = Give(place, inventory);
            full += result is InventoryAddResult.Full or InventoryAddResult.AppendedFull ? 1 : 0;
            partial += result == InventoryAddResult.Partial ? 1 : 0;
        }
        if (full + partial > 0)
            OnPickedUp(full, partial);
    }

    /// <summary>Whether the character carries all he can of everything that it hands out.</summary>
    public bool HasNothingFor(ICharacter character) => Array.TrueForAll(m_Items, template => template == null
        || (character.inventory?.GetItem(template.itemIdentifier) is { } held && held.quantity >= held.maxQuantity));

    public override void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        base.WriteProperties(writer, tsgo, saveMode);
        writer.WriteValues(k_QuantitiesKey, Array.ConvertAll(items, item => item?.quantity ?? 0));
    }

    // Nothing says to which place an item that the load has rebuilt belongs, so all are made anew.
    public override void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        base.ReadProperties(reader, tsgo);
        foreach (var rebuilt in GetAllInChildren<FpsInventoryItemBase>([], includeInactive: true))
            rebuilt.Object.DestroyNow();
        items = [];
        if (!reader.TryReadValues(k_QuantitiesKey, out int[]? quantities) || quantities?.Length != m_Items.Length)
            return;

        items = new FpsInventoryItemBase?[m_Items.Length];
        for (var place = 0; place < items.Length; place++)
        {
            items[place] = quantities[place] > 0 ? InstantiateItem(m_Items[place]) : null;
            items[place]?.quantity = quantities[place];
        }
    }

    protected virtual void OnPickedUp(int full, int partial) => Get<SoundSource>()?.Play();

    protected override void OnFirstFrame()
    {
        base.OnFirstFrame();
        GameVar.imp = this;
        if (items.Length == 0)
            items = Array.ConvertAll(m_Items, InstantiateItem);
    }

    private FpsInventoryItemBase? InstantiateItem(FpsInventoryItemBase? template) => template?.SpawnHiddenUnder(Transform);

    private InventoryAddResult Give(int place, IInventory inventory)
    {
        if (items[place].OrNone() is not { quantity: > 0 and var quantity } item)
            return InventoryAddResult.Rejected;

        var result = inventory.AddItem(item);
        if (result == InventoryAddResult.Full)
            items[place] = m_Replenish ? InstantiateItem(m_Items[place]) : null;
        else if (m_Replenish && result != InventoryAddResult.Rejected)
            item.quantity = quantity;
        return result;
    }
}
