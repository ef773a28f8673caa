/*
 * Keeps a static table from component type to formatter, which TolvSerializedGameObject asks for
 * the components that have no save code of their own.
 */
namespace Vantrel.Shooter;

/// <summary>The formatter of each component type. It serves that exact type only, and the first one registered stays.</summary>
public static class TolvSerializationFormatters
{
    private static readonly Dictionary<Type, ITolvSerializationFormatter> s_Formatters = [];

    public static void RegisterFormatter<T>(TolvSerializationFormatter<T>? formatter) where T : Component
    {
        // A null formatter is ignored, and TryAdd leaves an earlier entry in place without an
        // error.
        if (formatter != null)
            s_Formatters.TryAdd(typeof(T), formatter);
    }

    public static ITolvSerializationFormatter? GetFormatter<T>() => s_Formatters.GetValueOrDefault(typeof(T));
    /// <summary>
    /// Null when the runtime type has no entry, even if its base type has one, so callers must
    /// allow for it.
    /// </summary>
    public static ITolvSerializationFormatter? GetFormatter(Component component) =>
        s_Formatters.GetValueOrDefault(component.GetType());

    public static bool ContainsFormatter<T>() => ContainsFormatter(typeof(T));
    public static bool ContainsFormatter(Component component) => ContainsFormatter(component.GetType());
    public static bool ContainsFormatter(Type type) => s_Formatters.ContainsKey(type);
}
