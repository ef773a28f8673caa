/*
 * Exercises a firearm through its modules: the order of a shot, auto aim, reloading, trigger
 * blocking, raising, accuracy, fire modes with their saves, and the crosshair. A test builds a
 * bare gun with the inherited helpers, acts on it, lets the world run for some frames or seconds,
 * and compares state or a log. That log is m_Calls, written by event handlers and by the logging
 * muzzle and ejector that LoggedGun installs, so its order is the order in which the modules were
 * called. Blocks, reloads and raises change only as the world runs, which is why frames pass
 * between an action and its check.
 */
using Vantrel.App;
using Vantrel.Player;
using Vantrel.Shooter;

namespace Vantrel.Tests;

public sealed class FirearmTests : Gunsmith
{
    /// <summary>
    /// xUnit makes a new instance of the class for each test case, so the log starts empty without
    /// being cleared.
    /// </summary>
    private readonly List<string> m_Calls = [];

    [Fact]
    public void AShotGoesThroughTheModulesInOrder()
    {
        var gun = LoggedGun(rounds: 5);
        // Logged in thousandths without decimals, so "accuracy 925" stands for 0.925 and float
        // noise cannot break the comparison.
        gun.onAccuracyChanged += accuracy => m_Calls.Add($"accuracy {accuracy * 1000f:F0}");

        gun.Shoot();

        // The magazine comes last: the round is taken, 5 to 4, only after the other modules have
        // reacted.
        Assert.Equal(["shooter", "recoil", "flash", "eject", "accuracy 925", "magazine 4"], m_Calls);
    }

    /// <summary>
    /// Only the first row holds the shot back: wielded, not aiming and no enemy in the sights. The
    /// last row has the same inputs without a wielder, and there auto aim does not stop the gun.
    /// </summary>
    [Theory]
    [InlineData(true, false, false, 0)]
    [InlineData(true, true, false, 1)]
    [InlineData(true, false, true, 1)]
    [InlineData(false, false, false, 1)]
    public void WithAutoAimAWieldersShotNeedsTheSightsOrAnEnemy(bool wielded, bool aims, bool onEnemy, int shots)
    {
        var magazine = Magazine(new SimpleReloader(), rounds: 5, size: 5);
        var gun = wielded ? Wielded(magazine) : Gun(magazine);
        (GameVar.autoAim, MobileInputHandler.aim, GameVar.doFire) = (true, aims, onEnemy);
        // No frame runs between setting the three inputs and the shot, so nothing can update them
        // in between.
        gun.Shoot();
        Assert.Equal(5 - shots, magazine.currentMagazine);
    }

    /// <summary>
    /// A reload needs both the setting and a reserve. With 10 in reserve the magazine is filled to
    /// 5 without a click; with no reserve, or with the setting off, the gun clicks and stays at 0.
    /// </summary>
    [Theory]
    [InlineData(true, 10, false, 5)]
    [InlineData(true, 0, true, 0)]
    [InlineData(false, 10, true, 0)]
    public void AnEmptyMagazineReloadsOrClicks(bool autoReload, int reserve, bool clicks, int loaded)
    {
        FpsSettings.gameplay.autoReload = autoReload;
        var gun = LoggedGun(rounds: 0, reserve);
        gun.m_DryFireSound = MissionSounds.Clip("dry-fire-1");

        gun.Shoot();
        World.Run(2.1f);

        // The magazine starts at 0, so its count could not reveal a shot; the missing "shooter"
        // entry does.
        Assert.DoesNotContain("shooter", m_Calls);
        Assert.Equal((clicks, loaded), (World.Sounds.Contains("dry-fire-1"), gun.reloader!.currentMagazine));
    }

    [Fact]
    public void ContinuousFireTakesARoundInEveryStepUntilItIsEmpty()
    {
        // Continuous fire starts and stops the muzzle effect once around all rounds, and the log
        // has neither "flash" nor "eject". Six frames are more than two rounds need, so the "stop"
        // must come from the empty magazine.
        LoggedGun(rounds: 2).ShootContinuous(true);
        World.RunFrames(6);
        Assert.Equal(["start", "shooter", "recoil", "magazine 1", "shooter", "recoil", "magazine 0", "stop"], m_Calls);
    }

    [Fact]
    public void AskingToReloadInEveryFrameMakesOneReloadThatBlocksTheTrigger()
    {
        var gun = LoggedGun(rounds: 1);
        var started = 0;
        for (var frame = 0; frame < 100; frame++)
        {
            // Asking twice in a frame covers repeats within a frame as well as across frames. Of
            // the 200 requests one may return true.
            started += (gun.Reload() ? 1 : 0) + (gun.Reload() ? 1 : 0);
            World.RunFrames();
            Assert.True(gun.trigger!.blocked);
        }
        // The 100 frames of 0.02 s make 2 s, in which the trigger had to stay blocked. Three more
        // let the reload finish and fill the magazine from 1 to 5.
        World.RunFrames(3);

        Assert.Equal((1, false, 5), (started, gun.trigger!.blocked, gun.reloader!.currentMagazine));
    }

    [Fact]
    public void ABlockerCountsOnceAndOnlyWhileItExists()
    {
        var gun = Gun(new AutomaticTrigger());
        var other = World.Add(new SceneObject("Other"));
        // A null blocker is accepted and blocks nothing.
        gun.AddTriggerBlocker(null);
        Assert.False(gun.trigger!.blocked);

        gun.AddTriggerBlocker(this);
        gun.AddTriggerBlocker(this);
        gun.AddTriggerBlocker(other);
        // One removal has to undo both additions of the same blocker. Here the other object still
        // blocks; the last check, after its destruction, would fail if a second entry for this
        // test were left.
        gun.RemoveTriggerBlocker(this);
        Assert.True(gun.trigger.blocked);

        other.Destroy();
        World.RunFrames(2);
        Assert.False(gun.trigger.blocked);
    }

    [Fact]
    public void TheTriggerIsBlockedUntilTheLastRaiseAndAReloadWithinItAreOver()
    {
        var gun = LoggedGun(rounds: 1);
        gun.Select();
        World.Run(0.3f);
        gun.Select();
        World.Run(0.4f);
        Assert.True(gun.trigger!.blocked);

        // The second raise began at 0.3 s and still blocks at 0.7 s, where the reload starts. The
        // reload takes 2 s, so the trigger is blocked at 2.6 s and free at 2.8 s.
        gun.Reload();
        World.Run(1.9f);
        Assert.True(gun.trigger.blocked);
        World.Run(0.2f);
        Assert.False(gun.trigger.blocked);
    }

    [Fact]
    public void AnAnimationCanEndTheRaise()
    {
        var events = new FirearmAnimEventsHandler();
        var gun = Gun(new ModularFirearm { m_RaiseDelayType = FirearmDelayType.ExternalTrigger }, new AutomaticTrigger(), events);
        gun.Select();
        // With an external trigger time alone does not end the raise, so the block outlasts even 3
        // s.
        World.Run(3f);
        Assert.True(gun.trigger!.blocked);

        events.WeaponRaised();
        // The first event ends the raise; the second finds none under way and has to log exactly
        // one error, without blocking the trigger again.
        events.WeaponRaised();
        World.RunFrames();

        Assert.False(gun.trigger.blocked);
        Assert.EndsWith("not expected", Assert.Single(World.TakeErrors()));
    }

    [Fact]
    public void AccuracyRecoversWithinItsLimits()
    {
        var gun =
            Gun(new AccuracyOnlyRecoilHandler
            {
                m_HipAccuracyKick = 0.4f,
                m_HipAccuracyRecover = 0.5f,
                accuracyKickMultiplier = 3f,
            });
        // The kick of 0.4 times 3 comes to 1.2, yet 0.2 is left after the shot, so the fall is
        // limited. A second at 0.5 per second then brings it to 0.7.
        gun.Shoot();
        Assert.Equal(0.2f, gun.accuracy, 1e-4f);
        World.Run(1f);
        Assert.Equal(0.7f, gun.accuracy, 1e-4f);

        (gun.maxAccuracy, gun.minAccuracy) = (0.6f, 0.9f);
        // The maximum is set first and pulls the accuracy from 0.7 down to 0.6. The minimum of 0.9
        // then lies above that maximum and is held to 0.6.
        Assert.Equal((0.6f, 0.6f), (gun.minAccuracy, gun.accuracy));
    }

    [Fact]
    public void ModesSwapTriggersKeepThePressAndAreSaved()
    {
        var (gun, loaded) = (GunWithModes(), GunWithModes());
        gun.onModeChange += (_, mode) => m_Calls.Add(mode);
        // Kept now because gun.trigger refers to another component after the switch, and the old
        // one must be seen to be disabled.
        var automatic = (Component)gun.trigger!;
        gun.trigger!.Press();

        gun.SwitchMode();
        Assert.Equal((true, false), (gun.trigger is BurstFireTrigger { pressed: true }, automatic.Enabled));
        // Copied while the first gun is in "Burst". Its next switch returns it to "Auto", so the
        // two guns differ at the end and the loaded mode can only come from the save.
        SaveData.Copy(gun.Require<ModularFirearmModeSwitcher>(), loaded.Require<ModularFirearmModeSwitcher>());
        gun.SwitchMode();
        gun.Require<ModularFirearmModeSwitcher>().SwitchModes("Laser");
        // Index 7 lies outside the two modes; reading it must leave the loaded gun in "Burst".
        loaded.Require<ModularFirearmModeSwitcher>()
            .ReadProperties(SaveData.Write(writer => writer.WriteValue("modeIndex", 7)), null!);

        Assert.Equal(["Burst", "Auto"], m_Calls);
        Assert.Equal(("Auto", "Burst", true), (gun.mode, loaded.mode, loaded.trigger is BurstFireTrigger));
        Assert.Equal(["Firearm mode not found with name: Laser"], World.TakeErrors());
    }

    [Fact]
    public void TheOlderAssaultRifleLoadsItsSavedTrigger()
    {
        ModularAssaultRifle Rifle()
        {
            BaseTriggerBehaviour[] triggers = [new AutomaticTrigger(), new SemiAutoTrigger { m_StartActive = false }];
            return Gun(new ModularAssaultRifle { m_Modes = [new("Auto", triggers[0]), new("Single", triggers[1])] }, triggers);
        }

        var (saved, loaded) = (Rifle(), Rifle());
        saved.SwitchMode();
        // The loaded rifle is still in its first mode here, so "Single" with its semi-automatic
        // trigger has to come from the copy.
        SaveData.Copy(saved, loaded);

        Assert.Equal(("Single", true), (loaded.mode, loaded.trigger is SemiAutoTrigger));
    }

    [Fact]
    public void AHiddenCrosshairStaysQuietWhileTheAimerChangesIt()
    {
        var gun = Gun(new InstantScopedAimer());
        gun.onCrosshairChanged += kind => m_Calls.Add(kind.ToString());

        gun.HideCrosshair();
        gun.HideCrosshair();
        gun.aimer!.Aim();
        gun.ShowCrosshair();
        gun.aimer.StopAim();

        // Five calls give two events. A second hide and aiming while hidden report nothing, and
        // showing followed by leaving the aim yields one "Default" between them.
        Assert.Equal(["None", "Default"], m_Calls);
    }

    private ModularFirearm GunWithModes()
    {
        // The burst trigger starts inactive, so the gun begins in "Auto" with one active trigger.
        // The modes refer to the same instances that are added as modules.
        var (automatic, burst) = (new AutomaticTrigger(), new BurstFireTrigger { m_StartActive = false });
        return Gun(automatic, burst, new ModularFirearmModeSwitcher { m_Modes = [new("Auto", automatic), new("Burst", burst)] });
    }

    private ModularFirearm LoggedGun(int rounds, int reserve = 50)
    {
        var gun = Gun(new AutomaticTrigger(), new HitscanShooter(), Reserve(reserve), Magazine(new SimpleReloader(), rounds, 5),
            new AccuracyOnlyRecoilHandler(), new LoggedMuzzle(m_Calls), new LoggedEjector(m_Calls));
        // The handlers are attached after Gun has run its two frames, when the modules are in
        // place, so they hear only what the test itself causes.
        gun.shooter!.onShoot += _ => m_Calls.Add("shooter");
        gun.recoilHandler!.onRecoil += () => m_Calls.Add("recoil");
        gun.reloader!.onCurrentMagazineChange += (_, left) => m_Calls.Add($"magazine {left}");
        return gun;
    }

    private sealed class LoggedMuzzle(List<string> calls) : BaseMuzzleEffectBehaviour
    {
        public override void FireContinuous() => calls.Add("start");
        public override void StopContinuous() => calls.Add("stop");
        protected override void Flash() => calls.Add("flash");
    }

    private sealed class LoggedEjector(List<string> calls) : BaseEjectorBehaviour
    {
        /// <summary>
        /// Makes the shot itself call Eject, which is how "eject" gets into the log without a
        /// separate call.
        /// </summary>
        public override bool ejectOnFire => true;
        public override void Eject() => calls.Add("eject");
    }
}
