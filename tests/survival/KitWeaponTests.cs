/*
 * Plays the kit's weapons in real time: drawing and lowering them, rates of fire, grenades, and
 * fights with soldiers and a zombie. Simulated seconds matter here, because a test often samples
 * the hands just before and just after a change is due. InHand reads the weapon found in the scene
 * and is null while there is none. Frame rates are changed after the weapon is drawn, so that they
 * affect the firing and not the setup.
 */
using Vantrel.Levels;
using Vantrel.Mission;
using Vantrel.Survival;
using static Vantrel.Levels.DepotItems;

namespace Vantrel.Tests;

public sealed class KitWeaponTests : KitTest
{
    [Fact]
    public void AKeyDrawsItsPanelsWeaponAndThenBlocksTheKeysForHalfASecond()
    {
        Stand();
        World.Tap(Key.Digit1); // an empty panel
        World.Tap(Key.Digit2); // in hand already
        World.Tap(Key.G);      // he has none
        Assert.Equal((Pistol, false), (InHand, Me.Hands.ChangingWeapon));

        Me.Give(Rifle);
        World.Tap(Key.Digit1);
        // Comes right after the draw and must be ignored, not stored: the rifle is still in hand
        // below, and after half a second the same key works.
        World.Tap(Key.Digit2);
        Assert.Equal((Rifle, 0), (InHand, Me.Hands.GetActiveWeaponIndex()));
        World.Run(0.5f);
        World.Tap(Key.Digit2);

        Assert.Equal(Pistol, Assert.Single(Scenes.FindAll<Weapon>([])).weaponName);
    }

    [Fact]
    public void AnItemWithoutAWeaponStartsNoChange()
    {
        Stand();
        // No weapon goes by this title, so neither the key nor the touch may lower the pistol for
        // it.
        Me.Give(Rifle).item.title = "Broom";

        World.Tap(Key.Digit1);
        Me.Hands.MobileSlotInput(0);
        Me.Hands.MobileSlotInput(7);
        World.Run(1f);

        Assert.Equal((Pistol, false), (InHand, Me.Hands.ChangingWeapon));
    }

    [Fact]
    public void ATouchLowersOneWeaponBeforeTheOtherComesAndASecondTouchMustWait()
    {
        Stand();
        Me.Give(Rifle);

        Me.Hands.MobileSlotInput(0);
        // The times add up as the query is read: the pistol is still there at 0.45 s, the hands
        // are empty at 0.55 s, and the rifle is there at 1 s.
        Assert.Equal([Pistol, null, Rifle], new[] { 0.45f, 0.1f, 0.45f }.Select(HeldAfter));
        // Too early after the last change, so this touch is lost and the rifle stays for the whole
        // next second. The same touch after that succeeds.
        Me.Hands.MobileSlotInput(1);
        Assert.Equal(Rifle, HeldAfter(1f));
        Me.Hands.MobileSlotInput(1);
        Assert.Equal(Pistol, HeldAfter(0.7f));

        Me.Hands.UneqipWeapon(Me.Element(Pistol).item);
        Assert.Equal([Pistol, null], new[] { 0.45f, 0.1f }.Select(HeldAfter));
    }

    [Theory]
    [InlineData(60, 30, 40)]
    [InlineData(60, 144, 40)]
    [InlineData(7, 60, 0)]
    public void AGunFiresAtItsRateForItsOwnRounds(int rounds, int framesASecond, int left)
    {
        Stand();
        Me.Give(Rifle);
        Me.Give(RifleRounds, rounds);
        World.Tap(Key.Digit1);
        World.FrameTime = 1f / framesASecond;

        // Shots a tenth of a second apart fall at 0, 0.1 and so on up to 1.9, which makes 20 and
        // leaves 40 of 60. At 144 frames a second that is 14.4 frames a shot, so the remainder has
        // to be carried over or the count drifts.
        World.Hold(1.93f, Key.MouseLeft);
        World.Run(0.2f);

        Assert.Equal(($"{left}", 36), (World.TextOf("Rounds"), Me.Element(PistolRounds).item.stackSize));
        Assert.Equal(rounds - left, World.Sounds.Count(sound => sound.Contains("rifle-shot")));
        AssertCellsMatchItems();
    }

    [Theory]
    [InlineData(8)]
    [InlineData(16)]
    [InlineData(20)]
    [InlineData(30)]
    public void AClickOfTheRifleIsOneRoundOnASlowMachineToo(int framesASecond)
    {
        Stand();
        Me.Give(Rifle);
        Me.Give(RifleRounds, 60);
        World.Tap(Key.Digit1);
        World.Run(1f);
        World.FrameTime = 1f / framesASecond;
        World.Run(1f);

        InputFeed.KeyDown(Key.MouseLeft);
        // Rounds up to whole frames: 1, 2, 2 and 3 for the four rates, which is 0.1 to 0.125 s.
        // That is as long as the pause between two shots, so a second round could easily slip out.
        World.RunFrames((int)MathF.Ceiling(0.08f * framesASecond));
        InputFeed.KeyUp(Key.MouseLeft);
        World.Run(0.5f);

        Assert.Equal("59", World.TextOf("Rounds"));
    }

    [Theory]
    [InlineData(10)]
    [InlineData(15)]
    [InlineData(60)]
    public void EachOfManyQuickClicksOfThePistolIsOneRoundOnASlowMachineToo(int framesASecond)
    {
        Stand();
        World.FrameTime = 1f / framesASecond;
        World.Run(1f);

        for (var start = 0; start < 300; start += 25) // hundredths of a second
        {
            InputFeed.KeyDown(Key.MouseLeft);
            // Takes the difference of two absolute frame numbers, so rounding does not add up over
            // the clicks. At 10 frames a second, the pauses alternate between 1 and 2 frames.
            // Twelve clicks take 36 rounds down to 24.
            World.RunFrames(FrameAt(start + 10) - FrameAt(start));
            InputFeed.KeyUp(Key.MouseLeft);
            World.RunFrames(FrameAt(start + 25) - FrameAt(start + 10));
        }
        World.Run(0.5f);

        Assert.Equal("24", World.TextOf("Rounds"));

        int FrameAt(int hundredths) => hundredths * framesASecond / 100;
    }

    [Theory]
    [InlineData(false, null)]
    [InlineData(true, Pistol)]
    public void TheLastGrenadeIsHiddenOnceAndTakesNoOtherWeaponAlong(bool drawsPistol, string? held)
    {
        Stand();
        Me.Give(Grenade);
        World.Tap(Key.G);
        World.Run(0.6f);

        World.Tap(Key.MouseLeft);
        World.RunUntil(() => !Bag.CheckIfItemExist(Grenade));
        // The item has already left the bag, but the hand is still seen finishing the throw.
        Assert.Equal(Grenade, HeldAfter(0.3f));
        if (drawsPistol)
            World.Tap(Key.Digit2);

        // Hiding the empty hand happens later than the throw. If the pistol was drawn meanwhile,
        // it must still be there at both times.
        Assert.Equal([held, held], new[] { 0.3f, 1f }.Select(HeldAfter));
    }

    [Fact]
    public void AThrowThatIsCutShortCostsNoGrenadeAndOneThatLandsKillsTheSoldiersNearIt()
    {
        Me.Enter(DepotYardScene.Name);
        Me.Give(Grenade, 2);
        var (guard, heavy) = (CoverList.sceneActiveNPC[0], CoverList.sceneActiveNPC[1]);
        World.Tap(Key.G);
        World.Run(0.6f);
        World.Tap(Key.MouseLeft);
        // Changing the weapon straight after the click stops the throw, so of the two grenades
        // just the later one is spent.
        World.Tap(Key.Digit2);
        World.Run(1f);
        World.Tap(Key.G);
        World.Run(1f);

        World.Tap(Key.MouseLeft);
        World.Run(2.4f);
        // After 2.4 s the grenade is still live and goes off within the next half second. Moving
        // it beside the heavy takes the aim and the bounces out of the test.
        Scenes.FindFirst<LiveGrenade>()!.Require<Body>().Position = heavy.Transform.Position + Vector3.Left * 3f + Vector3.Up;
        World.Run(0.5f);

        Assert.Equal((1, true, 100), (Me.Element(Grenade).item.stackSize, heavy.didCheckHealth, guard.health));
        Assert.Contains(World.Sounds, sound => sound.Contains("explosion"));
    }

    [Fact]
    public void AGrenadeIsFirstSeenAsFarAwayAsTheHand()
    {
        Stand();
        Me.Give(Grenade);
        World.Tap(Key.G);
        World.Run(0.6f);

        World.Tap(Key.MouseLeft);
        // The grenade exists before its mesh is shown, so the wait is for the mesh. Measuring
        // sooner would give a place where nobody sees it.
        World.RunUntil(() => Scenes.FindFirst<LiveGrenade>()?.GetInChildren<MeshView>() is { Enabled: true });

        var grenade = Scenes.FindFirst<LiveGrenade>()!;
        Assert.Equal(0.75f, Vector3.Distance(grenade.Transform.Position, Camera.Main!.Transform.Position), 0.15f);
    }

    [Fact]
    public void AGrenadeAtHisFeetHurtsHimAndTheZombieBesideHim()
    {
        Stand();
        var zombie = World.Add(DepotEnemies.Zombie());
        zombie.Transform.Position = Vector3.Forward * 3f;
        Me.Give(Grenade);
        World.Tap(Key.G);
        World.Tap(Key.MouseLeft);
        World.Run(2.4f);

        Scenes.FindFirst<LiveGrenade>()!.Require<Body>().Position = new(0f, 0.5f, 2.5f);
        // Without this, the grenade would keep the speed of the throw and leave its new place
        // before it goes off.
        Scenes.FindFirst<LiveGrenade>()!.Require<Body>().Velocity = Vector3.Zero;
        World.Run(0.5f);

        Assert.InRange(Me.Stats.health, 10, 60);
        Assert.True(zombie.Require<ZombieNPC>().IsDead);
    }

    [Theory]
    [InlineData("Guard", 3f)]
    [InlineData("Guard", 8f)]
    [InlineData("Heavy", 6f)]
    [InlineData("Zombie", 4f)]
    [InlineData("Zombie", 10f)]
    public void AGrenadeStopsAtWhoeverItHitsAndKillsHim(string name, float metres)
    {
        Me.Enter(DepotYardScene.Name);
        var enemy = Scenes.FindByName(name)!;
        Me.Give(Grenade);
        Me.StandAt(enemy.Transform.Position + Vector3.Back * metres);
        World.Tap(Key.G);
        World.Run(0.6f);

        Me.LookAt(enemy.Transform.Position + Vector3.Up * 1.3f);
        World.Tap(Key.MouseLeft);
        // Long enough for the flight and for the fuse, which runs out between 2.4 and 2.9 s after
        // the click in the test above.
        World.Run(3f);

        // For a soldier there is no ZombieNPC, so the left side is null and the check falls to his
        // own flag.
        Assert.True(enemy.Get<ZombieNPC>()?.IsDead ?? enemy.Require<NPC>().didCheckHealth);
    }

    [Fact]
    public void DeathLowersAndStillsTheHandsAndARespawnLetsThemBreatheAgain()
    {
        Stand();
        var holder = Me.Hands.weaponHolderAnimator;

        Me.Stats.ApplyDamage(100);
        World.RunFrames();
        Assert.Equal(("Hide", 0f), (holder.Current().Name, holder.GetLayerWeight(1)));
        Me.Hands.UnhideWeaponOnRespawn();

        // No frame has run since the call, so the weight is back at once while the animator still
        // stands in "Hide".
        Assert.Equal(("Hide", 1f), (holder.Current().Name, holder.GetLayerWeight(1)));
    }

    [Fact]
    public void AZombieComesWithinEightMetresStrikesTenASecondAndFallsToThreeShots()
    {
        Me.Enter(DepotYardScene.Name);
        var zombie = Scenes.FindFirst<ZombieNPC>()!;
        Me.StandAt(zombie.Transform.Position + Vector3.Back * 8.2f);
        Assert.False(zombie.isWorried);
        Me.StandAt(zombie.Transform.Position + Vector3.Back * 7.8f);

        World.RunUntil(() => Me.Stats.health < 100, seconds: 7f);
        // The first strike has just landed, and two more follow at one second each, so 100 falls
        // to 70. The extra tenth keeps the third strike inside the wait.
        World.Run(2.1f);
        Assert.Equal(70, Me.Stats.health);
        World.Hold(0.6f, Key.MouseLeft);
        // Read after the burst, since a strike may still land during it. The 1.5 s that follow are
        // longer than the pause between strikes, so a living zombie would show up as lost health.
        var health = Me.Stats.health;
        World.Run(1.5f);

        Assert.Equal((true, 33, health), (zombie.IsDead, Me.Element(PistolRounds).item.stackSize, Me.Stats.health));
    }

    /// <summary>
    /// Moves the world on before it looks, so successive calls measure from the end of the previous
    /// one.
    /// </summary>
    private string? HeldAfter(float seconds)
    {
        World.Run(seconds);
        return InHand;
    }
}
