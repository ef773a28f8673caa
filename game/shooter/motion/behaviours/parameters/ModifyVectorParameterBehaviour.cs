/*
 * Rewrites a vector parameter when the inherited trigger calls Apply. Reset goes to the parameter
 * itself, and every other choice passes the current value through Modified and stores the result.
 */
namespace Vantrel.Shooter;

/// <summary>Changes a vector parameter.</summary>
public sealed class ModifyVectorParameterBehaviour : EnterExitBehaviour
{
    internal VectorParameter? m_Parameter;
    internal What m_What;
    internal Vector3 m_Value;
    internal float m_Multiplier = 1f;
    internal float m_Clamp = 1f;

    public enum What { Set, Reset, Add, Subtract, Multiply, Normalize, Flatten, ClampMagnitude }

    protected override void Apply()
    {
        if (m_What == What.Reset)
            m_Parameter?.ResetValue();
        else
            m_Parameter?.value = Modified(m_Parameter.value);
    }

    /// <summary>
    /// Set lands in the default arm. Multiply scales by m_Multiplier and ignores m_Value. Flatten
    /// drops the part along up: with up (0, 1, 0), (3, 4, 0) becomes (3, 0, 0).
    /// </summary>
    private Vector3 Modified(Vector3 value) => m_What switch
    {
        What.Add => value + m_Value,
        What.Subtract => value - m_Value,
        What.Multiply => value * m_Multiplier,
        What.Normalize => value.Normalized,
        What.Flatten => Vector3.ProjectOnPlane(value, characterController.up),
        What.ClampMagnitude => Vector3.ClampLength(value, m_Clamp),
        _ => m_Value,
    };
}
