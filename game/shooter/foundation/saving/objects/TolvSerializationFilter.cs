namespace Vantrel.Shooter;

/// <summary>How a save object reads its list of children or of components. The numbers are stored.</summary>
public enum TolvSerializationFilter
{
    /// <summary>All are saved but the listed ones.</summary>
    Exclude,

    /// <summary>Only the listed ones are saved.</summary>
    Include,
}

internal static class SerializationFiltering
{
    public static bool Passes<T>(this TolvSerializationFilter filter, T[] listed, T item) =>
        Array.IndexOf(listed, item) >= 0 == (filter == TolvSerializationFilter.Include);
}
