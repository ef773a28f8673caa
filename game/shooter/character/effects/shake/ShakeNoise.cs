namespace Vantrel.Shooter;

/// <summary>
/// Smooth noise from -1 to 1 on three axes: each runs through one looping table from its own start, at its own speed.
/// </summary>
internal readonly record struct ShakeNoise(Vector3 Offsets, Vector3 Speeds)
{
    private const int k_NumRandomValues = 512;
    private const float k_MinSpeed = 80f; // table entries a second
    private const float k_MaxSpeed = 120f;

    private static readonly float[] s_RandomValues =
    [
        .. from index in Enumerable.Range(0, k_NumRandomValues)
           let a = index * MathF.Tau / k_NumRandomValues
           select (MathF.Sin(4f * a) + MathF.Sin(11f * a + 0.1f) + MathF.Sin(19f * a + 0.03f) + MathF.Sin(31f * a + 1.7f)) / 4f,
    ];

    public static ShakeNoise Draw() => new(Draw(0f, k_NumRandomValues), Draw(k_MinSpeed, k_MaxSpeed));

    public Vector3 At(float time)
    {
        var places = Offsets + Speeds * time;
        return new(Sample(places.X), Sample(places.Y), Sample(places.Z));
    }

    private static Vector3 Draw(float min, float max) =>
        new(Chance.Range(min, max), Chance.Range(min, max), Chance.Range(min, max));

    private static float Sample(float place) => s_RandomValues[(int)place % k_NumRandomValues];
}
