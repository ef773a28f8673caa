/*
 * Tests how aimers move between hip fire and aiming, and how triggers, stances, recoil and saved
 * games behave around that. Gun assembles a firearm from the given components, and Watched does
 * the same for an aimer while recording its state changes in m_States. Time is advanced by hand,
 * so the tests can look at an aim on its way as well as at its end.
 */
using Vantrel.Shooter;
using static Vantrel.Shooter.FirearmAimState;

namespace Vantrel.Tests;

/// <summary>Aimers, and the stances and recoil that give way to them.</summary>
public sealed class AimerTests : Gunsmith
{
    /// <summary>
    /// The two offsets lie on different axes, so a pose tells which of them is in force, and a
    /// mixture equals neither.
    /// </summary>
    private static readonly Vector3 s_Aimed = new(-0.2f, 0.1f, 0f), s_Low = new(0f, -0.3f, 0f);

    private readonly List<FirearmAimState> m_States = [];

    [Fact]
    public void AnAimThatIsTurnedRoundGoesBackFromWhereItIs()
    {
        var aimer = Watched(new WeaponMoveAimer { m_AimTime = 1f }).aimer!;
        aimer.Aim();
        World.Run(0.3f);

        aimer.StopAim();
        // The aim was 0.3 s in, so the way back takes 0.3 s and not the full second. At 0.26 s it
        // still counts as aiming with the crosshair hidden; at 0.34 s it is over.
        World.Run(0.26f);
        Assert.Equal((true, FpsCrosshair.None), (aimer.isAiming, aimer.crosshair.value));
        World.Run(0.08f);

        Assert.Equal([EnteringAim, ExitingAim, HipFire], m_States);
        Assert.Equal(FpsCrosshair.Default, aimer.crosshair.value);
    }

    [Fact]
    public void AnAimTimeOfNothingIsInstant()
    {
        // No frame is run, so both states must be reported within the call itself.
        Watched(new ScopedAimer { m_AimTime = 0f }).aimer!.Aim();
        Assert.Equal([EnteringAim, Aiming], m_States);
    }

    [Fact]
    public void AnAnimatedAimBlocksTheTriggerOnlyOnItsWay()
    {
        var gun = Gun(new AutomaticTrigger(), new AnimOnlyAimer { m_AimAnimBool = "Aim" });
        gun.aimer!.Aim();
        Assert.True(gun.trigger!.blocked);
        World.Run(0.3f);
        Assert.False(gun.trigger.blocked);

        // Leaving the aim blocks the trigger again, and the instant stop has to lift that block at
        // once, without waiting for a frame.
        gun.aimer.StopAim();
        Assert.True(gun.trigger.blocked);
        gun.aimer.StopAimInstant();
        Assert.False(gun.trigger.blocked);
    }

    /// <summary>
    /// A transition is not resumed after loading: one on its way in loads as aimed, one on its way
    /// out as not aimed.
    /// </summary>
    [Theory]
    [InlineData(false, true)]
    [InlineData(true, false)]
    public void AnAimSavedOnItsWayIsLoadedAtItsEnd(bool leaving, bool aimed)
    {
        var (saved, loaded) = (new HeadMoveAimer(), new HeadMoveAimer());
        Gun(saved);
        Watched(loaded);
        saved.Aim();
        World.Run(0.1f);
        if (leaving)
            saved.StopAim();

        SaveData.Copy(saved, loaded);
        World.Run(1f);

        Assert.Equal((aimed, aimed), (loaded.isAiming, loaded.crosshair == FpsCrosshair.None));
        // Loading sets the end state without reporting a change, so listeners do not hear of an
        // aim that nobody made.
        Assert.Empty(m_States);
    }

    [Fact]
    public void AStanceWaitsForAimAndReloadToEnd()
    {
        var stances = new FirearmWieldableStanceManager { m_Stances = [new("Low", s_Low, Vector3.Zero, 0.1f, 0.1f)] };
        // The magazine is empty and the reserve holds 9, so the reload asked for below can really
        // start.
        var gun = Gun(Reserve(9), Magazine(new SimpleReloader(), 0, 5), new WeaponMoveAimer { m_AimPosition = s_Aimed }, stances);
        // Does one thing, lets it settle and returns the pose. The calls below build on each
        // other, so their order matters.
        Vector3 PoseAfter(Action action, float seconds = 0.4f)
        {
            action();
            World.Run(seconds);
            return gun.m_PoseTransform!.LocalPosition;
        }

        // An unknown stance changes nothing. "Low" is asked for while aiming and has to wait;
        // after the aim ends the reload still holds it back, so the pose is zero. Only when the
        // reload is over does the low pose appear, and an empty name ends it.
        Assert.Equal(Vector3.Zero, PoseAfter(() => stances.SetStance("Unknown")));
        Assert.Equal(s_Aimed, PoseAfter(gun.aimer!.Aim));
        Assert.Equal(s_Aimed, PoseAfter(() => stances.SetStance("Low")));
        Assert.Equal(s_Aimed, PoseAfter(() => gun.reloader!.Reload()));
        Assert.Equal(Vector3.Zero, PoseAfter(gun.aimer.StopAim));
        Assert.Equal(s_Low, PoseAfter(() => { }, seconds: 1.5f));
        Assert.Equal(Vector3.Zero, PoseAfter(() => stances.SetStance("")));
    }

    [Theory]
    [InlineData(false, 0.04f, 1.5f)]
    [InlineData(true, 0.01f, 2.5f)] // the push is steadied to a quarter, the turn bypasses that
    public void ASpringKicksBackAndUp(bool aimed, float back, float degrees)
    {
        // Without wander there is no sideways part, so the turn can be measured about a single
        // axis.
        var recoil = new SpringRecoilHandler { m_WeaponKnockBack = 0.04f, m_WeaponWander = 0f, m_WeaponRotationAimed = 2f };
        var gun = Gun(new AdditiveTransformHandler(), new AdditiveKicker(), recoil, new InstantScopedAimer());
        if (aimed)
            gun.aimer!.Aim();

        gun.Shoot();
        World.RunFrames(2);

        Assert.Equal(-back, gun.Transform.Position.Z, 0.001f);
        Assert.Equal(degrees, Vector3.SignedAngle(Vector3.Forward, gun.Transform.Forward, Vector3.Left), 0.03f);
    }

    /// <summary>
    /// The second shot would push to 0.04 but is stopped at 0.03, and the third adds nothing more.
    /// </summary>
    [Fact]
    public void CurveRecoilPushesBackUpToItsLimitAndSettles()
    {
        var recoil = new BetterSpringRecoilHandler { m_HipFireRecoil = new() { pushBack = 0.02f, wander = 0f, duration = 0.4f } };
        var gun = Gun(new AdditiveTransformHandler(), recoil);
        var pushes = new List<float>();
        for (var shot = 0; shot < 3; shot++)
        {
            gun.Shoot();
            World.RunFrames(); // a twentieth of the kick: its peak
            pushes.Add(MathF.Round(-gun.Transform.Position.Z, 3));
        }

        Assert.Equal([0.02f, 0.03f, 0.03f], pushes);
        // The turn is not held at the push's limit: three shots at 0.5, a twentieth of the way in,
        // make -0.075.
        Assert.Equal(-3 * 0.5f * 0.05f, gun.Require<FirearmRecoilEffect>().currentRecoilAngle.X, 0.001f);
        // This is just longer than the kick's 0.4 s, after which the gun must be back exactly,
        // with no remainder to add up over many shots.
        World.Run(0.42f);
        Assert.Equal((Vector3.Zero, Quaternion.Identity), (gun.Transform.Position, gun.Transform.Rotation));
    }

    /// <summary>
    /// Subscribes before the gun is built, so a state change during assembly would be recorded too.
    /// </summary>
    private ModularFirearm Watched(BaseAimerBehaviour aimer)
    {
        aimer.onAimStateChanged += (_, state) => m_States.Add(state);
        return Gun(aimer);
    }
}
