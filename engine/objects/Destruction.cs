namespace Vantrel.Engine;

/// <summary>Ends the life of objects and components: disabled hooks, then destroyed hooks, then they test as none.</summary>
internal static class Destruction
{
    private static readonly List<(SceneElement Target, double Due)> s_Scheduled = [];
    private static long s_LeavesTaken;

    public static void Schedule(SceneElement target, float delay) => s_Scheduled.Add((target, Clock.PreciseTime + delay));

    /// <summary>Destroys what is due, including what the hooks of those schedule.</summary>
    public static void Run()
    {
        var kept = 0;
        for (var i = 0; i < s_Scheduled.Count; i++)
        {
            var (target, due) = s_Scheduled[i];
            if (!Clock.HasReached(due) && !target.IsDestroyed)
                s_Scheduled[kept++] = (target, due);
            else if (target is Component component)
                Destroy(component);
            else
                Destroy(target.Object);
        }
        s_Scheduled.RemoveRange(kept, s_Scheduled.Count - kept);
        ComponentIndex.DropDestroyed();
    }

    /// <summary>Destroys trees together: in their hooks they can all still reach each other.</summary>
    public static void Destroy(params ReadOnlySpan<SceneObject> roots)
    {
        foreach (var root in roots)
            root.IsBeingDestroyed = true;
        Activation.Refresh(roots);
        // Again after any hook, because it may have put something into a part of a tree that was through already.
        for (var before = -1L; before != s_LeavesTaken;)
        {
            before = s_LeavesTaken;
            foreach (var root in roots)
                TakeLeave(root);
        }
        foreach (var root in roots)
        {
            root.Transform.LeaveParent();
            MarkDestroyed(root);
        }
    }

    public static void Reset() => s_Scheduled.Clear();

    private static void Destroy(Component component)
    {
        TakeLeave(component);
        component.Object.Detach(component);
        MarkDestroyed(component);
    }

    private static void TakeLeave(SceneObject target)
    {
        target.IsBeingDestroyed = true;
        for (var i = 0; i < target.Components.Count; i++)
            TakeLeave(target.Components[i]);
        if (target.Transform.Children.Count == 0)
            return;
        // A hook may move a child to safety.
        foreach (var child in target.Transform.Children.ToArray())
        {
            if (child.Parent == target.Transform)
                TakeLeave(child.Object);
        }
    }

    private static void TakeLeave(Component component)
    {
        if (component.IsBeingDestroyed)
            return;
        component.IsBeingDestroyed = true;
        s_LeavesTaken++;
        component.Refresh();
        if (component.IsCreated)
            component.Call(Hook.Destroyed);
        Routines.Stop(component, null, static (_, _) => true);
    }

    private static void MarkDestroyed(SceneObject target)
    {
        target.IsDestroyed = target.Transform.IsDestroyed = true;
        foreach (var component in target.Components)
            MarkDestroyed(component);
        foreach (var child in target.Transform.Children)
            MarkDestroyed(child.Object);
    }

    private static void MarkDestroyed(Component component)
    {
        component.IsDestroyed = true;
        ComponentIndex.NoteDestroyed(component);
    }
}
