/*
 * Tests the parts fitted to a firearm, such as overheating, holographic sights, flashlights,
 * lasers and scopes, together with aim fatigue and the push of recoil on the wielder. Gun builds a
 * firearm by itself and Wielded one in the hands of a player, which tests of stamina, movement and
 * the eyes' view need. Heat, Lamp and Scope build parts with the children and renderers that the
 * tests read. Several tests copy saved data from one instance to a second, which shows what
 * survives a save.
 */
using Vantrel.Shooter;
using static Vantrel.Shooter.RecoilPushback;

namespace Vantrel.Tests;

/// <summary>Heat, sights, lights, lasers and scopes, and what a firearm does to its wielder.</summary>
public sealed class AttachmentTests : Gunsmith
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void FiftyShotsHeatItAndItIsBlockedUntilItHasCooledToAQuarter(bool overheats)
    {
        // Without damping the shown heat equals the real one, so the values below can be worked
        // out exactly.
        var heat = Heat();
        (heat.m_Damping, heat.m_DoOverheat) = (0f, overheats);
        var gun = Gun(new SemiAutoTrigger(), new HitscanShooter(), heat);
        // Drops what was heard while the gun was built, so that the count below is that of the
        // overheat sound.
        World.Sounds.Clear();
        Shoot(gun, 49);
        Assert.False(gun.trigger!.blocked);
        Shoot(gun, 1);
        Assert.Equal((overheats, overheats ? 1 : 0), (gun.trigger.blocked, World.Sounds.Count));

        World.Run(1.88f); // to 0.624: half way up the glow
        Assert.Equal(0.249f, heat.m_GlowRenderer!.Values().Glow, 0.001f);
        Assert.Equal(0.582f, heat.m_HazeRenderer!.Color.A, 0.001f);
        // Heat falls by 0.2 a second: after 1.88 + 1.86 = 3.74 s it is 1 - 0.748 = 0.252, still
        // above the quarter. One more step goes below it and frees the trigger.
        World.Run(1.86f);
        Assert.Equal(overheats, gun.trigger.blocked);
        World.RunSteps();
        Assert.False(gun.trigger.blocked);
        World.Run(1.3f);
        Assert.Equal((0f, false), (heat.heat, heat.m_HazeRenderer.Object.Active));
    }

    [Fact]
    public void TheShownHeatClosesAFifthOfItsGapInAStep()
    {
        var heat = new FirearmOverheat { m_HeatLostPerSecond = 0.01f };
        Gun(heat);
        // The 5 asked for is not the target: the expected value moves towards 1.0875, by 0.195 of
        // the gap. The heat is read before and after one step because it only closes in as steps
        // run.
        heat.SetHeat(5f);
        var before = heat.heat;
        World.RunSteps();

        Assert.Equal(before + 0.195f * (1.0875f - before), heat.heat, 0.001f);
    }

    [Fact]
    public void ALoadedOverheatIsSilentAndEndsInItsTime()
    {
        var (saved, loaded) = (Heat(), Heat());
        var one = Gun(new SemiAutoTrigger(), new HitscanShooter(), saved);
        var other = Gun(new SemiAutoTrigger(), new HitscanShooter(), loaded);
        Shoot(one, 60);
        World.Run(1.5f);
        // The saved gun has sounded its overheat by now, so a sound counted later would come from
        // loading. The second gun has not fired a shot; its heat and block come from the save
        // alone.
        World.Sounds.Clear();
        SaveData.CopyTree(one.Object, other.Object);
        Assert.Equal((saved.heat, true, true), (loaded.heat, loaded.overheated, other.trigger!.blocked));

        World.Run(2.5f);
        Assert.True(other.trigger.blocked);
        World.Run(0.5f);
        Assert.Equal((false, 0), (other.trigger.blocked, World.Sounds.Count));
    }

    /// <summary>
    /// Two seconds after the last shot the heat is 0.69, above the quarter, so the overheat still
    /// holds. After a minute the heat ends at 0 and does not go below.
    /// </summary>
    [Theory]
    [InlineData(1f, 0.69f, true)]
    [InlineData(60f, 0f, false)]
    public void AHotWeaponIsSavedAsCoolAsItHasBecomeWhilePutAway(float seconds, float heat, bool overheated)
    {
        var (saved, loaded) = (Heat(), Heat());
        var one = Gun(new SemiAutoTrigger(), new HitscanShooter(), saved);
        var other = Gun(loaded);
        Shoot(one, 60);
        World.Run(1f);
        // An inactive gun gets no updates, so the save has to take the time spent put away into
        // account.
        one.Object.Active = false;
        World.Run(seconds);

        SaveData.CopyTree(one.Object, other.Object);

        Assert.Equal(heat, loaded.heat, 0.01f);
        Assert.Equal(overheated, loaded.overheated);
    }

    /// <summary>
    /// The steps run from 0 to 5, from 0.6 up to 1. At either end a step stays put, or wraps round
    /// when looping. A start of 99 is cut to 5 first, so one step down gives 0.925.
    /// </summary>
    [Theory]
    [InlineData(5, 1, false, 1f)]
    [InlineData(5, 1, true, 0.6f)]
    [InlineData(0, -1, false, 0.6f)]
    [InlineData(0, -1, true, 1f)]
    [InlineData(99, -1, false, 0.925f)]
    public void ASightStepsThroughItsBrightnessAndSavesIt(int from, int by, bool looping, float brightness)
    {
        HolographicSight Sight() =>
            World.Add(new HolographicSight { m_Reticule = new("Reticule", components: [new QuadView()]) });
        var (sight, loaded) = (Sight(), Sight());
        // The green of 2 comes out as 1, with the brightness kept in the alpha. The second sight
        // is given no colour, so it must get both from the save.
        sight.reticuleColor = new(0f, 2f, 0f);
        sight.SetBrightness(from);
        if (by > 0)
            sight.IncrementBrightness(looping);
        else
            sight.DecrementBrightness(looping);
        SaveData.Copy(sight, loaded);

        Assert.All([sight, loaded],
            each => Assert.Equal(new(0f, 1f, 0f, brightness), each.m_Reticule!.Require<QuadView>().Color));
    }

    /// <summary>
    /// Values are held between 0 and 1 and raised to the one before: 0.5 after 0.9 becomes 0.9. An
    /// empty list becomes a single full step, so there is a brightness to choose.
    /// </summary>
    [Theory]
    [InlineData(new float[0], new[] { 1f })]
    [InlineData(new[] { -1f, 0.9f, 0.5f, 3f }, new[] { 0f, 0.9f, 0.9f, 1f })]
    public void ASightsStepsNeverFall(float[] given, float[] kept) =>
        Assert.Equal(kept, new SceneObject("Sight").With(new HolographicSight { m_BrightnessSettings = given })
            .Copy().Require<HolographicSight>().m_BrightnessSettings);

    [Theory]
    [InlineData("light")]
    [InlineData("laser")]
    public void ALightStartsAsItWasSetAlsoAfterBeingStoredAndGoesOutWhenPutAway(string kind)
    {
        var (light, loaded) = (Lamp(kind), Lamp(kind));
        // The light is switched on and stored before a frame runs, and must come back on at half
        // strength: 2 * 0.5 = 1 for the bulb.
        var owner = ((Component)light).Object;
        (light.on, light.brightness) = (true, 0.5f);
        owner.Active = false;
        SaveData.Copy((ITolvSerializableComponent)light, (ITolvSerializableComponent)loaded);
        owner.Active = true;
        World.RunFrames();
        Assert.All([light, loaded], each => Assert.Equal((true, kind == "light" ? 1f : 0.375f), (each.on, Strength(each))));

        // This time the light has been running when it is put away, so it must be off afterwards,
        // and one toggle must be enough to turn it on.
        owner.Hidden().Active = true;
        World.RunFrames();
        Assert.False(light.on);
        light.Toggle();
        Assert.True(light.on);

        // Lamp hangs a bulb under both kinds, but the laser leaves it hidden, so the search finds
        // no light there and the end of the line is read instead.
        static float Strength(IWieldableFlashlight lamp) =>
            ((Component)lamp).GetInChildren<PointLight>()?.Intensity ?? ((Component)lamp).Require<LineView>().EndColor.A;
    }

    [Fact]
    public void TheLasersDotLiesJustBeforeWhatItHitsAndHidesTheCrosshair()
    {
        var wall = Target(Vector3.Forward * 10.5f);
        var (laser, beam, switchedOn) = (new WieldableLaserPointer(), new LineView(), 0);
        var gun = Gun(new InHand(), laser, beam);
        laser.onToggleOn += () => switchedOn++;
        // Switches on twice on purpose: the event is raised by both assignments, which the count
        // of 2 expects.
        laser.on = laser.on = true;
        World.RunFrames();
        var flare = gun.RequireChild("LaserFlare");
        Assert.Equal((2, FpsCrosshair.None, true), (switchedOn, gun.crosshair.value, laser.CheckDoesHit(out var dot)));
        // The dot is 0.0025 short of 10, where the wall's near face lies, so the flare is not
        // buried in the surface. It faces back along the beam.
        Assert.Equal((9.9975f, 9.9975f, -1f), (dot.Z, flare.Transform.Position.Z, MathF.Round(flare.Transform.Forward.Z, 3)));
        // The beam is drawn with the weapon in hand, while the flare belongs to the world it lies
        // on.
        Assert.Equal((true, false), (InHand.Holds(beam), InHand.Holds(flare.RequireInChildren<QuadView>())));

        // With nothing to hit, the beam still needs an end and is drawn 100 units ahead.
        wall.Active = false;
        World.RunFrames();
        Assert.Equal((false, Vector3.Forward * 100f), (laser.CheckDoesHit(out _), beam.Points[1]));
        // The wall returns first, so that the missing hit below is due to the laser being off.
        wall.Active = true;
        World.RunFrames();
        laser.Toggle();
        Assert.Equal((false, false, FpsCrosshair.Default), (laser.CheckDoesHit(out _), beam.Enabled, gun.crosshair.value));
    }

    [Fact]
    public void TheLaserBringsItsOwnAimerAndLeavesNoLeastAccuracy()
    {
        var (plain, special, laser) =
            (new AnimOnlyAimer(), new AnimOnlyAimer { m_StartActive = false }, new WieldableLaserPointer());
        // The special aimer starts inactive, as the switch requires, which leaves the plain one in
        // use until the laser goes on.
        var gun = Gun(new ModularFirearm { m_MinAccuracy = 0.3f }, special, plain, laser,
            new LaserPointerAimerSwitch { m_LaserAimerModule = special });
        laser.on = true;
        Assert.Equal((special, 0.85f), (gun.aimer, gun.minAccuracy));

        // Putting the gun away turns the laser off, which restores the plain aimer. The least
        // accuracy is then 0, not the 0.3 given to the gun.
        gun.Object.Hidden().Active = true;
        Assert.Equal((plain, 0f, false), (gun.aimer, gun.minAccuracy, special.Enabled));
    }

    [Fact]
    public void WhatIsSetUpWronglySaysSoAndThrowsNothing()
    {
        var (aimer, light, scope) = (new AnimOnlyAimer(), new WieldableFlashlight(), new RenderTextureScope());
        var owner = new SceneObject("Bare", components: [light, new HolographicSight(), new RecoilPushback(), scope]);
        // The light's object is its own owner instead of a child, which disables the flashlight,
        // so switching it on below has no effect.
        light.m_Switch.m_LightObject = owner;
        // The messages are compared in order, so the bare object has to be added before the gun
        // with its laser aimer. Fatigue, overheating and targeting must put up with the lack of a
        // firearm without a message.
        World.Add(owner.With(new FirearmAimFatigue(), new FirearmOverheat(), new LaserTargetingSystem()));
        Gun(aimer, new WieldableLaserPointer(), new LaserPointerAimerSwitch { m_LaserAimerModule = aimer });
        (light.on, light.brightness, scope.fov, scope.transparency) = (true, 0.5f, 120f, 1f);

        Assert.Equal((false, false, 90f), (light.Enabled, light.on, scope.fov));
        Assert.Equal(
        [
            "Light object should be a child of the flashlight",
            "Holosight reticule does not have a mesh: Bare",
            "RecoilPushback component must be attached to an object with a component that implements IModularFirearm",
            "LaserPointerAimerSwitch requires that the laser aimer be inactive on start, and the aimer to replace is active.",
        ], World.TakeErrors());
    }

    /// <summary>
    /// The opacity is 1 - (angle / 25) squared, held at 0: 12.5 degrees gives 1 - 0.25 = 0.75.
    /// Within the first degree there is no parallax, so a small sway leaves the picture still.
    /// </summary>
    [Theory]
    [InlineData(0f, 1f, 0f)]
    [InlineData(0.9f, 0.9987f, 0f)]
    [InlineData(12.5f, 0.75f, -1.99f)] // -10 * (sin 12.5 - sin 1)
    [InlineData(-30f, 0f, 4.825f)]
    public void AScopesPictureFadesAndShiftsOffItsAxis(float degrees, float transparency, float parallax)
    {
        var (scope, eyes) = (Scope(), Wielded().wielder!.fpCamera!.cameraTransform);
        // Hangs the scope half a unit from the eyes and swings it round them, so that the given
        // angle is the one between the view and the scope.
        scope.Transform.SetParent(eyes, keepWorldPose: false);
        scope.Transform.LocalPosition = Quaternion.FromAngles(0f, degrees, 0f) * Vector3.Forward * 0.5f;
        World.RunFrames();

        var (lens, camera, reticule) = (scope.m_MeshRenderer!.Values().Lens!, scope.m_Camera!, scope.m_ReticuleTransform!);
        // This is the height of a 20 degree view at a distance of 1, where the reticule stands.
        // Scaling its size and shift by it keeps the reticule in line with the picture on the
        // lens.
        var view = 2f * MathF.Tan(10f * Maths.DegreesToRadians);
        Assert.Equal(
            [transparency, parallax, 0.2f * parallax, 0.2f * parallax * view, view, 3.75f * parallax],
            [lens.Opacity, scope.parallax.X, lens.Parallax.X, reticule.LocalPosition.X, reticule.LocalScale.X,
                Maths.DeltaAngle(0f, camera.Transform.LocalAngles.Y)],
            (a, b) => MathF.Abs(a - b) < 0.005f);
        Assert.Equal((transparency > 0f, transparency > 0f), (camera.IsRunning, reticule.Object.Active));
        // The reticule is there for the scope's camera only and must be gone once that has drawn,
        // or the player would see it hanging in the world.
        camera.NoteDrawn();
        Assert.False(reticule.Object.Active);
    }

    /// <summary>
    /// The texture is at least 256 wide and otherwise a power of two that may be smaller than the
    /// area covered: 1024 pixels get 512, and 1080 get 1024.
    /// </summary>
    [Theory]
    [InlineData(100, 256)]
    [InlineData(1024, 512)]
    [InlineData(1080, 1024)]
    public void WithoutEyesAScopeRestsOnATextureThatSuitsTheDisplay(int pixels, int side)
    {
        // The extra half pixel keeps rounding from turning the wanted count into one less. Without
        // a player the camera stays off, and a field of view of 0.5 is raised to 1.
        var scope = Scope(coverage: (pixels + 0.5f) / Device.DesktopMode.Height);
        (scope.fov, scope.transparency) = (0.5f, 1f);
        World.RunFrames();

        Assert.Equal((side, 1f, false), (scope.m_Camera!.Target!.Width, scope.m_Camera.FieldOfView, scope.m_Camera.IsRunning));
    }

    [Fact]
    public void AimingTiresAlsoAfterTheWeaponWasPutAwayAimed()
    {
        var fatigue = new FirearmAimFatigue { m_StaminaLoss = 30f };
        var gun = Wielded(new AnimOnlyAimer(), fatigue);
        var stamina = World.Player.Require<IStaminaSystem>();
        // The drain is full at 60, half at 37.5 and gone at 25, so aiming alone does not exhaust
        // the wielder.
        Assert.Equal([0f, 0.3f, 0.6f],
            new[] { 25f, 37.5f, 60f }.Select(left => MathF.Round(fatigue.GetStaminaDrain(stamina, left), 3)));

        // The gun is put away while still aimed, and the second round shows that aiming tires
        // again after that. The three seconds of rest bring the stamina back to 100, so both
        // rounds start alike.
        for (var draw = 0; draw < 2; draw++)
        {
            gun.aimToggleHold.on = true;
            World.Run(1f);
            Assert.Equal(80f, stamina.stamina, 1f);
            gun.Object.Active = false;
            World.Run(3f);
            Assert.Equal(100f, stamina.stamina);
            gun.Object.Active = true;
        }
    }

    /// <summary>
    /// The gun points 60 degrees down. Ignoring pitch gives the full 3.75 backwards; scaling leaves
    /// cos 60 of it, 1.875; in three dimensions sin 60 of it, 3.248, also lifts the wielder. A push
    /// meant for the air does nothing on the ground.
    /// </summary>
    [Theory]
    [InlineData(PitchMode.Ignore, false, 0f, -3.75f)]
    [InlineData(PitchMode.ScaleForce, false, 0f, -1.875f)]
    [InlineData(PitchMode.Full3D, false, 3.248f, -1.875f)]
    [InlineData(PitchMode.Full3D, true, 0f, 0f)]
    public void AShotAtTheGroundPushesItsWielderBack(PitchMode mode, bool airborneOnly, float up, float ahead)
    {
        var gun = Wielded(new HitscanShooter(),
            new RecoilPushback { m_Force = 300f, m_PitchMode = mode, m_AirborneOnly = airborneOnly });
        // From eyes at a height of 1.6, a point on the ground 1.6 * tan 30 ahead lies 60 degrees
        // below the horizon.
        World.LookAt(Vector3.Forward * 1.6f * MathF.Tan(30f * Maths.DegreesToRadians));
        World.Run(0.3f);
        Shoot(gun, 1);
        World.RunSteps();

        var velocity = World.Player.motionController!.characterController.velocity;
        Assert.Equal(up, velocity.Y, 0.3f);
        Assert.Equal(ahead, velocity.Z, 0.1f);
    }

    /// <summary>
    /// A cone of 40 degrees reaches 20 to each side, and a softness of 0.5 starts the fade at 10.
    /// It is linear in the cosine: at 15 degrees (0.966 - 0.940) / (0.985 - 0.940) is about 0.58.
    /// </summary>
    [Theory]
    [InlineData(0f, 1f)]
    [InlineData(9f, 1f)]
    [InlineData(15f, 0.583f)]
    [InlineData(21f, 0f)]
    [InlineData(180f, 0f)]
    public void ALightsConeFadesTowardsItsRim(float degrees, float share)
    {
        var light = World.Add(new PointLight { ConeAngle = 40f, ConeSoftness = 0.5f });
        // Turning the light shows that the cone follows its direction and is not fixed to the
        // world's axis.
        light.Transform.Angles = Vector3.Up * 90f;
        var way = Quaternion.FromAngles(0f, 90f + degrees, 0f) * Vector3.Forward;

        // The cone is packed into four numbers, so one dot product with the direction and a 1
        // gives the share, which still has to be held between 0 and 1.
        Assert.Equal(share, Maths.Clamp01(Vector4.Dot(light.Cone, new(way, 1f))), 0.005f);
    }

    /// <summary>
    /// Calls the shooter directly and not the trigger, so shots go on after an overheat has blocked
    /// the trigger, and no time passes between them to cool the gun.
    /// </summary>
    private static void Shoot(ModularFirearm gun, int times)
    {
        for (var i = 0; i < times; i++)
            gun.shooter!.Shoot(1f, new Hits());
    }

    /// <summary>
    /// Supplies the renderers whose glow and haze are read, and the sound whose playing is counted.
    /// </summary>
    private static FirearmOverheat Heat() => new()
    {
        m_GlowRenderer = new MeshView(),
        m_HazeRenderer = new SceneObject("Haze").Add(new QuadView()),
        m_OverheatSound = MissionSounds.Clip("overheat"),
    };

    /// <summary>
    /// The bulb starts hidden, so a light that shines was switched on by the lamp. The line is
    /// added for both kinds, though Strength needs it only for the laser.
    /// </summary>
    private IWieldableFlashlight Lamp(string kind)
    {
        var bulb = new SceneObject("Bulb", components: [new PointLight { Intensity = 2f }]).Hidden();
        Component lamp =
            kind == "light" ? new WieldableFlashlight { m_Switch = { m_LightObject = bulb } } : new WieldableLaserPointer();
        return World.Add(new SceneObject("Lamp", components: [lamp, new LineView()], children: [bulb]))
            .Require<IWieldableFlashlight>();
    }

    /// <summary>
    /// The reticule and the camera are children, so they move with the scope; the reticule starts
    /// one unit ahead, the distance that its expected size is worked out for.
    /// </summary>
    private RenderTextureScope Scope(float coverage = 0.1f)
    {
        var reticule = new SceneObject("Reticule", Vector3.Forward);
        var scope =
            new RenderTextureScope { m_ScreenCoverage = coverage, m_MaterialIndex = 1, m_ReticuleTransform = reticule.Transform };
        World.Add(new SceneObject("Scope", components: [scope, new MeshView { Mesh = Shapes.Disc(0.02f, Color.Black) }],
            children: [new("Camera", components: [new Camera()]), reticule]));
        return scope;
    }
}
