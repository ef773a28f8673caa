/*
 * Compares the lift's state with the last one seen on each frame and plays sounds only when travel
 * begins or ends: a start sound over the looping hum, then a stop sound and the bell once the hum
 * is cut.
 */
using Vantrel.Shooter;

namespace Vantrel.Levels;

/// <summary>Lets a lift's cab hum while it travels, and ring when it is there.</summary>
internal sealed class CabSounds : Component
{
    /// <summary>
    /// Set by CabLift as it makes the component, because OnFrame needs it from the first frame.
    /// </summary>
    internal ElevatorController m_Lift = null!;

    private readonly SoundClip m_Start = MissionSounds.Clip("elevator-start");
    private readonly SoundClip m_Stop = MissionSounds.Clip("elevator-stop");
    private readonly SoundClip m_Bell = MissionSounds.Clip("elevator-bell");
    private SoundSource m_Source = null!;
    private bool m_IsMoving;

    protected override void OnCreated()
    {
        m_Source = Require<SoundSource>();
        (m_Source.Clip, m_Source.Loop) = (MissionSounds.Clip("elevator-run"), true);
    }

    protected override void OnFrame(float dt)
    {
        if (m_IsMoving == (m_Lift.state == ElevatorController.State.MoveCab))
            return;
        m_IsMoving = !m_IsMoving;
        if (m_IsMoving)
        {
            m_Source.Play();
            m_Source.PlayOnce(m_Start);
            return;
        }
        m_Source.Stop();
        m_Source.PlayOnce(m_Stop);
        m_Source.PlayOnce(m_Bell);
    }
}
