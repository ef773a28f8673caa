namespace Vantrel.Shooter;

/// <summary>A motion graph's parameter as a bar between two values.</summary>
public sealed class HudMotionGraphParameterMeter : HudMotionGraphParameterBase
{
    internal UiRect? m_BarRect;
    internal float m_MinValue;
    internal float m_MaxValue = 1f;

    protected override void OnValueChanged(float value) =>
        m_BarRect?.ScaleWidth(Maths.InverseLerp(m_MinValue, m_MaxValue, value));
}
