/*
 * Builds the item templates and running inventories that the inventory tests start from. Weapon
 * and Swappable hand their item to Arm, which fills in the id, the drop object and a Tool, while
 * Stack makes a plain countable item. With turns such templates into the starting items of an
 * inventory and runs it; Live spawns one for a test that adds an item later. InHand, Shown and
 * Count turn the state into text or a number that one assertion can compare.
 */
using Vantrel.Levels;
using Vantrel.Shooter;

namespace Vantrel.Tests;

/// <summary>Inventories and items for tests. A weapon's id is its slot plus 100, and its name its slot.</summary>
internal static class Carrier
{
    public const int RoundsID = FpsInventoryKey.Ammo9mm;

    /// <summary>A started inventory with a backup item named "hands".</summary>
    public static T With<T>(TestWorld world, T inventory, params FpsInventoryItemBase[] items) where T : FpsInventoryBase
    {
        ShooterStartUp.Run();
        var hands = Weapon(-1);
        hands.Object.Name = "hands";
        (inventory.m_BackupItem, inventory.m_StartingItems) = (hands, items);
        // The carrier goes into the world hidden, so that root, backup item and starting items are
        // all set before it is made active and the inventory reads them.
        world.Add(new SceneObject("Carrier", components: [inventory], children:
            [new SceneObject("Root").Into(out Transform root)]).Hidden());
        inventory.m_WieldableRoot = root;
        inventory.Object.Active = true;
        world.RunFrames();
        return inventory;
    }

    public static FpsInventoryWieldable Weapon(int slot, float lowering = 0f, bool droppable = true) =>
        Arm(new FpsInventoryWieldable { m_QuickSlot = slot }, $"{slot}", 100 + slot, lowering, droppable);

    public static FpsInventoryWieldableSwappable Swappable(string name, int id, int category = FpsSwappableCategory.Firearm) =>
        Arm(new FpsInventoryWieldableSwappable { m_Category = category }, name, id, lowering: 0f, droppable: true);

    public static FpsInventoryItem Stack(int quantity, int most = 100, int id = RoundsID) =>
        new SceneObject("Stack").Add(new FpsInventoryItem { m_InventoryID = id, m_Quantity = quantity, m_MaxQuantity = most });

    /// <summary>
    /// The component is looked up on the spawned object, so callers get the live item and not the
    /// template.
    /// </summary>
    public static T Live<T>(this T template) where T : Component => template.Object.Spawn().Require<T>();

    /// <summary>The name of the selected item, or "nothing".</summary>
    public static string InHand(this IQuickSlots slots) => slots.selected?.Object.Name ?? "nothing";

    /// <summary>The names of the items that can be seen.</summary>
    public static string Shown(this IInventory inventory) =>
        string.Join(' ', inventory.GetItems(item => item.Object.Active).Select(item => item.Object.Name));

    /// <summary>
    /// An absent item counts as 0, the same as an empty one.
    /// </summary>
    public static int Count(this IInventory inventory, int id = RoundsID) => inventory.GetItem(id)?.quantity ?? 0;

    /// <summary>The inventory of the player in the yard, once he is there.</summary>
    public static FpsInventoryBase InYard(TestWorld world, InventoryKind kind = InventoryKind.QuickSwitch)
    {
        world.Enter(YardScene.NameFor(kind));
        return (FpsInventoryBase)world.Player.inventory!;
    }

    private static T Arm<T>(T item, string name, int id, float lowering, bool droppable) where T : QuickSlotItemBase
    {
        item.m_InventoryID = id;
        // Without a drop object the weapon cannot be dropped, which is how the tests make an
        // undroppable one.
        if (droppable)
            item.m_DropObject = new SceneObject($"Dropped {name}", components: [new SphereCollider(), new Body()])
                .Add(new FpsInventoryWieldableDrop());
        return new SceneObject(name, components: [new Tool { m_AnimKeyLower = "Lower", m_LowerDuration = lowering }]).Add(item);
    }

    /// <summary>
    /// Makes the result of CheckIsBlocked readable from a test.
    /// </summary>
    internal sealed class Tool : BaseWieldableItem
    {
        public bool IsBlocked => CheckIsBlocked();
    }
}
