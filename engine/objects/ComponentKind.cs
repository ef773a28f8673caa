using System.Collections.Concurrent;
using System.Reflection;

namespace Vantrel.Engine;

/// <summary>What the engine needs to know of a component type: when it runs and which recurring hooks it has.</summary>
internal sealed class ComponentKind(Type type)
{
    private static readonly ConcurrentDictionary<Type, ComponentKind> s_Known = new();

    public int Order { get; } = type.GetCustomAttribute<RunOrderAttribute>()?.Order ?? 0;

    public bool HasStep { get; } = Overrides(type, "OnStep");

    public bool HasFrame { get; } = Overrides(type, "OnFrame");

    public bool HasLate { get; } = Overrides(type, "OnLate");

    public static ComponentKind Of(Type type) => s_Known.GetOrAdd(type, static type => new ComponentKind(type));

    private static bool Overrides(Type type, string hook) =>
        type.GetMethod(hook, BindingFlags.Instance | BindingFlags.NonPublic, [typeof(float)])?.DeclaringType != typeof(Component);
}
