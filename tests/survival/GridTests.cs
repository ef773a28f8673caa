/*
 * Checks how the bag places, splits, merges, equips and gives up items, and how loot boxes and the
 * grid preview treat their contents. Tests that use the bag call Stand first, since it brings the
 * player into the world. Places are written as "x,y": small numbers are cells of the main grid,
 * while 100,100 and 200,200 are the first cells of the rifle's and pistol's panels.
 * AssertCellsMatchItems then compares the slots, the items and the panels with one another.
 */
using Vantrel.Survival;
using static Vantrel.Levels.DepotItems;

namespace Vantrel.Tests;

public sealed class GridTests : KitTest
{
    [Theory]
    [InlineData("Medkit Medkit Medkit Medkit Medkit", "0,0 0,2 2,0 2,2 none")]
    [InlineData("Food Water Planks Water Food", "0,0 0,1 0,3 1,0 1,2")]
    [InlineData("Rifle Rifle Rifle Rifle Water", "100,100 0,0 0,2 none 4,0")]
    [InlineData("Pistol Pistol", "200,200 0,0")]
    [InlineData("Food Medkit Rifle Rifle", "0,0 0,1 100,100 none")]
    public void AnItemGoesIntoItsEmptyPanelOrToTheFirstFitColumnByColumn(string titles, string places)
    {
        Stand(emptyHanded: true);

        // This query is lazy: the items are added while string.Join reads it below, so the log
        // must be checked after that. A rifle covers 4 by 2 cells. The first goes to its panel,
        // two more fill columns 0 to 3, the fourth finds no room, and the water still fits at 4,0.
        var found = titles.Split(' ').Select(title =>
            Bag.AddItem(Create(title)) ? $"{Bag.inventoryItems[^1].x},{Bag.inventoryItems[^1].y}" : "none");

        Assert.Equal(places, string.Join(' ', found));
        Assert.Equal(places.Contains("none"), World.Logged.Contains("Not enough space to pickup item"));
        AssertCellsMatchItems();
    }

    [Theory]
    [InlineData(Grenade, 5, false, "2 3")]
    [InlineData(Grenade, 4, false, "2 2")]
    [InlineData(Grenade, 1, false, "1")]
    [InlineData(Grenade, 5, true, "5")]
    [InlineData(Scrap, 2, false, "2")]
    public void AStackSplitsIfThereIsRoomAndTheNewOneGetsTheOddUnit(string title, int size, bool isFull, string sizes)
    {
        Stand(emptyHanded: true);
        var stack = Me.Give(title, size);
        // Food covers one cell, so the loop ends when no cell is left for a new stack.
        while (isFull && Bag.AddItem(Create(Food)))
            World.RunFrames();

        Bag.SubstractStack(stack);

        Assert.Equal(sizes, Sizes(title));
    }

    [Theory]
    [InlineData("1 1 1 1", "4")]
    [InlineData("2 4 3 1", "5 4 1")]
    [InlineData("5 1", "5 1")]
    public void MergingTakesEveryStackThatFitsWhole(string before, string after)
    {
        Stand(emptyHanded: true);
        Array.ForEach(before.Split(' '), size => Me.Give(Grenade, int.Parse(size)));
        Me.Give(PistolRounds);

        // Starts from the first stack and goes through the others in order, with 5 as the limit.
        // For "2 4 3 1", 2 + 4 is too many, 2 + 3 makes 5, and the last 1 no longer fits, which
        // leaves 5, 4 and 1.
        Bag.AutoStack(Bag.inventoryItems[0]);

        Assert.Equal((after, "1"), (Sizes(Grenade), Sizes(PistolRounds)));
        AssertCellsMatchItems();
    }

    [Theory]
    [InlineData("remove")]
    [InlineData("remove the element")]
    [InlineData("drop")]
    [InlineData("use")]
    public void EveryWayOutOfAPanelEmptiesItAndTheHands(string way)
    {
        Stand();
        var (pistol, panel) = (Me.Element(Pistol), Bag.equipmentPanels[1]);
        panel.OnItemRemove.Add(World.Add(new TestEquipmentCallback()).TestCallBack);
        Assert.Equal(Pistol, InHand);

        switch (way)
        {
            case "remove": Bag.RemoveItem(pistol); break;
            case "remove the element": Bag.RemoveInventoryItem(pistol); break;
            case "drop": Bag.DropItem(pistol); break;
            default: Bag.UseItem(pistol, closeInventory: true); break;
        }
        World.RunFrames(2);

        Assert.Equal((null, null), (panel.equipedItem, InHand));
        // A single entry shows that the panel reports the removal once, whichever way the pistol
        // leaves.
        Assert.Single(World.Logged, "TestEquipmentCallback: Callback");
        // Dropping it or removing just the element keeps the item itself alive; the other two ways
        // destroy it.
        Assert.Equal(way is "remove" or "use", pistol.item.IsDestroyed);
        AssertCellsMatchItems();
    }

    [Fact]
    public void AnItemTooLargeForItsPanelStaysInTheGrid()
    {
        Stand(emptyHanded: true);
        var large = Create(Medkit);
        // With the type changed to match, size is the one thing that keeps it out, both when
        // AddItem looks for a panel and when EquipItem names one.
        large.type = SideArm;

        Bag.AddItem(large);
        Bag.EquipItem(Bag.equipmentPanels[1], Bag.inventoryItems[0]);

        Assert.Equal("Medkit at 0,0", Carried());
        AssertCellsMatchItems();
    }

    [Fact]
    public void ADroppedItemBelongsToTheLevelAndFallsOnHisSideOfAWall()
    {
        Stand();
        World.Add(Levels.Blocks.Block(new(0f, 0f, 0.52f), new(4f, 3f, 0.2f), Color.White));

        Bag.DropItem(Me.Give(Rifle));
        World.Run(2f);

        var rifle = Assert.Single(Workbench.DepotVisitor.LooseItems());
        Assert.Same(Scenes.Current, rifle.Object.Scene);
        // The wall is 0.2 deep around 0.52, so its near face is at 0.42, the farthest the rifle
        // may lie.
        Assert.InRange(rifle.Transform.Position.Z, -1f, 0.42f);
        Assert.InRange(rifle.Transform.Position.Y, 0f, 0.3f);
    }

    [Fact]
    public void ABoxKeepsWhatIsLeftAndWhatFoundNoRoomButAWeaponJumpsIntoItsPanel()
    {
        Stand(emptyHanded: true);
        var box = AddBox([Create(Pistol), .. Enumerable.Range(0, 4).Select(_ => Create(Medkit)), Create(Grenade, 3)]);

        Me.Use(box.Object);
        // The pistol has gone to its panel and the grenades found no room, so the 4 counted here
        // are the medkits. One of them is removed below, and closing must return three medkits and
        // the grenades to the box.
        Assert.Equal((4, true), (Bag.FindItemsLeftInLoot().Count, World.IsShown("Loot")));
        Bag.RemoveItem(Me.Element(Medkit));
        World.Tap(Key.Tab);

        Assert.Equal(("Pistol at 200,200", "Medkit, Medkit, Medkit, Grenade 3"), (Carried(), Contents(box)));
        Assert.All(box.lootBoxItems, item => Assert.True(!item.Object.Active && item.Transform.Parent == box.Transform));
        AssertCellsMatchItems();
    }

    [Fact]
    public void WithoutALootPanelABoxShowsAndLosesNothing()
    {
        // The panel has to be taken away in this callback, which Stand runs before the player
        // enters the world.
        Stand(player => player.RequireInChildren<CvInventory>().lootPanel = null, emptyHanded: true);
        var box = AddBox(Create(Food));

        Me.Use(box.Object);
        Assert.Equal((true, ""), (InventoryManager.showInventory, Carried()));
        World.Tap(Key.Tab);

        Assert.Equal("Food", Contents(box));
    }

    [Fact]
    public void ThePreviewHasEveryCellOnceMoreAndLeavesNoneBehind()
    {
        Stand(emptyHanded: true);
        var real = Cells();

        Bag.DrawPreview();
        // The second call must replace the first preview, or the cells would be there three times.
        Bag.DrawPreview();
        Assert.Equal(real.Concat(real).Order(), Cells());
        Bag.ClearPreview();

        Assert.Equal(real, Cells());
        Assert.Equal(20 + 16 + 8 + 2, real.Length);
        Assert.Contains("103,1100 <294, -90>", real);

        // Copies the names and positions into a sorted array, so that "real" keeps the state from
        // before the preview. Inactive images count too, as the screen is closed.
        static string[] Cells() =>
            [.. Scenes.FindAll<UiImage>([], includeInactive: true).Where(image => image.Object.Name.Contains(','))
            .Select(image => $"{image.Object.Name} {image.UiRect.AnchoredPosition}").Order()];
    }

    [Fact]
    public void ADatabaseFindsItemsByTheirTitles()
    {
        var database = new ItemDatabase { databaseName = "Supplies", items = [Create(Food)] };

        // A scan replaces the old list, so Food is no longer found.
        database.ScanProjectItems([Create(Water)]);

        Assert.Equal((null, Water), (database.FindItem(Food), database.FindItem(Water)?.title));
    }

    private string Sizes(string title) =>
        string.Join(' ', Bag.inventoryItems.Where(one => one.item.title == title).Select(one => one.item.stackSize));
}
