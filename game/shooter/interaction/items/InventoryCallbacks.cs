/*
 * Tests items by their type or their stack limit, in the form that IInventory.GetItems takes; a
 * limit below 1 passes neither quantity filter.
 */
namespace Vantrel.Shooter;

/// <summary>Filters for listing an inventory.</summary>
public static class InventoryCallbacks
{
    public delegate bool FilterItem(IInventoryItem item);

    public static bool FilterQuickSlotItems(IInventoryItem item) => item is IQuickSlotItem;
    public static bool FilterCanCarryMultiple(IInventoryItem item) => item.maxQuantity > 1;
    public static bool FilterSingleItemOnly(IInventoryItem item) => item.maxQuantity == 1;
}
