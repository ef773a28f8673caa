/*
 * Flies by the base class's steps until OnHit sets m_Release; from then on each step goes to Rest,
 * which hides the mesh and counts m_Timeout down to the return to the pool.
 */
namespace Vantrel.Shooter;

/// <summary>A falling projectile that ends at its first hit.</summary>
public class BallisticProjectile : BaseBallisticProjectile
{
    internal float m_RecycleDelay = 0.5f; // seconds from the hit to the pool

    private protected bool m_Release;
    private float m_Timeout;

    public override void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        base.WriteProperties(writer, tsgo, saveMode);
        writer.WriteValue(k_ReleaseKey, m_Release);
    }

    public override void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        reader.Read(k_ReleaseKey, ref m_Release);
        base.ReadProperties(reader, tsgo);
    }

    /// <summary>
    /// Fire may take the first step right after this, and a flag left from the last flight would
    /// send that step to Rest.
    /// </summary>
    protected override void Launch(Vector3 velocity, float gravity)
    {
        (m_Release, m_Timeout) = (false, m_RecycleDelay);
        base.Launch(velocity, gravity);
    }

    protected override void Step(float dt)
    {
        if (m_Release)
            Rest(ref m_Timeout, dt);
        else
            base.Step(dt);
    }

    protected override void OnHit(Hit hit) => m_Release = true;
}
