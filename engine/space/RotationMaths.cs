namespace Vantrel.Engine;

/// <summary>
/// What the game needs of rotations beyond the standard library. Angles are degrees, applied about z, x, y;
/// positive yaw turns forward to the right, positive pitch turns it down. In <c>a * b</c>, b is applied first.
/// </summary>
public static class RotationMaths
{
    extension(Quaternion rotation)
    {
        /// <summary>The opposite turn.</summary>
        public Quaternion Inverted => Quaternion.Conjugate(rotation);

        /// <summary>Length 1; no turn for a zero quaternion.</summary>
        public Quaternion Normalized => rotation.LengthSquared() < 1e-20f ? Quaternion.Identity : Quaternion.Normalize(rotation);

        /// <summary>Pitch, yaw and roll, each from 0 up to 360.</summary>
        public Vector3 Angles
        {
            get
            {
                var (right, up, forward) = (rotation * Vector3.UnitX, rotation * Vector3.UnitY, rotation * Vector3.UnitZ);
                var level = MathF.Sqrt(forward.X * forward.X + forward.Z * forward.Z);
                var pitch = MathF.Atan2(-forward.Y, level);
                // Looking straight up or down, yaw and roll are the same turn.
                var (yaw, roll) = level < 1e-4f
                    ? (MathF.Atan2(-right.Z, right.X), 0f)
                    : (MathF.Atan2(forward.X, forward.Z), MathF.Atan2(right.Y, up.Y));
                return new Vector3(Wrapped(pitch), Wrapped(yaw), Wrapped(roll));
            }
        }

        public static Vector3 operator *(Quaternion turn, Vector3 vector) => Vector3.Transform(vector, turn);

        public static Quaternion FromAngles(float pitch, float yaw, float roll) => FromAngles(new Vector3(pitch, yaw, roll));

        public static Quaternion FromAngles(Vector3 angles)
        {
            var radians = angles * Maths.DegreesToRadians;
            return Quaternion.CreateFromYawPitchRoll(radians.Y, radians.X, radians.Z);
        }

        /// <summary>The axis may have any length; a zero axis gives no turn.</summary>
        public static Quaternion AroundAxis(Vector3 axis, float degrees) =>
            axis.Normalized == Vector3.Zero
                ? Quaternion.Identity
                : Quaternion.CreateFromAxisAngle(axis.Normalized, degrees * Maths.DegreesToRadians);

        /// <summary>The shortest turn from one direction to another.</summary>
        public static Quaternion Between(Vector3 from, Vector3 to) =>
            from.Normalized == Vector3.Zero || to.Normalized == Vector3.Zero
                ? Quaternion.Identity
                : AroundAxis(VectorMaths.TurningAxis(from, to), Vector3.Angle(from, to));

        /// <summary>
        /// Forward along the direction, with up as near to the given one as that allows. A zero direction gives no turn.
        /// </summary>
        public static Quaternion Looking(Vector3 forward, Vector3? up = null)
        {
            var z = forward.Normalized;
            var x = Vector3.Cross(up ?? Vector3.UnitY, z).Normalized;
            if (x == Vector3.Zero)
                return Between(Vector3.UnitZ, z);
            var y = Vector3.Cross(z, x);
            return Quaternion.CreateFromRotationMatrix(Matrix4x4.Create(new(x, 0f), new(y, 0f), new(z, 0f), Vector4.UnitW));
        }

        /// <summary>The turn that separates two rotations, from 0 to 180.</summary>
        public static float Angle(Quaternion a, Quaternion b)
        {
            var turn = a.Inverted * b;
            return 2f * MathF.Atan2(new Vector3(turn.X, turn.Y, turn.Z).Length(), MathF.Abs(turn.W)) * Maths.RadiansToDegrees;
        }

        /// <summary>Less than about a sixth of a degree apart.</summary>
        public static bool Approximately(Quaternion a, Quaternion b) => MathF.Abs(Quaternion.Dot(a, b)) > 1f - 1e-6f;

        public static Quaternion LerpClamped(Quaternion from, Quaternion to, float share) =>
            Quaternion.Lerp(from, to, Maths.Clamp01(share));

        public static Quaternion SlerpClamped(Quaternion from, Quaternion to, float share) =>
            Quaternion.Slerp(from, to, Maths.Clamp01(share));

        public static Quaternion RotateTowards(Quaternion from, Quaternion to, float maxDegrees) =>
            Angle(from, to) is > 0f and var angle && angle > maxDegrees ? Quaternion.Slerp(from, to, maxDegrees / angle) : to;

        /// <summary>The rotation as 0 to 360 degrees about a unit axis.</summary>
        public (Vector3 Axis, float Degrees) ToAxisAngle()
        {
            var axis = new Vector3(rotation.X, rotation.Y, rotation.Z);
            var sine = axis.Length();
            return sine < 1e-9f
                ? (Vector3.UnitX, 0f)
                : (axis / sine, 2f * MathF.Atan2(sine, rotation.W) * Maths.RadiansToDegrees);
        }
    }

    // Rounding must not turn an angle of 0 into 360.
    private static float Wrapped(float radians)
    {
        var degrees = radians * Maths.RadiansToDegrees;
        return degrees < -1e-3f ? degrees + 360f : MathF.Max(0f, degrees);
    }
}
