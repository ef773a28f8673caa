using Vantrel.Mission;

namespace Vantrel.Workbench;

/// <summary>The lobby's soldiers and a stand-in for the player, seen by a camera that can be put anywhere.</summary>
public static class SkirmishScene
{
    public const string Name = "Skirmish";

    public static IEnumerable<SceneObject> Build()
    {
        var lobby = FloorPlan.Of(0);
        var decor = Building.Decor(lobby);
        decor.RequireInChildren<MeshView>().Mesh = ModelFile.Load(lobby.DecorModel).Mesh;
        return
        [
            Building.Surroundings(),
            Building.Structure(lobby),
            decor,
            Ground([lobby]),
            Squad(lobby, "A"),
            StandIn.Create(lobby.Spawn.Position).With(new SoundListener()),
            new("Camera", lobby.Spawn.Position + Vector3.Up * 1.65f, new(0f, lobby.Spawn.Yaw, 0f), components: [new Camera()])
            {
                Tag = Camera.MainTag,
            },
        ];
    }

    /// <summary>What soldiers need of some floors: the solids, the ways between them and the covers.</summary>
    public static SceneObject Ground(FloorPlan[] floors) =>
        new("Ground", components: [new WalkableArea()], children: [.. floors.Select(Building.Solids), CoverList.Create(floors)]);

    public static SceneObject Squad(FloorPlan floor, string group) =>
        new("Squad", children: floor.Groups[group].Select(
            (post, i) => Soldier.AtPost(post, Soldier.Looks[i % Soldier.Looks.Count])));
}
