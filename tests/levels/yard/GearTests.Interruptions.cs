/*
 * Starts an action with a knife, grenade, tool or the like, breaks into it, and checks that it
 * either goes on correctly or leaves the item at rest and usable. The tests share the world, the
 * Held and InFlight lookups and the Face helpers with the rest of the class. IsInUse and IsPosed
 * read the state of whatever is in the hand at that moment, so they can be asked again after a
 * load has replaced it.
 */
using Vantrel.Levels;
using Vantrel.Shooter;
using Vantrel.Workbench;

namespace Vantrel.Tests;

// What becomes of an action that a load, a switch, the menu or death breaks into.
public sealed partial class GearTests
{
    [Fact]
    public void ASwingAndAThrowGoOnAfterALoad()
    {
        m_World.Wield("Knife");
        FaceDummy(1.5f);
        m_World.Tap(Key.MouseLeft);
        m_World.SaveAndLoad();
        // The save falls between the click and the blow: the dummy is still unhurt while the swing
        // is on. The blow must then land within the next 0.3 s.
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
        // A speed near 8 shows that the throw begun with the right button is the one carried out,
        // not one started by the left click.
        Assert.Equal(8f, InFlight!.Require<Body>().Velocity.Length(), 0.2f);
        m_World.Run(1f);
        // Two grenades less one: the click during the throw must not have cost a second.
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
        // The second save takes in a grenade that was itself restored from one, so the time left
        // and the thrower must survive both.
        m_World.SaveAndLoad();
        // Stops 0.2 s short of the expected blast, then runs to 0.1 s past it. For the 2.5 s
        // flight that is 0.5 s before the loads, 1.8 s without a blast and 0.3 s in which it must
        // come.
        m_World.Run(flight - 0.5f - 0.2f);
        Assert.Null(Scenes.FindFirst<PooledExplosion>());
        m_World.Run(0.3f);

        var blast = Scenes.FindFirst<PooledExplosion>()!;
        Assert.True(Driver.BayOf(ThrowingStation.Name).ToLocal(blast.Transform.Position).Z > 11f);
        Assert.Same(m_World.Player.controller, blast.controller);
    }

    /// <summary>
    /// Crosses seven actions with three mishaps, which makes 21 cases.
    /// </summary>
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
        // Grenades and boosters are used up, so three are given to leave some for the last use.
        m_World.Wield(gear, count: gear is "Grenade" or "Shield booster" ? 3 : 1);
        m_World.WalkFrom(Vector3.Zero, yaw: 0f, seconds: 0.5f, Key.W, Key.LeftShift);
        m_World.LookAt(new(0f, 0f, 22f));
        m_World.Hold(0.1f, button);
        InputFeed.KeyDown(button);
        Action letGo = () => Array.ForEach([button, Key.W, Key.LeftShift], InputFeed.KeyUp);

        if (mishap == "load")
        {
            // The save is made with the button still down and the keys are let go before the load,
            // so an action saved as running comes back with nothing holding it.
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
            // With him dead there is nothing to draw or pose, so the checks below are only for the
            // living.
            return;
        }

        m_World.Run(1.2f);
        Assert.Equal((gear, false, false), (Held.Object.Name, IsInUse(), IsPosed()));
        // Sprinting and crouching must each move the item out of its rest position and, a second
        // after the keys are up, let it return. An item stuck in a blocked stance would fail here.
        foreach (var keys in new Key[][] { [Key.W, Key.LeftShift], [Key.LeftControl] })
        {
            m_World.Hold(1f, keys);
            Assert.True(IsPosed());
            // Taken from the Throw child where there is one, else from the item itself. Height is
            // dropped, as only the sideways distance from his axis matters.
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
        // Use, animation and stance block must agree, both while the button is down and after it
        // is up. One left behind would mean a tool that looks or acts as if still in use.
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
        // One second before the load and half a second after make up a full charge, which heals
        // 50. Half a second alone would be too short: 1.3 s from the start does not heal either.
        Assert.Equal(80f, Health.health);
    }

    [Theory]
    [InlineData("Shield booster", Key.None, false)]
    [InlineData("Grenade", Key.None, false)]
    [InlineData("Ball", Key.None, false)]
    [InlineData("Knife", Key.G, false)]
    [InlineData("Knife", Key.Digit1, true)]
    public void TheButtonThatIsStillHeldFiresOnlyAGunThatHeHasChosenHimself(string gear, Key key, bool fires)
    {
        m_World.Wield(gear);
        FacePit();

        InputFeed.KeyDown(Key.MouseLeft);
        m_World.Run(0.5f);
        m_World.Tap(key);
        m_World.Run(1.5f);
        // After the booster, grenade, ball or dropped knife a gun comes up by itself and must
        // ignore the held button. Only the gun picked with Digit1 may fire from it.
        Assert.Equal(fires, HasFired());

        InputFeed.KeyUp(Key.MouseLeft);
        m_World.Run(0.1f);
        m_World.Tap(Key.MouseLeft);
        Assert.True(HasFired());

        // Firing is read from the magazine no longer being full.
        bool HasFired() => m_World.Firearm.reloader is { full: false };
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

        // The first tap opens the menu and the second closes it. No KeyUp is sent for the mouse
        // buttons, so it is the menu that has to end their hold.
        m_World.Tap(Key.Escape);
        m_World.Tap(Key.Escape);
        m_World.Run(0.5f);

        Assert.False(IsInUse());
        Assert.DoesNotContain("armour", m_World.Sounds);
    }

    /// <summary>
    /// A melee weapon counts while attacking or blocking and a tool while in use. Anything that is
    /// neither gives false.
    /// </summary>
    private bool IsInUse() => Held.wieldable is IMeleeWeapon { attacking: true } or IMeleeWeapon { blocking: true }
        or IWieldableTool { isInUse: true };

    // The club's sprint is an animation.
    private bool IsPosed() =>
        Held.Transform.LocalPosition.Length() + Held.Object.RequireChild("Tilt").Transform.LocalPosition.Length() > 0.005f;
}
