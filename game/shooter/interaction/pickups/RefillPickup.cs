namespace Vantrel.Shooter;

/// <summary>A pickup that tops something of the character up, and may keep what was not needed.</summary>
public abstract class RefillPickup : ConsumablePickup
{
    public enum ConsumeResult
    {
        Destroy,
        Disable,
        Respawn,
    }

    protected static readonly TolvSerializationKey k_RemainingKey = new("remaining");

    internal bool m_SingleUse = true;
    internal ConsumeResult m_ConsumeResult = ConsumeResult.Destroy;

    private bool m_WasLoaded;

    public override void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        base.ReadProperties(reader, tsgo);
        m_WasLoaded = true;
    }

    protected void UseUp()
    {
        if (m_ConsumeResult != ConsumeResult.Destroy)
        {
            SwitchOff(respawns: m_ConsumeResult == ConsumeResult.Respawn);
            return;
        }

        this.PlayPartingSound();
        EnablePickup(false);
        Object.Destroy();
    }

    protected override void Respawn() => EnablePickup(true);

    protected override void Validate() =>
        m_DisplayMesh ??= GetAllInChildren<MeshView>([]).Find(view => view.Object != Object)?.Object;

    // A pickup that was saved inactive is created after it is loaded.
    protected override void OnCreated()
    {
        if (!m_WasLoaded)
            EnablePickup(true);
    }
}
