namespace Vantrel.Shooter;

/// <summary>The shapes of a gait. All repeat, because the count of steps only grows.</summary>
internal static class BobCurves
{
    /// <summary>Out to one side, back, out to the other and back, in two steps.</summary>
    public static readonly Curve Wave = Loop(new(0f, 0f), new(0.5f, 1f), new(1f, 0f), new(1.5f, -1f), new(2f, 0f));

    public static readonly Curve Swing = Loop(new(0f, -1f), new(0.5f, 0f), new(1f, 1f), new(1.5f, 0f), new(2f, -1f));

    public static readonly Curve HeadSideways = Loop(new(-1f, 0f), new(-0.5f, 1f), new(0f, 0f), new(0.5f, -1f), new(1f, 0f));

    public static readonly Curve HeadDip = Loop(
        new(-1f, 1f), new(-0.65f, -0.6f), new(-0.4f, 0f),
        new(0f, 1f), new(0.35f, -0.6f), new(0.6f, 0f), new(1f, 1f));

    public static readonly Curve HeadRoll = Loop(
        new(-1f, 1f), new(-0.85f, -0.15f), new(-0.8f, 0.05f), new(-0.75f, 0f),
        new(0f, -1f), new(0.15f, 0.15f), new(0.2f, -0.05f), new(0.25f, 0f), new(1f, 1f));

    public static Curve Loop(params ReadOnlySpan<CurveKey> keys) =>
        new(keys) { Before = CurveEnd.Repeat, After = CurveEnd.Repeat };
}
