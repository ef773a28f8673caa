/*
 * Puts accessories on weapon models and builds what makes them work: a lit reticle, a lamp, a
 * laser, a telescope picture and a barrel that glows with heat. Mount loads a model and poses it
 * in the gun's axes; Sight, Light and Laser then take such a mounted object, look up its named
 * children and add components. Scope and HotBarrel need no mounted model and work on parts of the
 * weapon itself.
 */
using Vantrel.Shooter;

namespace Vantrel.Player;

/// <summary>
/// Sights, lights and lasers. Mounting one only puts its model on a weapon's, as is enough for a weapon that lies about; the
/// other functions bring a mounted one to life.
/// </summary>
internal static class Attachments
{
    /// <summary>
    /// Both the sight's mounting and the aim point start from this, so moving it keeps them
    /// together; the aim point now comes to (0, 0.1505, 0).
    /// </summary>
    private static readonly Vector3 s_CarbineRail = new(0f, 0.1105f, 0.02f);
    private static readonly Color s_Laser = Color.Hex(0xFF2A1A);

    /// <summary>The middle of the holographic sight's rear edge, in the carbine's own axes.</summary>
    public static Vector3 CarbineRearSight => s_CarbineRail + new Vector3(0f, 0.04f, -0.02f);

    public static (SceneObject Sight, SceneObject Light, SceneObject Laser) MountOnCarbine(SceneObject gun) =>
        (Mount(gun, "holo-sight", s_CarbineRail),
            Mount(gun, "weapon-light", new(0.0205f, 0.08f, 0.19f), roll: -90f),
            Mount(gun, "laser-module", new(-0.0205f, 0.08f, 0.19f), roll: 90f));

    public static SceneObject MountLauncherLaser(SceneObject gun) =>
        Mount(gun, "laser-module", new(-0.03f, 0.13f, 0.42f), roll: 45f);

    public static void Sight(SceneObject mounted)
    {
        var reticule = mounted.RequireChild("reticle");
        reticule.Add(new QuadView { Texture = ShotEffects.Picture("reticle"), Size = new(0.016f) });
        mounted.With(new TolvSerializedGameObject(), new HolographicSight
        {
            m_Reticule = reticule,
            m_Color = s_Laser,
            m_BrightnessSettings = [0.3f, 0.5f, 0.75f, 1f],
            m_BrightnessSetting = 3,
        });
    }

    public static void Light(SceneObject mounted)
    {
        var lamp = new PointLight
        {
            Color = Color.Hex(0xFFF4E0),
            Intensity = 2.2f,
            Range = 20f,
            ConeAngle = 42f,
            ConeSoftness = 0.55f,
        };
        // Hidden at first, so the lamp starts dark. Lens and beam move under this object, which
        // lets the flashlight show or hide glow, beam and light by switching one object.
        var shining = mounted.AddChild(new SceneObject("Shining").Hidden());
        shining.AddChild(mounted.RequireChild("lens"));
        shining.AddChild(mounted.RequireChild("beam")).With(lamp, new TowardsCrosshair { m_Distance = 8f, m_MostDegrees = 4f });
        mounted.With(new TolvSerializedGameObject(), new WieldableFlashlight { m_Switch = { m_LightObject = shining } });
    }

    public static WieldableLaserPointer Laser(SceneObject mounted)
    {
        var source = mounted.RequireChild("beam").With(new TowardsCrosshair { m_MostDegrees = 3f });
        return mounted
            .With(new TolvSerializedGameObject(), new LineView { Texture = ShotEffects.Picture("laser-beam"), Width = 0.012f })
            .Add(new WieldableLaserPointer
            {
                m_LaserSource = source.Transform,
                m_LaserColour = s_Laser,
                m_FlareSize = 0.35f,
                m_FlareMaterial = ShotEffects.Picture("laser-dot"),
            });
    }

    /// <summary>Makes the rear lens of a model's own telescope show a picture.</summary>
    public static void Scope(SceneObject rearSight, Color sky)
    {
        var reticule = new SceneObject("Reticule", Vector3.Forward * 0.1f,
            components: [new InWorld(), new QuadView { Texture = ShotEffects.Picture("scope-reticule") }]);
        // The reticule is a child of the camera, 0.1 ahead of it, so it stays in the middle of the
        // picture however the camera turns.
        var camera = new SceneObject("ScopeCamera", components: [new Camera { Background = sky }], children: [reticule]);
        rearSight.AddChild(new("Scope", Vector3.Back * 0.0003f, components:
        [
            new TolvSerializedGameObject(),
            new MeshView { Mesh = Shapes.Disc(0.018f, Color.Hex(0x24405A)) },
            new RenderTextureScope
            {
                m_FOV = 6f,
                m_ScreenCoverage = 0.5f,
                m_OpaqueAngle = 15f, // so that its camera rests at the hip
                m_ScopeRingNormalised = 1.05f,
                m_ReticuleTransform = reticule.Transform,
            },
        ], children: [camera.Hidden()]));
    }

    /// <summary>Lengthens the barrel by a sleeve that can glow, and gives the component for the firearm's own object.</summary>
    public static FirearmOverheat HotBarrel(Transform muzzle, float heatPerShot)
    {
        const float length = 0.2f;
        var sleeve = new MeshView { Mesh = Shapes.Cylinder(0.019f, length, Color.Hex(0x34363F)) };
        var haze = new QuadView
        {
            Texture = ShotEffects.Picture("heat-haze"),
            Size = new(0.1f, 0.16f),
            Pivot = new(0.5f, 0f),
            FacesCamera = true,
        };
        // The sleeve is 0.2 long and the muzzle moves by 0.17, so 0.03 still covers the old
        // barrel. Whatever uses this transform, such as flash and smoke, moves out with it, and a
        // second call would move it again.
        muzzle.LocalPosition += Vector3.Forward * (length - 0.03f);
        // Centred half a length behind the new muzzle, so that its front end lies just there.
        muzzle.Object.AddChild(new("Sleeve", Vector3.Back * length / 2f, Vector3.UnitX * 90f, components: [sleeve]));
        muzzle.Object.AddChild(new("Haze", Vector3.Back * length / 3f, components: [haze, new Wavering()]));
        return new()
        {
            m_HeatPerShot = heatPerShot,
            m_GlowRenderer = sleeve,
            m_HazeRenderer = haze,
            m_OverheatSound = MissionSounds.Clip("overheat"),
        };
    }

    private static SceneObject Mount(SceneObject gun, string model, Vector3 at, float roll = 0f)
    {
        var mounted = gun.AddChild(ModelFile.Load("mission/weapons/" + model).Create());
        // Set after the model has joined the gun, so that whatever pose it had before gives way to
        // one in the gun's axes.
        mounted.Transform.SetLocalPose(at, Quaternion.FromAngles(0f, 0f, roll));
        return mounted;
    }

    private sealed class Wavering : Component
    {
        /// <summary>
        /// The width swings between 0.8 and 1.2 and the height between 0.85 and 1.15, at different
        /// rates so that the pulse looks uneven. The scale comes from the clock and not from the
        /// last frame, so no error builds up.
        /// </summary>
        protected override void OnFrame(float dt) =>
            Transform.LocalScale = new(1f + 0.2f * MathF.Sin(Clock.Time * 17f), 1f + 0.15f * MathF.Sin(Clock.Time * 11f), 1f);
    }
}
