namespace Vantrel.Workbench;

/// <summary>A picture of a real scene.</summary>
/// <param name="Name">Of the file. Shots of one screen start alike, so that they can be asked for together.</param>
/// <param name="Scene">Loaded into a clean world.</param>
/// <param name="Script">What happens between loading the scene and the picture.</param>
/// <param name="Seed">For the world's chance.</param>
/// <param name="Width">Of the window, in pixels.</param>
/// <param name="Height">Of the window, in pixels.</param>
/// <param name="Before">What happens before the scene is loaded, such as giving the player a history.</param>
internal sealed record Shot(
    string Name, string Scene, Action<Driver>? Script = null, int Seed = 1, int Width = 1280, int Height = 720,
    Action<Driver>? Before = null)
{
    /// <summary>The script begins when the player is there. "Yard" and "dark shed" give the name "yard-dark-shed".</summary>
    public static Shot InLevel(string scene, string name, Action<Driver> script) =>
        new(NameOf($"{scene} {name}"), scene, d => { d.AwaitPlayer(); script(d); });

    /// <summary>The words in lower case, joined by hyphens.</summary>
    public static string NameOf(string words) => words.ToLowerInvariant().Replace(' ', '-');
}
