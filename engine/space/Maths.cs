namespace Vantrel.Engine;

/// <summary>Functions of single numbers. Angles are degrees.</summary>
public static class Maths
{
    public const float DegreesToRadians = MathF.PI / 180f;
    public const float RadiansToDegrees = 180f / MathF.PI;

    /// <summary>Equal but for the last bits. Next to 0 that means equal.</summary>
    public static bool Approximately(float a, float b) =>
        MathF.Abs(b - a) < MathF.Max(1e-6f * MathF.Max(MathF.Abs(a), MathF.Abs(b)), float.Epsilon * 8f);

    /// <summary>Unlike <see cref="Math.Clamp(float, float, float)"/> it accepts limits in the wrong order.</summary>
    public static float Clamp(float value, float min, float max) => value < min ? min : value > max ? max : value;

    /// <inheritdoc cref="Clamp(float, float, float)"/>
    public static int Clamp(int value, int min, int max) => value < min ? min : value > max ? max : value;

    public static float Clamp01(float value) => Clamp(value, 0f, 1f);

    /// <summary>-1 or 1; 0 counts as positive.</summary>
    public static float Sign(float value) => value >= 0f ? 1f : -1f;

    /// <summary>The share is clamped to 0 to 1; <see cref="float.Lerp"/> does not clamp.</summary>
    public static float LerpClamped(float from, float to, float share) => from + (to - from) * Clamp01(share);

    /// <summary>Where a value lies between two others, clamped to 0 to 1. Equal ends give 0.</summary>
    public static float InverseLerp(float from, float to, float value) => from == to ? 0f : Clamp01((value - from) / (to - from));

    /// <summary>How much of a whole a part is, from 0 to 1. Of a whole of 0, anything is all.</summary>
    public static float Share(float part, float whole) => part <= 0f ? 0f : part >= whole ? 1f : part / whole;

    public static float SmoothStep(float from, float to, float share)
    {
        share = Clamp01(share);
        return from + (to - from) * share * share * (3f - 2f * share);
    }

    public static float MoveTowards(float current, float target, float maxChange) =>
        MathF.Abs(target - current) <= maxChange ? target : current + Sign(target - current) * maxChange;

    /// <summary>Wraps into 0 to <paramref name="length"/>, also from below.</summary>
    public static float Repeat(float value, float length) => Clamp(value - MathF.Floor(value / length) * length, 0f, length);

    public static float PingPong(float value, float length) => length - MathF.Abs(Repeat(value, length * 2f) - length);

    /// <summary>The shortest turn from one angle to another, from -180 to 180.</summary>
    public static float DeltaAngle(float from, float to)
    {
        var turn = Repeat(to - from, 360f);
        return turn > 180f ? turn - 360f : turn;
    }

    public static float Sin(float degrees) => MathF.Sin(degrees * DegreesToRadians);

    public static float Cos(float degrees) => MathF.Cos(degrees * DegreesToRadians);

    /// <inheritdoc cref="VectorMaths.SmoothDamp(Vector3, Vector3, ref Vector3, float, float, float)"/>
    public static float SmoothDamp(float current, float target, ref float velocity, float smoothTime, float maxSpeed, float dt)
    {
        var spatial = new Vector3(velocity, 0f, 0f);
        var result = Vector3.SmoothDamp(new(current, 0f, 0f), new(target, 0f, 0f), ref spatial, smoothTime, maxSpeed, dt);
        velocity = spatial.X;
        return result.X;
    }
}
