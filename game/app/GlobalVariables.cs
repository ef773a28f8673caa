namespace Vantrel.App;

/// <summary>Named objects that live as long as the program.</summary>
public static class GlobalVariables
{
    private static readonly Dictionary<string, object?> dataStorage = [];

    public static void Set(string varName, object? value) => dataStorage[varName] = value;

    public static void Set<T>(string varName, ref T value) => Set(varName, value);

    /// <exception cref="InvalidCastException">The stored object is of another type.</exception>
    public static T? Get<T>(string varName, T? defaultValue = default) =>
        dataStorage.TryGetValue(varName, out var value) ? (T?)value : defaultValue;
}
