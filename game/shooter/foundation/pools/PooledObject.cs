namespace Vantrel.Shooter;

/// <summary>Sits on the root of everything that a pool hands out and takes back.</summary>
public class PooledObject : Component
{
    [Transient] private Transform? m_PoolTransform;

    /// <summary>Where the object waits while it is not in use. Set once.</summary>
    public Transform? poolTransform
    {
        get => m_PoolTransform.OrNone();
        set
        {
            if (m_PoolTransform.Exists())
                Log.Error("Cannot change pool transform for object once it is already set.");
            else
                m_PoolTransform = value;
        }
    }

    /// <summary>An object that belongs to no pool is destroyed instead.</summary>
    public void ReturnToPool()
    {
        if (poolTransform is { } holder)
            PutAwayUnder(holder);
        else
            Object.Destroy();
    }

    /// <summary>Switches the object off and makes it the holder's last child, in the save too where both are saved.</summary>
    internal void PutAwayUnder(Transform holder)
    {
        Object.Active = false;
        if (Get<TolvSerializedGameObject>() is { } tsgo && holder.Get<TolvSerializedGameObject>() is { } savedHolder)
            tsgo.SetParent(savedHolder);
        Transform.SetParent(holder);
        Transform.MakeLastSibling();
    }
}
