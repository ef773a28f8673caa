/*
 * Adds a chambered flag to the magazine reload, and Reload picks its duration and sound by it. The
 * flag follows the count through OnCurrentMagazineChange, and its setter shows the opposite on the
 * animator.
 */
namespace Vantrel.Shooter;

/// <summary>Changes the magazine, which takes longer once the last round has left the chamber.</summary>
public class ChamberedReloader : MagazineReloader
{
    private static readonly TolvSerializationKey k_ChamberedKey = new("chambered");

    internal float m_ReloadDurationEmpty = 3f;
    internal string m_EmptyAnimBool = "Empty";
    internal SoundClip? m_ReloadAudioEmpty;

    private bool m_Chambered = true;

    public bool chambered
    {
        get => m_Chambered;
        set
        {
            m_Chambered = value;
            firearm?.animator?.SetBool(m_EmptyAnimBool, !value);
        }
    }

    public override Waitable Reload()
    {
        // With a full magazine or no reserve nothing begins, and the waitable is returned just the
        // same.
        if (!full && Reserve > 0)
            Begin(m_Chambered ? m_ReloadDuration : m_ReloadDurationEmpty, m_Chambered ? m_ReloadAudio : m_ReloadAudioEmpty);
        return m_WaitForReload;
    }

    public override void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        base.WriteProperties(writer, tsgo, saveMode);
        writer.WriteValue(k_ChamberedKey, m_Chambered);
    }

    public override void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        // Goes straight to the field. When the base load then sets the count, the hook replaces
        // this with whether any rounds are in.
        reader.Read(k_ChamberedKey, ref m_Chambered);
        base.ReadProperties(reader, tsgo);
    }

    protected override void OnCurrentMagazineChange(int from, int to)
    {
        base.OnCurrentMagazineChange(from, to);
        chambered = to > 0;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // Assigned through the property even when nothing changes, so that the animator is told on
        // enabling.
        chambered = m_Chambered && !empty; // it may have been picked up empty
    }
}
