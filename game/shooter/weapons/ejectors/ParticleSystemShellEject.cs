/*
 * Starts a routine for each ejection, which waits out the delay and then plays all the emitters,
 * so a second shot during the wait keeps its own timing.
 */
namespace Vantrel.Shooter;

/// <summary>Throws casings that are only particles.</summary>
public class ParticleSystemShellEject : DelayedEjector
{
    internal ParticleEmitter[] m_ParticleSystems = [];

    public override bool isModuleValid => m_ParticleSystems.Length > 0;

    public override void Eject() => StartRoutine(PlayWhenDue());

    private IEnumerator<Wait> PlayWhenDue()
    {
        yield return Wait.Seconds(Delay);
        foreach (var emitter in m_ParticleSystems)
            emitter.Play();
    }
}
