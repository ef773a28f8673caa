using Vantrel.Levels;

namespace Vantrel.Workbench;

public partial class Driver
{
    /// <summary>The bay of a station of the course or the yard, whichever is loaded.</summary>
    internal static Bay BayOf(string station) =>
        Scenes.Current.Name == CourseScene.Name ? CourseScene.Grounds.BayOf(station) : YardScene.Grounds.BayOf(station);

    /// <summary>As <see cref="WalkFrom"/>, in the axes of a station's bay: at yaw 0 he looks into it.</summary>
    public void WalkIn(string station, Vector3 at, float yaw, float seconds, params Key[] keys) =>
        WalkFrom(BayOf(station).ToWorld(at), BayOf(station).Yaw + yaw, seconds, keys);

    /// <summary>Where the player stands, in the axes of a station's bay.</summary>
    public Vector3 PlaceIn(string station) => BayOf(station).ToLocal(Player.Transform.Position);
}
