/*
 * Assembles a soldier in code from the figure and rifle models. Create first adds the rifle, the
 * voice and the eyes as children, because the NPC it makes next refers to the first two and
 * searches for the others when it is created. It then attaches the components that NPC.OnCreated
 * requires, such as the animator, the body, the agent and the hit effects. AtPost wraps Create for
 * a floor plan and adds the patrol. Preloads reads the same two model files that Create and Rifle
 * load later.
 */
using Vantrel.Shooter;
using Vantrel.Survival;
using static Vantrel.Shooter.PhysicsFilter;

namespace Vantrel.Mission;

/// <summary>Builds the soldiers of the mission.</summary>
public static class Soldier
{
    private const string k_Figure = "mission/characters/soldier", k_Rifle = "mission/weapons/rifle";
    private const int k_Side = 1;

    public static readonly IReadOnlyList<string> Looks = ["guard", "heavy", "captain"];

    /// <summary>What can be read on worker threads before a soldier is made.</summary>
    public static IEnumerable<Action> Preloads() => [() => ModelFile.Load(k_Figure), () => ModelFile.Load(k_Rifle)];

    /// <summary>The soldier of a floor plan's post, together with the points of his patrol.</summary>
    public static SceneObject AtPost(FloorPlan.Post post, string look = "guard")
    {
        var soldier = Create(post.Name, post.Position, post.Yaw, look).Into(out NPC npc);
        SceneObject[] points = [.. (post.Patrol ?? []).Select(point => new SceneObject("PatrolPoint", point))];
        // The name must match a member of the enum, including its case, or Parse throws. A post
        // without a patrol is fine and gives an empty array.
        npc.defaultBehavior = Enum.Parse<NPC.DefaultBehavior>(post.Behaviour);
        npc.patrolPoints = [.. points.Select(point => point.Transform)];
        npc.radiusToTakeRandomPosition = post.Radius;
        // The patrol points are his siblings and not his children, or they would move along with
        // him.
        return new($"Post_{post.Name}", children: [soldier, .. points]);
    }

    /// <summary>
    /// A soldier who stands guard. He needs a <see cref="WalkableArea"/> in his scene, and uses its <see cref="CoverList"/>.
    /// </summary>
    public static SceneObject Create(string name, Vector3 position, float yaw, string look = "guard")
    {
        var model = ModelFile.Load(k_Figure);
        var soldier = model.Create(look);
        SoldierLimbs.AddTo(soldier);
        (soldier.Name, soldier.Layer) = (name, LayerIndex.CharacterControllers);
        soldier.Transform.SetLocalPose(position, Quaternion.FromAngles(0f, yaw, 0f));

        var rifle = soldier.RequireChild("weapon").AddChild(Rifle());
        // This one source on the head serves his pain, alert and death sounds. The other Speaker,
        // added to the soldier himself below, is the one that NPC takes as its source for shots
        // and ricochets.
        var voice = soldier.RequireChild("head").Add(Speaker());
        soldier.AddChild(Eyes());
        // With debug left at its default of true he would never run TargetMachine. The shot and
        // pain clips are picked once and stay his for life, while the alert and death clips are
        // picked anew each time from their arrays.
        var npc = new NPC
        {
            debug = false,
            myFraction = k_Side,
            damage = 4f,
            shootingAccuracySpread = 0.065f,
            shotLayerMask = LayerFilter.Default | LayerFilter.EnvironmentRough | LayerFilter.DynamicProps
                | LayerFilter.CharacterControllers | LayerFilter.Doors,
            calmDownTimer = 8f,
            patrolSpeed = 1.1f,
            wanderingSpeed = 0.9f,
            followSpeed = 1.3f,
            fireSFX = Chance.Pick(MissionSounds.Takes("enemy-shot", 4)),
            hitSound = Chance.Pick(MissionSounds.Takes("soldier-pain", 4)),
            enemySpotted = MissionSounds.Takes("soldier-alert", 3),
            painSFX = MissionSounds.Takes("soldier-down", 3),
            hitSFX = voice,
            voiceSFX = voice,
            painSfxAudioSource = voice,
            healthBar = soldier.AddChild(HealthBar.Create(at: new(0f, 2.1f, 0f))).Require<HealthBar>(),
            dropWeaponItem = rifle.Require<Item>(),
        };
        // The body is kinematic because the agent moves him, and Collapse keeps this one so while
        // it frees those of the limbs. The LootBox is handed to his PlayerHitTarget markers in
        // NPC.OnCreated.
        return soldier.With(
            new CapsuleCollider { Radius = 0.3f, Height = 1.8f, Center = new(0f, 0.9f, 0f) },
            new Body { IsKinematic = true },
            new NavigationAgent(),
            new Animator(SoldierGraph.Build(model)),
            new AimIKLite { bones = [Bone("spine"), Bone("chest")], aimTransform = rifle.Transform },
            Speaker(),
            SoldierEffects.Hits(),
            new LootBox(),
            npc,
            new AIControl(),
            new SoldierPosture(),
            new Toppling(),
            new SoldierFigure
            {
                m_Steps = MissionSounds.Takes("step-stone-walk", 4),
                m_ReloadSound = Chance.Pick(MissionSounds.Takes("soldier-reload", 2)),
            });

        Transform Bone(string bone) => soldier.RequireChild(bone).Transform;
    }

    private static SceneObject Eyes() => new("Eyes", at: new(0f, 1.68f, 0f), components:
    [
        new NPCVision
        {
            layerMaskForOverlap = LayerFilter.AiVisibility,
            layerMaskForVision = Masks.AiVisibilityCheck,
            timeToDetect = 3f,
        },
    ]);

    private static SceneObject Rifle()
    {
        var rifle = ModelFile.Load(k_Rifle).Create();
        // NPC.OnCreated finds this marker and takes its transform as shootPoint, so shots start at
        // the muzzle and follow its forward axis.
        rifle.RequireChild("muzzle").With(new FirePointNPC()).AddChild(SoldierEffects.MuzzleFlash());
        // While he carries the rifle its collider is off and its body kinematic, so it neither
        // collides nor falls. Collapse switches both over before DropWeapon detaches it, and this
        // works only while the rifle is still among his children.
        return rifle.With(
            new BoxCollider { Size = new(0.06f, 0.2f, 0.82f), Center = new(0f, 0.04f, 0.14f), Enabled = false },
            new Body { IsKinematic = true, Mass = 3.5f, Interpolates = true, IsContinuous = true, AngularDrag = 1f },
            new Item { title = "Rifle" });
    }

    private static SoundSource Speaker() =>
        new() { Volume = 0.65f, Spatial = 1f, Group = SoundGroup.Effects, MinDistance = 5f, MaxDistance = 60f };
}
