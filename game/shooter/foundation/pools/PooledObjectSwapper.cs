namespace Vantrel.Shooter;

/// <summary>Puts pooled objects in the place of scene objects, such as loose shells for those in a drum.</summary>
public class PooledObjectSwapper : Component
{
    internal Transform?[] m_TargetTransforms = [];
    internal PooledObject? m_PooledObjectPrototype;
    internal bool m_SwapIfDisabled;

    public void Swap()
    {
        foreach (var target in m_TargetTransforms)
        {
            if (!target.Exists() || !(target.Object.Active || m_SwapIfDisabled))
                continue;

            if (PoolManager.GetPooledObject<PooledObject>(m_PooledObjectPrototype, target.Position, target.Rotation) is { } copy)
                OnSwapped(copy, target);
            target.Object.Active = false;
        }
    }

    protected virtual void OnSwapped(PooledObject copy, Transform target) { }
}
