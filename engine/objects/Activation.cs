namespace Vantrel.Engine;

/// <summary>Carries a change of activity or parent through a tree: first all flags, then all hooks.</summary>
internal static class Activation
{
    // Hooks may activate other trees, so every pass needs a list of its own.
    private static readonly Stack<List<Component>> s_SpareLists = [];

    public static void Refresh(params ReadOnlySpan<SceneObject> roots)
    {
        var affected = Rent();
        foreach (var root in roots)
            UpdateFlags(root, affected);
        SortByOrder(affected);
        foreach (var component in affected)
        {
            if (!component.Object.IsActiveInScene)
                Routines.Stop(component, null, static (routine, _) => !routine.RunsWhileInactive);
            component.Refresh();
        }
        Return(affected);
    }

    public static void TellParentChanged(SceneObject root)
    {
        if (!root.IsActiveInScene)
            return;
        var affected = root.GetAllInChildren(Rent());
        foreach (var component in affected)
        {
            if (component.IsCreated)
                component.Call(Hook.ParentChanged);
        }
        Return(affected);
    }

    private static void UpdateFlags(SceneObject target, List<Component> affected)
    {
        var active = target is { Active: true, Scene: not null, IsBeingDestroyed: false }
            && (target.Transform.Parent?.Object.IsActiveInScene ?? true);
        if (active == target.IsActiveInScene)
            return;
        target.IsActiveInScene = active;
        foreach (var component in target.Components)
            affected.Add(component);
        foreach (var child in target.Transform.Children)
            UpdateFlags(child.Object, affected);
    }

    // An insertion sort: stable, free of allocation, and quick where nearly all orders are equal.
    private static void SortByOrder(List<Component> components)
    {
        for (var i = 1; i < components.Count; i++)
        {
            for (var j = i; j > 0 && components[j - 1].Kind.Order > components[j].Kind.Order; j--)
                (components[j - 1], components[j]) = (components[j], components[j - 1]);
        }
    }

    private static List<Component> Rent() => s_SpareLists.TryPop(out var list) ? list : [];

    private static void Return(List<Component> list)
    {
        list.Clear();
        s_SpareLists.Push(list);
    }
}
