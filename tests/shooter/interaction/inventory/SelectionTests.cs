/*
 * Checks which item an inventory puts in hand, and when. The cases cover direct, next, previous
 * and switched selection for three kinds of inventory, starting order, automatic drawing, timed
 * lowering, selection locks, stacks, swap groups, saved slots and player input. A selection
 * request and its visible effect may be frames apart, so the tests run frames or seconds between
 * them, and the exact number is often what is being checked. Names from Carrier.InHand and
 * Carrier.Shown serve as results.
 */
using Vantrel.Levels;
using Vantrel.Player;
using Vantrel.Shooter;
using static Vantrel.Tests.Carrier;

namespace Vantrel.Tests;

public sealed class SelectionTests : IDisposable
{
    private readonly TestWorld m_World = new();

    public void Dispose() => m_World.Dispose();

    // The stacked inventory's numbers name stacks, and its only stack cycles; only the quick-switch one goes back.
    [Theory]
    [InlineData(InventoryKind.QuickSwitch, "0     2  0    2        hands   2       0      0  2")]
    [InlineData(InventoryKind.Stacked, "0     0  1    0        hands   0       1      2  0")]
    [InlineData(InventoryKind.Swappable, "0     2  0    2        hands   2       0      0  1")]
    public void OneScriptOfSelections(InventoryKind kind, string expected)
    {
        FpsInventoryBase inventory = kind switch
        {
            InventoryKind.QuickSwitch => With(m_World, new FpsInventoryQuickSwitch(), Weapon(0), Weapon(1), Weapon(2)),
            InventoryKind.Stacked => With(m_World, new FpsInventoryStacked(), Weapon(0), Weapon(1), Weapon(2)),
            _ => With(m_World, new FpsInventorySwappable { m_GroupSizes = [3] },
                Swappable("0", 1), Swappable("1", 2), Swappable("2", 3)),
        };
        // Each step fills one column of the expected string, the first being the state after
        // start. For the quick-switch inventory, next wraps from 2 to 0 and previous wraps back to
        // 2; the first -1 brings out the hands and the second returns to 2. Switching then gives
        // 0, the weapon held before that, and dropping 0 leaves 2.
        Action[] script =
        [
            () => { }, () => inventory.SelectSlot(2), () => inventory.SelectNextSlot(), () => inventory.SelectPreviousSlot(),
            () => inventory.SelectSlot(-1), () => inventory.SelectSlot(-1), inventory.SwitchSelection,
            () => inventory.SelectSlot(0), inventory.DropSelected,
        ];

        var seen = Array.ConvertAll(script, step =>
        {
            step();
            m_World.RunFrames();
            // After each step the item in hand must also be the only one visible.
            Assert.Equal(inventory.InHand(), inventory.Shown());
            return inventory.InHand();
        });

        Assert.Equal(expected.Split(' ', StringSplitOptions.RemoveEmptyEntries), seen);
    }

    /// <summary>
    /// The weapons are in slots 1, 4 and 7 and are passed in mixed order, so the result comes from
    /// the slots. In the custom order, 9 and 40 have no weapon and are passed over, which makes 4
    /// the first match, ahead of 1.
    /// </summary>
    [Theory]
    [InlineData(StartingSlot.Ascending, "1")]
    [InlineData(StartingSlot.Descending, "7")]
    [InlineData(StartingSlot.CustomOrder, "4")]
    public void TheFirstWeaponFollowsTheStartingOrder(StartingSlot choice, string first)
    {
        var inventory = new FpsInventoryQuickSwitch { m_StartingSlotChoice = choice, m_StartingOrder = [9, 40, 4, 1] };
        Assert.Equal(first, With(m_World, inventory, Weapon(4), Weapon(7), Weapon(1)).InHand());
    }

    /// <summary>
    /// A lower slot ranks higher: a weapon for slot 0 replaces the one from slot 1, a weapon for
    /// slot 2 does not. With the setting off, even slot 0 stays away.
    /// </summary>
    [Theory]
    [InlineData(0, true, "0")]
    [InlineData(2, true, "1")]
    [InlineData(0, false, "1")]
    public void AFoundWeaponIsDrawnIfItRanksHigherAndThePlayerWantsThat(int slot, bool wanted, string held)
    {
        var inventory = With(m_World, new FpsInventoryQuickSwitch(), Weapon(1));
        FpsSettings.gameplay.autoSwitchWeapons = wanted;

        inventory.AddItem(Weapon(slot).Live());
        // Adding does not change the weapon at once; the draw comes with the next frame.
        Assert.Equal("1", inventory.InHand());
        m_World.RunFrames();

        Assert.Equal(held, inventory.InHand());
    }

    [Theory]
    [InlineData(false, "1")]
    [InlineData(true, "hands")]
    public void AnEmptySlotGivesTheBackupItemOnlyIfSet(bool emptyAsBackup, string held)
    {
        var inventory = With(m_World, new FpsInventoryQuickSwitch { m_EmptyAsBackup = emptyAsBackup }, Weapon(1));
        // SelectSlot reports whether the request led to a selection: slot 5 is empty, so it
        // returns false and weapon 1 stays, unless the backup item stands in for empty slots.
        Assert.Equal((emptyAsBackup, held), (inventory.SelectSlot(5), inventory.InHand()));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheNewWeaponIsDrawnWhenTheOldOneIsDown(bool deactivatedMeanwhile)
    {
        var inventory = With(m_World, new FpsInventoryQuickSwitch(), Weapon(0, lowering: 0.5f), Weapon(1));
        List<int> announced = [];
        inventory.onSelectionChanged += (slot, _) => announced.Add(slot);

        inventory.SelectSlot(1);
        // Lowering takes 0.5 seconds. At 0.45 the old weapon is still in sight and no change has
        // been announced; the further 0.1 brings the time to 0.55, past the end.
        m_World.Run(0.45f);
        Assert.Equal(("0", 0), (inventory.Shown(), announced.Count));
        // In the second case this switches the inventory off and on in the middle of lowering. The
        // pending change must still finish, and be announced exactly once.
        inventory.Object.Active = !deactivatedMeanwhile;
        inventory.Object.Active = true;
        m_World.Run(0.1f);

        Assert.Equal("1", inventory.Shown());
        Assert.Equal([1], announced);
        var tool = inventory.selected!.Get<Tool>()!;
        // The new weapon is blocked while it is being raised and has to be free half a second
        // later.
        Assert.True(tool.IsBlocked);
        m_World.Run(0.5f);
        Assert.False(tool.IsBlocked);
    }

    [Fact]
    public void AWeaponThatIsOnlyDisabledStaysInSight()
    {
        var template = Weapon(0);
        // This deselect action stops the Tool but leaves its object active, so both weapons are
        // listed as shown while the first no longer runs.
        template.m_DeselectAction = WieldableDeselectAction.DisableWieldableComponent;
        var inventory = With(m_World, new FpsInventoryQuickSwitch(), template, Weapon(1));
        var tool = inventory.selected!.Get<Tool>()!;
        Assert.True(tool.IsRunning);

        inventory.SelectSlot(1);

        Assert.Equal(("0 1", false), (inventory.Shown(), tool.IsRunning));
    }

    [Fact]
    public void ALockHoldsFromTheNextFrameUntilItsOwnerLetsGo()
    {
        var inventory = With(m_World, new FpsInventoryQuickSwitch(), Weapon(0), Weapon(1));
        object ladder = new(), other = new();

        // Both locks are asked for within one frame and both are accepted, but the later one
        // counts. Once the frame has run, the first owner can no longer release anything.
        Assert.True(inventory.LockSelectionToSlot(1, other) && inventory.LockSelectionToNothing(ladder, silent: false));
        m_World.RunFrames();
        inventory.UnlockSelection(other);
        // Each call has to return false for the next to be tried, so a passing test has made all
        // three requests.
        Assert.False(inventory.SelectSlot(1) || inventory.SelectNextSlot()
            || inventory.LockSelectionToBackupItem(other, silent: false));

        inventory.UnlockSelection(ladder);
        // Nothing is in hand for two frames after the release, and the third brings back weapon 0,
        // held before the locks, not the weapon of slot 1 that the first lock named.
        m_World.RunFrames(2);
        Assert.Equal("nothing", inventory.InHand());
        m_World.RunFrames();
        Assert.Equal("0", inventory.InHand());
    }

    [Fact]
    public void ALockThatIsReleasedAtOnceNeverBegins()
    {
        var inventory = With(m_World, new FpsInventoryQuickSwitch(), Weapon(0));

        inventory.LockSelectionToBackupItem(this, silent: false);
        // Releasing in the same frame withdraws a lock that has not taken effect yet. The five
        // frames that follow would show it if it were still pending.
        inventory.UnlockSelection(this);
        m_World.RunFrames(5);

        Assert.Equal(("0", false), (inventory.InHand(), inventory.isSelectionLocked));
    }

    [Fact]
    public void ALockRightAfterAnotherKeepsTheWeaponAwayAndGivesItBack()
    {
        var inventory = With(m_World, new FpsInventoryQuickSwitch(), Weapon(0));
        inventory.LockSelectionToBackupItem(this, silent: false);
        m_World.RunFrames();

        inventory.UnlockSelection(this);
        // The new lock comes in the same frame as the release, while the return of weapon 0 is
        // still pending. It must stop that return without losing track of the weapon, which comes
        // back after the second release.
        inventory.LockSelectionToBackupItem(this, silent: false);
        m_World.RunFrames(5);
        Assert.Equal("hands", inventory.InHand());

        inventory.UnlockSelection(this);
        m_World.RunFrames(5);
        Assert.Equal("0", inventory.InHand());
    }

    [Fact]
    public void OfALoadoutOnlyTheDrawnWeaponIsHeard()
    {
        FpsInventoryWieldable[] weapons = [Weapon(0), Weapon(1)];
        weapons[0].Require<Tool>().m_AudioSelect = MissionSounds.Clip("weapon-raise-1");
        weapons[1].Require<Tool>().m_AudioSelect = MissionSounds.Clip("weapon-lower-1");
        Ground.Floor();
        // Listening starts once the player has spawned, so only sounds caused by the loadout are
        // recorded. The two weapons have different select clips, which shows whose was played.
        var heard = HeardAudio.Of(m_World.SpawnPlayer());

        m_World.Player.inventory!.ApplyLoadout(FpsInventoryLoadout.CreateLoadout(weapons));

        Assert.Equal(["weapon-raise-1"], heard);
    }

    [Fact]
    public void EachStackRemembersItsLastWeapon()
    {
        // Stacks hold ten slots each, and 25 slots make just two of them. Slots 0 and 3 are in
        // stack 0 and slot 12 is in stack 1; slot 22 would need a third stack, so selecting stack
        // 2 is refused.
        var inventory = With(m_World, new FpsInventoryStacked { m_SlotCount = 25 }, Weapon(0), Weapon(3), Weapon(12), Weapon(22));
        string After(int stack) => inventory.SelectSlot(stack) ? inventory.InHand() : "refused";

        // Weapon 0 is in hand at first, so asking for stack 0 moves on to 3. Coming back from
        // stack 1 gives 3 again, because the stack remembers it.
        Assert.Equal(["3", "12", "3", "refused", "12"], new[] { 0, 1, 0, 2, 1 }.Select(After).ToArray());

        // Id 103 is the weapon of slot 3. Without it stack 0 falls back to local place 0, while
        // stack 1 keeps local place 2, which is slot 12.
        inventory.RemoveItem(103);
        Assert.Equal([0, 2], inventory.stacks.Select(stack => stack.currentItemLocal));
    }

    [Theory]
    [InlineData(FpsInventorySwappable.SwapAction.Drop, "Dropped b")]
    [InlineData(FpsInventorySwappable.SwapAction.Destroy, null)]
    public void AFullGroupGivesUpTheWeaponUsedLastEvenIfItIsATwin(FpsInventorySwappable.SwapAction action, string? dropped)
    {
        // Firearms fill slots 0 and 1 and the melee group has slot 2. As a and b share id 1, the
        // one to go must be picked by use and not by id.
        var swappable = new FpsInventorySwappable
        {
            m_GroupSizes = [2, 1],
            m_SwapAction = action,
            m_DuplicateBehaviour = DuplicateEntryBehaviourFull.Allow,
        };
        var inventory =
            With(m_World, swappable, Swappable("a", 1), Swappable("b", 1), Swappable("knife", 2, FpsSwappableCategory.Melee));
        // Makes b the firearm used last, then puts the knife in hand. Weapon c therefore takes
        // slot 1 from b, although neither b nor a is selected at that moment.
        inventory.SelectSlot(1);
        inventory.SelectSlot(2);

        inventory.AddItem(Swappable("c", 3).Live());
        // The group sizes have no entry for this category, so the item is carried without a slot
        // and pushes nothing out.
        inventory.AddItem(Swappable("slotless", 4, FpsSwappableCategory.Thrown).Live());
        Assert.Equal(["hands", "a", "knife", "c", "slotless"], inventory.GetItems().Select(item => item.Object.Name));
        m_World.RunFrames();

        Assert.Equal(("c", 1), (inventory.InHand(), inventory.selected!.quickSlot));
        Assert.Equal(dropped, Scenes.FindFirst<FpsInventoryWieldableDrop>()?.Object.Name);
    }

    [Fact]
    public void SavedSlotsThatDoNotFitAreIgnored()
    {
        var inventory = new FpsInventoryQuickSwitch { m_SlotCount = 2 };
        var root = new SceneObject("Root", children: [Weapon(0).Object, Weapon(1).Object]);
        inventory.m_WieldableRoot = root.Transform;
        m_World.Add(new SceneObject("Carrier", components: [inventory], children: [root]));

        // Slot 40 lies outside the two slots and the history has a single entry. Neither may be
        // applied or cause a failure: nothing is shown after the frame, and switching still finds
        // weapon 0.
        inventory.ReadProperties(SaveData.Write(writer =>
        {
            writer.WriteValue("selected", 40);
            writer.WriteValues("history", [1]);
        }), null!);
        m_World.RunFrames();
        Assert.Equal("", inventory.Shown());
        inventory.SwitchSelection();

        Assert.Equal("0", inventory.Shown());
    }

    [Fact]
    public void ASwapperGoesOnToItsNextItemEachTimeItIsSelected()
    {
        // The swapper has two places. The first selection uses place 0, the second place 1, and
        // the third wraps round to 0.
        var swapper = new FpsInventorySwapper(With(m_World, new FpsInventoryQuickSwitch()), 0, 2);
        FpsInventoryWieldable[] items = [Weapon(0).Live(), Weapon(1).Live()];
        swapper.SetSlotItem(0, items[0]);
        swapper.SetSlotItem(1, items[1]);

        foreach (var place in new[] { 0, 1, 0 })
        {
            swapper.OnSelect();
            Assert.Same(items[place].wieldable, swapper.wieldable);
        }
    }

    [Fact]
    public void KeysWheelAndScreenButtonsChooseTheWeapon()
    {
        Ground.Floor();
        var inventory = new FpsInventoryQuickSwitch { m_StartingItems = [Weapon(0), Weapon(1), Weapon(2), Weapon(3)] };
        var slots = m_World.SpawnPlayer(template: PlayerTemplate.Build(inventory)).quickSlots!;

        m_World.Tap(Key.Digit3);
        Assert.Equal("2", slots.InHand());
        m_World.Tap(Key.X);
        Assert.Equal("0", slots.InHand());

        // Four steps through four weapons would end at 0 again, so ending at 3 shows that some of
        // the turns were dropped.
        for (var frame = 0; frame < 4; frame++) // quicker than the wheel may step
        {
            InputFeed.TurnWheel(-1f);
            m_World.RunFrames();
        }
        Assert.Equal("3", slots.InHand());

        MobileInputHandler.SetSlotNo(1);
        m_World.RunFrames(4);
        MobileInputHandler.ResetSlotNo();
        Assert.Equal("1", slots.InHand());

        var pad = InputFeed.Connect("Pad");
        m_World.Run(3f);
        var steps = 0;
        slots.onSelectionChanged += (_, _) => steps++;
        InputFeed.Set(pad, PadButton.North, true);
        // Holding the button repeats the step: 0.6 seconds must give three changes from a single
        // press.
        m_World.Run(0.6f);
        Assert.Equal(3, steps);
    }
}
