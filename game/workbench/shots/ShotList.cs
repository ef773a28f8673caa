using Vantrel.Levels;

namespace Vantrel.Workbench;

/// <summary>All pictures that <c>--shots</c> draws. Whoever changes a screen adds its shot, and looks at it.</summary>
internal static class ShotList
{
    public static readonly Shot[] All =
    [
        new("course-start", CourseScene.Name, d => d.WalkFrom(CourseScene.Start, yaw: 0, seconds: 0.5f)),
        new("course-steps", CourseScene.Name, d => d.WalkFrom(new(-15, 0, -3), yaw: 20, seconds: 0.5f, Key.W)),
        new("course-tunnel", CourseScene.Name, d => d.WalkFrom(new(0, 0, 2), yaw: 0, seconds: 1.2f, Key.W, Key.LeftControl)),
        new("course-lift", CourseScene.Name, d => d.WalkFrom(new(5, 0.15f, 4), yaw: -65, seconds: 3f)),
        new("course-props", CourseScene.Name, d => d.WalkFrom(new(-12, 0, 10), yaw: 3, seconds: 2f)),
        new("course-pool", CourseScene.Name, d => d.WalkFrom(new(2, 0, 15), yaw: 35, seconds: 1.3f, Key.W)),
        new("course-sideways", CourseScene.Name, d => d.WalkFrom(new(17.5f, 0, 24), yaw: 180, seconds: 2f)),
        new("gallery", "Gallery", d => { d.Type("Name", "Marlowe"); d.PointAt("Close"); d.Run(0.8f); }),
        new("gallery-4x3", "Gallery", d => { d.Drag("List", new(0, 120)); d.Run(0.3f); }, Width: 1024, Height: 768),
        .. PlayerShots.All,
        .. AppShots.All,
        .. HomeShots.All,
        .. YardShots.All,
        .. HallShots.All,
        .. GunShots.All,
        .. TableShots.All,
        .. VideoPokerShots.All,
        .. ImpactRange.Shots,
        .. SaveYard.Shots,
        .. TowerTour.Shots,
        .. MissionShots.All,
        .. HudShots.All,
        .. SkirmishShots.All,
    ];
}
