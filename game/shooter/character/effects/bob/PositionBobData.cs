namespace Vantrel.Shooter;

/// <summary>The path of a bob, which a head and the items in hand can share.</summary>
public class PositionBobData : Asset
{
    internal float m_HorizontalBobRange = 0.01f;
    internal float m_VerticalBobRange = 0.005f;
    internal Curve m_BobCurve = BobCurves.Wave;

    public Vector2 GetBobPositionAtTime(float stepCount) =>
        new(m_BobCurve.Evaluate(stepCount) * m_HorizontalBobRange, m_BobCurve.Evaluate(2f * stepCount) * m_VerticalBobRange);
}
