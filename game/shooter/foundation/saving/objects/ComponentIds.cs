namespace Vantrel.Shooter;

/// <summary>
/// What tells the components of one object apart in a save: their type and their place among those of that type.
/// </summary>
internal static class ComponentIds
{
    private static readonly Dictionary<(Type Type, int Index), int> s_Known = [];

    public static int Of(Component component)
    {
        var type = component.GetType();
        var index = 0;
        foreach (var other in component.Object.Components)
        {
            if (other == component)
                break;
            if (other.GetType() == type)
                index++;
        }

        if (!s_Known.TryGetValue((type, index), out var id))
            s_Known[(type, index)] = id = NameHash.Of($"{type.FullName}{index:D3}");
        return id;
    }
}
