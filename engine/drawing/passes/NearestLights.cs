namespace Vantrel.Engine;

/// <summary>Picks the point lights that reach a mesh best, in the form that the shader reads.</summary>
internal static class NearestLights
{
    public const int Most = 4;

    /// <summary>Writes two vectors and a cone for each light, and gives the number of lights.</summary>
    public static int Pick(Bounds bounds, bool withBaked, Span<Vector4> packed, Span<Vector4> cones)
    {
        Span<float> strengths = stackalloc float[Most];
        strengths.Clear();
        var count = 0;
        foreach (var light in Stage.Lights)
        {
            if (light.IsBaked && !withBaked)
                continue;
            var at = light.Transform.Position;
            var perSquaredRange = 1f / (light.Range * light.Range);
            var reach = 1f - Vector3.DistanceSquared(at, Vector3.Clamp(at, bounds.Min, bounds.Max)) * perSquaredRange;

            var weakest = 0;
            for (var i = 1; i < Most; i++)
                weakest = strengths[i] < strengths[weakest] ? i : weakest;
            if (reach * light.Intensity <= strengths[weakest])
                continue;
            strengths[weakest] = reach * light.Intensity;
            (packed[2 * weakest], packed[2 * weakest + 1]) = (new(at, perSquaredRange), light.Color.ToLinear() * light.Intensity);
            cones[weakest] = light.Cone;
            count = Math.Max(count, weakest + 1);
        }
        return count;
    }
}
