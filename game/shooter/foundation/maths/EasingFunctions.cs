/*
 * Computes easing curves as pure functions of progress. Each clamped method limits x to 0 to 1 and
 * calls its unclamped twin, which holds the formula. Within an in and out pair, one curve is the
 * other turned about the middle, 1 - f(1 - x). Overshoots, springs and bounces call their partner
 * for this, so a change to one formula moves both.
 */
namespace Vantrel.Shooter;

/// <summary>Curves that shape a progress from 0 to 1. The unclamped twins continue their formula outside that range.</summary>
public static class EasingFunctions
{
    private const float k_Pi = MathF.PI;
    private const float k_FourPi = 4f * MathF.PI;
    private const float k_C1 = 1.70158f;
    /// <summary>
    /// One more than k_C1, so that the overshoot formula gives exactly their difference, 1, at x =
    /// 1.
    /// </summary>
    private const float k_C3 = k_C1 + 1f;

    public static float EaseInQuadratic(float x) => EaseInQuadraticUnclamped(Clamp01(x));
    public static float EaseOutQuadratic(float x) => EaseOutQuadraticUnclamped(Clamp01(x));
    public static float EaseInOutQuadratic(float x) => EaseInOutQuadraticUnclamped(Clamp01(x));
    public static float EaseInCubic(float x) => EaseInCubicUnclamped(Clamp01(x));
    public static float EaseOutCubic(float x) => EaseOutCubicUnclamped(Clamp01(x));
    public static float EaseInOutCubic(float x) => EaseInOutCubicUnclamped(Clamp01(x));
    public static float EaseInQuartic(float x) => EaseInQuarticUnclamped(Clamp01(x));
    public static float EaseOutQuartic(float x) => EaseOutQuarticUnclamped(Clamp01(x));
    public static float EaseInOutQuartic(float x) => EaseInOutQuarticUnclamped(Clamp01(x));
    public static float EaseInOvershoot(float x) => EaseInOvershootUnclamped(Clamp01(x));
    public static float EaseOutOvershoot(float x) => EaseOutOvershootUnclamped(Clamp01(x));
    public static float EaseInSpring(float x, float damping) => EaseInSpringUnclamped(Clamp01(x), damping);
    public static float EaseOutSpring(float x, float damping) => EaseOutSpringUnclamped(Clamp01(x), damping);
    public static float EaseInBounce(float x, float damping) => EaseInBounceUnclamped(Clamp01(x), damping);
    public static float EaseOutBounce(float x, float damping) => EaseOutBounceUnclamped(Clamp01(x), damping);

    /// <summary>
    /// Below 0 an even power turns back up: -1 gives 1 here, but -1 in the cubic.
    /// </summary>
    public static float EaseInQuadraticUnclamped(float x) => Square(x);
    public static float EaseOutQuadraticUnclamped(float x) => 1f - Square(1f - x);
    /// <summary>
    /// Both halves give 0.5 at x = 0.5; the factors 2, 4 and 8 of the in-out curves keep that join
    /// closed.
    /// </summary>
    public static float EaseInOutQuadraticUnclamped(float x) => x < 0.5f ? 2f * Square(x) : 1f - 0.5f * Square(2f - 2f * x);

    public static float EaseInCubicUnclamped(float x) => Cube(x);
    public static float EaseOutCubicUnclamped(float x) => 1f - Cube(1f - x);
    public static float EaseInOutCubicUnclamped(float x) => x < 0.5f ? 4f * Cube(x) : 1f - 0.5f * Cube(2f - 2f * x);

    public static float EaseInQuarticUnclamped(float x) => Fourth(x);
    public static float EaseOutQuarticUnclamped(float x) => 1f - Fourth(1f - x);
    public static float EaseInOutQuarticUnclamped(float x) => x < 0.5f ? 8f * Fourth(x) : 1f - 0.5f * Fourth(2f - 2f * x);

    // The names look swapped, but the tuned effects rely on them: "in" rises past 1 and settles, "out" dips below 0 first.
    public static float EaseInOvershootUnclamped(float x) => 1f - EaseOutOvershootUnclamped(1f - x);
    /// <summary>
    /// Dips to about -0.1 near x = 0.42 and is back at 0 near 0.63.
    /// </summary>
    public static float EaseOutOvershootUnclamped(float x) => k_C3 * Cube(x) - k_C1 * Square(x);

    // Springs and bounces end within their decay of 1, not on it.
    public static float EaseInSpringUnclamped(float x, float damping) => 1f + MathF.Cos(Phase(x) - k_Pi) * Decay(x, damping);
    /// <summary>
    /// Starts at its partner's leftover, about 0.009 without damping, and ends on 1.
    /// </summary>
    public static float EaseOutSpringUnclamped(float x, float damping) => 1f - EaseInSpringUnclamped(1f - x, damping);
    /// <summary>
    /// Abs keeps the curve from passing 1: it touches 1 at each zero of the cosine, first near x =
    /// 0.35.
    /// </summary>
    public static float EaseInBounceUnclamped(float x, float damping) => 1f - MathF.Abs(MathF.Cos(Phase(x))) * Decay(x, damping);
    public static float EaseOutBounceUnclamped(float x, float damping) => 1f - EaseInBounceUnclamped(1f - x, damping);

    /// <summary>
    /// Two full turns by x = 1; squaring makes the second quicker than the first.
    /// </summary>
    private static float Phase(float x) => k_FourPi * Square(x);
    /// <summary>
    /// At x = 1, damping 0 leaves 2^-6.75, about 0.009, and damping 1 leaves 2^-10, about 0.001. A
    /// negative x makes the swing grow.
    /// </summary>
    private static float Decay(float x, float damping) => MathF.Pow(2f, x * (-6.75f - 3.25f * Clamp01(damping)));
    private static float Clamp01(float x) => Math.Clamp(x, 0f, 1f);
    private static float Square(float x) => x * x;
    private static float Cube(float x) => x * x * x;
    private static float Fourth(float x) => Square(Square(x));
}
