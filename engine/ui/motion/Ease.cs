namespace Vantrel.Engine;

/// <summary>The ways in which the UI moves from 0 to 1.</summary>
public static class Ease
{
    public static float In(float t) => t * t * t;

    public static float Out(float t) => 1f - In(1f - t);

    public static float InOut(float t) => Maths.SmoothStep(0f, 1f, t);
}
