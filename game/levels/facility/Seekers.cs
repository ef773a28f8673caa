/*
 * Builds the two seekers, a ceiling camera and a gun turret. Camera and Turret each load a model,
 * add hit boxes and set the angles, then leave the rest to Assemble, which hangs lamp, lens and
 * effects on the moving head, wires the seeker's events to the sounds and puts the components on
 * the root. Turret adds the parts of its weapon from Gun to that same root. SeekerSignals shares
 * the servo and alarm sources with the wiring here, so both sides start and stop the same sounds.
 */
using Vantrel.Player;
using Vantrel.Shooter;
using static Vantrel.Levels.LevelProps;
using static Vantrel.Shooter.MissionSounds;

namespace Vantrel.Levels;

/// <summary>The security camera and the gun turret, with their lamps, sounds and sparks. Each is a root of its scene.</summary>
internal static class Seekers
{
    /// <summary>It hangs from the given point of a ceiling.</summary>
    public static SceneObject Camera(Vector3 at, float yaw)
    {
        var model = Look("props/servo-camera");
        var (head, lens) = (model.RequireChild("Head"), model.RequireChild("Lamp"));
        // This box turns with the head; the next one belongs to the model.
        head.AddChild(HitBox(new(0f, 0.02f, 0.06f), new(0.26f, 0.24f, 0.42f)));
        model.AddChild(HitBox(Vector3.Down * 0.12f, new(0.24f)));
        var seeker = new CameraSeeker
        {
            m_MinAngles = new(-45f),
            m_MaxAngles = new(45f),
            m_IdleRotations = [new(-45f, -20f), new(45f, -20f)],
        };
        // The idle rotations reach -45 and 45, the very limits set above, so a narrower range must
        // narrow them too.
        return Assemble(new("Security camera", at, Vector3.Up * yaw, children: [model]), seeker, head, lens);
    }

    /// <summary>It stands on the given point.</summary>
    public static SceneObject Turret(Vector3 at, float yaw)
    {
        var model = Look("props/turret");
        var gun = model.RequireChild("Gun");
        // The camera's model brings its own lamp, while the turret's lens is made here. Assemble
        // needs it to carry a MeshView, which it hands to SeekerSignals.
        var lens = gun.AddChild(new("Lens", new Vector3(0f, 0.075f, 0.235f),
            components: [new MeshView { Mesh = Shapes.Sphere(0.045f, Color.White), Material = Material.Glow }]));
        gun.AddChild(HitBox(new(0.07f, 0.02f, 0.15f), new(0.42f, 0.3f, 0.85f)));
        model.AddChild(HitBox(Vector3.Up * 0.38f, new(0.66f, 0.76f, 0.66f)));

        // Lower than the gun, or it would block the turret's sight.
        var foot = new BoxCollider { Size = new(0.6f, 0.56f, 0.6f), Center = Vector3.Up * 0.28f };
        var seeker = new TurretSeeker
        {
            m_MinAngles = new(-50f, -40f),
            m_MaxAngles = new(50f, 40f),
            m_IdleRotations = [new(-30f, 0f), new(30f, 0f)],
            m_SuspiciousTime = 1.5f,
            m_StartingHealth = 150f,
        };
        // The foot is a collider on the root, with a layer other than that of the hit boxes. It is
        // 0.56 high, the hit box around it 0.76.
        var turret = new SceneObject("Turret", at, Vector3.Up * yaw, components: [foot], children: [model]);
        turret.Layer = PhysicsFilter.LayerIndex.EnvironmentRough;
        return Assemble(turret, seeker, gun, lens).With(Gun(gun));
    }

    private static Component[] Gun(SceneObject gun)
    {
        // The gun's hit box ends at 0.15 + 0.425 = 0.575, so at 0.62 the shots start just in front
        // of it. A longer box would catch the turret's own bullets.
        var muzzle = gun.AddChild(new("Muzzle", Vector3.Forward * 0.62f)).Transform;
        // One object in two roles: a component of the turret and the effect that the ammunition
        // refers to.
        var bullet = new BulletAmmoEffect { m_Damage = 3f, m_ImpactForce = 0f };
        return
        [
            new SoundSource { Group = SoundGroup.Effects, Spatial = 1f, MinDistance = 5f },
            new AutomaticTrigger { m_ShotSpacing = 10 },
            new HitscanShooter
            {
                m_MuzzleTip = muzzle,
                m_MinimumSpread = 6f,
                m_MaximumSpread = 6f,
                m_Layers = PhysicsFilter.Masks.BulletBlockers.AddLayer(PhysicsFilter.LayerIndex.CharacterControllers),
                m_TracerPrototype = ShotEffects.Tracer,
                m_TracerSize = 0.03f,
            },
            new SimpleReloader { m_MagazineSize = 20, m_StartingMagazine = 20, m_ReloadAudio = Clip("rifle-reload") },
            bullet,
            new InfiniteAmmo { m_Effect = bullet },
            ShotEffects.Flash(muzzle, 0.4f, MissionSounds.Takes("turret-shot", 3)),
            new StandardShellEject
            {
                m_ShellEjectProxy = gun.AddChild(new("Port", new Vector3(-0.13f, 0.05f, 0f), new(0f, 0f, 60f))).Transform,
                m_ShellPrefab = ShotEffects.RifleCasing,
                m_OutSpeed = 2f,
                m_BackSpeed = 0.3f,
                m_AngularVelocityA = new(-500f),
                m_AngularVelocityB = new(500f),
            },
            new ShotPools(),
        ];
    }

    private static SceneObject Assemble(SceneObject root, CameraSeeker seeker, SceneObject head, SceneObject lens)
    {
        // The light hangs before the head, so that it also falls on the seeker itself. The lens goes out with it.
        var light = new PointLight { Range = 2.5f, Intensity = 0.8f };
        // The head tilts and its parent turns sideways, so the head must already hang from
        // something when it gets here. Lamp and lens follow both movements.
        lens.Transform.SetParent(head.AddChild(new("Light", new Vector3(0f, 0.05f, 0.5f), components: [light])).Transform);
        (seeker.m_HorizontalServoTransform, seeker.m_VerticalServoTransform) = (head.Transform.Parent!, head.Transform);
        (seeker.m_LookTransform, seeker.m_CameraLight) = (head.Transform, light);

        var (voice, alarm, servo, sparks) = (Sound("camera-beep"), Sound("alarm"), Sound("camera-servo"), Sparks());
        var (alert, powerDown) = (Clip("camera-alert"), Clip("power-down"));
        // The voice is not looped: it plays single sounds. Alarm and servo go on until they are
        // stopped.
        alarm.Loop = servo.Loop = true;
        head.AddChild(new("Effects", components: [voice, alarm, servo, sparks]));
        var signals = new SeekerSignals { m_Lens = lens.Require<MeshView>(), m_Servo = servo, m_Alarm = alarm };
        seeker.m_OnSuspicious.Wire(voice.Play);
        seeker.m_OnEngaged.Wire(() => voice.PlayOnce(alert));
        // SoundAlarm, unlike Play, leaves a sounding alarm alone, so engaging again does not start
        // it over. Only idling or being killed stops it here; mere suspicion just beeps.
        seeker.m_OnEngaged.Wire(signals.SoundAlarm);
        seeker.m_OnIdle.Wire(alarm.Stop);
        seeker.m_OnKilled.Wire(alarm.Stop);
        seeker.m_OnKilled.Wire(sparks.Play);
        // Played on the voice, because the alarm has just been stopped. The lambda is there to
        // pass the clip.
        seeker.m_OnKilled.Wire(() => voice.PlayOnce(powerDown));
        var metal = new SimpleSurface { m_Surface = FpsSurfaceMaterial.MetalHollowHeavy };
        return root.With(new TolvSerializedGameObject(), metal, seeker, signals);
    }

    // On this layer it stops bullets, and not the seeker's own sight.
    private static SceneObject HitBox(Vector3 at, Vector3 size) =>
        new("HitBox", at, components: [new BoxCollider { Size = size }, new BasicDamageHandler()])
        {
            Layer = PhysicsFilter.LayerIndex.CharacterPhysics,
        };

    /// <summary>
    /// Played once the seeker is killed: 30 sparks at once, then 25 a second for 1.2 s, which makes
    /// 30 more.
    /// </summary>
    private static ParticleEmitter Sparks() => new()
    {
        Texture = Texture.Load("mission/hud/effects/spark"),
        Burst = 30,
        Rate = 25f,
        Duration = 1.2f,
        Shape = EmitterShape.Ball,
        Radius = 0.1f,
        Facing = ParticleFacing.Motion,
        Lifetime = (0.4f, 0.9f),
        Speed = (1f, 3.5f),
        Size = (0.06f, 0.14f),
        Gravity = 9.81f,
    };
}
