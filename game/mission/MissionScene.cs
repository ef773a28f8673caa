using Vantrel.App;

namespace Vantrel.Mission;

/// <summary>The tower with everything and everybody in it.</summary>
internal static class MissionScene
{
    // Above any jump and any piece of furniture, so that only the stairs take the player a metre higher.
    private const float k_StreamingHeight = 2.5f;

    public static SceneDefinition Definition => new(SceneNames.k_Mission, Build, Building.Preloads);

    private static IEnumerable<SceneObject> Build()
    {
        FloorPlan[] plans = [.. FloorPlan.All];
        SceneObject[] decor = [.. plans.Select(Building.Decor)];
        var culling = new FloorObjectManager { sceneObjects = [.. decor.Select(furniture => furniture.Transform)] };
        var mission = new GameSceneController { ladderHider = [.. plans[..^1].Select(Stairway.Shutter)] };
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
        ];
    }

    private static SceneObject Floor(FloorPlan plan, SceneObject decor) =>
        new($"Floor{plan.Floor}", children:
        [
            Building.Structure(plan),
            Building.Solids(plan),
            decor.Hidden(),
            new("DecorLoader", Vector3.Up * (plan.Height + k_StreamingHeight),
                components: [new LoadMatAndMesh { assetReferences = [plan.DecorModel], mesh = decor.Require<MeshView>() }]),
        ]);
}
