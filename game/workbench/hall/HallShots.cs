/*
 * Each shot names the hall scene, may place the walker and feed input, and then runs for a while
 * before its picture. Stand needs a loaded scene with a HallWalker in it.
 */
namespace Vantrel.Workbench;

/// <summary>The pictures of the hall.</summary>
internal static class HallShots
{
    public static readonly Shot[] All =
    [
        new("hall", HallScene.Name, hall => hall.Run(1.2f)),
        new("hall-firing", HallScene.Name, hall =>
        {
            Stand(new(5f, 0.02f, 0f), yaw: 20f);
            hall.Run(0.5f);
            InputFeed.KeyDown(Key.MouseLeft);
            hall.Run(0.33f);
        }),
        new("hall-rifle-at-wall", HallScene.Name, hall => { Stand(new(11.6f, 0.02f, 0f), yaw: 60f); hall.Run(0.5f); }),
        new("hall-pool-and-door", HallScene.Name, hall => { Stand(new(4f, 0.02f, -7.5f), yaw: 28f); hall.Run(0.5f); }),
        Soldiers("low", level: 0),
        Soldiers("medium", level: 1),
        Soldiers("high", level: 2),
    ];

    /// <summary>
    /// After 4 seconds the soldiers' speed swing is about at its top, so the heavy runs at nearly
    /// 3.6 in all three pictures.
    /// </summary>
    private static Shot Soldiers(string quality, int level) => new("hall-soldiers-" + quality, HallScene.Name, hall =>
    {
        Quality.Level = level;
        Stand(new(-0.5f, 0.02f, -4.5f), yaw: -15f);
        hall.Run(4f);
    });

    private static void Stand(Vector3 at, float yaw) =>
        Scenes.FindFirst<HallWalker>()!.Transform.SetPose(at, Quaternion.FromAngles(0f, yaw, 0f));
}
