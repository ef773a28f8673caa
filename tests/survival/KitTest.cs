using Vantrel.Levels;
using Vantrel.Survival;
using Vantrel.Workbench;

namespace Vantrel.Tests;

/// <summary>A test with the Depot's player. He begins with a pistol in its panel and 36 rounds on the first cell.</summary>
public abstract class KitTest : IDisposable
{
    private protected KitTest() => Me = new(World);

    private protected TestWorld World { get; } = new();

    private protected DepotVisitor Me { get; }

    private protected CvInventory Bag => Me.Bag;

    private protected string? InHand => Scenes.FindFirst<Weapon>()?.weaponName;

    public void Dispose()
    {
        World.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>Puts him on a bare floor, after any changes to his template.</summary>
    private protected void Stand(Action<SceneObject>? change = null, bool emptyHanded = false)
    {
        Shooter.ShooterStartUp.Run();
        var player = DepotPlayer.Build();
        player.RequireInChildren<AddItemsOnStart>().spawned = emptyHanded;
        change?.Invoke(player);
        World.Add(Blocks.Slab(Rect.Around(Vector2.Zero, new(200f)))).Tag = "Terrain";
        World.Add(player);
        World.Run(0.2f);
    }

    private protected LootBox AddBox(params Item[] items) =>
        World.Add(DepotProps.Chest("Box", new(0f, 0f, 2f), yaw: 0f, new() { lootBoxItems = [.. items] })).Require<LootBox>();

    private protected static string Contents(LootBox box) => string.Join(", ", box.lootBoxItems.Select(DepotVisitor.Describe));

    private protected static string Loose() => string.Join(", ", DepotVisitor.LooseItems().Select(DepotVisitor.Describe));

    private protected string Carried() => string.Join("; ", Me.Carried);

    /// <summary>The taken cells are those that items cover, each once, and a panel holds what lies on it.</summary>
    private protected void AssertCellsMatchItems()
    {
        var lying = Bag.inventoryItems.FindAll(element => !element.drag);
        foreach (var slot in Bag.slots)
            Assert.Equal(slot.free ? 0 : 1, lying.Count(one => slot.IsWithin(one.x, one.y, one.width, one.height)));
        Assert.Equal(lying.Sum(one => one.width * one.height), Bag.slots.Count(slot => !slot.free));
        foreach (var panel in Bag.equipmentPanels)
        {
            var onPanel = lying.SingleOrDefault(one => Bag.FindSlotByIndex(one.x, one.y)!.equipmentPanel == panel);
            Assert.Same(onPanel?.item, panel.equipedItem);
        }
    }
}
