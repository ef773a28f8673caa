namespace Vantrel.Engine;

/// <summary>Where a ray enters one convex shape. A ray that starts inside it meets nothing.</summary>
internal static class RayTest
{
    public static bool Against(Double3 origin, Double3 direction, double maxDistance, in Convex target, out Impact impact)
    {
        var from = origin - target.Center;
        var (distance, normal) = target.Kind switch
        {
            CoreKind.Triangle => EnterTriangle(from, direction, target),
            CoreKind.Box => EnterBox(from, direction, target),
            CoreKind.Point => EnterSphere(from, direction, target.Radius),
            CoreKind.Segment => EnterCapsule(from, direction, target),
            _ => EnterHull(origin, direction, maxDistance, target),
        };
        var meets = distance >= 0 && distance <= maxDistance;
        impact = meets ? new Impact(distance, origin + direction * distance, normal.Normalized) : default;
        return meets;
    }

    private static (double Distance, Double3 Normal) Miss => (-1, default);

    private static (double, Double3) EnterTriangle(Double3 from, Double3 direction, in Convex triangle)
    {
        var front = triangle.TriangleNormal;
        var approach = Double3.Dot(front, direction);
        if (approach >= 0)
            return Miss;

        var distance = Double3.Dot(front, triangle.U - from) / approach;
        var point = from + direction * distance;
        var slack = -1e-9 * front.LengthSquared; // edges count as inside, or rays would slip through seams
        var isInside = Side(triangle.U, triangle.V) >= slack
            && Side(triangle.V, triangle.W) >= slack
            && Side(triangle.W, triangle.U) >= slack;
        return isInside ? (distance, front) : Miss;

        double Side(Double3 a, Double3 b) => Double3.Dot(Double3.Cross(b - a, point - a), front);
    }

    private static (double, Double3) EnterBox(Double3 from, Double3 direction, in Convex box)
    {
        double enter = double.MinValue, leave = double.MaxValue;
        Double3 normal = default;
        foreach (var axis in (ReadOnlySpan<Double3>)[box.U, box.V, box.W])
        {
            // All three are scaled by the length of the axis, which cancels out.
            double half = axis.LengthSquared, offset = Double3.Dot(axis, from), speed = Double3.Dot(axis, direction);
            if (speed == 0)
            {
                leave = Math.Abs(offset) > half ? double.MinValue : leave;
                continue;
            }

            double middle = -offset / speed, reach = half / Math.Abs(speed);
            leave = Math.Min(leave, middle + reach);
            if (middle - reach > enter)
            {
                enter = middle - reach;
                normal = speed > 0 ? -axis : axis;
            }
        }

        return enter <= leave ? (enter, normal) : Miss;
    }

    /// <summary>Also serves for a cylinder seen along its axis, where the direction is shorter than 1.</summary>
    private static (double Distance, Double3 Normal) EnterSphere(Double3 from, Double3 direction, double radius)
    {
        double speed = direction.LengthSquared, away = Double3.Dot(from, direction);
        var discriminant = away * away - speed * (from.LengthSquared - radius * radius);
        if (away >= 0 || discriminant <= 0)
            return Miss;

        var distance = (-away - Math.Sqrt(discriminant)) / speed;
        return (distance, from + direction * distance);
    }

    private static (double, Double3) EnterCapsule(Double3 from, Double3 direction, in Convex capsule)
    {
        var half = capsule.U.Length;
        var axis = half > 0 ? capsule.U.Normalized : Double3.UnitY;
        double height = Double3.Dot(from, axis), climb = Double3.Dot(direction, axis);
        var aside = from - axis * height;
        if (aside.Length >= capsule.Radius)
        {
            var side = EnterSphere(aside, direction - axis * climb, capsule.Radius);
            height += climb * side.Distance;
            if (side.Distance < 0 || Math.Abs(height) <= half)
                return side;
        }

        // The ray is within the endless cylinder now: beyond one end it can only meet that end, between them it began inside.
        return Math.Abs(height) > half ? EnterSphere(from - axis * (half * Math.Sign(height)), direction, capsule.Radius) : Miss;
    }

    private static (double, Double3) EnterHull(Double3 origin, Double3 direction, double maxDistance, in Convex hull)
    {
        var tip = Convex.Sphere(origin, Convex.Hair);
        if (Gjk.Overlap(tip with { Radius = 0 }, hull) || !Sweep.Against(tip, direction, maxDistance, hull, out var touch))
            return Miss;

        // The tip stops a hair early: go on to the plane that it touches.
        var approach = -Double3.Dot(touch.Normal, direction);
        return (approach > 1e-3 ? Double3.Dot(origin - touch.Point, touch.Normal) / approach : touch.Distance, touch.Normal);
    }
}
