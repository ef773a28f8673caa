using System.Reflection;
using System.Runtime.CompilerServices;

namespace Vantrel.Workbench;

/// <summary>
/// The game keeps much in static fields. This remembers what they, and the game's own objects and collections
/// behind them, hold at the start of the program, so that every driven world begins as a new process would.
/// </summary>
internal static class GameStatics
{
    private const BindingFlags k_Own = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly Assembly s_Game = typeof(GameStatics).Assembly;
    private static readonly List<(object? Owner, FieldInfo Field, object? Value)> s_Fields = [];
    private static readonly List<(Array Array, Array Contents)> s_Arrays = [];
    private static readonly HashSet<object> s_Seen = new(ReferenceEqualityComparer.Instance);

    static GameStatics()
    {
        // Base types bring in the closed forms of generic classes, each of which has statics of its own.
        var types = s_Game.GetTypes().SelectMany(Lineage).Distinct().Where(IsGameState);
        var fields = types.SelectMany(type => type.GetFields(k_Own | BindingFlags.Static));
        foreach (var field in fields.Where(field => !field.IsLiteral))
            Remember(null, field);
    }

    /// <summary>Takes the snapshot, if that has not happened yet. Call it before anything touches the game.</summary>
    public static void Remember() => RuntimeHelpers.RunClassConstructor(typeof(GameStatics).TypeHandle);

    public static void Restore()
    {
        foreach (var (owner, field, value) in s_Fields)
            field.SetValue(owner, value);
        foreach (var (array, contents) in s_Arrays)
            Array.Copy(contents, array, contents.Length);
    }

    private static bool IsGameState(Type type) =>
        type.Assembly == s_Game && !type.ContainsGenericParameters && !type.IsEnum
        && type.Namespace?.StartsWith(nameof(Vantrel), StringComparison.Ordinal) == true
        && type.Namespace != typeof(GameStatics).Namespace && !type.IsDefined(typeof(CompilerGeneratedAttribute));

    private static IEnumerable<Type> Lineage(Type type)
    {
        for (var level = type; level != null; level = level.BaseType)
            yield return level;
    }

    private static void Remember(object? owner, FieldInfo field)
    {
        var value = field.GetValue(owner);
        if (!field.IsInitOnly)
            s_Fields.Add((owner, field, value));
        RememberContents(value);
    }

    private static void RememberContents(object? value)
    {
        if (value is null or ValueType or Delegate or SceneElement || !s_Seen.Add(value))
            return;
        if (value is Array array)
        {
            s_Arrays.Add((array, (Array)array.Clone()));
            foreach (var element in array as object[] ?? [])
                RememberContents(element);
        }
        else if (HoldsGameState(value.GetType()))
        {
            foreach (var field in Lineage(value.GetType()).SelectMany(type => type.GetFields(k_Own | BindingFlags.Instance)))
                Remember(value, field);
        }
    }

    private static bool HoldsGameState(Type type) =>
        type.Assembly == s_Game || type.Namespace == typeof(List<>).Namespace
            || type.BaseType?.Name == typeof(WiredListeners<>).Name;
}
