using Vantrel.App;
using Vantrel.Player;
using Vantrel.Shooter;

namespace Vantrel.Mission;

/// <summary>The tower with everything and everybody in it.</summary>
internal static class MissionScene
{
    // Above any jump and any piece of furniture, so that only the stairs take the player a metre higher.
    private const float k_StreamingHeight = 2.5f;

    // The lobby's guards keep further than this from the spawn point: a new player can look round in peace.
    private const float k_LobbySight = 15f;

    // Of a soldier's shot, by floor: the lobby is where a new player learns.
    private static readonly float[] s_Damage = [2f, 3f, 3f, 4f];

    public static SceneDefinition Definition =>
        new(SceneNames.k_Mission, Build, () => [.. Building.Preloads(), .. Soldier.Preloads()]);

    private static IEnumerable<SceneObject> Build()
    {
        FloorPlan[] plans = [.. FloorPlan.All];
        SceneObject[] decor = [.. plans.Select(Building.Decor)];
        var culling = new FloorObjectManager { sceneObjects = [.. decor.Select(furniture => furniture.Transform)] };
        var mission = new GameSceneController
        {
            ladderHider = [.. plans[..^1].Select(Stairway.Shutter)],
            enemySoldiers = [.. plans.Select(plan => new FloorEnemys([.. plan.Groups.Select(group => Group(plan, group.Key))]))],
        };
        return
        [
            new("Mission", components: [mission, culling]),
            .. AppShell.Scene(MissionScreen.Create(mission)),
            Building.Surroundings(),
            .. plans.Select(plan => Floor(plan, decor[plan.Floor])),
            new("Stairs", children:
            [
                Building.Stairways(),
                .. mission.ladderHider,
                .. plans[..^1].Select(plan => Stairway.Triggers(plan, culling, decor[plan.Floor + 1])),
            ]),
            new("WalkableArea", components: [new WalkableArea { Layers = PhysicsFilter.LayerFilter.EnvironmentRough }]),
            CoverList.Create(plans),
            new("Soldiers", children: mission.enemySoldiers.SelectMany(floor => floor.enemys)),
            GameMode(plans),
        ];
    }

    private static SceneObject Floor(FloorPlan plan, SceneObject decor)
    {
        var furniture = decor.RequireInChildren<MeshView>();
        return new($"Floor{plan.Floor}", children:
        [
            Building.Structure(plan),
            Building.Solids(plan),
            decor.Hidden(),
            new("DecorLoader", Vector3.Up * (plan.Height + k_StreamingHeight),
                components: [new LoadMatAndMesh { assetReferences = [plan.DecorModel], mesh = furniture }]),
            .. Supplies.Of(plan),
        ]);
    }

    private static SceneObject Group(FloorPlan plan, string letter)
    {
        var posts = plan.Groups[letter];
        var group = new SceneObject($"Floor{plan.Floor}_Group{letter}").With(new EnemyCount { enemyCount = posts.Length });
        foreach (var (index, post) in posts.Index())
        {
            // More heavy troops further up, and above the lobby a captain.
            var look = plan.Floor > 0 && index == posts.Length - 1 ? "captain" : index % 4 < plan.Floor ? "heavy" : "guard";
            var soldier = group.AddChild(Soldier.AtPost(post, look));
            soldier.RequireInChildren<NPC>().damage = s_Damage[plan.Floor];
            if (plan.Floor == 0)
                soldier.RequireInChildren<NPCVision>().detectionRange = k_LobbySight;
        }
        return group.Hidden();
    }

    private static SceneObject GameMode(FloorPlan[] plans)
    {
        // Above the lobby a continue begins on the stairs that lead to the floor: on it he would come back under fire.
        FloorPlan.Place[] places = [plans[0].Spawn, .. plans[..^1].Select(Stairway.Refuge)];
        SpawnPoint[] points =
        [
            .. places.Select(place => new SceneObject("SpawnPoint", place.Position, Vector3.Up * place.Yaw)
                .Add(new SpawnPoint { m_RegisterOnAwake = false, m_OverlapTest = SpawnPoint.OverlapTest.None })),
        ];
        return new("GameMode", children: points.Select(point => point.Object), components:
        [
            new SpawnManager { m_SpawnMode = SpawnManager.SpawnMode.FirstValid },
            new OrderedSpawnPointGroup { m_SpawnPoints = points },
            new FpsSoloGameMinimal
            {
                m_PlayerPrefab = new SceneObject("Controller").Add(new FpsSoloPlayerController()),
                m_CharacterPrefab = Player().Require<FpsSoloCharacter>(),
            },
        ]);
    }

    // His weapons are part of the template and no loadout, or a continue would leave him unarmed.
    // The assist takes some steps to slow the look, or a quick turn with the mouse would stop dead on every soldier and body.
    private static SceneObject Player() => PlayerTemplate.Build().With(new EnemyAutoFire { aimAssistPower = 2 });
}
