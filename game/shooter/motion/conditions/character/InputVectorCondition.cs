/*
 * Scales the move direction by inputMoveScale, picks one component or the scale itself, and tests
 * it strictly against m_CompareValue, so an equal value fails both comparisons.
 */
namespace Vantrel.Shooter;

/// <summary>Compares one measure of the move input with a constant.</summary>
public sealed class InputVectorCondition : MotionGraphCondition
{
    internal InputComponent m_Compare;
    internal float m_CompareValue = 0.5f;
    internal Comparison m_Comparison;

    public enum InputComponent { Magnitude, InputY, InputX, AbsoluteY, AbsoluteX }

    public enum Comparison { GreaterThan, LessThan }

    /// <summary>
    /// Only Magnitude is held to 0..1; the other measures, the absolute ones included, accept
    /// -1..1.
    /// </summary>
    public override void Validate() =>
        m_CompareValue = Math.Clamp(m_CompareValue, m_Compare == InputComponent.Magnitude ? 0f : -1f, 1f);

    public override bool CheckCondition(MotionGraphConnectable connectable)
    {
        // With direction (0.6, 0.8) and scale 0.5, InputY measures 0.4 and Magnitude 0.5.
        var input = controller.inputMoveDirection * controller.inputMoveScale;
        var measured = m_Compare switch
        {
            InputComponent.InputY => input.Y,
            InputComponent.InputX => input.X,
            InputComponent.AbsoluteY => MathF.Abs(input.Y),
            InputComponent.AbsoluteX => MathF.Abs(input.X),
            _ => controller.inputMoveScale,
        };
        return m_Comparison == Comparison.GreaterThan ? measured > m_CompareValue : measured < m_CompareValue;
    }
}
