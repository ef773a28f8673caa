namespace Vantrel.Survival;

/// <summary>What weapons and buildings ask of the inventory.</summary>
public static class CvFPSInventoryExtended
{
    public const string GrenadeTitle = "Grenade";

    /// <summary>The inventory's rounds, as of this frame.</summary>
    public static readonly List<Item> ammoItems = [];

    /// <summary>So many whole stacks of an item's kind; none when there are fewer. Open loot does not count.</summary>
    public static List<InventoryItem>? SearchItemWithCount(this CvInventory inventory, SceneObject item, int count)
    {
        var id = item.Require<Item>().id;
        List<InventoryItem> found = [.. inventory.inventoryItems.Where(element => element.IsOwned(id)).Take(count)];
        return found.Count == count ? found : null;
    }

    /// <summary>The same for several kinds together.</summary>
    public static List<InventoryItem>? SearchItemsForBuilding(this CvInventory inventory, SceneObject[] items, int[] counts) =>
        inventory.HasItemsForBuilding(items, counts)
            ? [.. items.Zip(counts).SelectMany(cost => inventory.SearchItemWithCount(cost.First, cost.Second)!)]
            : null;

    /// <summary>For those who ask in every frame: it allocates nothing.</summary>
    public static bool HasItemsForBuilding(this CvInventory inventory, SceneObject[] items, int[] counts)
    {
        for (var i = 0; i < items.Length; i++)
        {
            var (id, owned) = (items[i].Require<Item>().id, 0);
            foreach (var element in inventory.inventoryItems)
                owned += element.IsOwned(id) ? 1 : 0;
            if (owned < counts[i])
                return false;
        }
        return true;
    }

    public static void UseGrenade(this CvInventory inventory)
    {
        if (inventory.FindByTitle(GrenadeTitle) is { } grenades)
            inventory.UseUnit(grenades);
    }

    private static bool IsOwned(this InventoryItem element, int id) => element.item.id == id && !element.IsLoot;
}
