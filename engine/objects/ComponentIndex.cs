namespace Vantrel.Engine;

/// <summary>All components that are in a scene, by type, so that looking for one scans no tree.</summary>
internal static class ComponentIndex
{
    private static readonly Dictionary<Type, List<Component>> s_ByExactType = [];
    private static readonly Dictionary<Type, List<List<Component>>> s_ByAskedType = [];
    private static readonly HashSet<List<Component>> s_HoldingDestroyed = [];

    public static void Add(Component component)
    {
        var type = component.GetType();
        if (!s_ByExactType.TryGetValue(type, out var list))
        {
            s_ByExactType[type] = list = [];
            foreach (var (asked, lists) in s_ByAskedType)
            {
                if (asked.IsAssignableFrom(type))
                    lists.Add(list);
            }
        }
        list.Add(component);
    }

    /// <summary>
    /// The lists of every exact type that is a <paramref name="type"/>. They may still hold destroyed components.
    /// </summary>
    public static List<List<Component>> ListsOf(Type type) =>
        s_ByAskedType.TryGetValue(type, out var lists) ? lists : s_ByAskedType[type] = Collect(type);

    public static void NoteDestroyed(Component component)
    {
        if (s_ByExactType.TryGetValue(component.GetType(), out var list))
            s_HoldingDestroyed.Add(list);
    }

    public static void DropDestroyed()
    {
        foreach (var list in s_HoldingDestroyed)
            list.RemoveAll(static component => component.IsDestroyed);
        s_HoldingDestroyed.Clear();
    }

    public static void Reset()
    {
        s_ByExactType.Clear();
        s_ByAskedType.Clear();
        s_HoldingDestroyed.Clear();
    }

    private static List<List<Component>> Collect(Type type) =>
        [.. s_ByExactType.Where(entry => type.IsAssignableFrom(entry.Key)).Select(entry => entry.Value)];
}
