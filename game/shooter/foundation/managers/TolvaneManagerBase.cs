namespace Vantrel.Shooter;

/// <summary>
/// A service of the shooter with its settings. Those that need hooks or routines put a component on one shared object.
/// </summary>
public abstract class TolvaneManagerBase : Asset
{
    private static SceneObject? s_SharedGameobject;

    /// <summary>Whether everything that the manager needs has been set.</summary>
    public abstract bool IsValid();

    public static void DisableRuntimeManagers() => GetSharedGameobject().Active = false;
    public static void EnableRuntimeManagers() => GetSharedGameobject().Active = true;

    protected static SceneObject GetSharedGameobject() => LastingObject.Ensure(ref s_SharedGameobject, "TolvaneManagers");
}
