/*
 * Makes the pictures for any level that has grounds: two of the whole, and one per station outside
 * the forecourt, named after the station. Approach places the player for a bay, and LookDown
 * replaces his view with a camera of its own.
 */
using Vantrel.Levels;

namespace Vantrel.Workbench;

/// <summary>A level's grounds from the spawn point and from above, and each of its bays from the walkway.</summary>
internal static class GroundsShots
{
    public static IEnumerable<Shot> Of<TLevel>(string scene, Grounds<TLevel> grounds) where TLevel : Level =>
    [
        Shot.InLevel(scene, "start", d => d.Run(1f)),
        Shot.InLevel(scene, "above", _ => LookDown(grounds.Limits)),
        .. grounds.Stations.Where(station => station.Bay != Bay.Forecourt)
            .Select(station => Shot.InLevel(scene, "bay " + station.Name, d => Approach(d, station.Bay))),
    ];

    private static void Approach(Driver d, Bay bay)
    {
        if (bay.IsLane)
            d.WalkFrom(bay.ToWorld(Vector3.Back * 8f), yaw: 0f, seconds: 0.8f);
        else
            d.WalkFrom(new(-bay.Origin.X / 3f, 0f, bay.Origin.Z - bay.Area.Max.X + 4f), bay.Yaw * 0.72f, seconds: 0.8f);
    }

    private static void LookDown(Rect plan)
    {
        var middle = new Vector3(plan.Center.X, 0f, plan.Center.Y);
        // The larger need sets the distance: a plan 50 wide and 100 high gives max(100, 110) =
        // 110, so the eye is 33 to the side and 46.2 up.
        var eye = middle + new Vector3(0.3f, 0.42f, 0f) * MathF.Max(plan.Height, 2.2f * plan.Width);
        Scenes.Add(new SceneObject("Eye", eye, Quaternion.Looking(middle - eye).Angles, components: [new Camera { Near = 5f }]));
        Scenes.FindByName("Screen")!.Active = Scenes.FindFirst<InHand>()!.Object.Active = false;
    }
}
