namespace Vantrel.Engine;

/// <summary>
/// Content that many objects use at once, such as a picture or a table of settings. Copies of an object share it.
/// </summary>
public abstract class Asset
{
    /// <summary>The folder beside the program that holds the game's files.</summary>
    public static string Folder { get; } = Path.Combine(AppContext.BaseDirectory, "assets");

    public string Name { get; set; } = "";

    /// <summary>The full path of a file in <see cref="Folder"/>, trying each ending in turn. Throws when there is none.</summary>
    public static string Locate(string name, params ReadOnlySpan<string> endings)
    {
        foreach (var ending in endings.IsEmpty ? [""] : endings)
        {
            var path = Path.Combine(Folder, name + ending);
            if (File.Exists(path))
                return path;
        }
        throw new FileNotFoundException($"There is no asset named {name}.");
    }

    public override string ToString() => Name;
}
