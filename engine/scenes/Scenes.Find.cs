namespace Vantrel.Engine;

public static partial class Scenes
{
    /// <summary>A component of a class or interface in any loaded scene; of several of one class, the oldest.</summary>
    public static T? FindFirst<T>(bool includeInactive = false) where T : class
    {
        foreach (var list in ComponentIndex.ListsOf(typeof(T)))
        {
            foreach (var component in list)
            {
                if (IsFindable(component, includeInactive))
                    return component as T;
            }
        }
        return null;
    }

    /// <summary>Fills the list, after clearing it, with the matching components of all loaded scenes.</summary>
    public static List<T> FindAll<T>(List<T> results, bool includeInactive = false) where T : class
    {
        results.Clear();
        foreach (var list in ComponentIndex.ListsOf(typeof(T)))
        {
            foreach (var component in list)
            {
                if (IsFindable(component, includeInactive))
                    results.Add((component as T)!);
            }
        }
        return results;
    }

    /// <summary>The first active object of that name. It walks the trees: keep the answer.</summary>
    public static SceneObject? FindByName(string name) => Search(name, static (found, name) => found.Name == name);

    /// <summary>The first active object with that tag. It walks the trees: keep the answer.</summary>
    public static SceneObject? FindByTag(string tag) => Search(tag, static (found, tag) => found.Tag == tag);

    private static bool IsFindable(Component component, bool includeInactive) =>
        !component.IsDestroyed && (includeInactive ? component.Object.Scene != null : component.Object.IsActiveInScene);

    private static SceneObject? Search(string text, Func<SceneObject, string, bool> matches)
    {
        foreach (var scene in s_Loaded)
        {
            if (Search(scene.Roots, text, matches) is { } found)
                return found;
        }
        return Search(Survivors.Roots, text, matches);
    }

    private static SceneObject? Search(ListView<Transform> level, string text, Func<SceneObject, string, bool> matches)
    {
        foreach (var transform in level)
        {
            if (!transform.Object.IsActiveInScene)
                continue;
            if (matches(transform.Object, text))
                return transform.Object;
            if (Search(transform.Children, text, matches) is { } found)
                return found;
        }
        return null;
    }
}
