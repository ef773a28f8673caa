namespace Vantrel.Levels;

/// <summary>
/// A station's place in the <see cref="Grounds{TLevel}"/>. Its own axes start in the middle of its open side, with z pointing in.
/// </summary>
internal readonly record struct Bay(Bay.Kinds Kind, int Row, int Span = 1)
{
    /// <summary>Of a bay of one row, and of a lane.</summary>
    public const float Width = 12f;

    public const float Depth = 15f;
    public const float LaneLength = 54f;
    public const float WalkwayWidth = 6f;

    /// <summary>From the end of the walkway to the firing line.</summary>
    public const float Apron = 9f;

    public enum Kinds
    {
        Forecourt,
        Left,
        Right,
        LeftLane,
        MiddleLane,
        RightLane,
    }

    /// <summary>Before the walkway. The spawn point is its origin.</summary>
    public static Bay Forecourt => new(Kinds.Forecourt, 0);

    public bool IsBeside => Kind is Kinds.Left or Kinds.Right;

    public bool IsLane => Kind >= Kinds.LeftLane;

    public float Yaw => Kind switch { Kinds.Left => -90f, Kinds.Right => 90f, _ => 0f };

    public Vector3 Origin => Kind switch
    {
        Kinds.Forecourt => Vector3.Back * 9f,
        Kinds.Left or Kinds.Right => new(MathF.Sign(Yaw) * WalkwayWidth / 2f, 0f, (Row + Span / 2f) * Width),
        _ => new((Kind - Kinds.MiddleLane) * Width, 0f, Row * Width + Apron),
    };

    /// <summary>Of a bay beside the walkway, in its own axes.</summary>
    public Rect Area => new(new(-Span * Width / 2f, 0f), new(Span * Width / 2f, Depth));

    /// <summary>Rows count from 0, away from the spawn point.</summary>
    public static Bay Left(int row, int span = 1) => new(Kinds.Left, row, span);

    public static Bay Right(int row, int span = 1) => new(Kinds.Right, row, span);

    /// <summary>One of the three lanes that follow the last row: -1, 0 or 1, from the left.</summary>
    public static Bay Lane(int side, int afterRows) => new(Kinds.MiddleLane + side, afterRows, Span: 0);

    public Vector3 ToWorld(Vector3 local) => Origin + Quaternion.FromAngles(0f, Yaw, 0f) * local;

    public Vector3 ToLocal(Vector3 world) => Quaternion.FromAngles(0f, -Yaw, 0f) * (world - Origin);

    /// <summary>Moves a thing that was built in the bay's own axes to its place in the world.</summary>
    public SceneObject Place(SceneObject thing)
    {
        var pose = thing.Transform;
        pose.SetLocalPose(ToWorld(pose.LocalPosition), Quaternion.FromAngles(0f, Yaw, 0f) * pose.LocalRotation);
        return thing;
    }
}
