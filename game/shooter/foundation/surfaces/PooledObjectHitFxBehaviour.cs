/*
 * Answers a hit by taking a randomly picked prototype from PoolManager, placed at the point of
 * impact and scaled by the hit's size; the ray and the decal flag play no part.
 */
namespace Vantrel.Shooter;

/// <summary>An impact that is one of several pooled objects, facing out of the surface.</summary>
public sealed class PooledObjectHitFxBehaviour : BaseHitFxBehaviour
{
    internal PooledObject?[] m_Prototypes = [];

    public override bool forceInitialise => false;

    public override void Hit(
        SceneObject? hitObject, Vector3 position, Vector3 normal, Vector3 ray, float size, bool decal = false)
    {
        if (m_Prototypes.Length == 0)
            return;

        var outwards = Quaternion.Between(Vector3.Forward, normal);
        PoolManager.GetPooledObject<PooledObject>(Chance.Pick(m_Prototypes), position, outwards, new Vector3(size));
    }

    /// <summary>
    /// Missing prototypes are dropped once here, so Hit need only check for an empty list before it
    /// picks.
    /// </summary>
    protected override void OnCreated() => m_Prototypes = Array.FindAll(m_Prototypes, prototype => prototype.Exists());
}
