/*
 * Gives vectors and rotations a form that a save's text can hold, with implicit conversions both
 * ways, so that records and engine values can be assigned to each other directly.
 */
namespace Vantrel.Survival;

// The files spell the axes in lower case, which the standard library's vectors do not.

public sealed class Vector2Data : SaveRecord
{
    /// <summary>
    /// NaN fails the comparison in InBounds, so a piece with x = 3 and no y is unsound.
    /// </summary>
    public float x = float.NaN, y = float.NaN;

    internal override bool IsSound => InBounds(x, y);

    public static implicit operator Vector2Data(Vector2 vector) => new() { x = vector.X, y = vector.Y };

    public static implicit operator Vector2(Vector2Data data) => new(data.x, data.y);
}

public sealed class Vector3Data : SaveRecord
{
    public float x = float.NaN, y = float.NaN, z = float.NaN;

    internal override bool IsSound => InBounds(x, y, z);

    public static implicit operator Vector3Data(Vector3 vector) => new() { x = vector.X, y = vector.Y, z = vector.Z };

    public static implicit operator Vector3(Vector3Data data) => new(data.x, data.y, data.z);
}

public sealed class RotationData : SaveRecord
{
    public float x = float.NaN, y = float.NaN, z = float.NaN, w = float.NaN;

    internal override bool IsSound => InBounds(x, y, z, w);

    public static implicit operator RotationData(Quaternion turn) => new() { x = turn.X, y = turn.Y, z = turn.Z, w = turn.W };

    /// <summary>
    /// The bounds limit each number but not the length, so (0, 0, 0, 2) is sound and becomes (0, 0,
    /// 0, 1) here.
    /// </summary>
    public static implicit operator Quaternion(RotationData data) => new Quaternion(data.x, data.y, data.z, data.w).Normalized;
}
