namespace Vantrel.Shooter;

/// <summary>A zone that moves the places where the player respawns forward, and saves the game.</summary>
public class CheckpointTrigger : CharacterTriggerZone, ITolvSerializableComponent
{
    private static readonly TolvSerializationKey k_ActiveKey = new("checkpointActive");
    private static readonly TolvSerializationKey k_IsLastKey = new("lastCheckpoint");

    private static CheckpointTrigger? s_LastCheckpoint;

    internal bool m_OneShot;
    internal bool m_AutoSave = true;
    internal SpawnPoint?[] m_SpawnPoints = [];
    internal bool m_DisableOldSpawns = true;

    private bool m_CheckpointActive = true;

    public void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        writer.WriteValue(k_ActiveKey, m_CheckpointActive);
        writer.WriteValue(k_IsLastKey, s_LastCheckpoint == this);
    }

    // Its own autosave puts the player back inside it, which must not count as reaching it again.
    public void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        reader.Read(k_ActiveKey, ref m_CheckpointActive);
        if (reader.ValueOr(k_IsLastKey, false))
            s_LastCheckpoint = this;
    }

    protected override void OnCharacterEntered(ICharacter c)
    {
        base.OnCharacterEntered(c);
        if (!m_CheckpointActive || s_LastCheckpoint == this)
            return;

        s_LastCheckpoint = this;
        if (m_DisableOldSpawns && m_SpawnPoints.Length > 0)
        {
            foreach (var old in SpawnManager.spawnPoints.ToArray()) // each leaves the list as it is deactivated
                old.Object.Active = false;
        }
        foreach (var point in m_SpawnPoints)
            point.OrNone()?.Object.Active = true;

        if (m_AutoSave)
            SaveGameManager.AutoSave();
        m_CheckpointActive = !m_OneShot;
    }

    protected override void OnDestroyed()
    {
        if (s_LastCheckpoint == this)
            s_LastCheckpoint = null;
    }
}
