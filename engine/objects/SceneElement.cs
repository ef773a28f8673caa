namespace Vantrel.Engine;

/// <summary>
/// What scene objects, their transforms and their components share: they can be destroyed, and they find each other.
/// </summary>
public abstract class SceneElement : ISceneElement
{
    private protected SceneElement()
    {
    }

    /// <summary>The object that this belongs to, or is.</summary>
    public SceneObject Object { get; internal set; } = null!;

    public Transform Transform { get; internal set; } = null!;

    /// <summary>The transform of a widget. Throws for an object that is not one.</summary>
    public UiRect UiRect => Transform as UiRect ?? throw Lacks<UiRect>("");

    /// <summary>Prefer <see cref="Liveness.Exists{T}"/>, which also covers null and interfaces.</summary>
    public bool IsDestroyed { get; internal set; }

    /// <summary>The object's first component of a class or interface.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var component in Object.Components)
        {
            if (component is T match)
                return match;
        }
        return null;
    }

    /// <summary>Like <see cref="Get{T}"/>, for a component without which the scene is built wrongly.</summary>
    public T Require<T>() where T : class => Get<T>() ?? throw Lacks<T>("");

    /// <summary>The first match on the object itself, whether active or not, then depth first below it.</summary>
    public T? GetInChildren<T>(bool includeInactive = false) where T : class
    {
        if (Get<T>() is { } own)
            return own;
        foreach (var child in Transform.Children)
        {
            if ((includeInactive || child.Object.Active) && child.GetInChildren<T>(includeInactive) is { } match)
                return match;
        }
        return null;
    }

    public T RequireInChildren<T>() where T : class =>
        GetInChildren<T>(includeInactive: true) ?? throw Lacks<T>(" on or below it");

    /// <summary>The first match on the object itself or the nearest one above it.</summary>
    public T? GetInParents<T>() where T : class => Get<T>() ?? Transform.Parent?.GetInParents<T>();

    public T RequireInParents<T>() where T : class => GetInParents<T>() ?? throw Lacks<T>(" on or above it");

    /// <summary>Fills the list, after clearing it, with the object's matching components.</summary>
    public List<T> GetAll<T>(List<T> results) where T : class
    {
        results.Clear();
        AppendOwn(results);
        return results;
    }

    /// <summary>Fills the list, after clearing it, with the matches on the object and below it.</summary>
    public List<T> GetAllInChildren<T>(List<T> results, bool includeInactive = false) where T : class
    {
        results.Clear();
        AppendTree(results, includeInactive);
        return results;
    }

    /// <summary>Fills the list, after clearing it, with the matches on the object and above it, nearest first.</summary>
    public List<T> GetAllInParents<T>(List<T> results) where T : class
    {
        results.Clear();
        for (var level = Transform; level != null; level = level.Parent)
            level.AppendOwn(results);
        return results;
    }

    /// <summary>The first object of that name below this one, at any depth, active or not.</summary>
    public SceneObject? FindChild(string name)
    {
        foreach (var child in Transform.Children)
        {
            if (child.Object.Name == name)
                return child.Object;
        }
        foreach (var child in Transform.Children)
        {
            if (child.FindChild(name) is { } match)
                return match;
        }
        return null;
    }

    public SceneObject RequireChild(string name) =>
        FindChild(name) ?? throw new InvalidOperationException($"{Object.Path} has no child named {name}.");

    internal SceneElement ShallowCopy() => (SceneElement)MemberwiseClone();

    private void AppendOwn<T>(List<T> results) where T : class
    {
        foreach (var component in Object.Components)
        {
            if (component is T match)
                results.Add(match);
        }
    }

    private void AppendTree<T>(List<T> results, bool includeInactive) where T : class
    {
        AppendOwn(results);
        foreach (var child in Transform.Children)
        {
            if (includeInactive || child.Object.Active)
                child.AppendTree(results, includeInactive);
        }
    }

    private InvalidOperationException Lacks<T>(string where) => new($"{Object.Path} has no {typeof(T).Name}{where}.");
}
