namespace Vantrel.Shooter;

/// <summary>How steps sound in one motion state, and where the ground under them is looked for.</summary>
public interface ISurfaceFootstepAudio
{
    SurfaceAudioData? footstepAudio { get; }

    /// <summary>A step at this speed or below is silent.</summary>
    float minimumSpeed { get; }

    /// <summary>Metres beyond the capsule.</summary>
    float castRange { get; }

    Vector3 castDirection { get; }
    CastSpace castSpace { get; }
}
