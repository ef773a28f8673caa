/*
 * Writes each value that the base class passes on, in the current culture's format: with F2, 0.5
 * reads 0.50 or 0,50.
 */
using System.Globalization;

namespace Vantrel.Shooter;

/// <summary>A motion graph's parameter as a number.</summary>
public sealed class HudMotionGraphParameterReadout : HudMotionGraphParameterBase
{
    internal UiText? m_ReadoutText;
    internal string m_Formatting = "F2";

    protected override void OnValueChanged(float value) =>
        m_ReadoutText?.Text = value.ToString(m_Formatting, CultureInfo.CurrentCulture);
}
