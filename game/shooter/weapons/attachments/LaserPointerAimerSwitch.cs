namespace Vantrel.Shooter;

/// <summary>While the laser beside it is on, its firearm has another aimer and never falls below some accuracy.</summary>
public class LaserPointerAimerSwitch : Component, ITolvSerializableComponent
{
    private static readonly TolvSerializationKey k_AimerKey = new("aimer");

    internal BaseAimerBehaviour? m_LaserAimerModule;
    internal float m_LaserMinAccuracy = 0.85f;

    private ModularFirearm? m_Firearm;
    private BaseAimerBehaviour? m_Aimer; // for when the laser is off
    private bool m_HasStarted;

    public void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        if (m_Aimer != null)
            writer.WriteComponentReference(k_AimerKey, m_Aimer, tsgo);
    }

    public void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        if (reader.TryReadComponentReference(k_AimerKey, out BaseAimerBehaviour? aimer, tsgo))
            m_Aimer = aimer;
    }

    protected override void OnEnabled()
    {
        if (!m_HasStarted)
            StartRoutine(StartNextFrame());
    }

    // By then the modules have registered and a load is over.
    private IEnumerator<Wait> StartNextFrame()
    {
        yield return Wait.NextFrame;
        if (!m_HasStarted)
            ListenToLaser();
        m_HasStarted = true;
    }

    private void ListenToLaser()
    {
        m_Firearm = GetInParents<ModularFirearm>();
        m_Aimer ??= m_Firearm?.aimer as BaseAimerBehaviour;
        if (m_Aimer != null && m_Aimer == m_LaserAimerModule)
        {
            Log.Error("LaserPointerAimerSwitch requires that the laser aimer be inactive on start, "
                + "and the aimer to replace is active.");
            m_Aimer = null;
        }

        if (m_Aimer == null || Get<WieldableLaserPointer>() is not { } laser)
            return;

        laser.onToggleOn += () => Follow(laserIsOn: true);
        laser.onToggleOff += () => Follow(laserIsOn: false);
        Follow(laser.on);
    }

    // Off sets the least accuracy to 0, whatever the firearm had before.
    private void Follow(bool laserIsOn)
    {
        (laserIsOn ? m_LaserAimerModule : m_Aimer)?.Enable();
        m_Firearm?.minAccuracy = laserIsOn ? m_LaserMinAccuracy : 0f;
    }
}
