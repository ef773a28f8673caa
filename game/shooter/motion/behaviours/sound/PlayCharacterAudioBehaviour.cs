namespace Vantrel.Shooter;

/// <summary>Makes the character utter one of its sounds.</summary>
public sealed class PlayCharacterAudioBehaviour : EnterExitBehaviour
{
    internal FpsCharacterAudio m_Audio = FpsCharacterAudio.Undefined;

    protected override void Apply() => controller.Get<ICharacterAudioHandler>()?.PlayAudio(m_Audio);
}
