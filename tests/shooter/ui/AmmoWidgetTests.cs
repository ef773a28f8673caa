/*
 * Compares the texts of the ammunition counter and the fire mode label with the weapon in the
 * player's hand. Readout joins the counter's texts with bars, as in "30|90|Rifle rounds" for a
 * magazine, a reserve and a name, so one comparison covers them all. Firearm is looked up through
 * the selected item at each use and so changes with the selection; a test that needs the earlier
 * weapon keeps it in a local.
 */
using Vantrel.Shooter;

namespace Vantrel.Tests;

public sealed class AmmoWidgetTests : HudStage
{
    private IModularFirearm Firearm => Inventory.selected!.Get<IModularFirearm>()!;

    private string Readout =>
        string.Join('|', m_World.Widget("Ammunition").GetAllInChildren<UiText>([]).Select(text => text.Text));

    [Fact]
    public void TheCounterFollowsShotsReloadsAndTheWeaponInHand()
    {
        Armed();
        var reserve = Firearm.ammo!.currentAmmo;
        Assert.Equal($"30|{reserve}|Rifle rounds", Readout);

        m_World.Hold(0.5f, Key.MouseLeft);
        m_World.Run(0.5f);
        var (rifle, left) = (Firearm, Firearm.reloader!.currentMagazine);
        Assert.InRange(left, 20, 29);
        Assert.Equal($"{left}|{reserve}|Rifle rounds", Readout);

        m_World.Tap(Key.R);
        m_World.Run(2.5f);
        // Only the missing rounds leave the reserve: with 24 left in the magazine, 6 are taken.
        Assert.Equal($"30|{reserve - (30 - left)}|Rifle rounds", Readout);

        m_World.Tap(Key.Digit2);
        m_World.Run(1f);
        // The rifle is no longer in hand, so a change to its magazine must leave the pistol's 12
        // on the screen.
        rifle.reloader!.currentMagazine = 3;
        Assert.Equal($"12|{Firearm.ammo!.currentAmmo}|Pistol rounds", Readout);
    }

    [Fact]
    public void MissingModulesReadAsDashesUntilTheyAreBack()
    {
        Armed();
        var (whole, reloader, ammo) = (Readout, Firearm.reloader, Firearm.ammo);

        Firearm.SetReloader(null);
        Firearm.SetAmmo(null);
        Assert.Equal("--|---|---", Readout);

        Firearm.SetReloader(reloader);
        Firearm.SetAmmo(ammo);
        Assert.Equal(whole, Readout);
    }

    [Fact]
    public void AStackIsCountedUntilItsLastIsGoneAndASingleThingIsNot()
    {
        var grenades = Weapon(1);
        (grenades.m_Quantity, grenades.m_MaxQuantity) = (3, 10);
        SpawnWith(Weapon(0), grenades);
        Assert.Equal("", Readout);

        Inventory.SelectSlot(1);
        Assert.Equal("3/10", Readout);
        Inventory.GetItem(101)!.quantity--;
        Assert.Equal("2/10", Readout);

        // Removes the other weapon first, so that none is left to be selected when the stack runs
        // out.
        Inventory.RemoveItem(100);
        Inventory.GetItem(101)!.quantity = 0;
        m_World.RunFrames(2);
        Assert.Equal("", Readout);
    }

    [Fact]
    public void TheFireModeIsNamedOnlyForAWeaponThatHasModes()
    {
        // The label is no part of the usual screen, so a screen with it has to be there before the
        // player spawns.
        Screen([HudWidgets.FireMode()]);
        Armed();
        Assert.Equal("Auto", m_World.TextOf("FireMode"));

        Firearm.SwitchMode();
        Assert.Equal("Burst", m_World.TextOf("FireMode"));

        m_World.Tap(Key.Digit2);
        m_World.Run(1f);
        Assert.False(m_World.IsShown("FireMode"));
    }

    private void Armed()
    {
        m_World.SpawnPlayer();
        m_World.Run(1f);
    }
}
