namespace Vantrel.Shooter;

/// <summary>A tracer that is a straight line.</summary>
public class LineRendererHitscanTrail : FadingLineTrail
{
    internal float m_MaxLength = 100f;

    public override void Show(Vector3 start, Vector3 end, float size, float duration) =>
        base.Show(start, Vector3.MoveTowards(start, end, m_MaxLength), size, duration);
}
