/*
 * Works the inventory screen with pointer and keys: dragging, double clicks, the tooltip, and
 * closing it in the middle of something. Tests put the player on a bare floor or into the level,
 * give him items, open the bag and then act on screen points that CellAt finds for a cell. Results
 * are read as "title at x,y" for carried items and as a list of titles for those lying in the
 * world. Drag lets go of the item at the end, while Carry leaves the button down.
 */
using Vantrel.Survival;
using static Vantrel.Levels.DepotItems;

namespace Vantrel.Tests;

public sealed class InventoryScreenTests : KitTest
{
    /// <summary>
    /// Negative, so that they can share the x argument with the cells, whose numbers start at 0.
    /// The test turns them into fixed points on the screen.
    /// </summary>
    private const int k_Outside = -1, k_Plate = -2;

    [Theory]
    [InlineData(Medkit, k_Outside, 0, "", "Medkit")]
    [InlineData(Grenade, 4, 0, "Grenade 5 at 4,0", "")]                   // 2 onto 3
    [InlineData(Grenade, 4, 1, "Grenade 2 at 0,0", "")]                   // onto 4 would be too many
    [InlineData(Medkit, 2, 2, "Medkit at 2,2", "")]                       // an even size reaches right and down
    [InlineData(Rifle, 1, 2, "Rifle at 0,2", "")]                         // centred, and out of its panel
    [InlineData(Medkit, 1, 1, "Medkit at 1,1", "")]                       // over its own old cells
    [InlineData(Medkit, 3, 0, "Medkit at 0,0", "")]                       // partly taken
    [InlineData(Medkit, 2, 3, "Medkit at 0,0", "")]                       // partly missing
    [InlineData(Medkit, k_Plate, 0, "Medkit at 0,0", "")]
    [InlineData(Rifle, 3, 3, "Rifle at 100,100", "")]                     // back into its panel
    [InlineData(Planks, 200, 200, "Planks at 0,0", "")]                   // the wrong type
    [InlineData(Pistol, 201, 200, "Pistol at 200,200", "")]
    public void ADragEndsInOneOfFiveWays(string title, int x, int y, string lies, string dropped)
    {
        Stand(emptyHanded: true);
        // The rifle has to begin in its panel, to be dragged out of it or back. The pistol has to
        // begin on the grid, or the drag to 201,200 would prove nothing.
        Bag.autoEquipItems = title == Rifle;
        var dragged = Me.Give(title, title == Grenade ? 2 : 1);
        // These two stacks serve as targets for the grenades and as obstacles: a medkit dropped at
        // 3,0 would also cover 4,0 and 4,1.
        Me.Give(Grenade, 3, at: (4, 0));
        Me.Give(Grenade, 4, at: (4, 1));
        Me.OpenBag();

        // The pointer marks the middle of the item. A rifle of 4 by 2 cells has one column to the
        // left of the pointer and two to the right, so 1,2 puts its corner at 0,2.
        Me.Drag(dragged, x switch { k_Outside => new(40f, 40f), k_Plate => new(640f, 420f), _ => Me.CellAt(x, y) });
        World.Run(0.5f);

        // Takes out the two fixed stacks if they are unchanged. After a merge, "Grenade 5 at 4,0"
        // is no longer one of them and remains to be compared.
        Assert.Equal(lies, string.Join("", Me.Carried.Except(["Grenade 3 at 4,0", "Grenade 4 at 4,1"])));
        Assert.Equal((dropped, false), (Loose(), Input.CursorHidden));
        AssertCellsMatchItems();
        Assert.All(Bag.inventoryItems, one => Assert.InRange(Vector2.Distance(
            one.UiRect.WorldArea.At(Anchor.TopLeft),
                Bag.FindSlotByIndex(one.x, one.y)!.UiRect.WorldArea.At(Anchor.TopLeft)), 0f, 0.1f));
    }

    [Fact]
    public void APanelThatHoldsAnItemTakesNoSecondEvenWithCellsToSpare()
    {
        // Both pistols now match the type of this larger panel, and the target cell is free, so
        // the refusal can come just from the panel being occupied.
        Stand(player => player.RequireChild(LongGun).Require<EquipmentPanel>().allowedItemType = SideArm, emptyHanded: true);
        Bag.autoEquipItems = false;
        Me.Give(Pistol, at: (100, 100));
        var second = Me.Give(Pistol);
        Me.OpenBag();

        Me.Drag(second, Me.CellAt(102, 101));

        Assert.Equal("Pistol at 0,0; Pistol at 100,100", Carried());
    }

    [Fact]
    public void ADragShowsWhereTheItemWouldLandAndWhatIsInItsWay()
    {
        Stand();
        Me.Give(Food, at: (4, 3));
        var medkit = Me.Give(Medkit, at: (1, 0));
        Me.OpenBag();

        Me.Carry(medkit, Me.CellAt(3, 2));

        // At 3,2 the medkit would cover four cells. Three are free, and the food holds 4,3, which
        // gets the other colour.
        Assert.Equal("3,2 3,3 4,2", Painted(Bag.hoveredCellColor, free: true));
        Assert.Equal(("4,3", true), (Painted(Bag.blockedCellColor, free: false), Input.CursorHidden));

        string Painted(Color color, bool free) => string.Join(' ',
            Bag.slots.Where(slot => slot.image.Color == color && slot.free == free).Select(slot => slot.Object.Name));
    }

    [Theory]
    [InlineData(Key.Tab)]
    [InlineData(Key.Escape)]
    public void ClosingReturnsADraggedItemAndNothingIsPickedUpMeanwhile(Key key)
    {
        Stand();
        var food = World.Add(Lying(Food, new(0f, 0f, 1.5f)));
        Me.LookAt(food.Transform.Position);
        Me.OpenBag();

        // Letting go at this point would drop the rounds, so the release after the screen has
        // closed must do nothing.
        Me.Carry(Me.Element(PistolRounds), new(40f, 40f));
        // The food lies in view and within reach, but the open screen must keep this key from
        // picking it up.
        World.Tap(Key.F);
        World.Tap(key);
        InputFeed.KeyUp(Key.MouseLeft);
        World.Run(0.5f);

        Assert.Equal(("Pistol rounds 36 at 0,0; Pistol at 200,200", "Food"), (Carried(), Loose()));
        Assert.Equal((true, false), (Input.CursorCaptured, Input.CursorHidden));
        AssertCellsMatchItems();
    }

    [Theory]
    [InlineData(Water, 1, Key.MouseLeft, "", "", 90)]
    [InlineData(Water, 1, Key.MouseRight, "", "", 90)] // used up, so there is nothing to drop
    [InlineData(Grenade, 5, Key.MouseLeft, "Grenade 2 at 0,0; Grenade 3 at 0,1", "", 40)]
    [InlineData(Grenade, 5, Key.MouseRight, "Grenade 3 at 0,1", "Grenade 2", 40)]
    [InlineData(Pistol, 1, Key.MouseLeft, "Pistol at 200,200", "", 40)]
    [InlineData(Pistol, 1, Key.MouseRight, "", "Pistol", 40)]
    public void ADoubleClickUsesOrSplitsAndWithTheRightButtonThenDrops(
        string title, int size, Key button, string carried, string dropped, int hydration)
    {
        Stand(emptyHanded: true);
        Me.Stats.hydration = 40;
        var element = Me.Give(title, size);
        Me.OpenBag();

        Me.DoubleClick(element, button);

        Assert.Equal((carried, dropped, hydration), (Carried(), Loose(), Me.Stats.hydration));
        // The pointer still rests where it clicked, so the tooltip must stay if the element does
        // and go if it was used up or dropped.
        Assert.Equal(element.Exists(), World.IsShown("Tooltip"));
        AssertCellsMatchItems();
    }

    [Fact]
    public void TheTooltipNamesTheItemUnderThePointer()
    {
        Stand();
        Me.OpenBag();

        Me.PointAt(Me.CellAt(200, 200));
        Assert.Equal(Pistol, World.TextOf("Tooltip"));
        // Nothing lies on this cell, so the text of the pistol must not linger.
        Me.PointAt(Me.CellAt(3, 3));

        Assert.False(World.IsShown("Tooltip"));
    }

    [Fact]
    public void EscapeClosesTheScreenOrOpensTheMenuAndUnderThatTheKitIsDeaf()
    {
        Me.Enter();
        Me.StandAt(new(1.5f, 0f, -3.5f));
        Me.LookAt(Scenes.FindByName("Supply box")!.Transform.Position + Vector3.Up * 0.3f);
        InputFeed.Tap(Key.F);
        World.RunFrames(); // the screen is wanted, and not open yet

        // Here Escape calls off the box that was about to open: the mode and the active box are
        // reset, and the menu stays down. With nothing left to close, the next Escape opens the
        // menu.
        World.Tap(Key.Escape);
        Assert.Equal((false, false, true), (InventoryManager.showInventory, InputManager.IsMenuUp, Input.CursorCaptured));
        Assert.Equal((InventoryManager.ActiveMode.inventory, null), (Bag.inventoryManager!.mode, Bag.activeLootBox));

        World.Tap(Key.Escape);
        var level = Scenes.Current;
        Array.ForEach([Key.Tab, Key.F, Key.F5, Key.T], key => World.Tap(key));
        Assert.Equal((false, true, false), (InventoryManager.showInventory, InputManager.IsMenuUp, Input.CursorCaptured));
        Assert.Equal((level, "", false), (Scenes.Current, Me.Message, World.IsShown("Save game")));

        World.Press("Resume");
        World.Run(0.5f);
        // The full 36 rounds show that the click on the button did not fire the pistol as well.
        Assert.Equal((true, 36), (Input.CursorCaptured, Me.Element(PistolRounds).item.stackSize));
    }
}
