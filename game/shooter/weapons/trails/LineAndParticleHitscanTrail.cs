namespace Vantrel.Shooter;

/// <summary>A tracer that is a straight line, with particles along it that stay for their emitter's duration.</summary>
public class LineAndParticleHitscanTrail : FadingLineTrail
{
    internal float m_ParticlesPerMeter = 10f;

    protected override float Lifetime => Require<ParticleEmitter>().Duration;

    public override void Show(Vector3 start, Vector3 end, float size, float duration)
    {
        base.Show(start, end, size, duration);
        EmitAlong(start, end, m_ParticlesPerMeter);
    }
}
