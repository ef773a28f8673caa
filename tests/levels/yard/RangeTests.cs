/*
 * Works the player's firearms with keys and mouse and compares rounds, damage, view and movement
 * with exact numbers. Tests of the yard's weapons start with Take or Enter; those that need a
 * special gun or handler build it first and pass it to SpawnWith, which puts a player on a bare
 * floor. Gun and Rounds read the weapon now in hand, so they change with a switch. Auto aim is a
 * shared static setting, which FireFromHip and SpawnWith turn off. Simulated time passes through
 * the world's Run methods, and a key sent with KeyDown stays down until its KeyUp.
 */
using Vantrel.App;
using Vantrel.Levels;
using Vantrel.Mission;
using Vantrel.Player;
using Vantrel.Shooter;

namespace Vantrel.Tests;

/// <summary>The player's own firearms, worked with keys and mouse on the yard's range.</summary>
public sealed partial class RangeTests : IDisposable
{
    private readonly TestWorld m_World = new();

    private ModularFirearm Gun => m_World.Firearm;
    private int Rounds => Gun.reloader!.currentMagazine;

    public void Dispose() => m_World.Dispose();

    [Theory]
    [InlineData("Rifle", 10, 25f)]
    [InlineData("Pistol", 7, 34f)]
    [InlineData("Submachine gun", 13, 17f)]
    [InlineData("Sniper rifle", 1, 100f)]
    public void AClickHitsWhatIsUnderTheCrosshairAndHoldingKeepsThePace(string firearm, int inASecond, float damage)
    {
        Take(firearm);
        m_World.Tap(Key.MouseLeft);
        Assert.Equal(100f - damage, Dummy("10 m").health);

        // Lets the gun recover from the first click, so that the held second starts with a weapon
        // ready to fire.
        m_World.Run(1.5f);
        var before = Rounds;
        // The count is the difference in the magazine: the rifle spends 10 rounds in the second,
        // the sniper rifle 1.
        m_World.Hold(1f, Key.MouseLeft);
        Assert.Equal(inASecond, before - Rounds);
    }

    [Theory]
    [InlineData(0.02f, 1f)]
    [InlineData(0.1f, 0.3f)] // the next click comes before the gun is ready again
    [InlineData(0.3f, 0.5f)]
    public void InBurstModeEveryClickFiresThreeRounds(float held, float pause)
    {
        m_World.Enter(YardScene.Name);
        m_World.Use("Fire mode");
        Assert.Equal("Burst", Gun.mode);

        // Expects 27, 24 and 21 after three clicks, whether the button was down for 0.02 s or 0.3
        // s.
        for (var left = 27; left >= 21; left -= 3)
        {
            m_World.Hold(held, Key.MouseLeft);
            m_World.Run(pause);
            Assert.Equal(left, Rounds);
        }
    }

    /// <summary>
    /// The first burst leaves 27, so the reload has rounds to add. A hold of 0.1 s ends during the
    /// reload and the full 30 remain; one of 1.7 s outlasts it, and a burst then takes 30 to 27.
    /// </summary>
    [Theory]
    [InlineData(0.1f, 30)]
    [InlineData(1.7f, 27)]
    public void ABurstThatIsAskedForDuringAReloadLeavesAfterItOnlyIfFireIsStillHeld(float held, int left)
    {
        m_World.Enter(YardScene.Name);
        m_World.Use("Fire mode");
        m_World.Hold(0.1f, Key.MouseLeft);
        m_World.Run(0.5f);
        m_World.Tap(Key.R);
        m_World.Run(0.5f);
        Assert.True(Gun.reloading);

        m_World.Hold(held, Key.MouseLeft);
        m_World.RunUntil(() => !Gun.reloading);
        m_World.Run(0.3f);
        Assert.Equal(left, Rounds);
    }

    [Fact]
    public void ABurstThatASwitchOfTheModeCutShortIsForgotten()
    {
        m_World.Enter(YardScene.Name);
        m_World.Use("Fire mode");
        InputFeed.KeyDown(Key.MouseRight);
        m_World.Tap(Key.MouseLeft, Key.F);
        // Taken right after the mode change has cut the burst. The same number a second later,
        // back in Burst, shows that the missing shots are not made up.
        var left = Rounds;

        m_World.Tap(Key.F, Key.F);
        m_World.Run(1f);
        Assert.Equal(("Burst", left), (Gun.mode, Rounds));
    }

    [Theory]
    [InlineData("Rifle", 0.75f)]
    [InlineData("Pistol", 0.85f)]
    [InlineData("Submachine gun", 0.8f)]
    [InlineData("Shotgun", 1f)]
    [InlineData("Sniper rifle", 0.25f)]
    public void AimingBringsTheSightsToTheCentreAndASwitchUndoesAllOfIt(string firearm, float zoom)
    {
        // Both are fetched while the firearm is in hand; the eyes are read again after the switch
        // to the knife.
        var (sight, eyes) = (Take(firearm).RequireChild("rear_sight").Transform, m_World.Player.fpCamera!);
        InputFeed.KeyDown(Key.MouseRight);
        m_World.Run(0.6f);

        Assert.Equal(zoom, eyes.fovMultiplier, 0.001f);
        // The rear sight must lie almost on the line of view, measured as the angle between the
        // view direction and the direction to the sight.
        Assert.InRange(Vector3.Angle(eyes.aimTransform.Forward, sight.Position - eyes.aimTransform.Position), 0f, 0.6f);

        // The right button is still held here, so zoom, head offset, spring damping and scope must
        // go because of the switch alone.
        m_World.Player.quickSlots!.SelectSlot(5); // the knife
        m_World.Run(0.6f);
        Assert.Equal((1f, Vector3.Zero), (eyes.fovMultiplier, eyes.aimTransform.Parent!.LocalPosition));
        Assert.Equal(1f, m_World.Player.headTransformHandler!.springRotationMultiplier);
        Assert.Null(Scenes.FindFirst<HudScope>());
    }

    [Fact]
    public void AShotIsHeardAndItsCasingComesToLieOnTheGround()
    {
        Take("Rifle");
        m_World.Sounds.Clear();
        FireFromHip();
        m_World.Run(2f);

        // The pattern fixes the order of the recorded sounds: the wood impact comes first, the
        // shot after it, and the casing on stone is last. A dot stands for the one character that
        // varies.
        Assert.Matches("^impact-wood-. .*rifle-shot-. casing-stone-.$", string.Join(' ', m_World.Sounds));
        Assert.InRange(Assert.Single(Scenes.FindAll<BouncingCasing>([])).Transform.Position.Y, 0f, 0.01f);
    }

    [Fact]
    public void APostBeforeTheMuzzleStopsTheShot()
    {
        var muzzle = Take("Rifle").RequireChild("muzzle").Transform;
        // Centred 0.4 in front of the muzzle and 0.1 thick, so it stands between the gun and the
        // 10 m dummy. A rifle round takes 25, hence 75 on the post and an untouched dummy.
        var post = Wall(muzzle.Position + muzzle.Forward * 0.4f, new(0.1f, 3f, 0.1f));

        FireFromHip();

        Assert.Equal((75f, 100f), (post.health, Dummy("10 m").health));
    }

    [Theory]
    [InlineData(0f)]
    [InlineData(-70f)] // the barrel is in the wall, and what he looks at lies beyond the muzzle
    public void AWallThatHeStandsAgainstIsHit(float yaw)
    {
        Take("Rifle");
        // The wall is 0.1 thick around -3.5, so its face towards the player is at -3.55. Standing
        // at -3.97 leaves him 0.42 away, closer than the length of a raised rifle allows for when
        // he turns.
        var wall = Wall(RangeStation.FiringLine + new Vector3(0f, 1.5f, -3.5f), new(8f, 3f, 0.1f));
        m_World.WalkFrom(RangeStation.FiringLine + Vector3.Back * 3.97f, yaw, seconds: 0.5f);

        FireFromHip();

        Assert.Equal(75f, wall.health);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ARoundAlertsAndHurtsASoldier(bool explosive)
    {
        m_World.EnterMission(floor: 0);
        var soldier = CoverList.sceneActiveNPC[0];
        var chest = soldier.RequireChild("chest").Require<Collider>();
        // The effect is called directly, without a shot, so aim and distance play no part. Both
        // kinds must take 25 from the soldier and make him notice the player.
        var round = explosive ? m_World.Add(new PooledExplosionAmmoEffect()) : Gun.ammo!.effect!;

        round.Hit(new Hit(chest, chest.Bounds.Center, Vector3.Back, 1f), Vector3.Forward, 1f, 1f, Gun);

        Assert.Equal((75, true), (soldier.health, soldier.RequireInChildren<NPCVision>().playerDetected));
    }

    [Fact]
    public void ReloadingWithoutRoundsOpensTheMissionsPanel()
    {
        m_World.EnterMission(floor: 0);
        // Empties the reserve, so that the reload has nothing to draw on.
        Gun.ammo!.DecrementAmmo(Gun.ammo.currentAmmo);
        m_World.Tap(Key.R);
        Assert.True(GameSceneController.instance!.noAmmo.Active);
        Assert.DoesNotContain(m_World.Logged, line => line.Contains("isn't registered"));
    }

    /// <summary>
    /// W and Shift stay down after WalkFrom. The action therefore decides what happens during the
    /// 0.4 s of fire, and in each row the sprint must be back, with the trigger blocked, one second
    /// after it.
    /// </summary>
    [Theory]
    [InlineData(SprintFireAction.StopAnimation, true, "Sprint")]
    [InlineData(SprintFireAction.StopSprinting, true, "Walk")]
    [InlineData(SprintFireAction.CannotFire, false, "Sprint")]
    public void FiringInASprint(SprintFireAction action, bool fires, string motion)
    {
        var rifle = Arsenal.Rifle(new FpsInventoryWieldable { m_QuickSlot = 0 });
        // Set before the player is built, as the rifle is handed over as a starting item.
        rifle.Require<ProceduralFirearmSprintHandler>().m_Rules.m_ActionOnFire = action;
        SpawnWith(rifle);
        m_World.WalkFrom(Vector3.Zero, yaw: 0f, seconds: 1f, Key.W, Key.LeftShift);
        Assert.True(Gun.trigger!.blocked);

        m_World.Hold(0.4f, Key.MouseLeft);
        Assert.Equal((fires, motion), (Rounds < 30, m_World.Move));

        m_World.Run(1f);
        Assert.Equal((true, "Sprint"), (Gun.trigger.blocked, m_World.Move));
    }

    [Fact]
    public void AnAnimatedSprintIsToldTheSpeedAndGivesWayToAReload()
    {
        var animator = new Animator(new([AnimatorParameter.Bool("Sprint"), AnimatorParameter.Float("SprintSpeed")],
            [new(new AnimatorState("Hold"))]));
        // The magazine starts empty, so that Reload has something to do although the gun has had
        // no shot.
        SpawnWith(BareGun(animator, new AnimatedFirearmSprintHandler(), new InfiniteAmmo(),
            new SimpleReloader { m_StartingMagazine = 0 }));
        m_World.WalkFrom(Vector3.Zero, yaw: 0f, seconds: 1.5f, Key.W, Key.LeftShift);
        Assert.True(Gun.Require<Animator>().GetBool(NameHash.Of("Sprint")));
        Assert.Equal(0.7f, Gun.Require<Animator>().GetFloat(NameHash.Of("SprintSpeed")), 0.02f);

        // Called on the gun itself while the sprint keys are still held. Sprint must be off 1.9 s
        // later and on again by 2.2 s, which brackets the end of the reload.
        Gun.Reload();
        m_World.Run(1.9f);
        Assert.False(Gun.Require<Animator>().GetBool(NameHash.Of("Sprint")));
        m_World.Run(0.3f);
        Assert.True(Gun.Require<Animator>().GetBool(NameHash.Of("Sprint")));
    }

    [Fact]
    public void TheAbilityButtonQueuesShotsAndTheHeadFollowsTheWeapon()
    {
        var gun = BareGun(new QueuedTrigger(), new InputAbilityFirearm(),
            new SimpleReloader { m_MagazineSize = 9, m_StartingMagazine = 9 });
        var mark = gun.Object.AddChild(new("Mark", Vector3.Right * 0.1f)).Transform;
        gun.Object.Add(new FirearmTransformMatchSetter { m_Target = mark, m_RelativeTo = gun.Transform });
        // The matcher is added through the callback, before the player is spawned. It must carry
        // the head to the mark, 0.1 to the right of the gun.
        SpawnWith(gun, player => player.RequireChild("HeadPivot").Add(new TransformMatcher()));

        m_World.Hold(1.2f, FpsSettings.keyBindings.GetPrimaryKey(FpsInputButton.Ability));
        // Holding the key spends nothing. The shots it has queued leave after the release: 9 - 3 =
        // 6 half a second later.
        Assert.Equal(9, Rounds);
        m_World.Run(0.5f);

        Assert.Equal(6, Rounds);
        Assert.Equal(0.1f, m_World.Player.headTransformHandler!.Transform.LocalPosition.X, 0.005f);
    }

    [Fact]
    public void TheSwitchOnTheRangeMakesTheRifleFireBursts()
    {
        Take("Rifle");
        m_World.Use("Fire mode");
        FireFromHip();
        m_World.Run(1f);
        Assert.Equal(("Burst", 27), (Gun.mode, Rounds));
    }

    /// <summary>
    /// No right button is pressed: with auto aim on, the click raises the sights by itself, and the
    /// crosshair must nevertheless stay the default one.
    /// </summary>
    [Theory]
    [InlineData("Rifle")]
    [InlineData("Pistol")]
    public void TheCrosshairStaysWhileAClickRaisesTheSights(string firearm)
    {
        Take(firearm);
        m_World.Hold(0.1f, Key.MouseLeft);
        Assert.Equal((true, FpsCrosshair.Default), (Gun.aimer!.isAiming, Gun.crosshair.value));
    }

    [Fact]
    public void TheRiflesSightStaysClearOfTicksFlashAndSmokeOnceItIsUp()
    {
        var (rifle, eyes) = (Take("Rifle"), m_World.Player.fpCamera!.aimTransform);
        var (sight, flash) = (rifle.RequireChild("rear_sight").Transform, rifle.RequireChild("Flash").Require<QuadView>());
        var smoke = rifle.RequireChild("Smoke").Require<ParticleEmitter>();
        InputFeed.KeyDown(Key.MouseRight);
        InputFeed.KeyDown(Key.MouseLeft);
        m_World.Run(0.3f);

        for (var frame = 0; frame < 60; frame++)
        {
            m_World.RunFrames();
            // The lower edge of what can be seen through the sight. Flash and smoke are compared
            // with it as heights divided by depth.
            var windowsFoot = Top(sight.Position - sight.Up * 0.0275f, size: 0f);
            // At 10 m a slope of -0.08 reaches 0.8 below the line of view.
            Assert.True(windowsFoot < -0.08f); // a soldier at 10 m fits in
            Assert.True(Top(flash.Transform.Position, flash.Size.Y * flash.Transform.LocalScale.Y) < windowsFoot);
            foreach (var puff in smoke.Particles)
                Assert.True(Top(puff.Position, puff.Size * smoke.Growth) < windowsFoot);
        }
        // The smoke must have particles, or the loop over the puffs would have checked nothing in
        // this frame.
        Assert.Equal((false, true), (m_World.IsShown("Ticks"), smoke.Particles.Length > 0));

        InputFeed.KeyUp(Key.MouseRight);
        InputFeed.KeyUp(Key.MouseLeft);
        m_World.RunFrames(4);
        Assert.Equal((true, Vector3.Zero), (m_World.IsShown("Ticks"), flash.Transform.LocalPosition));

        // Gives the upper edge of something as seen from the eye, so that things at different
        // depths can be compared. A middle 0.1 below and 1 ahead with a size of 0.04 gives (-0.1 +
        // 0.02) / 1 = -0.08.
        float Top(Vector3 middle, float size) => (eyes.PointToLocal(middle).Y + size / 2f) / eyes.PointToLocal(middle).Z;
    }

    /// <summary>
    /// Fails if no object with health has the name, or if several have it.
    /// </summary>
    private static IHealthManager Dummy(string name) =>
        Scenes.FindAll<IHealthManager>([]).Single(health => ((Component)health).Object.Name == name);

    /// <summary>
    /// A gun with just the given modules, for tests that need one part without the rest of a
    /// finished weapon.
    /// </summary>
    private static FpsInventoryWieldable BareGun(params Component[] modules) =>
        new SceneObject("Gun", components: [new ModularFirearm(), .. modules])
            .Add(new FpsInventoryWieldable { m_InventoryID = 100, m_QuickSlot = 0 });

    private ModularFirearm Take(string firearm)
    {
        m_World.Load(YardScene.Name);
        return m_World.OnRangeWith(firearm);
    }

    /// <summary>
    /// Auto aim goes off before the player exists, and the change is applied to the template, so it
    /// is in place at the spawn. The last 0.6 s give the weapon time to come up.
    /// </summary>
    private void SpawnWith(QuickSlotItemBase firearm, Action<SceneObject>? change = null)
    {
        GameVar.autoAim = false;
        m_World.Add(Blocks.Block(Vector3.Down, new(200f, 1f, 200f), Color.White));
        var player = PlayerTemplate.Build(new FpsInventoryQuickSwitch { m_StartingItems = [firearm] });
        change?.Invoke(player);
        m_World.SpawnPlayer(template: player);
        m_World.Run(0.6f);
    }

    /// <summary>
    /// Returns the health manager, so the caller can read the damage from it: a full 100 less 25
    /// for a rifle round.
    /// </summary>
    private BasicHealthManager Wall(Vector3 at, Vector3 size) =>
        m_World.Add(new SceneObject("Wall", at, components: [new BoxCollider { Size = size },
            new BasicHealthManager(), new BasicDamageHandler()]))
            .Require<BasicHealthManager>();

    /// <summary>
    /// With auto aim on, a click would raise the sights first, so it is turned off before the
    /// button is tapped.
    /// </summary>
    private void FireFromHip()
    {
        GameVar.autoAim = false;
        m_World.Tap(Key.MouseLeft);
    }
}
