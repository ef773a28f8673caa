using Vantrel.Levels;
using Vantrel.Shooter;

namespace Vantrel.Workbench;

// The stations of the course and the yard.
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

    /// <summary>Looks at a point given in the axes of a station's bay.</summary>
    public void LookIn(string station, Vector3 point) => LookAt(BayOf(station).ToWorld(point));

    /// <summary>As <see cref="WalkIn"/>, and then he jumps.</summary>
    public void Leap(string station, Vector3 at, float yaw, float runUp, params Key[] keys)
    {
        WalkIn(station, at, yaw, seconds: 0.3f);
        WalkIn(station, at, yaw, runUp, keys);
        InputFeed.Tap(Key.Space);
    }

    /// <summary>Steps in front of the usable with this tooltip, coming from the walkway, and looks at it.</summary>
    public void Face(string tooltip, float distance = 1.2f)
    {
        var usable = Scenes.FindAll<InteractiveObject>([]).First(candidate => candidate.tooltipName == tooltip).Transform;
        var isInBay = MathF.Abs(usable.Position.X) > Bay.WalkwayWidth / 2f
            && (Scenes.Current.Name == CourseScene.Name || usable.Position.Z < YardScene.Rows * Bay.Width);
        var way = isInBay ? Vector3.Right * MathF.Sign(usable.Position.X) : Vector3.Forward;
        WalkFrom((usable.Position with { Y = 0.02f }) - way * distance, Quaternion.Looking(way).Angles.Y, seconds: 0.1f);
        LookAt(usable.Position);
        Run(0.2f);
    }

    /// <summary>Faces the usable and presses the use key.</summary>
    public void Use(string tooltip, float distance = 1.2f)
    {
        Face(tooltip, distance);
        Tap(Key.F);
    }
}
