/*
 * Checks how rounds pass from a gun's reserve into its magazine: how many, when, in which order it
 * is told, and what an interruption leaves behind. A test assembles a gun from parts such as
 * Reserve and Magazine, starts a reload, and lets World run the clock or calls the manual methods
 * that an animation would. SecondsToReload times the reloads whose length matters.
 */
using Vantrel.Shooter;

namespace Vantrel.Tests;

public sealed class ReloadTests : Gunsmith
{
    /// <summary>
    /// The magazine lacks 18 of 30, and the amount is settled when the reload ends at about 2 s,
    /// not when it begins: with 97 of the 100 lost on the way only 3 are left, so 12 becomes 15.
    /// </summary>
    [Theory]
    [InlineData(100, 0, 30, 82)]
    [InlineData(5, 0, 17, 0)]
    [InlineData(100, 97, 15, 0)]
    public void AMagazineTakesWhatTheReserveHasAtTheEnd(int reserve, int lostMeanwhile, int magazine, int left)
    {
        var gun = Gun(Reserve(reserve), Magazine(new SimpleReloader(), 12, 30));
        var reload = gun.reloader!.Reload()!;
        World.Run(1.9f);
        gun.ammo!.DecrementAmmo(lostMeanwhile);
        Assert.Equal((false, 12), (reload.isComplete, gun.reloader.currentMagazine));

        World.Run(0.14f);

        Assert.Equal((true, magazine, left), (reload.isComplete, gun.reloader.currentMagazine, gun.ammo.currentAmmo));
    }

    [Theory]
    [InlineData(30, 80)]
    [InlineData(70, 100)]
    public void AGunsOwnReserveIsFilledUpToItsLimit(int found, int total)
    {
        var ammo = Gun(Reserve(50)).ammo!;

        ammo.IncrementAmmo(found);

        Assert.Equal(total, ammo.currentAmmo);
    }

    /// <summary>
    /// None ignores its 2 s, a duration of 0 is over at once, and ExternalTrigger waits for
    /// ManualReloadComplete. The second Reload must add no events, whether the magazine is full or
    /// the reload still going.
    /// </summary>
    [Theory]
    [InlineData(FirearmDelayType.None, 2f)]
    [InlineData(FirearmDelayType.ElapsedTime, 0f)]
    [InlineData(FirearmDelayType.ExternalTrigger, 2f)]
    public void AReloadWithoutATimerTellsOfItsCourseOnce(FirearmDelayType type, float seconds)
    {
        var gun = Gun(Reserve(9), Magazine(new SimpleReloader { m_ReloadDelayType = type, m_ReloadDuration = seconds }, 0, 4));
        var (reloader, events) = (gun.reloader!, new List<string>());
        reloader.onReloadStart += _ => events.Add("start");
        reloader.onCurrentMagazineChange += (_, rounds) => events.Add($"magazine {rounds}");
        gun.ammo!.onCurrentAmmoChange += (_, rounds) => events.Add($"reserve {rounds}");
        reloader.onReloadComplete += _ => events.Add("complete");

        reloader.Reload();
        reloader.Reload();
        if (reloader.isReloading)
            reloader.ManualReloadComplete();

        Assert.Equal(["start", "magazine 4", "reserve 5", "complete"], events);
    }

    [Fact]
    public void PuttingTheGunAwayLoadsNothing()
    {
        var gun = Gun(Reserve(9), Magazine(new SimpleReloader(), 1, 4));
        gun.Reload();
        World.Run(1f);

        gun.Object.Hidden().Active = true;
        World.Run(2f);

        // The last item starts a new reload, so it must come after reloading is read; tuple items
        // are evaluated from left to right.
        Assert.Equal((1, false, true), (gun.reloader!.currentMagazine, gun.reloading, gun.Reload()));
    }

    /// <summary>
    /// The shot comes first: 2 rounds leave one and take 2 s, 1 leaves none and takes 3 s.
    /// </summary>
    [Theory]
    [InlineData(2, 2f)]
    [InlineData(1, 3f)]
    public void AnEmptyChamberTakesLonger(int rounds, float seconds)
    {
        var gun = Gun(Reserve(9), Magazine(new ChamberedReloader(), rounds, 4));
        gun.Shoot();
        Assert.Equal(seconds, SecondsToReload(gun), 0.07f);
    }

    /// <summary>
    /// One second plus one a shell: three shells take 4 s. What happens at 1.5 s does not cut short
    /// the shell under way. A shot stops the rest, at 5 + 2 = 7, and an emptied reserve gives that
    /// shell nothing, at 5 + 1 = 6.
    /// </summary>
    [Theory]
    [InlineData(10, "", 8, 4f)]
    [InlineData(2, "", 7, 3f)]
    [InlineData(10, "shot", 7, 3f)]
    [InlineData(10, "reserve lost", 6, 3f)]
    public void ShellsGoInOneByOne(int reserve, string afterTheFirst, int magazine, float seconds)
    {
        var gun = Gun(new AutomaticTrigger(), Reserve(reserve), Magazine(new IncrementalReloader(), 5, 8));
        if (afterTheFirst != "")
            gun.After(1.5f, afterTheFirst == "shot" ? gun.Shoot : () => gun.ammo!.DecrementAmmo(99));

        Assert.Equal(seconds, SecondsToReload(gun), 0.07f);
        Assert.Equal((magazine, false), (gun.reloader!.currentMagazine, gun.trigger!.blocked));
    }

    /// <summary>
    /// Time alone loads nothing here: the 5 s add no rounds, and the two calls add 2 each. A call
    /// with no reload running is an error.
    /// </summary>
    [Fact]
    public void AnAnimationCanLoadTheShells()
    {
        var events = new FirearmAnimEventsHandler();
        var gun =
            Gun(Reserve(9), Magazine(new IncrementalReloader { m_UseExternalTriggers = true, m_RoundsPerIncrement = 2 }, 0, 5),
                events);
        events.FirearmReloadPartial();
        Assert.Single(World.TakeErrors());

        gun.Reload();
        World.Run(5f);
        events.FirearmReloadPartial();
        events.FirearmReloadPartial();
        Assert.Equal((4, true), (gun.reloader!.currentMagazine, gun.reloading));
        events.FirearmReloadComplete();
        World.RunFrames();

        Assert.Equal((5, false), (gun.ammo!.currentAmmo, gun.reloading));
    }

    /// <summary>
    /// Four empty shells show, as many as were loaded before three were spent. Two go in: the one
    /// round left and the one in reserve.
    /// </summary>
    [Fact]
    public void ARevolverShowsTheShellsThatComeOutAndThoseThatGoIn()
    {
        SceneObject[] Shells() => [.. Enumerable.Range(0, 6).Select(_ => new SceneObject("Shell"))];
        var revolver = Magazine(new CustomRevolverReloader { m_EmptyShells = Shells(), m_LoaderShells = Shells() }, 4, 6);
        var gun = Gun(Reserve(1), revolver);
        revolver.DecrementMag(3);

        revolver.Reload();
        Assert.Equal(4, revolver.m_EmptyShells.Count(shell => shell.Active));
        gun.reloader!.ManualReloadPartial();

        Assert.Equal(2, revolver.m_LoaderShells.Count(shell => shell.Active));
    }

    [Fact]
    public void WithoutAMagazineShotsComeFromTheReserve()
    {
        var gun = Gun(Reserve(2), new PassthroughReloader());
        gun.Shoot();
        Assert.Equal((1, false, false), (gun.ammo!.currentAmmo, gun.reloader!.empty, gun.Reload()));
        gun.Shoot();
        Assert.True(gun.reloader.empty);
    }

    /// <summary>
    /// Three shots leave 2, 1 and 0 rounds. With two clips the first shot is silent, unless the
    /// sequence is extended and hit-2 plays for it as well.
    /// </summary>
    [Theory]
    [InlineData(false, "hit-2 hit-1")]
    [InlineData(true, "hit-2 hit-2 hit-1")]
    public void TheLastRoundsAreHeardAndShown(bool extends, string sounds)
    {
        var countdown = new ReloaderCountdown
        {
            m_CountdownAudio = [.. MissionSounds.Takes("hit", 2).Select(clip => new ReloaderCountdown.CountdownAudio(clip, 1f))],
            m_ExtendSequence = extends,
        };
        var gun = Gun(countdown, Magazine(new SimpleReloader(), 3, 3), new WorldText(), new AttachedAmmoCounter());
        Assert.Equal("3", gun.Require<WorldText>().Text);

        for (var shot = 0; shot < 3; shot++)
            gun.Shoot();

        Assert.Equal((sounds, "0"), (string.Join(' ', World.Sounds), gun.Require<WorldText>().Text));
    }

    /// <summary>
    /// The rows fit a wait of 3 s. Without reset the second loss stops at 0, and recharges at 3 and
    /// 6 s give 30 and 60. With reset even a change of 0 at 2 s restarts the wait, so 10 lasts
    /// until 5 s and then becomes 40.
    /// </summary>
    [Theory]
    [InlineData(false, 30, 60)]
    [InlineData(true, 10, 40)]
    public void AReserveRechargesAfterItsWait(bool resets, int afterFour, int afterSeven)
    {
        var ammo = new RechargingAmmo { m_RechargeAmount = 30, m_ResetOnChange = resets };
        Gun(ammo);
        ammo.DecrementAmmo(90);
        World.Run(2f);
        ammo.DecrementAmmo(resets ? 0 : 50);

        World.Run(2f);
        Assert.Equal(afterFour, ammo.currentAmmo);
        World.Run(3f);
        Assert.Equal(afterSeven, ammo.currentAmmo);
    }

    /// <summary>
    /// The copy comes before the first frame, so start-up must not put the 50 back.
    /// </summary>
    [Fact]
    public void ALoadedReserveSurvivesTheFirstFrame()
    {
        var (saved, loaded) = (Reserve(7), Reserve(50));
        Gun(saved);
        World.Add(loaded);

        SaveData.Copy(saved, loaded);
        World.RunFrames();

        Assert.Equal(7, loaded.currentAmmo);
    }

    /// <summary>
    /// Fails if the reload does not start, as the wait would otherwise end at once with a time near
    /// 0.
    /// </summary>
    private float SecondsToReload(ModularFirearm gun)
    {
        var start = Clock.Time;
        Assert.True(gun.Reload());
        World.RunFrames();
        World.RunUntil(() => !gun.reloading);
        return Clock.Time - start;
    }
}
