/*
 * Checks what changes the player's health and what his state forbids him: thirst, hunger, blows,
 * radiation, the anomaly, healing and swimming. Tests of a single rule use Stand and set the stats
 * directly, while those that need a pool, an anomaly or a radiation zone enter a whole level. Most
 * effects build up over time, so the seconds run between steps decide the expected numbers.
 */
using Vantrel.Levels;
using Vantrel.Survival;
using static Vantrel.Levels.DepotItems;

namespace Vantrel.Tests;

public sealed class VitalsTests : KitTest
{
    /// <summary>
    /// In 18.5 seconds thirst takes three points and hunger two, so 100 becomes 97 and 98. Starting
    /// from 1, both stop at 0 and health begins to fall. With consumption off, nothing moves.
    /// </summary>
    [Theory]
    [InlineData(100, true, 97, 98, 100)]
    [InlineData(1, true, 0, 0, 97)]
    [InlineData(1, false, 1, 1, 100)]
    public void ThirstAndHungerGrowAtTheirRatesAndThenHurt(int start, bool consumes, int hydration, int satiety, int health)
    {
        Stand();
        (Me.Stats.hydration, Me.Stats.satiety, Me.Stats.useConsumeSystem) = (start, start, consumes);

        World.Run(18.5f);

        Assert.Equal((hydration, satiety, health), (Me.Stats.hydration, Me.Stats.satiety, Me.Stats.health));
    }

    /// <summary>
    /// Zero and negative damage must neither heal nor cry out.
    /// </summary>
    [Theory]
    [InlineData(0, 100)]
    [InlineData(-5, 100)]
    [InlineData(30, 70)]
    public void DamageCriesOutAndReddensTheEdgeForAMoment(int damage, int health)
    {
        Stand();

        Me.Stats.ApplyDamage(damage);

        var isHurt = health < 100;
        Assert.Equal((health, isHurt), (Me.Stats.health, World.Sounds.Any(sound => sound.Contains("pain"))));
        // The red edge is there at once, before a frame has run.
        Assert.Equal(isHurt ? 1f : 0f, Me.Stats.damageScreenFX!.Opacity);
        World.Run(1f);
        Assert.Equal(0f, Me.Stats.damageScreenFX.Opacity);
    }

    [Theory]
    [InlineData(4f, 6, false, true)]
    [InlineData(10f, 0, true, false)]
    [InlineData(20f, 0, false, false)]
    public void RadiationTakesWholePointsByDistance(float distance, int lost, bool low, bool high)
    {
        Stand();
        var zone = new RadioactiveZone { heigerSource = new("Low"), heigerSourceHi = new("High"), timeToDamage = 1f };
        World.Add(zone, at: Vector3.Right * distance);

        // With a second between doses, 3.3 seconds hold three of them; at distance 4 each takes 2
        // points, 6 in all. At 10 only the low sound is on, and at 20 neither.
        World.Run(3.3f);

        Assert.Equal((lost, low, high), (100 - Me.Stats.health, zone.heigerSource.Active, zone.heigerSourceHi.Active));
    }

    [Fact]
    public void DeathByRadiationIsNoticedAndTheDeadDoNothing()
    {
        Me.Enter(DepotYardScene.Name);
        Assert.Equal(100, Me.Stats.health);
        // Health is set low directly, so that the radiation deals the last blow.
        Me.Stats.health = 3;
        Me.StandAt(DepotYardScene.RadiationAt + Vector3.Back * 2f, yaw: 180f);
        Me.OpenBag();

        World.Run(3f);
        // Taken after death, so only movement caused by the keys below would count.
        var place = Me.Position;
        World.Hold(0.5f, Key.W, Key.MouseLeft, Key.Tab, Key.F5);

        Assert.Equal((true, false, "0"), (World.IsShown("DeathNotice"), InventoryManager.showInventory, World.TextOf("Health")));
        // Still 36 rounds: the mouse button fired nothing.
        Assert.Equal((36, "The dead cannot save"), (Me.Element(PistolRounds).item.stackSize, Me.Message));
        Assert.InRange(Vector3.Distance(place, Me.Position), 0f, 0.01f);
    }

    [Fact]
    public void AMedkitHoldsHimForTwoSecondsWithoutScreenAndWeapon()
    {
        Stand();
        Me.Stats.health = 70;
        var medkit = Me.Give(Medkit);
        Me.OpenBag();

        Me.DoubleClick(medkit);
        World.Hold(1f, Key.W, Key.Tab);
        Assert.Equal((100, "Healing :1", null), (Me.Stats.health, World.TextOf("Action"), InHand));
        Assert.Equal((0f, false), (Me.Position.Z, InventoryManager.showInventory));
        // The second hold runs past the end of the healing, and he must walk in what is left of
        // it.
        World.RunFrames();
        World.Hold(1f, Key.W);

        Assert.Equal((Pistol, false, true), (InHand, World.IsShown("Action"), Me.Position.Z > 0.5f));
    }

    [Fact]
    public void TheAnomalyStrikesOnceForEachEntry()
    {
        Me.Enter();
        Me.StandAt(DepotScene.AnomalyAt with { Y = 0f } + Vector3.Right * 2f);

        Me.WalkTo(DepotScene.AnomalyAt, within: 1f);
        World.Run(1f);

        // He stays inside for another second, yet loses 20 just once.
        Assert.Equal(80, Me.Stats.health);
    }

    [Fact]
    public void InThePoolHeIsSlowAndUnarmedSeesWaterWhenHeCrouchesAndLeavesByTheSteps()
    {
        Me.Enter();
        var (light, x) = (Scenes.FindFirst<Lighting>()!, DepotScene.Pit.Min.X + 1.2f);
        Me.StandAt(new(x, 0f, 1f));

        Me.WalkTo(new(x, 0f, 5f));
        Assert.Equal((true, null, 0f), (FPSController.isSwimming, InHand, light.FogDensity));
        // The water's surface lies 0.1 below the floor.
        Assert.Equal(-0.1f, FPSController.highestTriggerEdge, 0.001f);
        World.Hold(1f, Key.W);
        Assert.Equal(2f, Me.Controller.Require<Shooter.ITolvCharacterController>().velocity.Length(), 0.1f);
        World.Hold(1f, Key.LeftControl);
        // Crouching takes his eyes under the surface, which brings up the fog.
        Assert.True(light.FogDensity > 0f && FPSController.crouch);
        Me.WalkTo(new(x, 0f, 1f));

        Assert.Equal((false, Pistol, 0f), (FPSController.isSwimming, InHand, light.FogDensity));
    }

    [Fact]
    public void ASaveMadeInThePoolRemembersTheWeaponThatWaits()
    {
        Me.Enter();
        Me.StandAt(new(8f, -1.25f, 5f));
        World.Tap(Key.F5);

        World.Tap(Key.F9);
        World.Run(0.2f);
        // The hand is empty in the water both at the save and after the load, so the pistol he
        // holds on leaving must have come from the save.
        Assert.Equal((true, null), (FPSController.isSwimming, InHand));
        Me.StandAt(DepotScene.Arrival);

        Assert.Equal(Pistol, InHand);
    }
}
