/*
 * Uses one flag, set by Throw and cleared by the first collision, to allow a single explosion per
 * flight. The flag is saved, so a loaded grenade can still go off.
 */
namespace Vantrel.Shooter;

/// <summary>A grenade that explodes at the first thing it touches.</summary>
public class ContactGrenadeThrownProjectile : ExplodingThrownProjectile
{
    private static readonly TolvSerializationKey k_UnexplodedKey = new("unexploded");

    private bool m_Unexploded;

    public override void Throw(Vector3 velocity, IDamageSource? source)
    {
        base.Throw(velocity, source);
        m_Unexploded = true;
    }

    public override void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        base.WriteProperties(writer, tsgo, saveMode);
        writer.WriteValue(k_UnexplodedKey, m_Unexploded);
    }

    public override void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        base.ReadProperties(reader, tsgo);
        reader.Read(k_UnexplodedKey, ref m_Unexploded);
    }

    protected override void OnCollisionBegan(in Collision collision)
    {
        if (!m_Unexploded)
            return;

        // Cleared first, so that further contacts reported before the object leaves play do not
        // explode it again.
        m_Unexploded = false;
        Explode();
    }
}
