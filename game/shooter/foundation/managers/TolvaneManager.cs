namespace Vantrel.Shooter;

/// <summary>A manager of which there is one for the whole run. <see cref="ShooterStartUp"/> loads them all.</summary>
public abstract class TolvaneManager<T> : TolvaneManagerBase where T : TolvaneManager<T>
{
    public static T? instance { get; private set; }

    /// <summary>Ends the manager's service. One with a proxy destroys that too.</summary>
    public virtual void Destroy()
    {
        if (instance == this)
            instance = null;
    }

    /// <summary>Loads the named resource anew and initialises it; without one, a default manager if that is allowed.</summary>
    protected static T? GetInstance(string managerName, bool allowTemporary, Func<T>? makeDefault = null)
    {
        instance?.Destroy();
        instance = ShooterResources.Load<T>(managerName);
        if (instance == null && allowTemporary)
            instance = makeDefault?.Invoke() ?? Activator.CreateInstance<T>();
        instance?.Initialise();
        return instance;
    }

    protected static TBehaviour GetBehaviourProxy<TBehaviour>() where TBehaviour : Component, new() =>
        GetSharedGameobject().Add(new TBehaviour());

    protected virtual void Initialise() { }
}
