/*
 * Holds the scripted pictures of the Facility's camera, turret and laptop. Watch puts the player
 * in view of the camera in the second hall and waits until it reaches a given state, and
 * FaceLaptop brings him to the desk. The waits follow the seekers' own state and not the clock, so
 * the shots keep their meaning if the timings change.
 */
using Vantrel.Levels;
using Vantrel.Shooter;
using static Vantrel.Shooter.AiSeeker.State;

namespace Vantrel.Workbench;

/// <summary>The Facility's camera in each of its colours and dead, its turret, and the security office's laptop.</summary>
internal static class SeekerShots
{
    public static readonly Shot[] All =
    [
        Of("camera idle", d => Watch(d, new(-4.8f, 0f, 0.2f), Idle)),
        Of("camera suspicious", d => Watch(d, new(-2f, 0f, -0.5f), Suspicious)),
        Of("camera engaged", d => Watch(d, new(-2f, 0f, -0.5f), Engaged)),
        Of("camera dead", d =>
        {
            var head = Watch(d, new(-2f, 0f, -0.5f), Engaged).m_LookTransform;
            d.FireAt(head);
            d.FireAt(head);
        }),
        Of("turret doorway", d => d.WalkFrom(FacilityScene.RoomNamed("Armoury").Origin + new Vector3(0.2f, 0f, -5.6f), 0f, 1f)),
        Of("turret firing", d =>
        {
            var turret = Scenes.FindFirst<TurretSeeker>()!;
            d.WalkFrom(FacilityScene.RoomNamed("Armoury").Origin + Vector3.Back * 2f, yaw: -25f, seconds: 1f);
            d.LookAt(turret.m_LookTransform.Position + Vector3.Right * 0.5f);
            // Waits for exactly 14 rounds in the magazine, so that the picture falls in the middle
            // of a burst.
            d.RunUntil(() => turret.reloader!.currentMagazine == 14);
        }),
        Of("laptop", FaceLaptop),
        Of("laptop read", d => { FaceLaptop(d); d.Tap(Key.F); d.Run(0.5f); }),
    ];

    private static Shot Of(string name, Action<Driver> script) => Shot.InLevel(FacilityScene.Name, "seekers " + name, script);

    private static CameraSeeker Watch(Driver d, Vector3 from, AiSeeker.State until)
    {
        var hall = FacilityScene.RoomNamed("Second hall").Origin;
        // The level may hold several cameras, so the one nearest the hall's origin is taken.
        var camera = Scenes.FindAll<CameraSeeker>([]).MinBy(seeker => Vector3.Distance(seeker.Transform.Position, hall))!;
        d.WalkFrom(hall + from, yaw: -30f, seconds: 0.1f);
        d.LookAt(camera.m_LookTransform.Position + Vector3.Down * 0.3f);
        // "Suspicious" and "engaged" use the same spot and differ only in this wait.
        d.RunUntil(() => camera.state == until);
        d.Run(0.8f);
        return camera;
    }

    private static void FaceLaptop(Driver d)
    {
        var laptop = Scenes.FindFirst<DemoInfoLaptop>()!.Transform.Position;
        // The laptop stands on a desk, so the desk's height is taken off to put his feet on the
        // floor.
        d.WalkFrom(laptop + new Vector3(0f, -Office.DeskHeight, -1.3f), yaw: 0f, seconds: 0.8f);
        d.LookAt(laptop + Vector3.Up * 0.25f);
        d.Run(0.3f);
    }
}
