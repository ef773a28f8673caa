namespace Vantrel.Engine;

public partial class Transform
{
    private List<PhysicsComponent>? m_Watchers;

    /// <summary>The body on this very object, while it is switched on.</summary>
    internal Body? OwnBody { get; set; }

    /// <summary>The nearest body on this object or above it.</summary>
    internal Body? NearestBody => OwnBody ?? Parent?.NearestBody;

    internal void Watch(PhysicsComponent watcher) => (m_Watchers ??= []).Add(watcher);

    internal void Unwatch(PhysicsComponent watcher) => m_Watchers?.Remove(watcher);

    /// <summary>Tells the colliders and the body on this object that its pose, parent or layer has changed.</summary>
    internal void TellPhysics()
    {
        if (m_Watchers is null)
            return;

        foreach (var watcher in m_Watchers)
            watcher.MarkStale();
    }

    internal void TellPhysicsDownwards()
    {
        TellPhysics();
        for (var i = 0; i < Children.Count; i++)
            Children[i].TellPhysicsDownwards();
    }
}
