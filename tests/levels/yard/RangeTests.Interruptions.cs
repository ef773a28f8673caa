/*
 * Interrupts a firearm by death, a save, a weapon switch or a drop, and checks that its rounds,
 * pose, view and sound end up right. The tests use the world, Gun, Rounds and Take of the class's
 * other part. Where the time between key presses matters, the interruption comes before the
 * running action can finish. AssertComesUpReady is the shared ending: it waits a second, checks
 * the weapon and its pose, and fires one round.
 */
using Vantrel.App;
using Vantrel.Levels;
using Vantrel.Player;
using Vantrel.Shooter;

namespace Vantrel.Tests;

// What becomes of a firearm that is saved, put away or dropped in the middle of something.
public sealed partial class RangeTests
{
    /// <summary>
    /// The button is never released. At ten rounds a second, 0.25 s of fire takes three from 30,
    /// and 27 must still stand half a second after the death, even with doFire set.
    /// </summary>
    [Fact]
    public void DeathLetsGoOfTheTrigger()
    {
        Take("Rifle");
        InputFeed.KeyDown(Key.MouseLeft);
        m_World.Run(0.25f);

        m_World.Player.Kill();
        GameVar.doFire = true;
        m_World.Run(0.5f);

        Assert.Equal(27, Rounds);
    }

    /// <summary>
    /// The reload moves only what is missing: the rifle goes from 1 to 30 with 29 rounds out of
    /// 150, which leaves 121. The closing click shows that the trigger is free again.
    /// </summary>
    [Theory]
    [InlineData("Rifle", 30, 121)]
    [InlineData("Shotgun", 6, 31)]
    public void AGameSavedInMidReloadFinishesIt(string firearm, int magazine, int reserve)
    {
        Take(firearm).reloader!.currentMagazine = 1;
        m_World.Tap(Key.R);
        m_World.Run(0.9f);

        m_World.SaveAndLoad();
        m_World.Run(0.5f);
        Assert.True(Gun.trigger!.blocked && Rounds < magazine);
        m_World.Run(2.2f);

        Assert.Equal((firearm, magazine, reserve), (Gun.description, Rounds, Gun.ammo!.currentAmmo));
        m_World.Tap(Key.MouseLeft);
        Assert.Equal(magazine - 1, Rounds);
    }

    [Theory]
    [InlineData("Pistol", Key.Digit2)]
    [InlineData("Rifle", Key.Digit2, Key.Digit1)]
    public void AGameSavedInMidSwitchBringsTheChosenWeaponUp(string chosen, params Key[] keys)
    {
        Take("Pistol");
        m_World.OnRangeWith("Rifle");
        // No time is run between the keys and the save, so the switch is still under way. In the
        // second row the last key counts, and the rifle must come up.
        Array.ForEach(keys, m_World.Tap);

        m_World.SaveAndLoad();

        AssertComesUpReady(chosen);
    }

    [Fact]
    public void AWeaponThatAQuickSwitchPassedByComesUpTheNextTime()
    {
        Take("Rifle");
        m_World.Tap(Key.Digit2);
        m_World.Tap(Key.Digit1);
        m_World.Run(1f);

        m_World.Tap(Key.Digit2);

        AssertComesUpReady("Pistol");
    }

    /// <summary>
    /// WalkFrom leaves the keys down, so the pistol is put away while they still act on it. A pause
    /// of 0 releases them and saves at once, in the middle of the switch.
    /// </summary>
    [Theory]
    [InlineData(0.5f, Key.MouseRight)]
    [InlineData(0.5f, Key.W, Key.LeftShift)]
    [InlineData(0f, Key.LeftControl)]
    public void ALoadKeepsNothingOfWhatAWeaponDidAsItWasPutAway(float pause, params Key[] keys)
    {
        Take("Pistol");
        m_World.WalkFrom(RangeStation.FiringLine, yaw: 0f, seconds: 1f, keys);
        m_World.Tap(Key.Digit1);
        m_World.Run(pause);
        Array.ForEach(keys, InputFeed.KeyUp);
        m_World.Run(pause);

        m_World.SaveAndLoad();
        m_World.Run(1f);
        Assert.Equal(1f, m_World.Player.fpCamera!.fovMultiplier);
        m_World.Tap(Key.Digit2);

        AssertComesUpReady("Pistol");
    }

    [Fact]
    public void AReloadFallsSilentWhenTheWeaponIsPutAway()
    {
        // Kept from the rifle, because Gun gives the pistol after the switch.
        var speaker = Take("Rifle").Require<SoundSource>();
        Gun.reloader!.currentMagazine = 1;
        m_World.Tap(Key.R);
        m_World.Listen(0.6f);
        Assert.Contains("rifle-reload", m_World.Sounds);
        Assert.True(speaker.IsPlaying);

        m_World.Tap(Key.Digit2);
        m_World.Run(0.3f);

        Assert.False(speaker.IsPlaying);
    }

    /// <summary>
    /// Walking over the rifle moves its 12 rounds into the reserve up to 150, and the rest stays in
    /// the magazine. From 145, five fit and seven stay: 145 + 12 = 150 + 7.
    /// </summary>
    [Theory]
    [InlineData(150, 150, 12)]
    [InlineData(145, 150, 7)]
    [InlineData(100, 112, 0)]
    [InlineData(0, 12, 0)]
    public void TheRoundsOfADroppedRifleExistOnlyOnce(int reserve, int reserveAfter, int leftInRifle)
    {
        var inventory = Take("Rifle").wielder!.inventory!;
        Gun.reloader!.currentMagazine = 12;
        Gun.ammo!.DecrementAmmo(150 - reserve);
        m_World.Tap(Key.G);
        m_World.Run(2f);

        var loose = Scenes.FindAll<ModularFirearmDrop>([]).Single(drop => drop.pickup!.tooltipName == "Rifle");
        m_World.WalkFrom(loose.Transform.Position with { Y = 0.02f }, yaw: 0f, seconds: 0.2f);
        Assert.Equal(reserveAfter, inventory.Count(FpsInventoryKey.Ammo556mm));
        loose.pickup!.Interact(m_World.Player);
        m_World.Tap(Key.Digit1);

        Assert.Equal(leftInRifle, inventory.GetItem(FpsInventoryKey.FirearmAssaultRifle)!.Get<IReloader>()!.currentMagazine);
    }

    /// <summary>
    /// Needs a full magazine on entry, as one click must leave magazineSize - 1. Joints away from
    /// zero would mean that a lift or pose was left half done.
    /// </summary>
    private void AssertComesUpReady(string firearm)
    {
        m_World.Run(1f);
        Assert.Equal(firearm, Gun.description);
        foreach (var joint in (string[])["Pose", ArmsGraphs.Lift])
            Assert.Equal(Vector3.Zero, Gun.RequireChild(joint).Transform.LocalPosition);
        m_World.Tap(Key.MouseLeft);
        Assert.Equal(Gun.reloader!.magazineSize - 1, Rounds);
    }
}
