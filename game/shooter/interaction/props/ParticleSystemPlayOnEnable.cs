namespace Vantrel.Shooter;

/// <summary>Starts particle emitters, wherever they are, each time that it is switched on.</summary>
public sealed class ParticleSystemPlayOnEnable : Component
{
    internal ParticleEmitter?[] m_ParticleSystems = [];

    protected override void OnEnabled()
    {
        foreach (var emitter in m_ParticleSystems)
            emitter.OrNone()?.Play();
    }
}
