using Vantrel.Shooter;

namespace Vantrel.Player;

/// <summary>
/// The player's character. It must stay at the root of its scene: its shots ignore all below their topmost ancestor.
/// </summary>
public static class PlayerTemplate
{
    public const string Tag = "Player";
    public const string ShootTargetTag = "ShootTarget";
    public const float EyeHeight = 1.6f;

    private const float k_ChestHeight = 1.3f;

    /// <summary>A new template for a game mode to spawn.</summary>
    /// <param name="inventory">With its starting items; when left out, a quick-switch one with rifle and pistol.</param>
    /// <param name="graph">When left out, <see cref="Gait"/>.</param>
    public static SceneObject Build(FpsInventoryBase? inventory = null, MotionGraphContainer? graph = null)
    {
        // An effect stack rewrites its pivot's whole pose, so the height and the pitch sit on objects of their own.
        var player = new SceneObject("Player", children:
        [
            new SceneObject("Yaw", children:
            [
                new SceneObject("UpperBody", at: Vector3.Up * EyeHeight, children:
                [
                    ShootTarget(),
                    new SceneObject("DropPoint", at: Vector3.Down * 0.5f).Into(out Transform dropPoint), // no wall is so near
                    BodyPivot(
                        new SceneObject("Pitch", children:
                        [
                            HeadPivot(Eyes()).Into(out AdditiveTransformHandler head),
                            new SceneObject("WieldableRoot", components: [new TolvSerializedGameObject(), new InHand()])
                                .Into(out Transform hands),
                        ]).Into(out Transform pitch)).Into(out AdditiveTransformHandler body),
                ]).Into(out Transform upperBody),
            ]).Into(out Transform yaw),
        ]);
        player.Tag = Tag;

        inventory ??= new FpsInventoryQuickSwitch { m_StartingItems = Arsenal.StartingItems() };
        (inventory.m_WieldableRoot, inventory.m_DropTransform) = (hands, dropPoint);
        inventory.m_WieldableRootScale = 1f; // the models are life size

        return Walker.Add(player, upperBody, graph ?? Gait()).With(
            new TolvSerializedGameObject { m_PrefabStrongID = NameHash.Of("Player") },
            new FpsSoloCharacter
            {
                m_HeadTransformHandler = head,
                m_BodyTransformHandler = body,
                m_DamageAudioThreshold = 1f, // below a soldier's shot
                m_SoftLandings = BodySounds.SoftLandings,
                m_HardLandings = BodySounds.HardLandings,
                m_MinLandingThreshold = 2.5f, // a stair's step is no landing
            },
            Voice(player, upperBody.Object),
            new SurfaceFootstepAudioSystem(),
            new BasicHealthManager(),
            new StaminaSystem { m_ExhaustedMotionParameter = "exhausted", m_SprintMotionParameter = "sprint" },
            new MouseAndGamepadAimController
            {
                m_YawTransform = yaw,
                m_PitchTransform = pitch,
                m_MouseTurnAngleMin = 1.05f, // the aim assist slows the look to this: two fifths of the usual speed
                m_MouseTurnAngleMax = 4.2f,
                m_AnalogTurnAngleMin = 60f,
                m_AnalogTurnAngleMax = 220f,
                m_MouseAccelerationMax = 3f,
            },
            inventory,
            new InputInventory(),
            new CharacterInteractionHandler(),
            new InputCharacterMotion { m_ToggleLean = false, m_NoInputCancelsSprint = true },
            new MouseLookMobile(),
            new KeysAsFingers());
    }

    /// <summary>A player who stands in a scene without a game mode. His death starts the scene anew.</summary>
    public static SceneObject Placed(Vector3 at, float yaw = 0f)
    {
        var player = Build().With(new FpsPrototypePlayerController());
        player.Transform.SetLocalPose(at, Quaternion.FromAngles(0f, yaw, 0f));
        return player;
    }

    /// <summary>How he moves in the mission. Against a refresh of 10 a second, a sprint lasts some twelve seconds.</summary>
    public static MotionGraphContainer Gait()
    {
        var graph = CharacterMotionGraph.Build();
        graph.Named<MotionGraphState>("Sprint").behaviours.Add(new DrainStaminaBehaviour { m_DrainRate = 18f });
        graph.Named<MotionGraphState>("Crouch").behaviours
            .Add(new SetWieldableStanceBehaviour { m_StanceName = WieldableRig.CrouchStance });
        return graph;
    }

    // He hears his own body the same wherever he looks, so the sources are not spatial.
    private static FpsCharacterAudioHandler Voice(SceneObject player, SceneObject upperBody)
    {
        SceneObject[] places =
        [
            upperBody.AddChild(new("HeadSounds")),
            upperBody.AddChild(new("BodySounds", Vector3.Up * (k_ChestHeight - EyeHeight))),
            player.AddChild(new("FeetSounds")),
        ];
        return new() { m_AudioData = BodySounds.Voice, m_OneShotSources = Sources(), m_LoopSources = Sources() };

        SoundSource?[] Sources() => [.. places.Select(place => place.Add(new SoundSource()))];
    }

    /// <summary>What soldiers' eyes look for. It sinks with the upper body.</summary>
    private static SceneObject ShootTarget() =>
        new("ShootTarget", at: Vector3.Up * (k_ChestHeight - EyeHeight), components: [new SphereCollider { Radius = 0.25f }])
        {
            Tag = ShootTargetTag,
            Layer = PhysicsFilter.LayerIndex.AiVisibility,
        };

    private static SceneObject BodyPivot(SceneObject child) =>
        new("BodyPivot", children: [child], components:
        [
            new TolvSerializedGameObject(),
            new AdditiveTransformHandler(),
            new BodyLean
            {
                m_MaxLeanAngle = 19f, // any further, and the eyes would leave the capsule and could see through a wall
                m_RequiredClearance = 0.3f,
                m_ResetSpeedStanding = 4.5f, // just above walking
                m_ResetSpeedCrouching = 2.5f,
            },
            new BodyTilt(),
        ]);

    private static SceneObject HeadPivot(SceneObject child)
    {
        var kicker = new AdditiveKicker { m_LeadIn = 0.06f };
        return new SceneObject("HeadPivot", children: [child], components:
        [
            new TolvSerializedGameObject(),
            new AdditiveTransformHandler(),
            kicker,
            new AdditiveJiggle(),
            new CameraShake(),
            new HeadBobV2 { m_HorizontalDistance = 0.02f, m_VerticalDistance = 0.025f },
            new BreathingEffect { m_PitchMax = 0.3f },
            new HeadDuck(),
            new PeekVertical { m_MotionGraphKey = "canPeek" },
            new CharacterEventKickTrigger // even the landing of a plain jump is felt
            {
                m_Kicker = kicker,
                m_KickDuration = 0.4f,
                m_MinGroundImpact = 2.5f,
                m_MaxGroundImpact = 18f,
                m_MaxKickDistance = 0.3f,
                m_MaxKickAngle = 10f,
            },
        ]);
    }

    private static SceneObject Eyes() =>
        new SceneObject("Eyes", children:
        [
            new SceneObject("Offset", children:
            [
                new SceneObject("Camera", components: [new Camera(), new SoundListener()]) { Tag = Camera.MainTag },
                new SceneObject("Aim").Into(out Transform aim),
            ]).Into(out Transform offset),
        ]).With(new TolvSerializedGameObject(), new FirstPersonCamera { m_OffsetTransform = offset, m_AimTransform = aim });
}
