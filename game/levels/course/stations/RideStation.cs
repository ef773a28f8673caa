/*
 * Builds a flying platform with an armchair, and a Seat that works it. Seat puts the rider on the
 * place and sets the platform looping; at waypoint 0 it stops the platform if nobody sits there.
 */
using Vantrel.Shooter;

namespace Vantrel.Levels;

/// <summary>An armchair that flies round its bay.</summary>
internal static class RideStation
{
    public const string Help = """
        {Use} takes the seat
        {Jump} gets you off it
        """;

    private static readonly Vector3 s_Size = new(1.6f, 0.2f, 1.6f);

    /// <summary>
    /// In the bay's axes. The first point is home, where Seat stops the platform; its y of 0.1 is
    /// half the platform's thickness.
    /// </summary>
    private static readonly Vector3[] s_Route =
        [new(-1f, 0.1f, 5f), new(-4f, 2.5f, 9f), new(0f, 3.5f, 12.5f), new(3.5f, 2.5f, 8f)];

    public static Bay Bay => Bay.Left(7);

    public static IEnumerable<SceneObject> Build(Level level)
    {
        // The waypoints go through Bay into the world but the platform's own position does not, so
        // the two agree only while the station stands in that bay.
        var motion = new WaypointMovingPlatform
        {
            m_Waypoints =
                [.. s_Route.Select(point => new WaypointMovingPlatform.Waypoint(Bay.ToWorld(point), Vector3.Up * Bay.Yaw))],
            m_JourneyTimes = [.. s_Route.Select(_ => 2.5f)],
            m_Delay = 0.1f,
        };
        var platform = PlatformStation.Platform(
            "Flying chair", s_Route[0], Shapes.Box(s_Size, Paint.Gold), new BoxCollider { Size = s_Size }, motion);

        // A rider's save refers to it.
        var place = platform.AddChild(new("Place", Vector3.Up * (s_Size.Y / 2f + 0.01f), Vector3.Up * 180f,
            components: [new TolvSerializedGameObject()], children: [LevelProps.Look("props/armchair")]));
        platform.AddChild(LevelProps.Usable(Vector3.Up * 0.6f, new(1f),
            new Seat { m_TooltipName = "Seat", m_TooltipAction = "to sit", m_Platform = motion, m_Place = place.Transform }));
        return [platform];
    }
}
