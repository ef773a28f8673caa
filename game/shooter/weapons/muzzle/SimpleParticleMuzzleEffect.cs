namespace Vantrel.Shooter;

/// <summary>Plays an emitter, and those below it, with each shot.</summary>
public class SimpleParticleMuzzleEffect : BaseMuzzleEffectBehaviour
{
    internal ParticleEmitter? m_ParticleSystem;

    public override bool isModuleValid => m_ParticleSystem != null;

    public override void FireContinuous() => m_ParticleSystem?.Play();
    public override void StopContinuous() => m_ParticleSystem?.Stop();

    protected override void Flash() => m_ParticleSystem?.Play();
}
