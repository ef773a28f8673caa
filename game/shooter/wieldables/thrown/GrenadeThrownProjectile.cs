/*
 * Adds up frame time from each enabling and explodes once the sum exceeds the delay; the sum is
 * saved, so a loaded fuse burns on from where it was.
 */
namespace Vantrel.Shooter;

/// <summary>A grenade with a fuse, which burns from the moment it leaves the hand.</summary>
public class GrenadeThrownProjectile : ExplodingThrownProjectile
{
    private static readonly TolvSerializationKey k_TimerKey = new("timer");

    internal float m_Delay = 5f;

    private float m_Timer;

    public override void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        base.WriteProperties(writer, tsgo, saveMode);
        writer.WriteValue(k_TimerKey, m_Timer);
    }

    public override void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        base.ReadProperties(reader, tsgo);
        m_Timer = reader.ValueOr(k_TimerKey, 0f);
    }

    /// <summary>
    /// A projectile reused from the pool would otherwise start with its last flight's time.
    /// </summary>
    protected override void OnEnabled() => m_Timer = 0f;

    protected override void OnFrame(float dt)
    {
        m_Timer += dt;
        if (m_Timer > m_Delay)
            Explode();
    }
}
