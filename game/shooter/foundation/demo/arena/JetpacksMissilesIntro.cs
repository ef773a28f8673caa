namespace Vantrel.Shooter;

/// <summary>
/// Shows its messages one after the other, and then has the game mode beside it spawn the player. That must not do so itself.
/// </summary>
public sealed class JetpacksMissilesIntro : Component, ITolvSerializableComponent
{
    private static readonly TolvSerializationKey k_ShowKey = new("show");

    internal bool m_ShowMessages = true;
    internal string[] m_IntroMessages = [];

    private int m_TargetStep;

    public void OnIntroOK() => m_TargetStep++;

    public void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode) =>
        writer.WriteValue(k_ShowKey, m_ShowMessages);

    public void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo) =>
        reader.Read(k_ShowKey, ref m_ShowMessages);

    protected override void OnFirstFrame() => StartRoutine(Introduce(Require<FpsSoloGameMinimal>()));

    private IEnumerator<Wait> Introduce(FpsSoloGameMinimal mode)
    {
        yield return Wait.NextFrame; // in which the game mode begins
        if (m_ShowMessages)
            yield return Wait.For(ShowMessages());
        else
            yield return Wait.NextFrame;

        m_ShowMessages = false;
        if (!mode.playerCharacter.Exists()) // a loaded game keeps its own
            mode.SpawnPlayer();
    }

    private IEnumerator<Wait> ShowMessages()
    {
        for (var step = -1; step < m_IntroMessages.Length;)
        {
            yield return Wait.NextFrame;
            yield return Wait.NextFrame;
            if (step == m_TargetStep)
                continue;
            step = m_TargetStep;
            if (step < m_IntroMessages.Length)
                InfoPopup.ShowPopup(m_IntroMessages[step], OnIntroOK);
        }
    }
}
