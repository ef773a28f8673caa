/*
 * Checks what an inventory holds: how stacks merge, what happens to duplicates, which events are
 * raised, how loadouts replace items, how ammo pools share a stack and how the item database
 * settles ids. The tests build an inventory with Carrier.With, change it through its public
 * methods and then read back items, slots or child objects. Removal and automatic selection take
 * effect in later frames, so several tests run frames between the change and the check.
 */
using Vantrel.Shooter;
using static Vantrel.Shooter.InventoryAddResult;
using static Vantrel.Tests.Carrier;

namespace Vantrel.Tests;

public sealed class ContentsTests : IDisposable
{
    private readonly TestWorld m_World = new();

    public void Dispose() => m_World.Dispose();

    /// <summary>
    /// The held stack has a limit of 100. With 90 held and 30 offered, 10 fit, the result is
    /// Partial and 20 stay with the offered item; with 100 held nothing fits and the 5 offered stay
    /// whole.
    /// </summary>
    [Theory]
    [InlineData(90, 30, Partial, 100, 20)]
    [InlineData(90, 5, AppendedFull, 95, 0)]
    [InlineData(90, 10, AppendedFull, 100, 0)]
    [InlineData(100, 5, Rejected, 100, 5)]
    public void AStackTakesWhatFitsAndATemplateKeepsItsQuantity(
        int held, int offered, InventoryAddResult result, int total, int left)
    {
        var inventory = With(m_World, new FpsInventoryQuickSwitch(), Stack(held));
        var (item, template) = (Stack(offered).Live(), Stack(offered));

        Assert.Equal((result, total, left), (inventory.AddItem(item), inventory.Count(), item.quantity));

        // Puts the held stack back to its first quantity, so that adding from the template meets
        // the same conditions and must give the same result and total. Only the template's own
        // quantity differs: it stays at what was offered.
        inventory.GetItem(RoundsID)!.quantity = held;
        Assert.Equal(
            (result, total, offered), (inventory.AddItemFromPrefab(template.Object), inventory.Count(), template.quantity));
    }

    [Fact]
    public void TheFiltersTellWeaponsFromStacks()
    {
        var inventory = With(m_World, new FpsInventoryQuickSwitch(), Weapon(2), Stack(5));
        // The backup item that With supplies is left out, so the lists show just the weapon and
        // the stack passed in.
        string Listed(InventoryCallbacks.FilterItem filter) =>
            string.Join(' ', inventory.GetItems(filter).Select(item => item.Object.Name).Except(["hands"]));

        Assert.Equal("2", Listed(InventoryCallbacks.FilterQuickSlotItems));
        Assert.Equal("2", Listed(InventoryCallbacks.FilterSingleItemOnly));
        Assert.Equal("Stack", Listed(InventoryCallbacks.FilterCanCarryMultiple));
    }

    /// <summary>
    /// DropOld needs a drop object on the old weapon; without one the second weapon is refused,
    /// just as under Reject. DestroyOld and DropOld both end with the second weapon in slot 2, but
    /// only DropOld leaves a pickup in the scene.
    /// </summary>
    [Theory]
    [InlineData(DuplicateEntryBehaviour.Reject, true, Rejected, false)]
    [InlineData(DuplicateEntryBehaviour.DestroyOld, true, Full, false)]
    [InlineData(DuplicateEntryBehaviour.DropOld, true, Full, true)]
    [InlineData(DuplicateEntryBehaviour.DropOld, false, Rejected, false)]
    public void ASecondWeaponOfAKindIsTreatedAsSet(
        DuplicateEntryBehaviour rule, bool droppable, InventoryAddResult result, bool dropped)
    {
        var inventory =
            With(m_World, new FpsInventoryQuickSwitch { m_DuplicateBehaviour = rule }, Weapon(2, droppable: droppable));
        var (old, second) = (inventory.selected, Weapon(2).Live());

        Assert.Equal(result, inventory.AddItem(second));
        // The old weapon's object has to be gone before Exists is asked.
        m_World.RunFrames(2);

        Assert.Same(result == Full ? second : old, inventory.GetSlotItem(2));
        Assert.Equal(result != Full, old.Exists());
        Assert.Equal(dropped, Scenes.FindFirst<FpsInventoryWieldableDrop>() != null);
    }

    [Fact]
    public void AnItemThatRunsOutGoesOnlyIfItIsHeld()
    {
        var inventory = With(m_World, new FpsInventoryQuickSwitch(), Stack(10));
        var (held, poured) = (inventory.GetItem(RoundsID)!, Stack(5).Live());
        inventory.AddItem(poured);

        // A quantity is kept between 0 and the limit of 100, so 150 becomes 100. A value below
        // zero counts as run out: the held stack is destroyed and no longer listed. The poured
        // item gave its rounds to the held stack and is not in the inventory itself, so a quantity
        // of 0 leaves it in existence.
        held.quantity = 150;
        Assert.Equal(100, held.quantity);
        poured.quantity = 0;
        held.quantity = -5;
        m_World.RunFrames();

        Assert.Equal((false, true), (held.Exists(), poured.Exists()));
        Assert.Null(inventory.GetItem(RoundsID));
    }

    [Fact]
    public void ListenersHearOfAWeaponInAFixedOrder()
    {
        var inventory = With(m_World, new FpsInventoryQuickSwitch());
        // With the backup item gone, dropping the only weapon leaves nothing to select, which
        // listeners hear as slot -2. Otherwise the hands would be selected instead.
        inventory.RemoveItem(inventory.backupSlot as IInventoryItem);
        var weapon = Weapon(3).Live();
        List<string> heard = [];
        weapon.onAddToInventory += () => heard.Add("joins");
        weapon.onRemoveFromInventory += () => heard.Add("leaves");
        inventory.onSlotItemChanged += (slot, item) => heard.Add($"slot {slot} {(item == null ? "empty" : "filled")}");
        // Asks the inventory from inside the event, which shows that the item cannot yet be found
        // by its id when onItemAdded is raised. A listener has to use the item it is given.
        inventory.onItemAdded += item => heard.Add($"added, listed: {inventory.GetItem(item.itemIdentifier) != null}");
        inventory.onItemDropped += _ => heard.Add("dropped");
        inventory.onItemRemoved += _ => heard.Add("removed");
        inventory.onSelectionChanged += (slot, _) => heard.Add($"selected {slot}");

        inventory.AddItem(weapon);
        // The added weapon is selected during this frame; DropSelected would have no weapon to
        // drop before it.
        m_World.RunFrames();
        inventory.DropSelected();

        Assert.Equal(
            ["joins", "slot 3 filled", "added, listed: False", "selected 3", "dropped", "leaves", "slot 3 empty", "removed",
                "selected -2"], heard);
        Assert.True(inventory.isNothingSelected);
        Assert.Equal(new Vector3(0f, 2f, 3f), Scenes.FindFirst<Body>()!.Velocity);
    }

    [Fact]
    public void StartingItemsThatAreNotTakenLeaveNothingBehind()
    {
        // Three of these are not taken as they are. The second weapon repeats id 101 and is
        // rejected, the second stack fills the first from 60 to 100 and its other 40 - 20 rounds
        // are lost with it, and the stack with id 0 is logged as an error. None of them may leave
        // an object under the root.
        var inventory = With(m_World, new FpsInventoryQuickSwitch(), Weapon(1), Weapon(1), Stack(60), Stack(60), Stack(1, id: 0));

        Assert.Equal(["hands", "1", "Stack"], inventory.m_WieldableRoot!.Children.Select(child => child.Object.Name));
        Assert.Equal(100, inventory.Count());
        Assert.Contains("Player inventory rejected item: 1", m_World.Logged);
        Assert.StartsWith("Attempting to add inventory item with no ID set: ", Assert.Single(m_World.TakeErrors()));
    }

    [Fact]
    public void ALateLoadoutReplacesAllButTheBackupItem()
    {
        var inventory = With(m_World, new FpsInventoryQuickSwitch(), Weapon(1), Stack(60));

        // The loadout comes after the starting items have been taken in, so weapon 1 and the stack
        // must go again. Weapon 4 is then drawn, having the lowest slot.
        inventory.ApplyLoadout(FpsInventoryLoadout.CreateLoadout(Weapon(4), Weapon(6)));
        m_World.RunFrames(2);

        Assert.Equal(["hands", "4", "6"], inventory.m_WieldableRoot!.Children.Select(child => child.Object.Name));
        Assert.Equal("4", inventory.Shown());
    }

    [Fact]
    public void PoolsOfOneKindShareTheirRoundsAndFindTheNextStack()
    {
        var type = new SharedAmmoType { m_ItemKey = RoundsID };
        FpsInventoryWieldable Gun(int slot) => Weapon(slot).Object.With(new SharedPoolAmmo { m_AmmoType = type })
            .Require<FpsInventoryWieldable>();
        // The limit of 500 leaves room for 20 + 2 * 100 = 220 rounds; the usual limit of 100 would
        // cut the total short.
        var inventory = With(m_World, new FpsInventoryQuickSwitch(), Gun(0), Gun(1), Stack(20, most: 500));
        m_World.RunFrames();
        inventory.SelectSlot(1);
        m_World.RunFrames();
        var (first, second) =
            (inventory.GetSlotItem(0)!.Get<SharedPoolAmmo>()!, inventory.GetSlotItem(1)!.Get<SharedPoolAmmo>()!);
        Assert.Equal(220, first.currentAmmo); // each has brought a hundred

        var announced = -1;
        first.onCurrentAmmoChange += (_, rounds) => announced = rounds;
        // Rounds are spent through one pool and listened for on the other: 220 - 213 = 7 must
        // reach the first gun's listener.
        second.DecrementAmmo(213);
        Assert.Equal(7, announced);

        // The last 7 rounds empty the shared stack. The 50 added next find no stack to go to, so
        // the last number heard stays 0 until a new stack of 30 arrives, which both pools then
        // use.
        second.DecrementAmmo(7);
        second.IncrementAmmo(50);
        Assert.Equal((0, false), (announced, second.available));

        inventory.AddItem(Stack(30).Live());
        Assert.Equal((30, 30), (announced, second.currentAmmo));
    }

    [Fact]
    public void ALoadedFirearmDoesNotBringItsHundredRoundsAgain()
    {
        var gun = Weapon(0);
        gun.Object.Add(new SharedPoolAmmo { m_AmmoType = new SharedAmmoType { m_ItemKey = RoundsID } });
        var saved = With(m_World, new FpsInventoryQuickSwitch(), gun).selected!.Get<SharedPoolAmmo>()!;
        var inventory = With(m_World, new FpsInventoryQuickSwitch(), Stack(20));
        var loaded = gun.Live();

        // The saved gun has already brought its rounds, and the copied state carries that over.
        // The loaded gun therefore adds nothing to the 20 in the stack; a fresh one would have
        // made it 120.
        SaveData.Copy(saved, loaded.Require<SharedPoolAmmo>());
        inventory.AddItem(loaded);
        inventory.SelectSlot(0);
        m_World.RunFrames(2);

        Assert.Equal(20, loaded.Require<SharedPoolAmmo>().currentAmmo);
    }

    [Fact]
    public void TheDatabaseKeepsIdsUnique()
    {
        // Two rows here have ids that cannot stand: Twin repeats Rope's 300, and 5 already belongs
        // to the key table listed before this one. Both stay in the table under other ids, so Twin
        // is still found by name. Late, which claims 300 from a later table, is not found at all.
        var own = new FpsInventoryDbTable("Own", new(300, "Rope"), new(300, "Twin"), new(5, "Reserved"));
        ShooterResources.Replace("FpsManager_InventoryDatabase", () => new TolvaneInventoryDatabase
        {
            m_Tables =
                [new FpsInventoryKeyDbTable(), own, new FpsInventoryDbTable("Later", new FpsInventoryDatabaseEntry(300, "Late"))],
        });
        ShooterStartUp.Run();

        Assert.Equal(["Lockpick", "MeleeReserved03", "Rope", ""],
            new[] { 29, 5, 300, 301 }.Select(TolvaneInventoryDatabase.GetEntryName));
        Assert.Equal(own.entries[1], TolvaneInventoryDatabase.GetByName("Twin"));
        Assert.Null(TolvaneInventoryDatabase.GetByName("Late"));
        Assert.Equal(3, own.count); // a row whose id will not do is kept under another
    }
}
