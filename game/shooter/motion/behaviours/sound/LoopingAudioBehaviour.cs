namespace Vantrel.Shooter;

/// <summary>A sound that goes on for as long as its owner is active.</summary>
public sealed class LoopingAudioBehaviour : MotionGraphBehaviour
{
    internal SoundClip? m_Clip;
    internal FpsCharacterAudioSource m_Source = FpsCharacterAudioSource.Head;
    internal float m_Volume = 1f;
    internal float m_Pitch = 1f;

    public override void OnEnter()
    {
        if (m_Clip != null)
            controller.Get<ICharacterAudioHandler>()?.StartLoop(m_Clip, m_Source, m_Volume, m_Pitch);
    }

    public override void OnExit() => controller.Get<ICharacterAudioHandler>()?.StopLoop(m_Source);
}
