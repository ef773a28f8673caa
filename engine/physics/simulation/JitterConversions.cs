using Jitter2.LinearMath;

namespace Vantrel.Engine;

/// <summary>Between our vectors and those of the simulation library, which hold the same numbers.</summary>
internal static class JitterConversions
{
    public static Vector3 ToVector(this JVector v) => new(v.X, v.Y, v.Z);

    public static Quaternion ToQuaternion(this JQuaternion q) => new(q.X, q.Y, q.Z, q.W);

    public static JVector ToJitter(this Vector3 v) => new(v.X, v.Y, v.Z);

    public static JQuaternion ToJitter(this Quaternion q) => new(q.X, q.Y, q.Z, q.W);
}
