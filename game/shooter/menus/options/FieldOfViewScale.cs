namespace Vantrel.Shooter;

/// <summary>The stored field of view is vertical; a slider shows it times the window's width over its height.</summary>
internal sealed class FieldOfViewScale
{
    private const float k_Narrowest = 35f; // vertical degrees
    private const float k_Widest = 67.5f;
    private const int k_Step = 5; // the limits are multiples of it

    private float m_AspectRatio = 1.78f; // height over width

    public bool FitsWindow => m_AspectRatio == WindowRatio;

    public int Value => (int)MathF.Round(FpsSettings.graphics.verticalFoV / m_AspectRatio);

    private static float WindowRatio => (float)Device.Height / Device.Width;

    public void Store(int value) => FpsSettings.graphics.verticalFoV = m_AspectRatio * value;

    /// <summary>Tells nobody, so that the player's setting stays as it is.</summary>
    public void Fit(MultiInputSlider? slider)
    {
        m_AspectRatio = WindowRatio;
        var step = k_Step * m_AspectRatio;
        slider?.SetLimits(k_Step * (int)MathF.Floor(k_Narrowest / step), k_Step * (int)MathF.Ceiling(k_Widest / step),
            raise: false);
        slider?.SetValue(Value, raise: false);
    }
}
