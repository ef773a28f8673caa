/*
 * Splits the weight it is given between two neighbouring stops and passes each part down, so a
 * stop may itself be a blend; at least one stop is required.
 */
namespace Vantrel.Engine;

/// <summary>Animations set along the range of one float parameter, in rising order; the two beside its value are mixed.</summary>
public sealed class LineBlend(string parameter, params (float At, Animation Animation)[] stops) : Animation
{
    private readonly int m_Parameter = NameHash.Of(parameter);

    internal override IEnumerable<AnimationClip> Clips => stops.SelectMany(stop => stop.Animation.Clips);

    internal override void Weigh(AnimatorValues values, float weight, List<(AnimationClip Clip, float Weight)> into)
    {
        var value = values[m_Parameter];
        var above = 0;
        while (above < stops.Length - 1 && stops[above].At < value)
            above++;
        var below = Math.Max(above - 1, 0);

        var span = stops[above].At - stops[below].At;
        // With stops at 0, 2 and 6, a value of 3 gives (3 - 2) / 4, so 0.75 and 0.25. At or below
        // the first stop both indices are 0, and the share of 1 avoids dividing by zero.
        var share = span > 0f ? Math.Clamp((value - stops[below].At) / span, 0f, 1f) : 1f;
        stops[below].Animation.Weigh(values, weight * (1f - share), into);
        stops[above].Animation.Weigh(values, weight * share, into);
    }
}
