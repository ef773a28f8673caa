using Vantrel.Shooter;

namespace Vantrel.Levels;

/// <summary>Keeps a seeker's lens in the colour of its lamp, and lets its servos hum while they turn.</summary>
internal sealed class SeekerSignals : Component
{
    private const float k_FadeSeconds = 0.12f;

    internal MeshView m_Lens = null!;
    internal SoundSource m_Servo = null!;
    internal SoundSource m_Alarm = null!;

    private CameraSeeker m_Seeker = null!;
    private Vector2 m_LastRotation;

    /// <summary>An alarm that sounds already goes on unbroken.</summary>
    public void SoundAlarm()
    {
        if (!m_Alarm.IsPlaying)
            m_Alarm.Play();
    }

    protected override void OnCreated() => (m_Seeker, m_Servo.Volume) = (Require<CameraSeeker>(), 0f);

    // The seeker's events are not raised for a state that was loaded.
    protected override void OnFirstFrame()
    {
        m_LastRotation = m_Seeker.currentRotation;
        if (m_Seeker.state is AiSeeker.State.Engaged or AiSeeker.State.Hunting)
            SoundAlarm();
    }

    protected override void OnStep(float dt)
    {
        var isTurning = Vector2.Distance(m_Seeker.currentRotation, m_LastRotation) > 0.05f;
        m_LastRotation = m_Seeker.currentRotation;
        m_Servo.Volume = Maths.MoveTowards(m_Servo.Volume, isTurning ? 1f : 0f, dt / k_FadeSeconds);
        if (m_Servo.Volume > 0f && !m_Servo.IsPlaying)
            m_Servo.Play();
        else if (m_Servo.Volume == 0f && m_Servo.IsPlaying)
            m_Servo.Stop();
    }

    protected override void OnLate(float dt) => m_Lens.Values().Tint = m_Seeker.m_CameraLight.Color;
}
