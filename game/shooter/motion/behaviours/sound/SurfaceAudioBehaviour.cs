using When = Vantrel.Shooter.EnterExitBehaviour.When;

namespace Vantrel.Shooter;

/// <summary>One sound of the material underfoot, as for a take-off or a landing.</summary>
public sealed class SurfaceAudioBehaviour : SurfaceProbeBehaviour
{
    internal When m_When = When.OnEnter;

    public override void OnEnter() => PlayUnless(When.OnExit);

    public override void OnExit() => PlayUnless(When.OnEnter);

    private void PlayUnless(When other)
    {
        if (m_When == other)
            return;

        var surface = GetGroundSurface() ?? FpsSurfaceMaterial.Default;
        audioHandler?.PlaySurfaceClip(m_AudioData, surface, FpsCharacterAudioSource.Feet);
    }
}
