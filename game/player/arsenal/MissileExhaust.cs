using Vantrel.Shooter;

namespace Vantrel.Player;

/// <summary>Lets a missile burn and smoke for as long as it is seen. The smoke outlasts the hit.</summary>
internal sealed class MissileExhaust : Component
{
    internal QuadView m_Flame = null!;
    internal ParticleEmitter m_Smoke = null!;
    internal TrailView m_Trail = null!;

    private GuidedBallisticProjectile m_Missile = null!;

    protected override void OnCreated() => m_Missile = Require<GuidedBallisticProjectile>();

    protected override void OnFrame(float dt)
    {
        var burns = m_Flame.Enabled = m_Trail.IsEmitting = m_Missile.meshRenderer is { Enabled: true };
        if (!burns)
            m_Smoke.Stop();
        else if (!m_Smoke.IsPlaying)
            m_Smoke.Play();
    }
}
