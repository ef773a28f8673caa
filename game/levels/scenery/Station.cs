namespace Vantrel.Levels;

/// <summary>Something to try out, in a bay of its own.</summary>
/// <param name="Name">Heads its sign.</param>
/// <param name="Bay">Where it is.</param>
/// <param name="Build">Its things, in the bay's own axes. Each becomes a root of the scene.</param>
/// <param name="Help">The sign's text: up to four lines of some thirty letters, with buttons in braces.</param>
/// <param name="Pit">A hole in the bay's floor. The station gives it a bottom.</param>
internal sealed record Station<TLevel>(string Name, Bay Bay, Func<TLevel, IEnumerable<SceneObject>> Build, string Help,
    Rect? Pit = null) where TLevel : Level;
