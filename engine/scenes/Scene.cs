namespace Vantrel.Engine;

/// <summary>A scene that can be loaded.</summary>
/// <param name="Name">What it is loaded by.</param>
/// <param name="Build">Makes its root objects, anew at each load.</param>
/// <param name="Preload">
/// Jobs that read its files ahead, so that building it is quick. A load in the background runs them on worker threads.
/// </param>
public sealed record SceneDefinition(string Name, Func<IEnumerable<SceneObject>> Build,
    Func<IEnumerable<Action>>? Preload = null);

/// <summary>A loaded scene: the objects that came together and will go together.</summary>
public sealed class Scene
{
    internal Scene(string name, int index) => (Name, Index) = (name, index);

    public string Name { get; }

    /// <summary>Its place in the list of scenes, or -1.</summary>
    public int Index { get; }

    public bool IsLoaded { get; private set; } = true;

    public ListView<Transform> Roots => new(RootList);

    internal List<Transform> RootList { get; } = [];

    public override string ToString() => Name;

    /// <summary>Destroys every object, also those that the hooks of the others still make.</summary>
    internal void Unload()
    {
        while (RootList.Count > 0)
            Destruction.Destroy([.. RootList.Select(root => root.Object)]);
        IsLoaded = false;
    }
}
