/*
 * Plays through melee weapons, throws and tools in the yard: what they hit, heal or fill, where
 * they land, and what is in the hand afterwards. The constructor sets up the yard and each test
 * gets its own world. A test usually takes an item with Wield, places the player with FaceDummy or
 * FacePit, sends keys or mouse buttons, runs time and compares exact values. The lookups go
 * through the current player and scene each time, so they stay valid after a load.
 */
using Vantrel.Levels;
using Vantrel.Shooter;
using Vantrel.Workbench;
using static Vantrel.Tests.Carrier;

namespace Vantrel.Tests;

/// <summary>The yard's melee weapons, thrown weapons and tools, played with keys and mouse.</summary>
public sealed partial class GearTests : IDisposable
{
    private readonly TestWorld m_World = new();

    public GearTests() => InYard(m_World);

    /// <summary>
    /// Null while nothing is in the air, which the tests use both to wait for a throw and to see
    /// that one is over.
    /// </summary>
    private static ThrownWeaponProjectile? InFlight => Scenes.FindFirst<ThrownWeaponProjectile>();
    private static IHealthManager Partner => Scenes.FindByName("Sparring partner")!.Require<IHealthManager>();

    private IInventory Inventory => m_World.Player.inventory!;
    private IHealthManager Health => m_World.Player.healthManager!;
    private IQuickSlotItem Held => m_World.Player.quickSlots!.selected!;

    public void Dispose() => m_World.Dispose();

    [Theory]
    [InlineData(InventoryKind.QuickSwitch)]
    [InlineData(InventoryKind.Stacked)]
    [InlineData(InventoryKind.Swappable)]
    public void EachThingIsPickedUpSavedUsedAndDroppedWithEachKindOfInventory(InventoryKind kind)
    {
        // The constructor has already entered a yard, so the one for this kind of inventory is
        // loaded over it, and the test goes on with the next player.
        m_World.AwaitNextLife(() => m_World.Load(YardScene.NameFor(kind)));
        foreach (var gear in GearShots.Names)
        {
            // The click further down uses up one booster, so a second is needed to have something
            // to drop.
            m_World.Wield(gear, count: gear == "Shield booster" ? 2 : 1);
            // Back to the start each time, because the dropped thing is looked for within 3 m of
            // it.
            m_World.WalkFrom(YardScene.Start, yaw: 0f, seconds: 0.1f);
            Assert.Equal(gear, m_World.SaveAndLoad().Shown());
            m_World.Run(0.5f);
            // Drawing and loading make sounds too. After clearing, a sound can only come from the
            // use.
            m_World.Sounds.Clear();
            m_World.Tap(Key.MouseLeft);
            Assert.NotEmpty(m_World.Sounds);

            m_World.Tap(Key.G);
            Assert.DoesNotContain(Inventory.GetItems(), item => item.Object.Name == gear);
            Assert.Contains(Scenes.FindAll<InteractivePickup>([]),
                loose => loose.tooltipName == gear && Vector3.Distance(loose.Transform.Position, YardScene.Start) < 3f);
        }
    }

    [Theory]
    [InlineData("Yard", true, "Blink Grapple Grapple")]
    [InlineData("YardStacked", true, "Blink Grapple Grapple")]
    [InlineData("Course", true, "Blink Grapple Grapple")]
    [InlineData("Yard", false, "Rifle Rifle Rifle")]
    public void WhatIsPickedUpComesIntoTheHandUnlessThatIsSwitchedOff(string level, bool autoSwitch, string held)
    {
        m_World.AwaitNextLife(() => m_World.Load(level));
        FpsSettings.gameplay.autoSwitchWeapons = autoSwitch;
        // Two pickups and a load. With switching on, each pickup takes the hand and the load keeps
        // the last. With it off, the Rifle stays throughout.
        Action[] acts = [() => m_World.Use("Blink"), () => m_World.Use("Grapple"), () => m_World.SaveAndLoad()];
        List<string> seen = [];

        foreach (var act in acts)
        {
            act();
            m_World.Run(1f);
            seen.Add(Inventory.Shown());
        }

        Assert.Equal(held, string.Join(' ', seen));
    }

    [Fact]
    public void TheLastWeaponKeyGoesBackAndForthBetweenTheLastTwoHoweverTheyCameIntoTheHand()
    {
        void LastWeapon() => m_World.Tap(Key.X);
        void Wheel() => InputFeed.TurnWheel(1f);
        Action[] acts =
        [
            () => m_World.Use("Submachine gun"), LastWeapon, LastWeapon, Wheel, Wheel, LastWeapon, LastWeapon,
            () => { LastWeapon(); m_World.SaveAndLoad(); }, LastWeapon, () => m_World.Tap(Key.H), LastWeapon,
        ];
        List<string> seen = [];

        foreach (var act in acts)
        {
            act();
            m_World.Run(1f);
            seen.Add(Held.Object.Name);
        }

        // One name for each act. The wheel counts like any other change: it goes from Submachine
        // gun to Knife to Rifle, so the key then swaps Rifle and Knife, no longer the Submachine
        // gun. The pair also outlives a load, and going to empty Hands still leaves the Rifle to
        // return to.
        Assert.Equal(
            ["Submachine gun", "Rifle", "Submachine gun", "Knife", "Rifle", "Knife", "Rifle", "Knife", "Rifle", "Hands", "Rifle"],
            seen);
    }

    [Theory]
    [InlineData("Knife", 1.75f, 0.3f, 50f)]
    [InlineData("Knife", 1.9f, 0.3f, 100f)]
    [InlineData("Club", 1.95f, 0.6f, 50f)]
    public void ASwingWoundsTheDummyWithinItsReach(string weapon, float distance, float delay, float health)
    {
        m_World.Wield(weapon);
        FaceDummy(distance);

        // Stops 0.03 s before the blow is due and finds the dummy unhurt, then runs 0.08 s more.
        // The knife's blow must so fall between 0.27 and 0.35 s.
        m_World.Hold(delay - 0.03f, Key.MouseLeft);
        Assert.Equal(100f, Partner.health);
        m_World.Run(0.08f);

        Assert.Equal(health, Partner.health);
        // The hit sound must go with the wound: a swing that falls short at 1.9 m may not play it.
        Assert.Equal(health < 100f, m_World.Sounds.Exists(sound => sound.StartsWith($"{weapon.ToLowerInvariant()}-hit")));
    }

    [Theory]
    [InlineData("Grenade", Key.MouseLeft, 12f)]
    [InlineData("Grenade", Key.MouseRight, 6f)]
    [InlineData("Ball", Key.MouseLeft, 12f)]
    public void AThrowComesDownAtItsDistance(string thing, Key button, float distance)
    {
        m_World.Wield(thing);
        FacePit();

        m_World.Tap(button);
        // While nothing is in flight the comparison with null is false, so the wait also covers
        // the time before the thing leaves the hand.
        m_World.RunUntil(() => InFlight?.Transform.Position.Y < 0.1f, seconds: 2f);

        var landing = Driver.BayOf(ThrowingStation.Name).ToLocal(InFlight!.Transform.Position);
        // Measured from the throwing line in the bay's own coordinates, so where the bay stands in
        // the yard does not matter.
        Assert.Equal(distance, landing.Z - ThrowingStation.Line.Z, 0.7f);
    }

    [Theory]
    [InlineData("Grenade", Key.MouseLeft)]
    [InlineData("Ball", Key.MouseRight)]
    public void AThrownThingIsFirstSeenAsFarAwayAsTheHand(string thing, Key button)
    {
        m_World.Wield(thing);
        FacePit();

        m_World.Tap(button);
        // The projectile may exist before it is drawn. The distance is taken when its mesh is
        // first enabled, which is when the player sees it.
        m_World.RunUntil(() => InFlight?.GetInChildren<MeshView>() is { Enabled: true });

        Assert.Equal(0.75f, Vector3.Distance(InFlight!.Transform.Position, Camera.Main!.Transform.Position), 0.15f);
    }

    [Theory]
    [InlineData("Grenade", Key.MouseRight, "Near")]
    [InlineData("Grenade", Key.MouseLeft, "Far")]
    [InlineData("Contact grenade", Key.MouseLeft, "Far")]
    public void TheLastGrenadeStillExplodesInThePlayersNameAndTheCrateHasMore(string grenade, Key button, string dummy)
    {
        var item = m_World.Wield(grenade);
        FacePit();
        IController? culprit = null;
        var victim = Scenes.FindByName(dummy)!.Require<IHealthManager>();
        // Keeps the first controller that is named as the source of harm, so later changes of
        // health cannot overwrite it.
        victim.onHealthChanged += (_, _, _, source) => culprit ??= source?.controller;

        m_World.Tap(button);
        m_World.Run(3.2f);

        // The item is gone with its last grenade and the projectile with the blast, yet the harm
        // must still be credited to him.
        Assert.Equal((false, null), (item.Exists(), InFlight));
        Assert.Same(m_World.Player.controller, culprit);
        Assert.Equal((100f, Held.Object.Name), (Health.health, Inventory.Shown()));
        m_World.Use(grenade + "s");
        Assert.Contains(Inventory.GetItems(), carried => carried.Object.Name == grenade);
    }

    [Theory]
    [InlineData(Key.None)]
    [InlineData(Key.LeftControl)]
    [InlineData(Key.E)]
    public void AThrowAtArmsLengthFromAWallStaysOnThisSide(Key posture)
    {
        m_World.Wield("Ball");
        // Walks up to the wall for a second, in the given posture, so that he throws from as close
        // as he can get.
        m_World.WalkFrom(new(16.5f, 0f, -1.5f), yaw: 90f, seconds: 1f, Key.W, posture);
        m_World.LookAt(m_World.Player.fpCamera!.Transform.Position + Vector3.Right * 50f);

        m_World.Tap(Key.MouseLeft);
        m_World.Run(1f);

        Assert.True(InFlight!.Transform.Position.X < 17.85f);
    }

    [Fact]
    public void TheTorchIsSwitchedByEitherButtonStaysOnThroughALoadAndGoesOutWhenPutAway()
    {
        // Only an active item counts, so a torch that has been put away does not shine.
        bool Shines() => Inventory.GetItems().Any(item => item.Object.Active && item.GetInChildren<PointLight>() != null);
        m_World.Wield("Torch");
        List<bool> seen = [Shines()];

        foreach (var act in new Action[]
        {
            () => m_World.Tap(Key.MouseLeft), () => m_World.Tap(Key.T), () => m_World.Tap(Key.T), () => m_World.SaveAndLoad(),
            () => { m_World.Wield("Knife"); m_World.Wield("Torch"); },
        })
        {
            act();
            seen.Add(Shines());
        }

        // Dark at first, then left button on, T off, T on, still on after the load, dark once put
        // away and drawn again.
        Assert.Equal([false, true, false, true, true, false], seen);
        // Just the three switchings are heard: neither the load nor putting it away may click.
        Assert.Equal(["flashlight-on", "flashlight-off", "flashlight-on"], m_World.Sounds.Where(name => name.Contains("light")));
    }

    /// <summary>
    /// The charge takes between 1.3 and 1.5 s and gives 50 health. Holding for 4 s gives no more,
    /// so one press heals only once.
    /// </summary>
    [Theory]
    [InlineData(1.3f, 30f)]
    [InlineData(1.5f, 80f)]
    [InlineData(4f, 80f)]
    public void TheHealerHealsOnceAndOnlyWhenCharged(float held, float health)
    {
        m_World.Wield("Healer");
        Health.health = 30f;

        m_World.Hold(held, Key.MouseLeft);
        m_World.Run(0.2f);

        Assert.Equal(health, Health.health);
    }

    [Fact]
    public void EachBoosterFillsAStepAlsoTheLast()
    {
        var (booster, shield) = (m_World.Wield("Shield booster", count: 3), m_World.Player.Require<IShieldManager>());

        // Each tap adds 25, and the effect is there at once. The item itself goes only later,
        // hence the wait before checking that it is gone.
        foreach (var expected in new[] { 50f, 75f, 100f })
        {
            m_World.Tap(Key.MouseLeft);
            Assert.Equal(expected, shield.shield);
        }
        m_World.Run(0.6f);

        Assert.Equal((false, Held.Object.Name), (booster.Exists(), Inventory.Shown()));
    }

    [Fact]
    public void ThePatchGivesTenTimesFiveArmourAndThenNeedsItsRefill()
    {
        int Armour() => Inventory.Count(FpsInventoryKey.ArmourBody);
        m_World.Wield("Armour patch");

        m_World.Hold(0.5f, Key.MouseLeft);
        m_World.Run(0.1f);
        Assert.Equal(15, Armour());
        // Armour is set to 1 on the inventory that the load returns. Three of ten portions are
        // spent by now, so the seven left give 1 + 7 × 5 = 36. Had the load refilled the patch, it
        // would be 51.
        m_World.SaveAndLoad().GetItem(FpsInventoryKey.ArmourBody)!.quantity = 1;
        m_World.Run(0.2f);
        m_World.Hold(3f, Key.MouseLeft);
        Assert.Equal(36, Armour());

        // The right button refills the empty patch, and a short press then gives one more portion:
        // 36 + 5 = 41.
        m_World.Tap(Key.MouseRight);
        m_World.Hold(0.1f, Key.MouseLeft);
        Assert.Equal(41, Armour());
    }

    [Theory]
    [InlineData("Knife")]
    [InlineData("Grenade")]
    [InlineData("Shield booster")]
    public void TheClickThatCapturesTheCursorDoesNothingElse(string gear)
    {
        m_World.Wield(gear);
        // Losing and regaining focus leaves the cursor free, so the first click has to capture it.
        // Only the second may reach the item.
        m_World.World.SetFocused(false);
        m_World.RunFrames(2);
        m_World.World.SetFocused(true);
        InputFeed.MoveMouseTo(new(Device.Width / 2f, Device.Height / 3f));
        m_World.Sounds.Clear();

        m_World.Tap(Key.MouseLeft);
        Assert.True(Input.CursorCaptured);
        Assert.Empty(m_World.Sounds);

        m_World.Tap(Key.MouseLeft);
        Assert.NotEmpty(m_World.Sounds);
    }

    /// <summary>
    /// The dummy's position is its middle, so 0.27 m is added to get a distance from its surface:
    /// 1.5 m places him 1.77 m from the middle.
    /// </summary>
    private void FaceDummy(float fromItsSkin)
    {
        m_World.WalkIn(ItemStation.Name, ItemStation.Dummy + Vector3.Back * (fromItsSkin + 0.27f), yaw: 0f, seconds: 0.3f);
        m_World.LookIn(ItemStation.Name, ItemStation.Dummy + Vector3.Up * 1.5f);
    }

    /// <summary>
    /// The same place and line of sight for every throw, which makes the landing distances
    /// comparable.
    /// </summary>
    private void FacePit()
    {
        m_World.WalkIn(ThrowingStation.Name, ThrowingStation.Line, yaw: 0f, seconds: 0.3f);
        m_World.LookIn(ThrowingStation.Name, new(0f, 1.6f, 14f));
    }
}
