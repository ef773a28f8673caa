/*
 * Fires or locks a launcher, then breaks in with a load, a switch, the menu, death or a drop, and
 * checks which targets are hurt, how many blasts there are and whether lock marks remain. Take or
 * Lock readies the weapon in a given mode, and the world is then run long enough for the shot to
 * end.
 */
using Vantrel.Levels;
using Vantrel.Shooter;

namespace Vantrel.Tests;

// What becomes of shots and locks that a load, a switch, the menu or death breaks into.
public sealed partial class OrdnanceTests
{
    [Theory]
    [InlineData("Laser")]
    [InlineData("Aim point")]
    public void AMissileInFlightFollowsTheAimAlsoAfterALoad(string mode)
    {
        Take("Guided launcher", mode);
        m_World.AimAt(k_Far, above: 7f);
        // Fired well above the far target and re-aimed only after the load, so hurting the nearer
        // target alone proves that the restored missile still steers.
        m_World.Tap(Key.MouseLeft);
        m_World.SaveAndLoad();
        m_World.AimAt("20 m ahead");
        m_World.Run(1.5f);

        Assert.Equal(["20 m ahead"], Hurt());
    }

    [Theory]
    [InlineData("One lock")]
    [InlineData("Swarm")]
    public void ALauncherThatIsPutAwayWhileLockedDoesNotFireWhenDrawnAgain(string mode)
    {
        Lock(mode);
        var launcher = Gun;
        m_World.Tap(Key.Digit1);
        m_World.Run(0.6f);
        // V is let go while the launcher is put away, so it has no key held when it is drawn
        // again, and neither the release nor the drawing may fire.
        InputFeed.KeyUp(Key.V);
        m_World.Wield("Lock-on launcher");
        m_World.Run(3f);

        Assert.Equal((launcher, 0), (Gun, Blasts));
        Assert.Empty(Scenes.FindAll<HudTargetLock>([]));
    }

    [Theory]
    [InlineData("One lock", false)]
    [InlineData("Swarm", true)]
    public void TheMenuAndDeathDropTheLocksUnfired(string mode, bool dies)
    {
        Lock(mode);
        if (dies)
            m_World.Player.Kill();
        else
            m_World.Tap(Key.Escape, Key.Escape);
        // Two seconds leave time for a shot that should not have been fired. The clock's scale
        // must be 1 again, so the time really ran.
        m_World.Run(2f);

        Assert.Equal((0, 1f), (Blasts, Clock.Scale));
        Assert.Empty(Scenes.FindAll<HudTargetLock>([]));
    }

    [Theory]
    [InlineData(0.2f)]
    [InlineData(0.8f)]
    public void AGrenadeExplodesOnceWhetherItIsSavedInFlightOrAfter(float seconds)
    {
        Take("Launcher", "Grenade");
        m_World.AimAt(k_Near, above: 1.45f);
        m_World.Tap(Key.MouseLeft);
        m_World.Run(seconds);
        var before = Blasts;
        m_World.SaveAndLoad();
        m_World.Sounds.Clear();
        m_World.Run(2f);

        // One blast on one side of the load only: 0 + 1 when saved in flight, 1 + 0 when saved
        // afterwards.
        Assert.Equal(1, before + Blasts);
        Assert.InRange(Health(k_Near), 25f, 40f);
        Assert.Equal("Grenade", Gun.mode);
    }

    [Theory]
    [InlineData("Aim point", 0)]
    [InlineData("Aim point", 2)]
    [InlineData("Tag dart", 0)]
    [InlineData("Tag dart", 1)]
    public void AShotStillHitsAfterItsWeaponHasBeenDroppedAlsoAfterLoads(string mode, int loads)
    {
        Take("Guided launcher", mode);
        m_World.AimAt(k_Far);
        Aim();
        m_World.Tap(Key.MouseLeft);
        m_World.Tap(Key.G);
        for (var i = 0; i < loads; i++)
        {
            // Nobody may be hurt yet, or the load would not catch the shot on its way.
            Assert.Empty(Hurt());
            m_World.SaveAndLoad();
        }

        m_World.Run(1.5f);
        Assert.Equal([k_Far], Hurt());
    }

    [Fact]
    public void ALoadedDartStillRidesOnTheMovingDummy()
    {
        Take("Launcher", "Darts");
        m_World.WalkIn(OrdnanceStation.Name, new(5.6f, 0f, 23f), yaw: -90f, seconds: 0.2f);
        m_World.AimAt("Moving", above: 0.05f);
        m_World.Tap(Key.MouseLeft);
        m_World.Run(0.5f);
        var before = Tips();
        m_World.SaveAndLoad();
        m_World.Run(1f);

        // Enough darts must have stuck near the dummy, or the comparison below would have nothing
        // to compare.
        Assert.InRange(before.Count(tip => tip.Length() < 2f), 3, 5);
        // Darts that missed lie more than 2 m away and are let through, as their offset changes
        // while the dummy moves. The others must keep theirs to within a millimetre.
        Assert.Equal(before, Tips(), (a, b) => a.Length() > 2f || Vector3.Distance(a, b) < 0.001f);

        // Offsets from the dummy, not places in the world, so a dart that rides along keeps its
        // value. Sorting by key pairs each dart with itself across the load.
        static List<Vector3> Tips() =>
        [
            .. Scenes.FindAll<StickyBallisticProjectile>([])
                .OrderBy(dart => dart.Require<TolvSerializedGameObject>().serializationKey)
                .Select(dart => dart.RequireChild("Tip").Transform.Position - Scenes.FindByName("Moving")!.Transform.Position),
        ];
    }

    [Theory]
    [InlineData("YardStacked", "Guided launcher", "Tag dart")]
    [InlineData("YardSwappable", "Carbine", "Ricochet")]
    [InlineData("Yard", "Lock-on launcher", "Swarm")]
    public void AWeaponIsSavedDroppedAndTakenAgainWithEachKindOfInventory(string scene, string weapon, string mode)
    {
        m_World.Load(scene);
        m_World.InLaneWith(weapon, mode);
        m_World.SaveAndLoad();
        Assert.Equal((weapon, mode), (Gun.Object.Name, Gun.mode));

        m_World.WalkIn(OrdnanceStation.Name, Vector3.Forward * 3f, yaw: 0f, seconds: 0.3f);
        m_World.Tap(Key.G);
        m_World.Run(1.5f);
        // This save is made while the weapon lies on the ground, so it must come back as something
        // that can be picked up.
        m_World.SaveAndLoad();
        Assert.Equal(weapon, m_World.InLaneWith(weapon, mode).Object.Name);
    }
}
