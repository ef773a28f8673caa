namespace Vantrel.Engine;

/// <summary>The one source of every random draw, so that a seed repeats a whole game.</summary>
public static class Chance
{
    private static Random s_Source = new(0);

    public static void Seed(int seed) => s_Source = new Random(seed);

    /// <summary>
    /// From <paramref name="min"/> up to, but not including, <paramref name="max"/>. An empty range gives its start.
    /// </summary>
    public static int Range(int min, int max) => max > min ? s_Source.Next(min, max) : min - s_Source.Next(min - max);

    public static float Range(float min, float max) => min + (max - min) * Value();

    /// <summary>From 0 to 1.</summary>
    public static float Value() => s_Source.NextSingle();

    public static T Pick<T>(IReadOnlyList<T> items) => items[s_Source.Next(items.Count)];

    public static Vector2 InsideCircle()
    {
        var (sin, cos) = MathF.SinCos(Value() * MathF.Tau);
        return new Vector2(cos, sin) * MathF.Sqrt(Value());
    }

    public static Vector3 OnSphere()
    {
        var z = Range(-1f, 1f);
        var (sin, cos) = MathF.SinCos(Value() * MathF.Tau);
        return new Vector3(new Vector2(cos, sin) * MathF.Sqrt(1f - z * z), z);
    }

    public static Vector3 InsideSphere() => OnSphere() * MathF.Cbrt(Value());

    /// <summary>Every rotation is equally likely.</summary>
    public static Quaternion Rotation()
    {
        var share = Value();
        var (sinA, cosA) = MathF.SinCos(Value() * MathF.Tau);
        var (sinB, cosB) = MathF.SinCos(Value() * MathF.Tau);
        var (a, b) = (MathF.Sqrt(1f - share), MathF.Sqrt(share));
        return new Quaternion(a * sinA, a * cosA, b * sinB, b * cosB);
    }
}
