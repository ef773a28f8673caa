/*
 * Replaces the parameter's value when the base class calls Apply, with a result that Modified
 * works out from the present one.
 */
namespace Vantrel.Shooter;

/// <summary>Changes a float parameter.</summary>
public sealed class ModifyFloatParameterBehaviour : EnterExitBehaviour
{
    internal FloatParameter? m_Parameter;
    internal What m_What;
    internal float m_Value;

    public enum What { Set, Reset, Add, Subtract, Floor, Ceiling }

    protected override void Apply()
    {
        if (m_What == What.Reset)
            m_Parameter?.ResetValue();
        else
            m_Parameter?.value = Modified(m_Parameter.value);
    }

    /// <summary>
    /// The last arm serves Set. Floor and Ceiling ignore m_Value: -1.5 becomes -2 or -1.
    /// </summary>
    private float Modified(float value) => m_What switch
    {
        What.Add => value + m_Value,
        What.Subtract => value - m_Value,
        What.Floor => MathF.Floor(value),
        What.Ceiling => MathF.Ceiling(value),
        _ => m_Value,
    };
}
