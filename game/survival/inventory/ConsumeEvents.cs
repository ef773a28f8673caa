namespace Vantrel.Survival;

/// <summary>What an item does for the player when he uses it. Scene code wires <see cref="Consume"/> to its use event.</summary>
public sealed class ConsumeEvents : Component
{
    internal int m_Health, m_Hydration, m_Satiety;
    internal float m_Seconds; // for which he is held
    internal SoundClip? m_Sound;

    public void Consume()
    {
        if (Scenes.FindFirst<PlayerStats>() is not { } stats)
            return;

        stats.health = Math.Min(stats.health + m_Health, PlayerStats.Full);
        stats.hydration = Math.Min(stats.hydration + m_Hydration, PlayerStats.Full);
        stats.satiety = Math.Min(stats.satiety + m_Satiety, PlayerStats.Full);
        Audio.Play(m_Sound, group: SoundGroup.Effects);
        if (m_Seconds > 0f)
            Scenes.FindFirst<ActionWait>()?.actionTimer = m_Seconds;
    }
}
