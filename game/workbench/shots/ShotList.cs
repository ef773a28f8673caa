/*
 * Joins the shots of all screens into one array, which ShotRunner searches by the start of a name
 * and splits into shares. A name also becomes the file name, so two shots must not have the same
 * one, or the later picture replaces the earlier.
 */
namespace Vantrel.Workbench;

/// <summary>All pictures that <c>--shots</c> draws. Whoever changes a screen adds its shot, and looks at it.</summary>
internal static class ShotList
{
    /// <summary>
    /// Built once, at first use. The order matters to shares, which go by position: a shot put in
    /// the middle moves later ones to other shares.
    /// </summary>
    public static readonly Shot[] All =
    [
        new("gallery", "Gallery", d => { d.Type("Name", "Marlowe"); d.PointAt("Close"); d.Run(0.8f); }),
        new("gallery-4x3", "Gallery", d => { d.Drag("List", new(0, 120)); d.Run(0.3f); }, Width: 1024, Height: 768),
        .. CourseShots.All,
        .. MoveShots.All,
        .. PlayerShots.All,
        .. AppShots.All,
        .. HomeShots.All,
        .. YardShots.All,
        .. FacilityShots.All,
        .. HallShots.All,
        .. GunShots.All,
        .. OrdnanceShots.All,
        .. GearShots.All,
        .. TargetShots.All,
        .. ArenaShots.All,
        .. SeekerShots.All,
        .. TableShots.All,
        .. VideoPokerShots.All,
        .. ImpactRange.Shots,
        .. SaveYard.Shots,
        .. TowerTour.Shots,
        .. MissionShots.All,
        .. HudShots.All,
        .. MenuShots.All,
        .. LevelPictures.All,
        .. SkirmishShots.All,
        .. DepotShots.All,
    ];
}
