/*
 * Supplies the pace for SwimUnderwaterState by advancing a StrokeCycle once in each Update, and
 * saves that cycle after the base state's own values.
 */
namespace Vantrel.Shooter;

/// <summary>Swims under water in strokes, which stop at the end of a cycle without input.</summary>
public sealed class SwimStrokeUnderwaterState() : SwimUnderwaterState(motorSmoothTime: 0.5f, flowSmoothTime: 0.25f)
{
    internal FloatDataReference m_StrokeSpeed = 5f;
    internal StrokeCycle m_Strokes = new();

    public override void Validate()
    {
        base.Validate();
        m_StrokeSpeed.ClampValue(0.1f, 50f);
    }

    public override void WriteProperties(ITolvSerializer writer)
    {
        base.WriteProperties(writer);
        m_Strokes.Write(writer);
    }

    public override void ReadProperties(ITolvDeserializer reader)
    {
        base.ReadProperties(reader);
        m_Strokes.Read(reader);
    }

    /// <summary>
    /// Rising or sinking without move input keeps the strokes going. Holding both switches gives a
    /// Rise of 0, which counts as no input.
    /// </summary>
    protected override (float Speed, float Power) Pace() =>
        m_Strokes.Advance(m_StrokeSpeed.value, Effort, IsSteering, rests: !IsSteering && Rise == 0);
}
