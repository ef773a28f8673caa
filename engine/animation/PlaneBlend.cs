namespace Vantrel.Engine;

/// <summary>Animations set on the plane of two float parameters, such as sideways and forward speed.</summary>
public sealed class PlaneBlend(string x, string y, params (Vector2 At, Animation Animation)[] stops) : Animation
{
    private readonly int m_X = NameHash.Of(x);
    private readonly int m_Y = NameHash.Of(y);

    internal override IEnumerable<AnimationClip> Clips => stops.SelectMany(stop => stop.Animation.Clips);

    internal override void Weigh(AnimatorValues values, float weight, List<(AnimationClip Clip, float Weight)> into)
    {
        var point = new Vector2(values[m_X], values[m_Y]);
        Span<float> pulls = stackalloc float[stops.Length];
        var total = 0f;
        for (var i = 0; i < stops.Length; i++)
            total += pulls[i] = Pull(stops[i].At, point);
        for (var i = 0; i < stops.Length; i++)
            stops[i].Animation.Weigh(values, weight * pulls[i] / total, into);
    }

    // A stop's pull falls from 1 to 0 on the way to each of the others, and the steepest fall counts.
    private float Pull(Vector2 stop, Vector2 point)
    {
        var pull = 1f;
        foreach (var (other, _) in stops)
        {
            var way = other - stop;
            if (way != Vector2.Zero)
                pull = MathF.Min(pull, 1f - Vector2.Dot(point - stop, way) / way.LengthSquared());
        }
        return MathF.Max(pull, 0f);
    }
}
