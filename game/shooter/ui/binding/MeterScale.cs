namespace Vantrel.Shooter;

/// <summary>The HUD's meters are rectangles that are scaled sideways from their left end.</summary>
internal static class MeterScale
{
    /// <summary>1 is a full meter.</summary>
    public static void ScaleWidth(this UiRect bar, float share) => bar.LocalScale = bar.LocalScale with { X = share };
}
