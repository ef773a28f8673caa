using Vantrel.Shooter;

namespace Vantrel.Player;

/// <summary>Keeps a firearm's flash and smoke below the window of its sight while the player looks through it.</summary>
internal sealed class ClearSight : Component
{
    private const float k_FlashDrop = 0.1f, k_SmokeDrop = 0.18f; // metres
    private const float k_SmokeTilt = 40f; // degrees downwards

    private BaseAimerBehaviour m_Aimer = null!;
    private Transform m_Flash = null!;
    private ParticleEmitter m_Smoke = null!;
    private bool m_IsAimed;

    protected override void OnCreated()
    {
        m_Aimer = Require<BaseAimerBehaviour>();
        m_Flash = Object.RequireChild("Flash").Transform;
        m_Smoke = Object.RequireChild("Smoke").Require<ParticleEmitter>();
    }

    protected override void OnLate(float dt)
    {
        if (m_IsAimed == m_Aimer.isFullyAimed)
            return;

        m_IsAimed = !m_IsAimed;
        var share = m_IsAimed ? 1f : 0f;
        m_Flash.LocalPosition = Vector3.Down * k_FlashDrop * share;
        m_Smoke.Transform.LocalPosition = Vector3.Down * k_SmokeDrop * share;
        m_Smoke.Transform.LocalAngles = Vector3.UnitX * k_SmokeTilt * share;
        m_Smoke.Gravity = -m_Smoke.Gravity; // it sinks instead of rising
        if (m_IsAimed)
            m_Smoke.Clear();
    }
}
