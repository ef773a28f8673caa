using Jitter2.LinearMath;

namespace Vantrel.Engine;

/// <summary>The centre of mass and the inertia of a body whose solid colliders are all equally dense.</summary>
internal readonly record struct MassProperties(Vector3 Center, JSymmetricMatrix Inertia)
{
    private const float k_BareInertia = 0.1f; // per kilogram, without a solid collider: that of a ball 1 m across

    public static MassProperties Of(List<Collider> colliders, float mass)
    {
        var volume = 0f;
        var center = Vector3.Zero;
        foreach (var collider in colliders)
        {
            if (collider is SolidCollider { IsTrigger: false } solid)
            {
                var lump = Lump.Of(solid.ShapeOnBody);
                volume += lump.Volume;
                center += lump.Center * lump.Volume;
            }
        }

        if (volume <= 0f)
            return new MassProperties(Vector3.Zero, JSymmetricMatrix.Identity * (k_BareInertia * mass));

        center /= volume;
        JSymmetricMatrix inertia = default;
        foreach (var collider in colliders)
        {
            if (collider is SolidCollider { IsTrigger: false } solid)
            {
                var lump = Lump.Of(solid.ShapeOnBody);
                var perKilogram = OfPoint(lump.Center - center) + OfPoint(lump.U) + OfPoint(lump.V) + OfPoint(lump.W);
                inertia += (perKilogram + JSymmetricMatrix.Identity * lump.RoundInertia) * (mass * lump.Volume / volume);
            }
        }

        return new MassProperties(center, inertia);
    }

    /// <summary>The inertia of one kilogram at an offset.</summary>
    private static JSymmetricMatrix OfPoint(Vector3 p) => new()
    {
        M11 = p.Y * p.Y + p.Z * p.Z,
        M22 = p.X * p.X + p.Z * p.Z,
        M33 = p.X * p.X + p.Y * p.Y,
        M12 = -p.X * p.Y,
        M13 = -p.X * p.Z,
        M23 = -p.Y * p.Z,
    };

    /// <summary>A shape's volume and how it is spread: U, V and W are its standard deviations along three axes.</summary>
    private readonly record struct Lump(float Volume, Vector3 Center, Vector3 U, Vector3 V, Vector3 W, float RoundInertia)
    {
        /// <summary>
        /// Exact for boxes and balls; a capsule counts as a ball spread along its axis, a hull as the box around it.
        /// </summary>
        public static Lump Of(Convex shape)
        {
            var center = (Vector3)shape.Center;
            if (shape.Kind == CoreKind.Hull)
            {
                var (min, max) = shape.Corners();
                shape = Convex.Box(center, Vector3.Max((max - min) / 2f, new Vector3(Convex.Hair)));
            }

            Vector3 u = (Vector3)shape.U, v = (Vector3)shape.V, w = (Vector3)shape.W;
            float radius = (float)shape.Radius, spread = 1f / MathF.Sqrt(3f);
            var volume = shape.Kind == CoreKind.Box
                ? 8f * u.Length() * v.Length() * w.Length()
                : MathF.PI * radius * radius * (2f * u.Length() + 4f / 3f * radius);
            return new Lump(volume, center, u * spread, v * spread, w * spread, 0.4f * radius * radius);
        }
    }
}
