namespace Vantrel.Shooter;

/// <summary>Turns the steps that the motion controller counts into sounds, by the material underfoot.</summary>
public sealed class SurfaceFootstepAudioSystem : Component
{
    [Transient] private Action? m_OnStep; // made once: the set-up changes with every change of gait
    private ISurfaceFootstepAudio? m_AudioSetup;
    private FpsSurfaceMaterial m_LastSurfaceId; // for a step that finds no ground

    /// <summary>Also raised for a step that has no clip.</summary>
    public event Action<FpsSurfaceMaterial>? onFootStep;

    /// <summary>For the listeners to keep; the system itself never sets it.</summary>
    public FpsSurfaceMaterial lastStepMaterial { get; set; }

    /// <summary>None, or a set-up without clips, ends the steps.</summary>
    public void SetFootstepAudio(ISurfaceFootstepAudio? audio)
    {
        var motion = Require<MotionController>();
        motion.onStep -= m_OnStep;
        m_AudioSetup = audio;
        if (audio?.footstepAudio != null)
            motion.onStep += m_OnStep ??= OnStep;
    }

    private void OnStep()
    {
        var (capsule, setup) = (Require<MotionController>().characterController, m_AudioSetup!);
        if (capsule.velocity.Length() <= setup.minimumSpeed)
            return;

        m_LastSurfaceId = capsule.FindSurface(setup.castDirection, setup.castSpace, setup.castRange) ?? m_LastSurfaceId;
        Get<ICharacterAudioHandler>()?.PlaySurfaceClip(setup.footstepAudio, m_LastSurfaceId, FpsCharacterAudioSource.Feet);
        onFootStep?.Invoke(m_LastSurfaceId);
    }
}
