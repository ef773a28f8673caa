using Vantrel.Shooter;

namespace Vantrel.Player;

/// <summary>
/// Something in the player's arms with all that every such thing has: it is drawn and lowered, bobs and sways, and has poses
/// for sprinting and crouching.
/// </summary>
internal class WieldableRig
{
    public const string CrouchStance = "Crouch";

    private static readonly Vector3 s_CrouchShift = new(-0.03f, 0.015f, -0.02f), s_CrouchAngles = new(0f, 0f, 12f);

    private readonly Hold m_Hold;

    public WieldableRig(Hold hold)
    {
        m_Hold = hold;
        Model = ModelFile.Load("mission/weapons/" + hold.Model).Create();
        Arms = ModelFile.Load(ArmsGraphs.Hands).Create();
        Arms.RequireChild("weapon").AddChild(Model);

        // Each of these is moved by one thing: poses, the aiming animation, springs, drawing, and the other animations.
        Root = new SceneObject(hold.Name, children:
        [
            new("Pose", children:
            [
                new(ArmsGraphs.Aim, children:
                [
                    new("Grip", hold.Hip, children:
                    [
                        Springs(new(ArmsGraphs.Lift, children: [new(ArmsGraphs.Tilt, children: [Arms])])),
                    ]),
                ]),
            ]),
        ]);
    }

    public SceneObject Root { get; }
    public SceneObject Arms { get; }
    public SceneObject Model { get; }
    public string ModelName => m_Hold.Model;

    /// <summary>Makes the root the saved template of an inventory item. The wieldable itself is to be added next.</summary>
    public SceneObject AsItem(QuickSlotItemBase item, Animator animator)
    {
        item.m_InventoryID = m_Hold.Key;
        item.m_DisplayImage = Texture.Load("mission/hud/weapons/" + m_Hold.Model);
        var saved = new TolvSerializedGameObject { m_PrefabStrongID = NameHash.Of(m_Hold.Name), m_OtherComponents = [animator] };
        saved.m_Position = saved.m_Rotation = TransformSerialization.Ignore; // or it would stay halfway between two poses
        return Root.With(saved, item, animator, new SoundSource { Group = SoundGroup.Effects });
    }

    public T Sprint<T>() where T : ProceduralSprintAnimationHandler, new() => Paced(new T
    {
        m_SprintOriginPos = PoseOfGrip(m_Hold.SprintShift, m_Hold.SprintAngles),
        m_SprintOriginRot = m_Hold.SprintAngles,
        m_SprintOffset = new(0.025f, 0.018f),
        m_SprintRotation = new(1.5f, 3f, 3f),
        m_FullStrengthSpeed = 7f,
    });

    /// <summary>Fits a sprint handler of any kind to the player's gait.</summary>
    public static T Paced<T>(T handler) where T : BaseSprintAnimationHandler
    {
        (handler.m_MinSpeed, handler.m_InTime, handler.m_OutTime) = (4.5f, 0.25f, 0.14f); // a walk is 4
        return handler;
    }

    public T Stances<T>() where T : BaseWieldableStanceManager, new() => new()
    {
        m_Stances = [new(CrouchStance, PoseOfGrip(s_CrouchShift, s_CrouchAngles), s_CrouchAngles, inTime: 0.25f, outTime: 0.2f)],
    };

    private static SceneObject Springs(SceneObject child) =>
        new("Springs", children: [child], components:
        [
            new AdditiveTransformHandler(),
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

    /// <summary>A pose turns about the eyes. This is the position that makes it turn about the grip, and shift that.</summary>
    private Vector3 PoseOfGrip(Vector3 shift, Vector3 angles) => m_Hold.Hip + shift - Quaternion.FromAngles(angles) * m_Hold.Hip;

    /// <summary>The key is an inventory key or any other id. Hip is the grip's place as seen from the eyes.</summary>
    public record Hold(string Name, string Model, int Key, Vector3 Hip)
    {
        // Across the chest.
        public Vector3 SprintShift { get; init; } = new(-0.01f, 0.02f, -0.02f);
        public Vector3 SprintAngles { get; init; } = new(-4f, -36f, 20f);
    }
}
