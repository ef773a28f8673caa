namespace Vantrel.Shooter;

/// <summary>Sends a weapon's missiles at the dot of the laser that is on or below its object.</summary>
public class LaserTargetingSystem : Component, ITargetingSystem, ITolvSerializableComponent
{
    internal int m_TickRate = 10; // physics steps from one look at the dot to the next

    private readonly TrackerList m_ActiveTrackers = new();
    private WieldableLaserPointer? m_LaserPointer;
    private int m_Ticker;

    public void RegisterTracker(ITargetTracker tracker)
    {
        if (m_LaserPointer == null)
            return;

        m_ActiveTrackers.Add(tracker);
        if (m_ActiveTrackers.Count == 1)
            CheckLaser(nextIn: m_TickRate + 1);
    }

    public void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode) =>
        m_ActiveTrackers.Write(writer, tsgo);

    public void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo) => m_ActiveTrackers.Read(reader, tsgo);

    protected override void Validate() => m_TickRate = Maths.Clamp(m_TickRate, 1, 100);

    protected override void OnCreated() => m_LaserPointer = GetInChildren<WieldableLaserPointer>();

    protected override void OnStep(float dt)
    {
        if (m_ActiveTrackers.Count > 0 && --m_Ticker <= 0)
            CheckLaser(nextIn: m_TickRate);
    }

    private void CheckLaser(int nextIn)
    {
        m_Ticker = nextIn;
        m_ActiveTrackers.SendTo(m_LaserPointer != null && m_LaserPointer.CheckDoesHit(out var dot) ? dot : null);
    }
}
