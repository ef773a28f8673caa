using Vantrel.Shooter;

namespace Vantrel.Player;

/// <summary>A firearm in the player's arms with all that every one of them has, before it is given its modules.</summary>
internal sealed class FirearmRig
{
    public const string CrouchStance = "Crouch";

    private static readonly Vector3 s_CrouchShift = new(-0.03f, 0.015f, -0.02f), s_CrouchAngles = new(0f, 0f, 12f);

    private readonly Build m_Build;
    private readonly SceneObject m_Gun;

    public FirearmRig(Build build)
    {
        m_Build = build;
        m_Gun = ModelFile.Load("mission/weapons/" + build.Model).Create();
        Muzzle = m_Gun.RequireChild("muzzle").Transform;
        Port = m_Gun.RequireChild("ejection").AddChild(new("Port", angles: new(16f, 0f, -50f), scale: new(0.7f))).Transform;
        var rearSight = m_Gun.RequireChild("rear_sight").Transform.Position;
        Eye = new SceneObject("Eye", rearSight + Vector3.Back * build.EyeRelief).Transform;

        // Each of these is moved by one thing: poses, the aiming animation, springs, drawing, and the other animations.
        Root = new SceneObject(build.Name, children:
        [
            new("Pose", children:
            [
                new(ArmsGraphs.Aim, children:
                [
                    new("Grip", build.Hip, children:
                    [
                        Eye.Object,
                        Springs(new(ArmsGraphs.Lift, children: [new(ArmsGraphs.Tilt, children: [Arms()])])),
                    ]),
                ]),
            ]),
        ]);
    }

    public SceneObject Root { get; }
    public Transform Muzzle { get; }

    /// <summary>Where casings leave, along its up. So near the eyes they would be too large at full scale.</summary>
    public Transform Port { get; }

    /// <summary>Where the eye belongs behind the sights.</summary>
    public Transform Eye { get; }

    /// <summary>Makes the template of an inventory item of it. The ammunition module is added here.</summary>
    public QuickSlotItemBase Assemble(
        QuickSlotItemBase item, AnimatorGraph graph, SharedAmmoType ammo, BulletAmmoEffect bullet, params Component[] modules)
    {
        var animator = new Animator(graph);
        var firearm = new ModularFirearm
        {
            m_Animator = animator,
            m_PoseTransform = Root.RequireChild("Pose").Transform,
            m_RaiseDuration = ArmsGraphs.DrawSeconds,
            m_LowerAnimTrigger = "Lower",
            m_DeselectDuration = ArmsGraphs.LowerSeconds,
            m_AirAccuracy = 0.4f,
            m_DryFireSound = MissionSounds.Clip("dry-fire-1"),
            m_WeaponRaiseSound = MissionSounds.Clip("weapon-raise-1"),
        };
        item.m_ItemKey = m_Build.Key;
        item.m_DisplayImage = Texture.Load("mission/hud/weapons/" + m_Build.Model);

        Root.With(
            new TolvSerializedGameObject { m_PrefabStrongID = NameHash.Of(m_Build.Name), m_OtherComponents = [animator] },
            item,
            animator,
            new SoundSource { Group = SoundGroup.Effects },
            firearm,
            new InputFirearm(),
            new FirearmAnimEventsHandler(),
            bullet,
            new SharedPoolAmmo { m_AmmoType = ammo, m_Effect = bullet })
            .With(modules)
            .With(Sprint(), Stances(), new ShotPools());

        var lowering = MissionSounds.Clip("weapon-lower-1");
        item.m_OnDeselect.Wire(() => firearm.PlaySound(lowering));
        var smoke = Muzzle.Object.AddChild(new("Smoke")).Add(ShotEffects.Smoke());
        Root.Require<BaseRecoilHandlerBehaviour>().m_OnRecoil.Wire(smoke.Play);
        return item;
    }

    private SceneObject Arms()
    {
        var arms = ModelFile.Load(ArmsGraphs.Hands).Create();
        var (magazine, bolt) = (arms.RequireChild("magazine"), arms.RequireChild("bolt"));
        magazine.AddChild(m_Gun.RequireChild("magazine"));
        bolt.AddChild(m_Gun.FindChild("slide") ?? m_Gun.RequireChild("bolt"));
        arms.RequireChild("weapon").AddChild(m_Gun);
        return arms;
    }

    // Turning about the eye's place keeps the sights in line with each other.
    private SceneObject Springs(SceneObject child) =>
        new("Springs", children: [child], components:
        [
            new AdditiveTransformHandler { m_PivotOffset = Eye.LocalPosition },
            new AdditiveKicker { m_LeadIn = 0.03f },
            new WeaponBob { m_HorizontalBobRange = 0.008f, m_VerticalBobRange = 0.005f },
            new WeaponMomentumSway { m_HorizontalMultiplier = -0.3f, m_VerticalMultiplier = -0.4f, m_DampingTime = 0.12f },
            new CharacterMovementSway
            {
                m_ForwardsSway = new(new(0f, -0.015f, -0.02f), roll: 0f, speed: 6f),
                m_ReverseSway = new(new(0f, -0.01f, 0.015f), roll: 0f, speed: 3f),
                m_LeftSway = new(new(0.006f, -0.004f, 0f), roll: 4f, speed: 4f),
                m_RightSway = new(new(-0.006f, -0.004f, 0f), roll: -4f, speed: 4f),
                m_DampingTime = 0.15f,
            },
        ]);

    private ProceduralFirearmSprintHandler Sprint() => new()
    {
        m_MinSpeed = 4.5f, // a walk is 4
        m_InTime = 0.25f,
        m_OutTime = 0.14f,
        m_SprintOriginPos = PoseOfGrip(m_Build.SprintShift, m_Build.SprintAngles),
        m_SprintOriginRot = m_Build.SprintAngles,
        m_SprintOffset = new(0.025f, 0.018f),
        m_SprintRotation = new(1.5f, 3f, 3f),
        m_FullStrengthSpeed = 7f,
    };

    private FirearmWieldableStanceManager Stances() => new()
    {
        m_Stances = [new(CrouchStance, PoseOfGrip(s_CrouchShift, s_CrouchAngles), s_CrouchAngles, inTime: 0.25f, outTime: 0.2f)],
    };

    /// <summary>A pose turns about the eyes. This is the position that makes it turn about the grip, and shift that.</summary>
    private Vector3 PoseOfGrip(Vector3 shift, Vector3 angles) =>
        m_Build.Hip + shift - Quaternion.FromAngles(angles) * m_Build.Hip;

    /// <summary>
    /// Hip is the grip's place as seen from the eyes; the eye relief is their distance from the rear sight when aiming.
    /// </summary>
    public sealed record Build(string Name, string Model, int Key, Vector3 Hip, float EyeRelief)
    {
        // Across the chest.
        public Vector3 SprintShift { get; init; } = new(-0.01f, 0.02f, -0.02f);
        public Vector3 SprintAngles { get; init; } = new(-4f, -36f, 20f);
    }
}
