namespace Vantrel.Shooter;

/// <summary>Plays a clip at a point beside the character, where it stays when he moves on.</summary>
public sealed class PlayAudioClipBehaviour : EnterExitBehaviour
{
    internal SoundClip? m_Clip;
    internal float m_Volume = 1f;
    internal Vector3 m_Where; // in the character's axes

    protected override void Apply() =>
        Audio.PlayAt(m_Clip, controller.localTransform.Position + controller.localTransform.DirectionToWorld(m_Where), m_Volume);
}
