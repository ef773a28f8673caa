/*
 * Compares the easing curves with values worked out by hand, at points inside and outside the
 * range from 0 to 1. The polynomial and overshoot curves are found by name through Ease, while
 * springs and bounces are called directly because they also take a damping.
 */
using Vantrel.Shooter;
using static Vantrel.Shooter.EasingFunctions;

namespace Vantrel.Tests;

public sealed class EasingTests
{
    /// <summary>
    /// The columns are the results at 0.25, at 0.75 and, for the unclamped twin, at 2: InQuadratic
    /// gives 0.0625, 0.5625 and 4. The inputs -3 and 7 must clamp to the ends, 0 and 1.
    /// </summary>
    [Theory]
    [InlineData("InQuadratic", 0.0625f, 0.5625f, 4f)]
    [InlineData("OutQuadratic", 0.4375f, 0.9375f, 0f)]
    [InlineData("InOutQuadratic", 0.125f, 0.875f, -1f)]
    [InlineData("InCubic", 0.015625f, 0.421875f, 8f)]
    [InlineData("OutCubic", 0.578125f, 0.984375f, 2f)]
    [InlineData("InOutCubic", 0.0625f, 0.9375f, 5f)]
    [InlineData("InQuartic", 0.003906f, 0.316406f, 16f)]
    [InlineData("OutQuartic", 0.683594f, 0.996094f, 0f)]
    [InlineData("InOutQuartic", 0.03125f, 0.96875f, -7f)]
    [InlineData("InOvershoot", 0.817410f, 1.064137f, 5.40316f)]
    [InlineData("OutOvershoot", -0.064137f, 0.182590f, 14.80632f)]
    public void CurvesRunFromZeroToOneAndOnlyTheirTwinsGoOn(string curve, float early, float late, float beyond)
    {
        float[] expected = [0f, early, late, 1f, beyond];
        float[] actual =
            [Ease(curve, -3f), Ease(curve, 0.25f), Ease(curve, 0.75f), Ease(curve, 7f), Ease(curve + "Unclamped", 2f)];

        Assert.Equal(expected, actual, (a, b) => MathF.Abs(a - b) < 1e-5f);
    }

    /// <summary>
    /// Damping is held between 0 and 1, which moves the exponent from -6.75 to -10. At damping 1
    /// the swing halfway is 2^-5 = 0.03125, so the spring reads 1.03125 and the bounce 0.96875. The
    /// remainder at the end, 2^-10, means EaseInSpring stops just short of 1, and the Out form
    /// starts just above 0.
    /// </summary>
    [Theory]
    [InlineData(0f, -6.75f)]
    [InlineData(-1f, -6.75f)]
    [InlineData(1f, -10f)]
    [InlineData(5f, -10f)]
    public void SpringsSwingPastTheEndAndBouncesFallBackFromIt(float damping, float decayExponent)
    {
        var (halfWay, atEnd) = (MathF.Pow(2f, decayExponent / 2f), MathF.Pow(2f, decayExponent));

        Assert.Equal(0f, EaseInSpring(-1f, damping), 1e-5f);
        Assert.Equal(1f + halfWay, EaseInSpring(0.5f, damping), 1e-5f);
        Assert.Equal(1f - halfWay, EaseInBounce(0.5f, damping), 1e-5f);
        Assert.Equal(1f - atEnd, EaseInSpring(3f, damping), 1e-5f);
        Assert.Equal(atEnd, EaseOutSpring(0f, damping), 1e-5f);
        Assert.Equal(1f, EaseOutBounce(2f, damping), 1e-5f);
    }

    /// <summary>
    /// The name must match one public static method; a renamed curve fails only when the test runs.
    /// </summary>
    private static float Ease(string curve, float x) =>
        (float)typeof(EasingFunctions).GetMethod("Ease" + curve)!.Invoke(null, [x])!;
}
