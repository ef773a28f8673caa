namespace Vantrel.Engine;

/// <summary>
/// What the game needs of vectors beyond the standard library. x is right, y up, z forward; angles are degrees.
/// </summary>
public static class VectorMaths
{
    /// <summary>A shorter vector has no direction, and two points closer than this are the same.</summary>
    public const float Tolerance = 1e-5f;

    extension(Vector3 vector)
    {
        public static Vector3 Right => Vector3.UnitX;

        public static Vector3 Up => Vector3.UnitY;

        public static Vector3 Forward => Vector3.UnitZ;

        public static Vector3 Left => new(-1f, 0f, 0f);

        public static Vector3 Down => new(0f, -1f, 0f);

        public static Vector3 Back => new(0f, 0f, -1f);

        /// <summary>Length 1, or zero for a vector that has no direction.</summary>
        public Vector3 Normalized => vector.Length() is > Tolerance and var length ? vector / length : Vector3.Zero;

        public Vector2 XY => new(vector.X, vector.Y);

        public static bool Approximately(Vector3 a, Vector3 b) => Vector3.DistanceSquared(a, b) < Tolerance * Tolerance;

        public static Vector3 LerpClamped(Vector3 from, Vector3 to, float share) => from + (to - from) * Maths.Clamp01(share);

        public static Vector3 ClampLength(Vector3 value, float maxLength) =>
            value.LengthSquared() > maxLength * maxLength ? value * (maxLength / value.Length()) : value;

        /// <summary>The part of a vector along an axis of any length; zero for a zero axis.</summary>
        public static Vector3 Project(Vector3 value, Vector3 axis) =>
            axis.LengthSquared() is > float.Epsilon and var squared ? axis * (Vector3.Dot(value, axis) / squared) : Vector3.Zero;

        public static Vector3 ProjectOnPlane(Vector3 value, Vector3 normal) => value - Project(value, normal);

        /// <summary>0 to 180; 0 when either vector is zero.</summary>
        public static float Angle(Vector3 from, Vector3 to) =>
            from.LengthSquared() * to.LengthSquared() < 1e-30f
                ? 0f
                : MathF.Atan2(Vector3.Cross(from, to).Length(), Vector3.Dot(from, to)) * Maths.RadiansToDegrees;

        /// <summary>About the up axis, a turn to the right is positive.</summary>
        public static float SignedAngle(Vector3 from, Vector3 to, Vector3 axis) =>
            Angle(from, to) * Maths.Sign(Vector3.Dot(axis, Vector3.Cross(from, to)));

        public static Vector3 MoveTowards(Vector3 current, Vector3 target, float maxDistance)
        {
            var distance = Vector3.Distance(current, target);
            return distance <= maxDistance || distance == 0f ? target : current + (target - current) * (maxDistance / distance);
        }

        /// <summary>Turns by at most some degrees, and changes the length by at most some amount.</summary>
        public static Vector3 RotateTowards(Vector3 current, Vector3 target, float maxDegrees, float maxLengthChange = 0f)
        {
            if (current.Normalized == Vector3.Zero || target.Normalized == Vector3.Zero)
                return MoveTowards(current, target, maxLengthChange);
            var turn = Quaternion.AroundAxis(TurningAxis(current, target), MathF.Min(maxDegrees, Angle(current, target)));
            return turn * current.Normalized * Maths.MoveTowards(current.Length(), target.Length(), maxLengthChange);
        }

        /// <summary>Blends direction and length apart; the share is clamped to 0 to 1.</summary>
        public static Vector3 Slerp(Vector3 from, Vector3 to, float share)
        {
            if (from.Normalized == Vector3.Zero || to.Normalized == Vector3.Zero)
                return LerpClamped(from, to, share);
            share = Maths.Clamp01(share);
            return RotateTowards(from, to, Angle(from, to) * share, MathF.Abs(to.Length() - from.Length()) * share);
        }

        /// <summary>One step of a critically damped spring that never passes its target.</summary>
        public static Vector3 SmoothDamp(
            Vector3 current, Vector3 target, ref Vector3 velocity, float smoothTime, float maxSpeed, float dt)
        {
            if (dt <= 0f)
                return current;
            smoothTime = MathF.Max(0.0001f, smoothTime);
            var omega = 2f / smoothTime;
            var x = omega * dt;
            var decay = 1f / (1f + x + 0.48f * x * x + 0.235f * x * x * x);
            var offset = ClampLength(current - target, maxSpeed * smoothTime);
            var pull = (velocity + omega * offset) * dt;
            velocity = (velocity - omega * pull) * decay;
            var next = current - offset + (offset + pull) * decay;
            if (Vector3.Dot(target - current, next - target) <= 0f)
                return next;
            velocity = Vector3.Zero;
            return target;
        }
    }

    extension(Vector2 vector)
    {
        /// <summary>Length 1, or zero for a vector that has no direction.</summary>
        public Vector2 Normalized => vector.WithZ(0f).Normalized.XY;

        public Vector3 WithZ(float z) => new(vector, z);

        public static Vector2 LerpClamped(Vector2 from, Vector2 to, float share) => from + (to - from) * Maths.Clamp01(share);

        public static Vector2 ClampLength(Vector2 value, float maxLength) => Vector3.ClampLength(value.WithZ(0f), maxLength).XY;

        public static Vector2 MoveTowards(Vector2 current, Vector2 target, float maxDistance) =>
            Vector3.MoveTowards(current.WithZ(0f), target.WithZ(0f), maxDistance).XY;
    }

    /// <summary>The axis of the shortest turn; between opposite directions any axis across them.</summary>
    internal static Vector3 TurningAxis(Vector3 from, Vector3 to)
    {
        var direction = from.Normalized;
        var axis = Vector3.Cross(direction, to.Normalized);
        if (axis.LengthSquared() < 1e-14f)
            axis = Vector3.ProjectOnPlane(MathF.Abs(direction.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitX, direction);
        return Vector3.Normalize(axis);
    }
}
