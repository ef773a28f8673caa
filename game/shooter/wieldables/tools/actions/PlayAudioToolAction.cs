/*
 * Plays the clip through the wielder's audio handler, or at the tool's position when there is
 * none. A successful end goes through FireStart too, so both moments sound alike.
 */
namespace Vantrel.Shooter;

/// <summary>Plays a sound at the start of an action, or at its successful end.</summary>
public class PlayAudioToolAction : TimedToolAction
{
    internal SoundClip? m_Clip;
    internal float m_Volume = 1f;

    public override bool isValid => base.isValid && m_Clip != null;

    public override void Initialise(IWieldableTool tool)
    {
        base.Initialise(tool);
        // This can only switch the module off, never undo what the base decided.
        Enabled &= isValid;
    }

    public override void FireStart()
    {
        if (tool.wielder?.audioHandler is { } audio && m_Clip != null)
            audio.PlayClip(m_Clip, m_Volume);
        else
            TolvaneAudioManager.PlayEffectAudioAtPosition(m_Clip, Transform.Position, m_Volume);
    }

    public override void FireEnd(bool success)
    {
        if (success)
            FireStart();
    }
}
