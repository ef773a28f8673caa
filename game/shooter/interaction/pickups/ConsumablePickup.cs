/*
 * Tracks whether a pickup can be taken and when it comes back. Subclasses call SwitchOff once the
 * contents are gone; it hides the mesh and collider and may start m_RespawnTimer, which OnFrame
 * runs down. At zero CountDown calls Respawn, which must itself call EnablePickup.
 */
namespace Vantrel.Shooter;

/// <summary>A pickup that is switched off when it has been taken, for good or until it respawns.</summary>
public abstract class ConsumablePickup : Pickup, ITolvSerializableComponent
{
    private static readonly TolvSerializationKey k_RespawnKey = new("respawn");
    private static readonly TolvSerializationKey k_EnabledKey = new("pickupEnabled");

    internal float m_RespawnDuration = 20f;
    internal SceneObject? m_DisplayMesh;

    private float? m_RespawnTimer; // stands still while the pickup is inactive

    public bool IsAvailable { get; private set; }

    public virtual void EnablePickup(bool value)
    {
        IsAvailable = value;
        m_DisplayMesh?.Active = value;
        Get<Collider>()?.Enabled = value;
    }

    public virtual void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        if (m_RespawnTimer is { } left)
            writer.WriteValue(k_RespawnKey, left);
        if (!IsAvailable)
            writer.WriteValue(k_EnabledKey, false);
    }

    public virtual void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        m_RespawnTimer = reader.TryReadValue(k_RespawnKey, out float left) ? left : null;
        // The flag is saved only when false, so without it the pickup counts as available unless a
        // respawn is pending.
        reader.TryReadValue(k_EnabledKey, out bool available, m_RespawnTimer == null);
        EnablePickup(available);
    }

    protected abstract void Respawn();

    protected void SwitchOff(bool respawns)
    {
        Get<SoundSource>()?.Play();
        EnablePickup(false);
        m_RespawnTimer = respawns ? m_RespawnDuration : null;
        // Makes a duration of 0 respawn within this call; with 20, nothing happens until the
        // frames add up to 20 seconds.
        CountDown(0f);
    }

    protected override void OnFrame(float dt) => CountDown(dt);

    private void CountDown(float seconds)
    {
        if (m_RespawnTimer == null || (m_RespawnTimer -= seconds) > 0f)
            return;
        // Cleared first, so that a timer started from within Respawn is kept.
        m_RespawnTimer = null;
        Respawn();
    }
}
