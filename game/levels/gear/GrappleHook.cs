using Vantrel.Shooter;

namespace Vantrel.Levels;

/// <summary>The grapple's hook: in the barrel while the rope is in, and at the rope's far end while it is out.</summary>
[RunOrder(1001)] // after the rope has been placed
internal sealed class GrappleHook : Component
{
    private const float k_Bite = 0.14f; // from the hook's eye to where it enters the surface
    private const float k_ReelDegreesPerMetre = 240f;

    internal LineView m_Rope = null!;
    internal SceneObject m_Loaded = null!;
    internal SceneObject m_Shot = null!;
    internal Transform m_Reel = null!;

    private readonly SoundClip[] m_Bites = MissionSounds.Takes("grapple-hit", 2);

    protected override void OnLate(float dt)
    {
        var wasOut = m_Shot.Active;
        (m_Shot.Active, m_Loaded.Active) = (m_Rope.Enabled, !m_Rope.Enabled);
        if (!m_Rope.Enabled || m_Rope.Points is not [var from, var to])
            return;

        m_Shot.Transform.SetPose(to - (to - from).Normalized * k_Bite, Quaternion.Looking(to - from));
        m_Reel.LocalAngles = Vector3.Right * Vector3.Distance(from, to) * k_ReelDegreesPerMetre;
        if (!wasOut)
            TolvaneAudioManager.PlayEffectAudioAtPosition(Chance.Pick(m_Bites), to);
    }
}
