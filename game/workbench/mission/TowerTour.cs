/*
 * Builds a scene of all floors' structures with one camera, and photographs it from the views in
 * each FloorPlan. Build supplies the scene, and Visit runs as the shot's script to furnish one
 * floor and place the camera.
 */
using Vantrel.Mission;

namespace Vantrel.Workbench;

/// <summary>The empty tower from the three viewpoints of each floor's plan.</summary>
internal static class TowerTour
{
    public const string Name = "Tower";

    public static IEnumerable<Shot> Shots =>
        from floor in Enumerable.Range(0, FloorPlan.Count)
        from view in Enumerable.Range(0, 3)
        select new Shot($"tower-{floor}-view-{view + 1}", Name, _ => Visit(FloorPlan.Of(floor), view));

    public static IEnumerable<SceneObject> Build() =>
    [
        Building.Surroundings(),
        .. FloorPlan.All.Select(Building.Structure),
        new("Camera", new Vector3(0f, 1.65f, -9f), components: [new Camera()]) { Tag = Camera.MainTag },
    ];

    private static void Visit(FloorPlan plan, int view)
    {
        // Decor is added for the visited floor alone, so the structure of the other floors stays
        // bare.
        Scenes.Add(Building.Decor(plan)).RequireInChildren<MeshView>().Mesh = ModelFile.Load(plan.DecorModel).Mesh;
        Camera.Main!.Transform.Position = plan.Views[view].Eye;
        Camera.Main.Transform.LookAt(plan.Views[view].Target);
    }
}
