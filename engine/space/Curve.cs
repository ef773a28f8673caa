namespace Vantrel.Engine;

/// <summary>A point of a <see cref="Curve"/> with the slopes before and after it. An infinite slope makes a step.</summary>
public readonly record struct CurveKey(float Time, float Value, float InTangent = 0f, float OutTangent = 0f);

/// <summary>What a <see cref="Curve"/> gives outside its keys.</summary>
public enum CurveEnd
{
    Constant,
    Repeat,
}

/// <summary>
/// A smooth function through keys (cubic Hermite). It never changes, so handing it on is as good as copying it.
/// </summary>
public sealed class Curve(params ReadOnlySpan<CurveKey> keys) : Asset
{
    private readonly CurveKey[] m_Keys = [.. keys.ToArray().OrderBy(key => key.Time)];

    public CurveEnd Before { get; init; }

    public CurveEnd After { get; init; }

    public ReadOnlySpan<CurveKey> Keys => m_Keys;

    public static Curve Constant(float value) => new(new CurveKey(0f, value));

    /// <summary>Starts and ends level.</summary>
    public static Curve Eased(float startTime, float startValue, float endTime, float endValue) =>
        new(new(startTime, startValue), new(endTime, endValue));

    /// <summary>A curve without keys is 0 everywhere.</summary>
    public float Evaluate(float time)
    {
        if (m_Keys.Length == 0)
            return 0f;
        var (first, last) = (m_Keys[0], m_Keys[^1]);
        var repeats = time < first.Time ? Before == CurveEnd.Repeat : time > last.Time && After == CurveEnd.Repeat;
        if (repeats && last.Time > first.Time)
            time = first.Time + Maths.Repeat(time - first.Time, last.Time - first.Time);
        if (time <= first.Time)
            return first.Value;
        for (var i = 1; i < m_Keys.Length; i++)
        {
            if (time < m_Keys[i].Time)
                return Between(m_Keys[i - 1], m_Keys[i], time);
        }
        return last.Value;
    }

    private static float Between(CurveKey from, CurveKey to, float time)
    {
        if (float.IsInfinity(from.OutTangent) || float.IsInfinity(to.InTangent))
            return from.Value;
        var span = to.Time - from.Time;
        var t = (time - from.Time) / span;
        var rest = 1f - t;
        return rest * rest * ((1f + 2f * t) * from.Value + t * span * from.OutTangent)
            + t * t * ((3f - 2f * t) * to.Value - rest * span * to.InTangent);
    }
}
