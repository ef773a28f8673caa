/*
 * Fires the weapons of the second lane through simulated keys and mouse, then checks which dummies
 * lost health, what was heard and what the display shows. Apart from the shed test, each test
 * starts with Take, directly or through Lock, which loads the yard, puts the weapon in hand in the
 * given mode and clears the recorded sounds. The tests then aim, press and run simulated time
 * before they read results. Aim and Lock leave their key held down, so a test that needs the
 * release has to send it.
 */
using Vantrel.App;
using Vantrel.Levels;
using Vantrel.Shooter;

namespace Vantrel.Tests;

/// <summary>The weapons of the yard's second lane, worked with keys and mouse and with auto aim on.</summary>
public sealed partial class OrdnanceTests : IDisposable
{
    private const string k_Near = "15 m ahead", k_Far = "30 m ahead";

    /// <summary>
    /// The test framework builds a new instance of the class for each test case, so each case has
    /// its own world, and Dispose ends it.
    /// </summary>
    private readonly TestWorld m_World = new();

    private ModularFirearm Gun => m_World.Firearm;
    private int Blasts => m_World.Sounds.Count(sound => sound.StartsWith("explosion", StringComparison.Ordinal));

    public void Dispose() => m_World.Dispose();

    /// <summary>
    /// Hurt must give exactly one name, so a row also fails when a neighbour loses health. In the
    /// rows for the wall and the steel plate the aim is at the obstacle, while the dummy expected
    /// to suffer is another one, reached through it or off it.
    /// </summary>
    [Theory]
    [InlineData("Launcher", "Grenade", k_Near, 1.45f, k_Near)]
    [InlineData("Launcher", "Darts", k_Near, 0.05f, k_Near)]
    [InlineData("Launcher", "Flak", k_Near, 0.15f, k_Near)]
    [InlineData("Guided launcher", "Laser", k_Near, 0f, k_Near)]
    [InlineData("Guided launcher", "Aim point", k_Far, 0f, k_Far)]
    [InlineData("Guided launcher", "Tag dart", k_Near, 0f, k_Near)]
    [InlineData("Carbine", "Pierce", "Wall 10 cm", 0f, "Sheltered")]
    [InlineData("Carbine", "Ricochet", "Steel plate", 0.3f, "20 m ahead")]
    [InlineData("Marksman rifle", null, k_Far, 0f, k_Far)]
    [InlineData("Marksman rifle", null, "Steel plate", 0.3f, "20 m ahead")]
    public void EveryModeHitsItsDummy(string weapon, string? mode, string aimedAt, float above, string hurt)
    {
        Take(weapon, mode);
        m_World.AimAt(aimedAt, above);
        if (aimedAt is "Steel plate" or k_Far)
            Aim();
        m_World.Tap(Key.MouseLeft);
        m_World.Run(1.5f);

        Assert.Equal([hurt], Hurt());
    }

    [Fact]
    public void AMissileFindsTheMovingDummyThatADartHasTagged()
    {
        Take("Guided launcher", "Tag dart");
        m_World.WalkIn(OrdnanceStation.Name, new(3.9f, 0f, 20.5f), yaw: 0f, seconds: 0.2f);
        m_World.LookAt(Scenes.FindByName("Moving")!.Transform.Position + Vector3.Up);
        // The look direction stays fixed while the dummy moves, so the shot waits until the ray
        // meets a surface within 5 m nearly head on: a dot product below -0.9 means less than
        // about 26 degrees off.
        m_World.RunUntil(() => Physics.CastRay(Eyes.Origin, Eyes.Direction, out var hit, 5f, PhysicsFilter.Masks.BulletBlockers)
            && Vector3.Dot(hit.Normal, Eyes.Direction) < -0.9f);
        m_World.Tap(Key.MouseLeft);
        m_World.Run(0.5f);
        // The dart itself costs 5 health, which leaves 95 as the start for the missile.
        Assert.Equal(95f, Health("Moving"));

        m_World.SwitchInLane("To the tag");
        // Aiming 9 above the far dummy points the missile away from the tagged one, so a hit has
        // to come from homing. The range below allows it a damage of 25 to 55, as 95 - 55 = 40 and
        // 95 - 25 = 70.
        m_World.AimAt(k_Far, above: 9f);
        m_World.Tap(Key.MouseLeft);
        m_World.Run(2f);
        Assert.InRange(Health("Moving"), 40f, 70f);
    }

    /// <summary>
    /// Hurt returns sorted names, so the expected ones must be listed in that order too. Swarm
    /// takes four locks and hurts four dummies, one missile's worth of names per lock.
    /// </summary>
    [Theory]
    [InlineData("One lock", 1, k_Near)]
    [InlineData("Swarm", 4, k_Near, "20 m ahead", k_Far, "Moving")]
    public void TheAbilityKeyLocksAndFiresAndSlowsTimeOnlyWithAnotherWeapon(string mode, int locks, params string[] hurt)
    {
        Lock(mode);
        Assert.Equal((locks, 1f), (Scenes.FindAll<HudTargetLock>([]).Count, Clock.Scale));
        Assert.Equal(locks, m_World.Sounds.Count(sound => sound == "lock-on"));
        InputFeed.KeyUp(Key.V);
        m_World.Run(3f);
        Assert.Equal(hurt, Hurt());
        Assert.Empty(Scenes.FindAll<HudTargetLock>([]));

        // With the weapon of the first slot in hand the same key slows the clock to a quarter, and
        // a further tap brings it back to 1. With the launcher above, the scale stayed at 1 while
        // the key was held.
        m_World.Tap(Key.Digit1);
        m_World.Run(0.6f);
        m_World.Hold(1f, Key.V);
        Assert.Equal(0.25f, Clock.Scale);
        m_World.RunFrames();
        m_World.Tap(Key.V);
        m_World.Run(1f);
        Assert.Equal(1f, Clock.Scale);
    }

    [Theory]
    [InlineData("Launcher", "Grenade")]
    [InlineData("Launcher", "Darts")]
    [InlineData("Guided launcher", "Aim point")]
    [InlineData("Marksman rifle", null)]
    public void PointBlankAtAThinWallNothingStartsBehindIt(string weapon, string? mode)
    {
        Take(weapon, mode);
        m_World.WalkIn(OrdnanceStation.Name, LaneTargets.ThinWall + new Vector3(-0.5f, 0f, -0.8f), yaw: 0f, seconds: 0.6f, Key.W);
        m_World.AimAt("Wall 10 cm", above: 0.5f);
        m_World.Tap(Key.MouseLeft);
        m_World.Run(0.2f);

        // A projectile is measured at its child "Tip" where it has one, otherwise at its own
        // position.
        var shots = Scenes.FindAll<SteppedProjectile>([])
            .Select(shot => (shot.FindChild("Tip") ?? shot.Object).Transform).ToList();
        // Needed because the check of all shots below would pass on an empty list.
        Assert.NotEmpty(shots);
        // Lane coordinates make the depth comparable: 0.05 before the wall's Z is half of its 10
        // cm, so the tip has to rest on the near face.
        Assert.All(shots,
            shot => Assert.Equal(LaneTargets.ThinWall.Z - 0.05f, OrdnanceStation.Lane.ToLocal(shot.Position).Z, 0.001f));
    }

    [Fact]
    public void TheMarksmansBulletGoesThroughTwoBoardsAndSticksInTheThird()
    {
        var rifle = Take("Marksman rifle", null);
        var speeds = new Speeds();
        // Puts a recorder in place of the hit effect, so that the speed at each board can be read.
        rifle.Require<SurfaceBulletPhysicsAmmoEffect>().m_HitEffect = speeds;
        m_World.AimAt("Board 1", above: 0.65f);
        Aim();
        m_World.Tap(Key.MouseLeft);
        m_World.Run(0.5f);

        Assert.Equal(["Board 1", "Board 2", "Board 3"], speeds.Keys);
        // Each board takes 340 off the speed: 850, 510, 170. What is left at the third is less
        // than another 340, so the bullet ends there.
        Assert.Equal([850f, 510f, 170f], speeds.Values, (a, b) => MathF.Abs(a - b) < 2f);
    }

    [Fact]
    public void TheLockOnLaunchersMagazineReadsHowManyMissilesItCouldFireAtOnce()
    {
        Lock("Swarm");
        // Leaves exactly five missiles while the four locks are still held. Releasing the key
        // fires four, and the readout shows 5 - 4 = 1.
        Gun.ammo!.DecrementAmmo(Gun.ammo.currentAmmo - 5);
        InputFeed.KeyUp(Key.V);
        m_World.Run(1f);
        Assert.Equal("1", m_World.TextOf("Magazine"));

        m_World.Run(10f);
        Assert.Equal("6", m_World.TextOf("Magazine"));
    }

    [Fact]
    public void TheCarbineOverheatsAfterSome25ShotsForFourSecondsAlsoAcrossALoad()
    {
        Take("Carbine", null);
        m_World.Use("Laser");
        m_World.Use("Light");
        m_World.Use("Sight");
        m_World.SwitchInLane("Ricochet");
        // Aims well over the far dummy, so that the long burst goes above it.
        m_World.AimAt(k_Far, above: 9f);
        InputFeed.KeyDown(Key.MouseLeft);
        m_World.RunUntil(() => Gun.trigger!.blocked);
        InputFeed.KeyUp(Key.MouseLeft);
        Assert.InRange(45 - Gun.reloader!.currentMagazine, 23, 28);

        // The load falls inside the cooldown: 1 s before it and 2.4 s after make 3.4 of the four
        // seconds, so the trigger must still be blocked. One second more, 4.4 in all, must free
        // it.
        m_World.Run(1f);
        m_World.SaveAndLoad();
        m_World.Run(2.4f);
        var bar = Scenes.FindFirst<HudFirearmOverheatBar>()!;
        Assert.Equal((true, true, 0.25f),
            (Gun.trigger!.blocked, bar.m_OverheatedWarning!.Active, bar.m_CooldownMarkerRect!.Place.AnchorMin.X));
        Assert.InRange(bar.m_BarRect.LocalScale.X, 0.26f, 0.45f);
        // The mode and the three devices switched on before the load must come through it: 0.85 is
        // the accuracy floor with the laser on, and it drops to 0 once the laser is switched off
        // below.
        Assert.Equal(("Ricochet", 0.85f, 0.75f),
            (Gun.mode, Gun.minAccuracy, Gun.RequireInChildren<HolographicSight>().brightness));
        Assert.Equal([true, true], Gun.GetAllInChildren<IWieldableFlashlight>([]).Select(light => light.on));

        m_World.Run(1f);
        Assert.Equal((false, false), (Gun.trigger.blocked, bar.m_OverheatedWarning.Active));
        m_World.Use("Laser");
        Assert.Equal((0f, 0.75f), (Gun.minAccuracy, Gun.aimer!.fovMultiplier));
        m_World.Tap(Key.Digit1);
        m_World.Run(0.6f);
        Assert.False(bar.Object.Active);
    }

    [Fact]
    public void TheScopeDrawsOnlyWhileItIsAimedAndNotForTheDead()
    {
        var camera = Take("Marksman rifle", null).RequireInChildren<Camera>();
        Assert.False(camera.IsRunning);
        Aim();
        m_World.Run(1f);
        Assert.True(camera.IsRunning);
        Assert.InRange(m_World.Player.Require<IStaminaSystem>().stamina, 65f, 85f);

        // The right button is still down, so the sights must come down because of the death and
        // not because of a release.
        m_World.Player.Kill();
        m_World.Run(0.6f);
        Assert.Equal((false, false), (camera.IsRunning, camera.RequireInParents<ModularFirearm>().aimer!.isAiming));
    }

    [Fact]
    public void TheShedIsDarkForAsLongAsThePlayerIsInItAlsoAfterALoad()
    {
        m_World.Enter(YardScene.Name);
        m_World.WalkIn(ShedStation.Name, ShedStation.Inside, yaw: 0f, seconds: 0.7f);
        // Saving inside the shed checks that the darkness is found again without walking in a
        // second time.
        m_World.SaveAndLoad();
        m_World.Run(0.7f);
        Assert.InRange((Lighting.Current.Sky + Lighting.Current.Key).Length(), 0f, 0.02f);

        m_World.WalkIn(ShedStation.Name, Vector3.Zero, yaw: 0f, seconds: 0.7f);
        Assert.Equal("Daylight", Lighting.Current.Object.Name);
    }

    private Ray Eyes => m_World.Player.fpCamera!.GetAimRay();

    private static float Health(string dummy) => Scenes.FindByName(dummy)!.Require<IHealthManager>().health;

    /// <summary>
    /// Judges by health at the moment of the call: a dummy back at 100 is no longer listed.
    /// </summary>
    private static IEnumerable<string> Hurt() =>
        Scenes.FindAll<RechargingHealthManager>([]).Where(dummy => dummy.health < 100f)
            .Select(dummy => dummy.Object.Name).Order();

    /// <summary>
    /// The assertion guards a premise of these tests, since auto aim is a static setting that
    /// helpers in RangeTests turn off.
    /// </summary>
    private ModularFirearm Take(string weapon, string? mode)
    {
        Assert.True(GameVar.autoAim);
        m_World.Load(YardScene.Name);
        m_World.InLaneWith(weapon, mode);
        m_World.Sounds.Clear();
        return Gun;
    }

    /// <summary>
    /// Holds the right button down without releasing it; 0.6 s lets the sights come up.
    /// </summary>
    private void Aim()
    {
        InputFeed.KeyDown(Key.MouseRight);
        m_World.Run(0.6f);
    }

    /// <summary>
    /// Leaves V held with the locks taken. The caller fires by sending KeyUp for V.
    /// </summary>
    private void Lock(string mode)
    {
        Take("Lock-on launcher", mode);
        m_World.AimAt(k_Near, above: 0.35f);
        InputFeed.KeyDown(Key.V);
        m_World.Run(1.6f);
    }

    /// <summary>
    /// Records hits and does no damage. Name and speed are added together, so equal indexes in the
    /// two lists belong to one hit.
    /// </summary>
    private sealed class Speeds : BaseAmmoEffect
    {
        public List<string> Keys { get; } = [];
        public List<float> Values { get; } = [];

        public override void Hit(Hit hit, Vector3 rayDirection, float totalDistance, float speed, IDamageSource? damageSource)
        {
            Keys.Add(hit.Transform.Object.Name);
            Values.Add(speed);
        }
    }
}
