namespace Vantrel.Shooter;

/// <summary>A tracer of particles alone, whose emitter says how large they are and how long it lasts.</summary>
public class ParticleSystemHitscanTrail : HitscanTrail
{
    internal float m_ParticlesPerMeter = 10f;

    protected override float Lifetime => Require<ParticleEmitter>().Duration;

    public override void Show(Vector3 start, Vector3 end, float size, float duration)
    {
        base.Show(start, end, size, duration);
        EmitAlong(start, end, m_ParticlesPerMeter);
    }
}
