namespace Vantrel.Shooter;

/// <summary>
/// The share of its speed that a character keeps on a slope, from -1 (down at its slope limit) to 1 (up at it).
/// </summary>
public sealed class SlopeSpeedCurve : Asset
{
    internal Curve m_Curve = new(new(-1f, 0.5f), new(0f, 1f), new(0.6f, 1f), new(1f, 0f));

    public Curve curve => m_Curve;
}
