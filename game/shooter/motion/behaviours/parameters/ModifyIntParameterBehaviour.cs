/*
 * Makes one change to the parameter when the base class calls Apply, and none if no parameter is
 * linked.
 */
namespace Vantrel.Shooter;

/// <summary>Changes an int parameter, for instance to count jumps.</summary>
public sealed class ModifyIntParameterBehaviour : EnterExitBehaviour
{
    internal IntParameter? m_Parameter;
    internal What m_What;
    internal int m_Value;

    public enum What { Set, Reset, Add, Subtract }

    protected override void Apply()
    {
        switch (m_What)
        {
            case What.Set: m_Parameter?.value = m_Value; break;
            case What.Reset: m_Parameter?.ResetValue(); break;
            // Builds on the present value, so entering twice with m_Value 1 turns 0 into 2.
            case What.Add: m_Parameter?.value += m_Value; break;
            case What.Subtract: m_Parameter?.value -= m_Value; break;
        }
    }
}
