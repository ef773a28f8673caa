/*
 * Plays a looting and shooting kit through simulated input and checks that items, soldiers and the
 * player survive level changes, saves, loads and deaths. F5 saves, F9 loads and T stocks the
 * present level afresh. Most checks take a snapshot as text, such as Loose, Carried or Census,
 * act, and compare it with a later one. Kill, Plunder and Census are the helpers shared by the
 * tests; Census also fails if an item object exists outside the bag, the floor and the boxes.
 */
using Vantrel.App;
using Vantrel.Levels;
using Vantrel.Mission;
using Vantrel.Survival;
using static Vantrel.Levels.DepotItems;
using static Vantrel.Workbench.DepotVisitor;

namespace Vantrel.Tests;

public sealed class DepotTests : KitTest
{
    [Fact]
    public void APlayerLootsEquipsShootsBuildsTravelsSavesDiesAndLoads()
    {
        World.Load(DepotMenuScene.Name);
        World.Press("Play");
        World.Run(0.5f);
        Assert.Equal((DepotScene.Name, Pistol, true), (Scenes.Current.Name, InHand, Input.CursorCaptured));
        Assert.Equal(4, Box("Odds and ends").lootBoxItems.Count);

        // The store room.
        Me.WalkTo(new(0f, 0f, -3.2f));
        Me.TakeNearest(Rifle);
        Me.WalkTo(new(-2.6f, 0f, -3.2f));
        Me.TakeNearest(Planks);
        Me.WalkTo(new(1.3f, 0f, -3.2f));
        Me.TakeNearest(RifleRounds);
        Me.Use(Box("Supply box").Object);
        Me.OpenBag();
        // The second Planks he takes: one came from the floor, this one from the box. The
        // barricade in the yard has to use up both.
        Me.Drag(Bag.FindItemsLeftInLoot().Single(element => element.item.title == Planks), Me.CellAt(3, 3));
        World.Tap(Key.Escape);
        World.Tap(Key.Digit1);
        // Taken just before he leaves, and compared when he returns, to show that the room is kept
        // as he left it.
        var room = (Loose(), Contents(Box("Supply box")), Contents(Box("Odds and ends")));
        Assert.Equal("Rifle rounds 30, Scrap, Grenade 2", room.Item2);

        // The yard: a barricade, and one soldier's life and belongings.
        Me.WalkTo(new(0f, 0f, -6f));
        Me.WalkTo(new(0f, 0f, -9f));
        Assert.Equal((DepotYardScene.Name, Rifle, 100), (Scenes.Current.Name, InHand, Me.Stats.health));
        Me.WalkTo(new(1f, 0f, -12f));
        Me.Preview("Barricade", new(1f, 0f, -9f));
        World.Tap(Key.MouseLeft);
        Assert.False(Bag.CheckIfItemExist(Planks));

        var heavy = Scenes.FindByName("Heavy")!.Require<NPC>();
        Me.StandAt(new(10f, 0f, 13f));
        Kill(heavy);
        // A range, because the number of shots that Kill needs is not fixed.
        Assert.InRange(Me.Element(RifleRounds).item.stackSize, 30, 56);
        // Keeps the other soldier from hurting him while he loots, so that the health saved below
        // is not changed by stray hits.
        Scenes.FindByName("Guard")!.Require<NPC>().damage = 0f;
        World.Run(2f);
        Me.StandAt(heavy.Transform.Position + new Vector3(0.5f, 0f, -1f));
        Me.Use(heavy.RequireChild("chest"));
        Me.OpenBag();
        Me.Drag(Me.Element(Water), Me.CellAt(4, 0));
        World.Tap(Key.Tab);
        var rifle = LooseItems().Single(item => item.title == Rifle);
        Me.StandAt(rifle.Transform.Position with { Y = 0f } + Vector3.Right * 0.6f); // wherever it has fallen
        Me.Use(rifle.Object);
        Me.StandAt(new(10f, 0f, 13f));
        Assert.Equal((2, 0), (Bag.inventoryItems.Count(element => element.item.title == Rifle), GameVar.killcount));

        // Saved with one soldier left, then there and back again. What the other still carried lies where he fell.
        World.Tap(Key.F5);
        // The expected state after the load, not the present one. The load lays out what was still
        // in the fallen soldier's box, so those two stacks are added to the loose items by hand.
        var saved = (Carried(), $"{Loose()}, Rifle rounds 45, Grenade 2", Me.Stats.health, InHand);
        var fallenAt = heavy.Transform.Position;
        var (place, view) = (Me.Position, Camera.Main!.Transform.Rotation);
        Me.ChangeLevel();
        Assert.Equal(room, (Loose(), Contents(Box("Supply box")), Contents(Box("Odds and ends"))));
        Me.ChangeLevel();
        // Coming back without a load, he finds both soldiers listed again, but Heavy's box still
        // lacks the water and the rifle that were taken.
        Assert.Equal((2, "Rifle rounds 45, Grenade 2"), (CoverList.sceneActiveNPC.Count, Contents(Box("Heavy"))));

        Me.StandAt(new(0f, 0f, 14f));
        World.RunUntil(() => PlayerStats.isPlayerDead, seconds: 90f);
        World.Tap(Key.F9);

        Assert.Equal(saved, (Carried(), Loose(), Me.Stats.health, InHand));
        // Distance and angle are added, so one small limit holds both the place and the view.
        Assert.InRange(Vector3.Distance(place, Me.Position) + Quaternion.Angle(view, Camera.Main!.Transform.Rotation), 0f, 0.1f);
        Assert.Equal("Rifle rounds 30, Food", Contents(Assert.Single(CoverList.sceneActiveNPC).Require<LootBox>()));
        // Inactive objects are searched too, so a dead player who was merely switched off would be
        // found.
        Assert.Single(Scenes.FindAll<FPSController>([], includeInactive: true));
        var root = Scenes.FindByName("GamePrefab")!;
        Assert.Equal(4, root.Transform.Children.Count(child => child.Object.Name.StartsWith("decals")));

        // The new player is whole: he can turn and shoot.
        World.Run(0.3f);
        Kill(CoverList.sceneActiveNPC[0]);

        // Both pickups have to succeed at this spot, which shows that the load put the leftovers
        // where he fell and not just somewhere in the yard.
        Me.StandAt(fallenAt + Vector3.Back);
        Me.TakeNearest(RifleRounds);
        Me.TakeNearest(Grenade);
        // Heavy's rifle went into the bag before the save, so the rifle here is the one dropped by
        // the soldier just killed.
        Assert.Equal("Planks, Planks, Water, Rifle", Loose());
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(60)]
    public void ASaveKeepsAllThatAFallenSoldierCarried(int framesAfterHisDeath)
    {
        Me.Enter(DepotYardScene.Name);
        Scenes.FindByName("Heavy")!.Require<NPC>().GetHit(100f, Me.Controller.Transform);
        World.RunFrames(framesAfterHisDeath);

        // The second save is made from a loaded game, so an item that a load loses or doubles
        // shows up in the list below.
        World.Tap(Key.F5, Key.F9, Key.F5, Key.F9);

        // Heavy's share is Water, Rifle, 45 rounds and 2 grenades; the two Planks and the other
        // Water lie in the yard. Sorting makes the order of the objects irrelevant.
        Assert.Equal(["Grenade 2", "Planks", "Planks", "Rifle", "Rifle rounds 45", "Water", "Water"],
            LooseItems().Select(Describe).Order());
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void RandomPlayNeitherLosesNorDoublesAnItem(int seed)
    {
        // A fixed seed repeats the same choices, so a failing run can be played again.
        var chance = new Random(seed);
        Me.Enter();
        Array.ForEach([Rifle, Pistol, Planks, Scrap], title => Me.Give(title));
        Me.Give(Grenade, 5);
        // Gives F9 a save to load from the first step on, with the same items as the census below.
        World.Tap(Key.F5);
        var all = Census();

        for (var step = 0; step < 120; step++)
        {
            // With an empty bag Next(0) gives 0 and the element is null. The guards below then
            // fail and the act falls through to the default, which taps Tab.
            var element = Bag.inventoryItems.ElementAtOrDefault(chance.Next(Bag.inventoryItems.Count));
            var cell = Bag.slots[chance.Next(Bag.slots.Count)];
            // Usable items are left out of the double clicks, because consuming one would rightly
            // change the census.
            var (act, isUsable) = (chance.Next(14), element?.item.Get<ConsumeEvents>() != null);
            if (act < 7 && element != null)
                Me.OpenBag();
            switch (act)
            {
                case < 4 when element != null: Me.Drag(element, Me.CellAt(cell.x, cell.y)); break;
                case 4 when element != null: Me.Carry(element, Me.CellAt(cell.x, cell.y)); break; // the next act cuts in
                case 5 or 6 when element != null && !isUsable:
                    Me.DoubleClick(element, act == 5 ? Key.MouseLeft : Key.MouseRight); break;
                // Act 7 searches the first box and act 8 the second.
                case 7 or 8: Bag.SearchLootBox(Scenes.FindAll<LootBox>([])[act - 7]); break;
                case 9 or 10 when LooseItems() is [_, ..] loose: Bag.PickUp(loose[chance.Next(loose.Count)]); break;
                case 11: World.Tap(Key.F5); break;
                case 12: World.Tap(Key.F9); break;
                default: World.Tap(Key.Tab); break;
            }
            // After act 4 the button stays down, so the next act, perhaps a load or a closed bag,
            // meets an item still being dragged.
            if (act != 4)
                InputFeed.KeyUp(Key.MouseLeft);
            World.RunFrames(2);

            // Checked after each step, so a failure points to the act that caused it.
            Assert.Equal(all, Census());
            AssertCellsMatchItems();
        }
    }

    [Theory]
    [InlineData(Key.F9)]
    [InlineData(Key.T)]
    [InlineData(Key.W)]
    public void LeavingEndsSwimmingAndPlacingAndGivesTheWeaponBack(Key key)
    {
        Me.Enter();
        Array.ForEach([Planks, Planks], title => Me.Give(title));
        World.Tap(Key.F5);
        Me.StandAt(new(8f, -1.25f, 5f));
        Me.Preview("Barricade", new(8f, -1.3f, 7f));
        // Brings the door to him, so that leaving by it needs no walk and happens while he still
        // swims and places.
        if (key == Key.W)
            Scenes.FindFirst<LevelTransition>()!.Transform.Position = Me.Position + Vector3.Up;

        World.Tap(key);
        World.Run(0.2f);

        Assert.Equal((false, Pistol, null), (FPSController.isSwimming, InHand, Scenes.FindFirst<ObjectPlaceUtility>()));
        // The two Planks and the pistol with its rounds: a preview that was never confirmed must
        // not use up its material.
        Assert.Equal(4, Me.Carried.Length);
    }

    [Theory]
    [InlineData(Key.F, DepotYardScene.Name)]
    [InlineData(Key.F9, DepotScene.Name)]
    public void WhatHeDoesInTheFrameInWhichHeGoesThroughTheDoorCounts(Key key, string level)
    {
        // Makes a frame as long as one step of the clock, so that the key and the door take effect
        // in the same frame.
        World.FrameTime = Clock.StepTime;
        Me.Enter();
        World.Tap(Key.F5);
        var all = Census();
        Me.WalkTo(new(1.3f, 0f, -3.2f));
        Me.LookAt(LooseItems().Single(item => item.title == RifleRounds).Transform.Position);
        // Moved last, after he has aimed, so that he does not change level before the key is
        // pressed.
        Scenes.FindFirst<LevelTransition>()!.Transform.Position = Me.Position + Vector3.Up;

        World.Tap(key);
        World.Run(0.2f);

        Assert.Equal(level, Scenes.Current.Name);
        // With F the rounds go with him into the yard. With F9 the load wins: he stays in the
        // depot and the rounds are not in his bag.
        Assert.Equal(key == Key.F, Bag.CheckIfItemExist(RifleRounds));
        // The first census counted the depot's floor and boxes, so he must be back there before
        // counting again.
        if (level != DepotScene.Name)
            Me.ChangeLevel();
        Assert.Equal(all, Census());
    }

    [Fact]
    public void OnlyTheLivingPlayerSetsOffATransition()
    {
        Me.Enter();

        // The zombie stands at the door's usual place, then the door is moved onto the dead
        // player. Either one setting it off would change the scene checked at the end.
        World.Add(DepotEnemies.Zombie()).Transform.Position = new(0f, 0f, -8.8f);
        World.Run(0.2f);
        Me.Stats.ApplyDamage(100);
        Scenes.FindFirst<LevelTransition>()!.Transform.Position = Me.Position + Vector3.Up;
        World.Run(0.2f);

        Assert.Equal(DepotScene.Name, Scenes.Current.Name);
    }

    [Fact]
    public void TStocksTheLevelAsOnTheFirstDayAndLeavesHimWhatHeTook()
    {
        Me.Enter();
        var asBuilt = Loose();
        Plunder();
        Me.ChangeLevel();
        var yard = Loose();
        Plunder();
        Me.ChangeLevel();
        // Without T the room stays plundered, so the equality below is the work of T.
        Assert.NotEqual(asBuilt, Loose());
        var carried = Carried();

        World.Tap(Key.T);

        Assert.Equal((asBuilt, 4, carried), (Loose(), Box("Odds and ends").lootBoxItems.Count, Carried()));
        Me.ChangeLevel();
        // Only the level in which T was pressed is stocked; the yard is still as he plundered it.
        Assert.NotEqual(yard, Loose());
    }

    [Theory]
    [InlineData(Key.F9, "no save", "begins a new game", "This level has no saved game")]
    [InlineData(Key.F9, "damaged", "begins a new game", "The saved game is damaged")]
    [InlineData(Key.T, "no save", "begins a new game", "")]
    [InlineData(Key.T, "sound", "loads this level's save", "")]
    public void TheDeadBeginAnewInStockedLevelsAndTheirSavesStay(Key key, string save, string hint, string message)
    {
        Me.Enter();
        var room = Loose();
        Plunder();
        World.Tap(Key.F5);
        var saved = Carried();
        Me.ChangeLevel();
        var yard = Loose();
        Plunder();
        if (save != "no save")
            World.Tap(Key.F5);
        if (save == "damaged")
            File.WriteAllText(SaveSet.Save(DepotYardScene.Name).Paths[1], "{}");
        Me.Stats.ApplyDamage(100);
        World.RunFrames(2);
        Assert.Equal(hint, World.TextOf("DeathNotice/Hint/Text"));

        // F5 comes first to show that the dead cannot save. Had it written a save, the "no save"
        // case would not report a missing one, nor would the F9 case begin a new game.
        World.Tap(Key.F5, key);

        Assert.Equal((DepotYardScene.Name, yard, false), (Scenes.Current.Name, Loose(), PlayerStats.isPlayerDead));
        // What a new player starts with: nothing of the plunder is left, though the save in the
        // other level still has it.
        Assert.Equal(("Pistol rounds 36 at 0,0; Pistol at 200,200", message), (Carried(), Me.Message));
        Me.ChangeLevel();
        // The new game stocks the other level too, although it was plundered and saved before.
        Assert.Equal((room, 4), (Loose(), Box("Odds and ends").lootBoxItems.Count));
        World.Tap(Key.F9);
        // The depot's own save has outlived the new game and gives the plunder back.
        Assert.Equal((saved, "Game loaded"), (Carried(), Me.Message));
        Assert.Equal(save == "damaged", World.TakeErrors().Length > 0);
    }

    [Fact]
    public void AfterADeathHereNothingIsLeftAndTheMissionsSoldiersStillSee()
    {
        Me.Enter();
        Me.Stats.ApplyDamage(100);
        World.Run(1f);

        World.Tap(Key.Escape);
        World.Press("Quit to main menu");
        World.Run(0.3f);
        World.Press("Yes");
        World.RunFrames(2);
        Assert.Equal((MainMenuScene.Name, false), (Scenes.Current.Name, Input.CursorCaptured));
        // These are static, so they outlive a change of scene unless they are cleared on the way
        // out.
        Assert.Equal((null, null), (Survival.SaveData.instance, Survival.SaveData.saveInstance));
        Assert.Equal((null, null, false), (Scenes.FindByName("GamePrefab"), WeaponManager.weaponManager, FPSController.crouch));

        World.EnterMission();
        var soldier = CoverList.sceneActiveNPC[0];
        // Zero seconds only places him, two units in front of the soldier. Losing health within
        // ten seconds is the proof that the soldier has seen him.
        World.WalkFrom(soldier.Transform.Position + soldier.Transform.Forward * 2f, yaw: 0f, seconds: 0f);
        World.RunUntil(() => World.Player.healthManager!.health < 100f, seconds: 10f);
    }

    /// <summary>Takes what lies about in the level, as far as it fits into the bag, and empties its first two boxes.</summary>
    private void Plunder()
    {
        LooseItems().ForEach(item => Bag.PickUp(item));
        Scenes.FindAll<LootBox>([]).Take(2).ToList().ForEach(box => box.Empty());
    }

    /// <summary>
    /// Each pass aims anew at the head and fires once, since either of them may have moved since
    /// the last shot.
    /// </summary>
    private void Kill(NPC soldier) => World.RunUntil(() =>
    {
        Me.LookAt(soldier.RequireChild("head").Transform.Position);
        World.Tap(Key.MouseLeft);
        return soldier.didCheckHealth;
    }, seconds: 1f);

    /// <summary>The units of each kind in the bag, on the floor and in the boxes. No item may be elsewhere.</summary>
    private string Census()
    {
        Item[] items = [.. Bag.inventoryItems.Select(element => element.item), .. LooseItems(),
            .. Scenes.FindAll<LootBox>([]).SelectMany(box => box.lootBoxItems)];
        // Inactive objects count as well, so an item that is hidden, held by nothing or left over
        // from an earlier level makes the numbers differ.
        Assert.Equal(Scenes.FindAll<Item>([], includeInactive: true).Count, items.Length);
        // Adds up units and not stacks: grenades split into 2 and 3 still read as "Grenade 5", so
        // splitting and merging do not count as a change.
        return string.Join(", ", items.GroupBy(item => item.title)
            .Select(kind => $"{kind.Key} {kind.Sum(item => item.stackSize)}").Order());
    }
}
