/*
 * Runs one loop at the feet whose clip follows the ground material. Update derives a pace from the
 * speed, then either adjusts the running loop or, on the first update and after a change of
 * material, starts a new one. The ground is probed only now and then, and m_Surface serves in
 * between.
 */
namespace Vantrel.Shooter;

/// <summary>A loop from the feet that gets higher and louder with the speed.</summary>
public sealed class SlidingAudioBehaviour : SurfaceProbeBehaviour
{
    private const int k_SurfaceTestInterval = 50; // updates without a look at the ground

    internal float m_MinimumSpeed = 5f;
    internal float m_MaximumSpeed = 10f;
    internal float m_MinimumPitch = 0.25f;
    internal float m_MaximumPitch = 1.1f;

    private int m_TestCounter;
    private bool m_FirstFrame;
    private float m_LoopVolume = 1f;
    private FpsSurfaceMaterial m_Surface;

    public override void Validate() => LimitSpeeds(ref m_MinimumSpeed, ref m_MaximumSpeed);

    /// <summary>
    /// A zero counter makes the first Update probe, and the flag makes it start a loop even when
    /// the material is the one left from the last visit.
    /// </summary>
    public override void OnEnter() => (m_TestCounter, m_FirstFrame) = (0, true);

    public override void Update()
    {
        if (audioHandler == null || m_AudioData == null)
            return;

        // Not clamped: the pitch stops at its ends, the volume only where the source stops it.
        var range = m_MaximumSpeed - m_MinimumSpeed;
        // With limits 5 and 10, speed 7.5 gives 0.5 and speed 15 gives 2.
        var pace = range == 0f ? 0f : (characterController.velocity.Length() - m_MinimumSpeed) / range;
        var pitch = Clock.Scale * Maths.LerpClamped(m_MinimumPitch, m_MaximumPitch, pace);

        var surface = ProbeWhenDue();
        if (surface == m_Surface && !m_FirstFrame)
        {
            audioHandler.SetLoopPitch(FpsCharacterAudioSource.Feet, pitch);
            audioHandler.SetLoopVolume(FpsCharacterAudioSource.Feet, pace * m_LoopVolume);
            return;
        }

        (m_Surface, m_FirstFrame) = (surface, false);
        // The call fills m_LoopVolume, which the next line and later updates multiply by the pace.
        if (m_AudioData.GetAudioClip(surface, out m_LoopVolume) is { } clip)
            audioHandler.StartLoop(clip, FpsCharacterAudioSource.Feet, pace * m_LoopVolume, pitch);
    }

    public override void OnExit() => audioHandler?.StopLoop(FpsCharacterAudioSource.Feet);

    private FpsSurfaceMaterial ProbeWhenDue()
    {
        // After a probe the counter runs from 50 to 1 on the stored material, so every 51st update
        // probes.
        if (m_TestCounter-- > 0)
            return m_Surface;

        m_TestCounter = k_SurfaceTestInterval;
        return GetGroundSurface() ?? m_Surface;
    }
}
