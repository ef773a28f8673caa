namespace Vantrel.Shooter;

/// <summary>A slider shows a setting from 0 to 1 as a whole number from 0 to 100.</summary>
internal static class Percent
{
    /// <summary>Halves go to the even number.</summary>
    public static int Of(float setting) => (int)MathF.Round(setting * 100f);

    public static float ToSetting(int value) => value * 0.01f;
}
