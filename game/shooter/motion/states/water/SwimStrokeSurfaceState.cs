/*
 * Supplies the pace for SwimSurfaceState, whose Update asks Pace for a speed and a power in each
 * step, by advancing a StrokeCycle that is saved and loaded along with the base state.
 */
namespace Vantrel.Shooter;

/// <summary>Swims on the surface in strokes. Once they have begun they never stop.</summary>
public sealed class SwimStrokeSurfaceState : SwimSurfaceState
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
    /// Each call moves the cycle on, so call it once a step.
    /// </summary>
    protected override (float Speed, float Power) Pace() =>
        m_Strokes.Advance(m_StrokeSpeed.value, Effort, IsSteering, rests: false);
}
