using Vantrel.Levels;
using Vantrel.Shooter;
using Vantrel.Workbench;
using static Vantrel.Tests.Carrier;

namespace Vantrel.Tests;

/// <summary>The yard's melee weapons, thrown weapons and tools, played with keys and mouse.</summary>
public sealed class GearTests : IDisposable
{
    private const string k_Counter = "Things to hold", k_Pit = "Throwing pit";

    private readonly TestWorld m_World = new();

    public GearTests() => InYard(m_World);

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
        m_World.AwaitNextLife(() => m_World.Load(YardScene.NameFor(kind)));
        foreach (var gear in GearShots.Names)
        {
            m_World.Wield(gear, count: gear == "Shield booster" ? 2 : 1);
            m_World.WalkFrom(YardScene.Start, yaw: 0f, seconds: 0.1f);
            Assert.Equal(gear, m_World.SaveAndLoad().Shown());
            m_World.Run(0.5f);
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

    [Theory]
    [InlineData("Knife", 1.75f, 0.3f, 50f)]
    [InlineData("Knife", 1.9f, 0.3f, 100f)]
    [InlineData("Club", 1.95f, 0.6f, 50f)]
    public void ASwingWoundsTheDummyWithinItsReach(string weapon, float distance, float delay, float health)
    {
        m_World.Wield(weapon);
        FaceDummy(distance);

        m_World.Hold(delay - 0.03f, Key.MouseLeft);
        Assert.Equal(100f, Partner.health);
        m_World.Run(0.08f);

        Assert.Equal(health, Partner.health);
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
        m_World.RunUntil(() => InFlight?.Transform.Position.Y < 0.1f, seconds: 2f);

        Assert.Equal(distance, Driver.BayOf(k_Pit).ToLocal(InFlight!.Transform.Position).Z - ThrowingStation.Line.Z, 0.7f);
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
        victim.onHealthChanged += (_, _, _, source) => culprit ??= source?.controller;

        m_World.Tap(button);
        m_World.Run(3.2f);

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
        m_World.WalkFrom(new(16.5f, 0f, -1.5f), yaw: 90f, seconds: 1f, Key.W, posture);
        m_World.LookAt(m_World.Player.fpCamera!.Transform.Position + Vector3.Right * 50f);

        m_World.Tap(Key.MouseLeft);
        m_World.Run(1f);

        Assert.True(InFlight!.Transform.Position.X < 17.85f);
    }

    [Fact]
    public void TheTorchIsSwitchedByEitherButtonStaysOnThroughALoadAndGoesOutWhenPutAway()
    {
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

        Assert.Equal([false, true, false, true, true, false], seen);
        Assert.Equal(["flashlight-on", "flashlight-off", "flashlight-on"], m_World.Sounds.Where(name => name.Contains("light")));
    }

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
        m_World.SaveAndLoad().GetItem(FpsInventoryKey.ArmourBody)!.quantity = 1;
        m_World.Run(0.2f);
        m_World.Hold(3f, Key.MouseLeft);
        Assert.Equal(36, Armour());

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

    [Fact]
    public void ASwingAndAThrowGoOnAfterALoad()
    {
        m_World.Wield("Knife");
        FaceDummy(1.5f);
        m_World.Tap(Key.MouseLeft);
        m_World.SaveAndLoad();
        Assert.Equal((100f, true), (Partner.health, Held.Get<IMeleeWeapon>()!.attacking));
        m_World.Run(0.3f);
        Assert.Equal(50f, Partner.health);

        m_World.Wield("Grenade", count: 2);
        FacePit();
        m_World.Tap(Key.MouseRight);
        m_World.SaveAndLoad();
        Assert.True(Held.Get<BaseWieldableStanceManager>()!.isBlocked);
        m_World.Run(0.3f);
        m_World.Tap(Key.MouseLeft); // the draw that a load begins would be over by now
        m_World.RunUntil(() => InFlight != null, seconds: 0.2f);
        Assert.Equal(8f, InFlight!.Require<Body>().Velocity.Length(), 0.2f);
        m_World.Run(1f);
        Assert.Equal(1, Inventory.Count(FpsInventoryKey.ThrownFragGrenade));
    }

    [Theory]
    [InlineData("Grenade", 2.5f)]
    [InlineData("Contact grenade", 0.92f)]
    public void AGrenadeThatIsLoadedInTheAirExplodesWhenItWouldHaveAndInThePlayersName(string grenade, float flight)
    {
        m_World.Wield(grenade);
        FacePit();
        m_World.Tap(Key.MouseLeft);
        m_World.RunUntil(() => InFlight != null);
        m_World.Run(0.5f);

        m_World.SaveAndLoad();
        m_World.SaveAndLoad();
        m_World.Run(flight - 0.5f - 0.2f);
        Assert.Null(Scenes.FindFirst<PooledExplosion>());
        m_World.Run(0.3f);

        var blast = Scenes.FindFirst<PooledExplosion>()!;
        Assert.True(Driver.BayOf(k_Pit).ToLocal(blast.Transform.Position).Z > 11f);
        Assert.Same(m_World.Player.controller, blast.controller);
    }

    public static IEnumerable<object[]> Mishaps =>
        from action in new (string Gear, Key Button)[]
        {
            ("Knife", Key.MouseLeft), ("Club", Key.MouseRight), ("Grenade", Key.MouseLeft), ("Healer", Key.MouseLeft),
            ("Shield booster", Key.MouseLeft), ("Armour patch", Key.MouseLeft), ("Torch", Key.MouseLeft),
        }
        from mishap in new[] { "switch", "load", "death" }
        select new object[] { action.Gear, action.Button, mishap };

    [Theory]
    [MemberData(nameof(Mishaps))]
    public void WhateverBreaksIntoAnActionTheItemIsAtRestAfterwardsAndHasItsPoses(string gear, Key button, string mishap)
    {
        m_World.Wield(gear, count: gear is "Grenade" or "Shield booster" ? 3 : 1);
        m_World.WalkFrom(Vector3.Zero, yaw: 0f, seconds: 0.5f, Key.W, Key.LeftShift);
        m_World.LookAt(new(0f, 0f, 22f));
        m_World.Hold(0.1f, button);
        InputFeed.KeyDown(button);
        Action letGo = () => Array.ForEach([button, Key.W, Key.LeftShift], InputFeed.KeyUp);

        if (mishap == "load")
        {
            Assert.True(SaveGameManager.QuickSave());
            letGo();
            m_World.RunUntil(() => SaveGameManager.canQuickLoad);
            m_World.AwaitNextLife(() => SaveGameManager.QuickLoad());
        }
        else if (mishap == "switch")
        {
            m_World.Tap(Key.Digit1);
            m_World.Run(0.5f);
            letGo();
            m_World.Wield(gear);
        }
        else
        {
            m_World.Player.Kill();
            m_World.Run(1.5f);
            Assert.False(IsInUse() || Health.isAlive);
            return;
        }

        m_World.Run(1.2f);
        Assert.Equal((gear, false, false), (Held.Object.Name, IsInUse(), IsPosed()));
        foreach (var keys in new Key[][] { [Key.W, Key.LeftShift], [Key.LeftControl] })
        {
            m_World.Hold(1f, keys);
            Assert.True(IsPosed());
            var start = (Held.Object.FindChild("Throw") ?? Held.Object).Transform.Position - m_World.Player.Transform.Position;
            Assert.True((start with { Y = 0f }).Length() < 0.35f); // within the capsule
            m_World.Run(1f);
            Assert.False(IsPosed());
        }

        m_World.Sounds.Clear();
        m_World.Hold(0.1f, button);
        Assert.NotEmpty(m_World.Sounds);
    }

    [Theory]
    [InlineData("Club", Key.MouseRight, "Block")]
    [InlineData("Armour patch", Key.MouseLeft, "Working")]
    public void WhatIsHeldThroughALoadGoesOnUntilItsButtonIsLetGo(string gear, Key button, string animation)
    {
        m_World.Wield(gear);
        InputFeed.KeyDown(button);
        m_World.Run(0.2f);

        m_World.SaveAndLoad();
        m_World.Run(0.2f);
        Assert.Equal((true, true, true), Signs());
        InputFeed.KeyUp(button);
        m_World.Run(0.5f);

        Assert.Equal((false, false, false), Signs());

        (bool, bool, bool) Signs() =>
            (IsInUse(), Held.Get<Animator>()!.GetBool(NameHash.Of(animation)), Held.Get<BaseWieldableStanceManager>()!.isBlocked);
    }

    [Fact]
    public void AHealerThatIsHeldThroughALoadHumsOnAndNeedsOnlyTheRestOfItsCharge()
    {
        m_World.Wield("Healer");
        Health.health = 30f;
        InputFeed.KeyDown(Key.MouseLeft);
        m_World.Run(1f);
        m_World.Sounds.Clear();

        m_World.SaveAndLoad();
        m_World.Run(0.5f);

        Assert.Contains("charge", m_World.Sounds);
        Assert.Equal(80f, Health.health);
    }

    [Fact]
    public void TheMenuLetsGoOfBothButtonsAndStartsNeitherAction()
    {
        m_World.Wield("Armour patch");
        InputFeed.KeyDown(Key.MouseLeft);
        m_World.RunFrames(3);
        InputFeed.KeyDown(Key.MouseRight);
        m_World.RunFrames(3);
        m_World.Sounds.Clear();

        m_World.Tap(Key.Escape);
        m_World.Tap(Key.Escape);
        m_World.Run(0.5f);

        Assert.False(IsInUse());
        Assert.DoesNotContain("armour", m_World.Sounds);
    }

    private bool IsInUse() => Held.wieldable is IMeleeWeapon { attacking: true } or IMeleeWeapon { blocking: true }
        or IWieldableTool { isInUse: true };

    // The club's sprint is an animation.
    private bool IsPosed() =>
        Held.Transform.LocalPosition.Length() + Held.Object.RequireChild("Tilt").Transform.LocalPosition.Length() > 0.005f;

    private void FaceDummy(float fromItsSkin)
    {
        m_World.WalkIn(k_Counter, ItemStation.Dummy + Vector3.Back * (fromItsSkin + 0.27f), yaw: 0f, seconds: 0.3f);
        m_World.LookAt(Driver.BayOf(k_Counter).ToWorld(ItemStation.Dummy + Vector3.Up * 1.5f));
    }

    private void FacePit()
    {
        m_World.WalkIn(k_Pit, ThrowingStation.Line, yaw: 0f, seconds: 0.3f);
        m_World.LookAt(Driver.BayOf(k_Pit).ToWorld(new(0f, 1.6f, 14f)));
    }
}
